/*
 * Checks the contract requests over HTTP, as the agent demo and once as a junior. The history is
 * compared with the team reports, a salary is paid and traced through balance and sums, a rule is
 * added and read back, and each contract type is asked for its history. Platform and login are
 * shared, so a payment or rule made in one test stays in place for those after it.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import dayjs from 'dayjs';
import { startPlatform, type Platform } from './platform.ts';
import { Client } from './test-client.ts';

let platform: Platform;
let demo: Client;
before(async () => {
  platform = await startPlatform();
  demo = await new Client(platform.url).enter('demo');
});
after(() => platform.close());

const yesterday = dayjs().subtract(1, 'day').format('YYYY-MM-DD');
/**
 * Spread first into the request bodies, so that fields written after it win; that is how the
 * CASINO run replaces the gameType.
 */
const query = { gameType: 'LOTTERY', userName: '', contractStatus: null, page: 1, pageSize: 100, contractType: 1 };
const days = { startTime: yesterday, endTime: yesterday, statsDate: null };

// The two reports name their fields differently: bets are actualBetAmount for LOTTERY but
// betAmount for CASINO, and profit is plAmount or actualPlAmount.
for (const [gameType, path, bets, profit] of [
  ['LOTTERY', 'app/team/report', 'actualBetAmount', 'plAmount'],
  ['CASINO', 'app/sin/team/report', 'betAmount', 'actualPlAmount'],
]) {
  test(`what the juniors did with ${gameType} is what the team report says`, async () => {
    const filter = { dateFrom: yesterday, dateTo: yesterday, juniorName: null, pfType: '', gameType: '' };
    const report = (await demo.ask('POST', path, filter)).items;
    const rows = (await demo.ask('POST', 'app/contract/hist/list', { ...query, ...days, gameType })).items;
    // Without this the comparison could pass on an empty list or on nothing but zeros.
    assert.ok(rows.some(({ plAmount }: any) => plAmount));
    for (const { userName, betAmount, plAmount, auCount } of rows) {
      // Matched by user name; a junior whom the report lacks makes the next line throw, which
      // fails the test too.
      const same = report.find((each: any) => each.userName === userName);
      assert.deepEqual([betAmount, plAmount, auCount], [same[bets], same[profit], same.auCount], userName);
    }
  });
}

test('a salary is paid once, from the agent to the junior, and the sums follow', async () => {
  const sums = async () => (await demo.ask('GET', 'app/contract/summary/1/LOTTERY')).items;
  const rows = async () => (await demo.ask('POST', 'app/contract/hist/list', { ...query, ...days })).items;
  // Needs a row that is still unpaid, status 0, and has an amount above zero, or the differences
  // below would prove nothing.
  const row = (await rows()).find((each: any) => each.contractStatus === 0 && each.contractAmount > 0 && each.userName !== 'zoe');
  // Read before any attempt to pay, because the checks below work on differences and not on fixed
  // sums.
  const before = { balance: (await demo.userInfo()).balanceAmount, sums: await sums() };
  // One more than the amount on record: the platform must refuse it and ask for a refresh. The
  // balance check below also shows that this attempt moved no money.
  const refused = { ...row, contractAmount: row.contractAmount + 1 };
  assert.match((await demo.ask('POST', 'app/contract/pay', refused)).errorMessage!, /刷新/);
  assert.ok((await demo.ask('POST', 'app/contract/pay', row)).success);
  // The same row again is refused as already paid, so the balance may fall by one amount only.
  assert.match((await demo.ask('POST', 'app/contract/pay', row)).errorMessage!, /已经发放/);
  const after = await sums();
  // Rounds to cents, since differences of floats are inexact: 0.3 - 0.1 gives 0.19999999999999998,
  // which becomes 0.2.
  const paid = (amount: number) => Math.round(amount * 100) / 100;
  assert.equal(paid(before.balance - (await demo.userInfo()).balanceAmount), row.contractAmount);
  assert.equal(paid(after.overJuniorContractAmount - before.sums.overJuniorContractAmount), row.contractAmount);
  // Subtracted the other way round, because the number of unpaid contracts falls by one.
  assert.equal(before.sums.notJuniorContractCount - after.notJuniorContractCount, 1);
  assert.equal((await rows()).find(({ histID }: any) => histID === row.histID).contractStatus, 1);
});

test('a junior reads the condition that the agent has added, and strangers are refused', async () => {
  const junior = await new Client(platform.url).enter('Apple88');
  const list = await demo.ask('POST', 'app/contract/junior/list', { ...query, userName: 'Apple88' });
  const { contractID } = list.items[0];
  const rule = { userName: 'Apple88', contractID, maxAmount: 777, maxPlAmount: 0, betMemberCount: 0, bonusAmount: 0.0021 };
  // The change is spread last and so overrides a single field of an otherwise good rule.
  const add = (change: object, client = demo) =>
    client.ask('POST', 'app/contract/rule', { ...rule, contractType: '1', gameType: 'LOTTERY', ...change });
  // Each change spoils one field. The unchanged rule is accepted right after, which shows that the
  // changed field caused the refusal and not the rest of the body.
  for (const change of [{ userName: 'chief' }, { bonusAmount: 0.5 }, { maxPlAmount: 1 }, { contractType: 99 }, { contractID: 'C1' }])
    assert.ok(!(await add(change)).success, JSON.stringify(change));
  assert.ok((await add({})).success);
  const own = await junior.ask('GET', 'app/contract/1/LOTTERY');
  // The new rule is expected at the end of the list, as the junior sees it from their own login.
  assert.equal(own.items.rules.at(-1).maxAmount, 777);
});

test('every type has a history for its kind of period', async () => {
  const month = dayjs().startOf('month');
  const dates = (from: dayjs.Dayjs, to: dayjs.Dayjs) => [from, to].map((day) => day.format('YYYY-MM-DD'));
  const hour = dayjs().format('YYYY-MM-DD HH:00:00');
  // Type 2 gets the 1st to the 15th of this month, type 5 the current hour, type 21 the whole
  // month; the others fall back to yesterday.
  const spans: Record<number, string[]> = { 2: dates(month, month.date(15)), 5: [hour, hour], 21: dates(month, month.endOf('month')) };
  for (const { contractTypeCode } of (await demo.ask('GET', 'app/contract/type/list')).items) {
    const [startTime, endTime] = spans[contractTypeCode] ?? [yesterday, yesterday];
    // Types 2 and 21 also send their period as one text, start and end joined by " ~ "; the others
    // send null. Number() lets the code arrive as text or as a number.
    const statsDate = [2, 21].includes(Number(contractTypeCode)) ? `${startTime} ~ ${endTime}` : null;
    const body = { ...query, contractType: Number(contractTypeCode), startTime, endTime, statsDate };
    const answer = await demo.ask('POST', 'app/contract/hist/list', body);
    assert.ok(answer.items.length > 3, `${contractTypeCode}: ${answer.errorMessage}`);
  }
});
