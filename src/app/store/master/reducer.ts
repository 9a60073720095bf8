import { createReducer, on } from '@ngrx/store';
import { AppIdentity } from '../../../settings/settings';
import { Bank, BankGroups, MasterActions } from './actions';
import { mantissaList, ordersList, zodiacList } from './mark-six';
import * as tables from './option-tables';

const initial = {
  appName: AppIdentity.appName,
  dateTypes: tables.dateTypes,
  dateIntTypes: tables.dateIntTypes,
  cashTypes: tables.cashTypes,
  casinoCashTypes: tables.casinoCashTypes,
  relationTypes: tables.relationTypes,
  validDays: tables.validDays,
  linkTypes: tables.linkTypes,
  dwStatus: tables.dwStatus,
  orderStatusList: tables.orderStatusList,
  addOrderStatusList: tables.addOrderStatusList,
  salaryStatusOptions: tables.salaryStatusOptions,
  pwdQuestionOptions: tables.pwdQuestionOptions,
  transferTypes: tables.transferTypes,
  ordersList,
  zodiacList,
  mantissaList,
  pfTypes: [] as tables.Option<string>[],
  gameTypes: [] as tables.Option<string>[],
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
