/*
 * Keeps the inbox and the outbox side by side, with a segment number that says which one is on
 * show. Choosing works on the box on show, while changes that carry a segment go to the box it
 * names. The choice is stored on the rows as isChecked, so a finished delete can drop the checked
 * rows without being told their ids. Paging for each box is made by pagesOf and spread into the
 * same reducer.
 */
import { createReducer, on } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import type { MailRecord } from '../../services/box.provider';
import { LoginActions } from '../login/actions';
import type { Segment } from '../master/option-tables';
import { type Creator, Paging, inPart, pagedRows, startPaging, withoutRows } from '../paged-rows';
import { MailKey, MailListActions } from './actions';

export interface MailBoxList extends Paging {
  mails: MailRecord[];
}

export interface MailListState {
  segments: Segment[];
  /** The box on show. */
  segment: number;
  /** Mails are being chosen. */
  isEdit: boolean;
  /** Unread mails; null until the server has told. */
  noneRead: number | null;
  inBox: MailBoxList;
  outBox: MailBoxList;
}

/**
 * Both boxes start as this very object, so a change has to copy the box and not write into it.
 */
const emptyBox: MailBoxList = { ...startPaging, mails: [] };

const initial: MailListState = {
  segments: [
    { displayName: '收件箱', code: 1 },
    { displayName: '发件箱', code: 2 },
  ],
  segment: 1,
  isEdit: false,
  noneRead: null,
  inBox: emptyBox,
  outBox: emptyBox,
};

/**
 * Code 1 is the inbox; any other number falls to the outbox.
 */
export const boxOf = (segment: number) => (segment === 1 ? 'inBox' : 'outBox');

/**
 * True for an empty box as well, so where that matters the emptiness has to be checked separately.
 */
export const isAllChecked = ({ mails }: MailBoxList) => mails.every(({ isChecked }) => isChecked);

type Change = (box: MailBoxList) => MailBoxList;
/**
 * Given a change for one mail, returns a change for a whole box, to be passed to inBox or inBoth.
 * Rows that the change hands back as they are keep their identity.
 */
const each =
  (change: (mail: MailRecord, index: number) => MailRecord): Change =>
  (box) => ({ ...box, mails: box.mails.map(change) });
const without =
  (gone: (mail: MailRecord) => boolean): Change =>
  (box) =>
    withoutRows(box, 'mails', gone);
/**
 * Ids go through sameCode because one from an address is text: '2' has to find the mail 2.
 */
const isOne =
  ({ boxID }: MailKey) =>
  (mail: MailRecord) =>
    sameCode(mail.boxID, boxID);

function inBox(state: MailListState, segment: number, change: Change): MailListState {
  const box = boxOf(segment);
  return { ...state, [box]: change(state[box]) };
}
const inBoth = (state: MailListState, change: Change) => ({ ...state, inBox: change(state.inBox), outBox: change(state.outBox) });

/**
 * Handlers of one action run in the order listed. The last entry must stay behind the two pagesOf
 * parts, as it judges LoadSuccess by the rows they have just put in. AllSelectMail asks
 * isAllChecked of the box as it was, so all rows get the same value: with one of three checked all
 * become checked, with three of three none.
 */
export const mailListReducer = createReducer(
  initial,
  on(LoginActions.LoginSuccess, () => initial),
  on(MailListActions.RevertPage, ({ noneRead }) => ({ ...initial, noneRead })),
  on(MailListActions.LoadNoneReadSuccess, (state, { payload }) => ({ ...state, noneRead: payload })),
  on(MailListActions.ChangeSegment, (state, { payload }) => ({ ...state, segment: payload, isEdit: false })),
  on(MailListActions.EditMail, (state) => ({
    ...inBoth(
      state,
      each((mail) => ({ ...mail, isChecked: false })),
    ),
    isEdit: !state.isEdit,
  })),
  on(MailListActions.CancelEdit, (state) => ({ ...state, isEdit: !state.isEdit })),
  on(MailListActions.SingleSelectMail, (state, { payload }) =>
    inBox(
      state,
      state.segment,
      each((mail, index) => (index === payload ? { ...mail, isChecked: !mail.isChecked } : mail)),
    ),
  ),
  on(MailListActions.AllSelectMail, (state) =>
    inBox(state, state.segment, (box) => each((mail) => ({ ...mail, isChecked: !isAllChecked(box) }))(box)),
  ),
  on(MailListActions.DeleteMailSuccess, (state) => ({
    ...inBoth(
      state,
      without((mail) => mail.isChecked === true),
    ),
    isEdit: false,
  })),
  on(MailListActions.DeleteMailByBoxID, (state, { payload }) => inBox(state, payload.segment, without(isOne(payload)))),
  on(MailListActions.UpdateReceiveStatus, (state, { payload }) =>
    inBox(
      state,
      payload.segment,
      each((mail) => (isOne(payload)(mail) ? { ...mail, receiveStatus: 1 } : mail)),
    ),
  ),
  ...pagesOf('inBox', MailListActions.AppendInBoxPage, MailListActions.AppendInBoxListSuccess),
  ...pagesOf('outBox', MailListActions.AppendOutBoxPage, MailListActions.AppendOutBoxListSuccess),
  // Where nothing is left to choose from, a new mail can be written again.
  on(MailListActions.LoadSuccess, (state) => (state[boxOf(state.segment)].mails.length ? state : { ...state, isEdit: false })),
);

/**
 * LoadSuccess carries both boxes, and each call picks its own by name; a next page brings one box,
 * whose rows are renamed to mails.
 */
function pagesOf(name: 'inBox' | 'outBox', next: Creator, nextArrived: Creator) {
  return inPart<MailListState, typeof name>(
    name,
    pagedRows<MailBoxList>('mails', {
      arrived: [MailListActions.LoadSuccess, ({ [name]: box }, { mails }) => ({ ...box, mails: stillChosen(box.mails, mails) })],
      next,
      nextArrived: [nextArrived, ({ box: mails, totalPage }) => ({ mails, totalPage })],
      id: 'boxID',
      time: 'createTime',
    }),
  );
}

/** A list that is loaded anew, as after a delete whose answer got lost, takes no choice from the member. */
function stillChosen(mails: MailRecord[], before: MailRecord[]): MailRecord[] {
  // Chosen ids that the new list lacks simply drop out: with 3 and 2 chosen and [2, 1] arriving,
  // only 2 is checked.
  const chosen = new Set(before.flatMap(({ boxID, isChecked }) => (isChecked ? [boxID] : [])));
  return mails.map((mail) => (chosen.has(mail.boxID) ? { ...mail, isChecked: true } : mail));
}
