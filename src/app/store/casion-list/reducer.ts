/*
 * Keeps the chosen category and the open games loaded so far. `Load` stores the codes the request
 * is made with, and `pagedRows` does the paging, with `open` applied to the pages that arrive. A
 * page can therefore add fewer games than `pageSize`, or none, so the length of the list doesn't
 * tell how many pages were read.
 */
import { createReducer, on } from '@ngrx/store';
import type { CasinoGame } from '../../services/casino.provider';
import { LoginActions } from '../login/actions';
import { Paging, pagedRows, startPaging } from '../paged-rows';
import { CasionListActions } from './actions';

export interface CasionListState extends Paging {
  casinoPfCode: string;
  casinoTypeCode: string;
  casionList: CasinoGame[];
}

/**
 * `pageSize` has to stand after the spread, or a value from `startPaging` would win over it.
 */
const initial: CasionListState = { ...startPaging, pageSize: 30, casinoPfCode: '', casinoTypeCode: '', casionList: [] };

/** The server's pages hold closed games too. */
const open = ({ casionList, ...page }: Pick<CasionListState, 'casionList' | 'totalPage'>) => ({
  ...page,
  casionList: casionList.filter(({ enableStatus }) => enableStatus === 1),
});

/**
 * Two handlers take `Load`; NgRx runs them in the order written, so the codes are stored before
 * the paging is dealt with.
 */
export const casionListReducer = createReducer(
  initial,
  on(CasionListActions.Load, (state, { payload: { casinoPfCode, casinoTypeCode } }) => ({ ...state, casinoPfCode, casinoTypeCode })),
  ...pagedRows<CasionListState>('casionList', {
    first: [CasionListActions.Load],
    arrived: [CasionListActions.LoadSuccess, open],
    refreshed: [CasionListActions.RefresherSuccess, open],
    next: CasionListActions.AppendList,
    nextArrived: [CasionListActions.AppendListSuccess, open],
    id: 'gameID',
  }),
  on(CasionListActions.RevertPage, LoginActions.LoginSuccess, () => initial),
);
