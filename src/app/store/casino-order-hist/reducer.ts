import { on } from '@ngrx/store';
import { DateRange } from '../../core/helpers/date-util';
import type { CasinoOrderRow } from '../../services/casino-orders';
import type { CasinoOrderHistQuery } from '../../services/casino.provider';
import { DatedSpan, ListTable, listReducer, usual } from '../list-table';
import type { Paging } from '../paged-rows';
import { CasinoOrderHistActions as A } from './actions';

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
  ...usual({ ...A, RevertPage: A.ResetState }, { pfType: A.UpdatePfType, gameType: A.UpdateGameType }),
  load: A.CheckLoad,
  also: [A.Load],
  ready: ({ pfType, gameType }) => pfType !== '' && gameType !== '',
  fail: A.LoadFail,
  // Rows must not be read as those of another kind.
  anew: [A.UpdatePfType, A.UpdateGameType],
};

export const casinoOrderHistReducer = listReducer(
  casinoOrderHist,
  on(A.UpdatePfType, (state: CasinoOrderHistState) => ({ ...state, gameType: '' })),
);
