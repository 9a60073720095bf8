/*
 * Keeps the report tabs, the selected tab and the contract types last received. Tab changes and
 * arriving contract types each replace one field. A successful login or RevertPage puts the whole
 * slice back, so contractType is then empty until the next GetContractTypeSuccess.
 */
import { createReducer, on } from '@ngrx/store';
import type { ContractTypeInfo } from '../../services/contract.provider';
import { LoginActions } from '../login/actions';
import { ProfileActions, ProfileReportType } from './actions';

export interface ReportTab {
  displayName: string;
  code: ProfileReportType;
}

export interface ProfileState {
  reportTabs: ReportTab[];
  reportType: ProfileReportType;
  contractType: ContractTypeInfo[];
}

/**
 * The order of the tabs matters: getProfileReportTabs gives a user whose userType is not above 0
 * just the first one.
 */
const initial: ProfileState = {
  reportTabs: [
    { displayName: '个人报表', code: ProfileReportType.ORDE },
    { displayName: '团队管理', code: ProfileReportType.AGENT },
  ],
  reportType: ProfileReportType.ORDE,
  contractType: [],
};

export const profileReducer = createReducer(
  initial,
  on(ProfileActions.RevertPage, LoginActions.LoginSuccess, () => initial),
  on(ProfileActions.ChangeTabType, (state, { payload }) => ({ ...state, reportType: payload })),
  on(ProfileActions.GetContractTypeSuccess, (state, { payload }) => ({ ...state, contractType: payload })),
);
