/*
 * Describes the rebate history as data instead of writing its logic out. The same table object
 * feeds listReducer here and listRequests in the effects, so both sides agree on the slice, the
 * row field and the actions. The list starts with today's range and the rebate record type.
 */
import { DateRange } from '../../core/helpers/date-util';
import type { CashQuery, CashRecord } from '../../services/cash.provider';
import { cashRecordsShape } from '../cash-hist/cash-types';
import { DatedSpan, ListTable, listReducer, usual } from '../list-table';
import type { Paging } from '../paged-rows';
import { RebateHistActions } from './actions';

/** Among the types of fund records. */
const REBATE = 16;

export interface RebateHistState extends Paging, DatedSpan {
  cashType: number;
  /** Servers want a text here. */
  relationType: string;
  /**
   * Rows are identified by cashID and dated by createTime, as the table below states.
   */
  rebateHists: CashRecord[];
}

/** The member's own rebates. */
export const rebateHist: ListTable<RebateHistState, CashQuery> = {
  slice: 'rebateHist',
  rows: 'rebateHists',
  id: 'cashID',
  time: 'createTime',
  expects: cashRecordsShape,
  start: { activeType: DateRange.TODAY, cashType: REBATE, relationType: '1', rebateHists: [] },
  ...usual(RebateHistActions, {}),
  asks: { first: RebateHistActions.ResetPage, next: RebateHistActions.AppendPage },
  refused: { first: RebateHistActions.LoadFail, next: RebateHistActions.AppendListFail },
};

export const rebateHistReducer = listReducer(rebateHist);
