/*
 * Describes the list of the member's own money movements as a table and makes its reducer from it.
 * The table names the slice, the fields for rows, number and time, and the starting filters. The
 * effects build their requests from the same table, so a field renamed in the state has to be
 * renamed there too.
 */
import { ALL } from '../../core/constants';
import { DateRange } from '../../core/helpers/date-util';
import type { Option } from '../../core/option';
import type { CashQuery, CashRecord } from '../../services/cash.provider';
import { DatedSpan, ListTable, usual } from '../list-table';
import type { Paging } from '../paged-rows';
import { CashHistActions } from './actions';
import { cashReducer, cashRecordsShape } from './cash-types';

export interface CashHistState extends Paging, DatedSpan {
  /**
   * Empty at the start, filled by `LoadTypesSuccess`.
   */
  cashTypes: Option<number>[];
  /**
   * Starts as `ALL`, the value of the option that stands in front of the server's types.
   */
  cashType: number;
  cashHists: CashRecord[];
}

/** The member's own movements of money. */
export const cashHist: ListTable<CashHistState, CashQuery> = {
  slice: 'cashHist',
  rows: 'cashHists',
  id: 'cashID',
  time: 'createTime',
  expects: cashRecordsShape,
  start: { activeType: DateRange.TODAY, cashTypes: [], cashType: ALL, cashHists: [] },
  ...usual(CashHistActions, { cashType: CashHistActions.UpdateCashType }),
};

export const cashHistReducer = cashReducer(cashHist, CashHistActions);
