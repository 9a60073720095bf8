/*
 * Holds the page state for one member: the member's record, the quota lines, and the values under
 * edit, which are a rebate and an offset for each line. A load takes over what arrives, while a
 * renewal brings in new figures and keeps the edits that are still pending. Once a submit has
 * succeeded, its edit is folded into the figures already shown.
 */
import { createReducer, on } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import type { Member } from '../../services/member.provider';
import { LoginActions } from '../login/actions';
import type { Segment } from '../master/option-tables';
import { MemberDetailActions, QuotaLine } from './actions';

export interface MemberDetailState {
  segments: Segment[];
  segment: number;
  /** The rebate that the member is to get. */
  rebate: number;
  /**
   * RebateSubmitSuccess leaves a null as it is, so no record with a rebate alone can come about.
   */
  memberInfo: Member | null;
  /**
   * UpdateQuotaSuccess picks a line by its position, so its index must follow this order.
   */
  quotaInfos: QuotaLine[];
}

const initial: MemberDetailState = {
  segments: [
    { displayName: '会员升点', code: 1 },
    { displayName: '配额管理', code: 2 },
  ],
  segment: 1,
  rebate: 0,
  memberInfo: null,
  quotaInfos: [],
};

/**
 * 7.26 becomes 72.6, is rounded to 73 and comes back as 7.3.
 */
const oneDecimal = (rebate: number) => Math.round(rebate * 10) / 10;

/**
 * On Renewed the higher rebate wins, so a chosen 7.5 stays when 7.2 arrives, and offsets are
 * matched by quotaID with 0 for a new line. When a quota submit succeeds, an offset of 3 turns
 * subQuotaLeft 2 and quotaLeft 10 into 5 and 7, then goes back to 0 so that it can't count twice.
 */
export const memberDetailReducer = createReducer(
  initial,
  on(MemberDetailActions.LoadSuccess, (state, { payload: { memberInfo, quotaInfos } }) => ({
    ...state,
    memberInfo,
    quotaInfos,
    rebate: oneDecimal(memberInfo.rebate),
  })),
  on(MemberDetailActions.Renewed, (state, { payload: { memberInfo, quotaInfos } }) => ({
    ...state,
    memberInfo,
    rebate: Math.max(state.rebate, oneDecimal(memberInfo.rebate)),
    quotaInfos: quotaInfos.map((line) => ({
      ...line,
      quotaOffset: state.quotaInfos.find(({ quotaID }) => sameCode(quotaID, line.quotaID))?.quotaOffset ?? 0,
    })),
  })),
  on(MemberDetailActions.ChangeSegment, (state, { payload: segment }) => ({ ...state, segment })),
  on(MemberDetailActions.UpdateRebateSuccess, (state, { payload }) => ({ ...state, rebate: oneDecimal(payload) })),
  on(MemberDetailActions.RebateSubmitSuccess, (state) => ({
    ...state,
    memberInfo: state.memberInfo && { ...state.memberInfo, rebate: state.rebate },
  })),
  on(MemberDetailActions.UpdateQuotaSuccess, (state, { payload: { index, quota: quotaOffset } }) => ({
    ...state,
    quotaInfos: state.quotaInfos.map((line, at) => (at === index ? { ...line, quotaOffset } : line)),
  })),
  on(MemberDetailActions.QuotaSubmitSuccess, (state) => ({
    ...state,
    quotaInfos: state.quotaInfos.map(({ subQuotaLeft, quotaLeft, quotaOffset, ...line }) => ({
      ...line,
      subQuotaLeft: subQuotaLeft + quotaOffset,
      quotaLeft: quotaLeft - quotaOffset,
      quotaOffset: 0,
    })),
  })),
  on(MemberDetailActions.RevertPage, LoginActions.LoginSuccess, () => initial),
);
