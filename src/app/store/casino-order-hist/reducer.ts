import { on } from '@ngrx/store';
import { DateRange } from '../../core/helpers/date-util';
import type { CasinoOrderRow } from '../../services/casino-orders';
import type { CasinoOrderHistQuery } from '../../services/casino.provider';
import { DatedSpan, ListTable, listReducer } from '../list-table';
import type { Paging } from '../paged-rows';
import { CasinoOrderHistActions } from './actions';

export interface CasinoOrderHistState extends Paging, DatedSpan {
  /** Both are empty until they are chosen. */
  pfType: string;
  gameType: string;
  /** Of the chosen kind, each of which has fields of its own. */
  list: CasinoOrderRow[];
}

/** The member's bets on a casino platform, one kind of game at a time. */
export const casinoOrderHist: ListTable<CasinoOrderHistState, CasinoOrderHistQuery> = {
  slice: 'casinoOrderHist',
  rows: 'list',
  id: ['billNO', 'billID'],
  time: ['billTime', 'betTime', 'time'],
  start: { activeType: DateRange.TODAY, pfType: '', gameType: '', list: [] },
  load: CasinoOrderHistActions.CheckLoad,
  also: [CasinoOrderHistActions.Load],
  ready: ({ pfType, gameType }) => pfType !== '' && gameType !== '',
  arrived: CasinoOrderHistActions.LoadSuccess,
  fail: CasinoOrderHistActions.LoadFail,
  refresh: CasinoOrderHistActions.Refresher,
  refreshed: CasinoOrderHistActions.RefresherSuccess,
  next: CasinoOrderHistActions.AppendList,
  nextArrived: CasinoOrderHistActions.AppendListSuccess,
  reset: CasinoOrderHistActions.ResetState,
  dateType: CasinoOrderHistActions.UpdateDateType,
  dateRange: CasinoOrderHistActions.UpdateDateRange,
  filters: {
    dateFrom: CasinoOrderHistActions.UpdateDateFrom,
    dateTo: CasinoOrderHistActions.UpdateDateTo,
    pfType: CasinoOrderHistActions.UpdatePfType,
    gameType: CasinoOrderHistActions.UpdateGameType,
  },
  // Rows must not be read as those of another kind.
  anew: [CasinoOrderHistActions.UpdatePfType, CasinoOrderHistActions.UpdateGameType],
};

export const casinoOrderHistReducer = listReducer(
  casinoOrderHist,
  on(CasinoOrderHistActions.UpdatePfType, (state: CasinoOrderHistState) => ({ ...state, gameType: '' })),
);
