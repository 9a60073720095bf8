/*
 * Keeps the master state: fixed choices that no action here changes, and four lists from the
 * server, each replaced as a whole by its success action. The selectors take their keys from
 * MasterState.
 */
import { createReducer, on } from '@ngrx/store';
import { AppIdentity } from '../../../settings/settings';
import type { Option } from '../../core/option';
import type { Bank, BankGroups } from '../../services/pay.provider';
import { MasterActions } from './actions';
import { choices } from './choices';

/**
 * The casts give the empty lists their element types, as MasterState is read off this object.
 */
const initial = {
  appName: AppIdentity.appName,
  ...choices,
  pfTypes: [] as Option<string>[],
  gameTypes: [] as Option<string>[],
  banks: [] as Bank[],
  /** Null until they have been loaded once; a loaded set may be empty. */
  bankGroups: null as BankGroups | null,
};

export type MasterState = typeof initial;

export const masterReducer = createReducer(
  initial,
  on(MasterActions.LoadPfSuccess, (state, { payload }) => ({ ...state, pfTypes: payload })),
  on(MasterActions.LoadGameTypeSuccess, (state, { payload }) => ({ ...state, gameTypes: payload })),
  on(MasterActions.LoadBankSuccess, (state, { payload }) => ({ ...state, banks: payload })),
  on(MasterActions.LoadBankGroupSuccess, (state, { payload }) => ({ ...state, bankGroups: payload })),
);
