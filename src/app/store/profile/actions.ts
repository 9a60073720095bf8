/*
 * Names what can happen on the profile page and the two kinds of records it switches between.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { ContractTypeInfo } from '../../services/contract.provider';

/**
 * The values are 0 and 1, so compare with a member: a plain truth test would take ORDE for no
 * choice at all.
 */
export enum ProfileReportType {
  /** The member's own records. */
  ORDE,
  /** Team management. */
  AGENT,
}

export const ProfileActions = {
  Load: createAction('[profile] Load', payload()),
  ChangeTabType: createAction('[profile] Change Tab Type', payload<ProfileReportType>()),
  ToWithdrawPage: createAction('[profile] To Withdraw Page', payload()),
  GetContractType: createAction('[profile] Get Contract Type', payload()),
  GetContractTypeSuccess: createAction('[profile] Get Contract Type Success', payload<ContractTypeInfo[]>()),
  RevertPage: createAction('[profile] Revert Page', payload()),
};
