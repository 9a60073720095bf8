/*
 * Names the actions of the list of games. Only `Load` says which category is meant: the reducer
 * keeps both codes, and a refresh or a next page carries nothing because the request reads them
 * from the state.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { CasinoGame } from '../../services/casino.provider';
import type { LoadFailure, PageOf } from '../list-table';

/**
 * The rows may include closed games; the reducer takes those out.
 */
type GamePage = PageOf<'casionList', CasinoGame>;

export const CasionListActions = {
  /** The games of a category of a platform. */
  Load: createAction('[casion-list] Load', payload<{ casinoPfCode: string; casinoTypeCode: string }>()),
  LoadSuccess: createAction('[casion-list] Load Success', payload<GamePage>()),
  LoadFail: createAction('[casion-list] Load Fail', payload<LoadFailure>()),
  Refresher: createAction('[casion-list] Refresher', payload()),
  RefresherSuccess: createAction('[casion-list] Refresher Success', payload<GamePage>()),
  AppendList: createAction('[casion-list] Append list', payload()),
  AppendListSuccess: createAction('[casion-list] Append list success', payload<GamePage>()),
  RevertPage: createAction('[casion-list] Revert Page', payload()),
};
