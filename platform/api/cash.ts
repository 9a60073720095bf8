/*
 * Answers with the main balance's entries for a span of days, narrowed by member and type, in the
 * reverse of the book's order.
 */
import dayjs from 'dayjs';
import { cashTypes, entriesOf, type Entry } from './book.ts';
import { Page, read, type MemberCall, type Routes } from './call.ts';
import { TIME } from './members.ts';
import { choiceOf, daysOf } from './queries.ts';
import { membersMeant } from './tree.ts';

/** The book of money, as members read it. */
export const cash: Routes = {
  'GET app/cash/type/list': () => Object.entries(cashTypes).map(([name, value]) => ({ name, value })),
  'POST app/cash/list': cashList,
};

/** Corrections don't say what the balance was. */
const isCorrection = ({ type }: Entry) => type.startsWith('修正') || type === '系统修正';

function cashList({ world, member, body }: MemberCall): Page {
  const members = new Set(membersMeant(world, member, read(body, 'relationType') ?? 1, read(body, 'userName')));
  const cashType = choiceOf(body, 'cashType', Object.values(cashTypes));
  const { from, to } = daysOf(body);
  // Entries with a wallet belong to a casino platform and are left out here. A null type means
  // that none was chosen, so all types pass.
  const entries = entriesOf(world, from, to).filter(
    (entry) =>
      entry.wallet === undefined &&
      members.has(entry.member) &&
      (cashType === null || cashTypes[entry.type as keyof typeof cashTypes] === cashType),
  );
  // The filter made a new array, so reversing it in place doesn't disturb the book. For a
  // correction the two balance fields are missing altogether, since spreading false adds nothing.
  return new Page(entries.reverse(), body, (entry) => ({
    cashID: entry.cashID,
    userName: entry.member.userName,
    cashType: cashTypes[entry.type as keyof typeof cashTypes],
    cashTypeName: entry.type,
    cashAmount: entry.amount,
    ...(!isCorrection(entry) && { beforeCashAmount: entry.before, afterCashAmount: entry.after }),
    createTime: dayjs(entry.time).format(TIME),
  }));
}
