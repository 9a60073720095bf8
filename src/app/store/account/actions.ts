/*
 * Defines the actions of the account pages and the data they carry: opening a junior account,
 * creating registration links, and listing or deleting those links. They hold no logic themselves;
 * the reducer and the effects respond to them. A page dispatches `CheckCreatAgent` or
 * `CheckCreatReglink` to have something created, and the outcome comes back as a further action.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { AgentLevel } from '../../services/agent.provider';
import type { RegLink } from '../../services/reg-link.provider';
import type { QuotaInfo } from '../../services/user.provider';
import type { PageOf } from '../list-table';

/**
 * Carried by both `LoadSuccess` and `Renewed`, so the action alone tells the reducer whether to
 * choose a level afresh or to keep the agent's choices as far as the new levels allow them.
 */
interface AccountLoaded {
  levels: AgentLevel[];
  quotaInfos: QuotaInfo[];
  /** The agent's own, where only the levels next to it may be opened. */
  userType?: number;
}

/**
 * One page of links, for `LoadRegLinkSuccess` and `AppendListSuccess` alike. `regLinkList` is also
 * what the list is called under `manage` in the state.
 */
type RegLinkPage = PageOf<'regLinkList', RegLink>;

/** What a new junior logs in with. */
export interface NewAccount {
  userName: string;
  /**
   * Stays the same when a name is tried again after a lost answer, because the first try may
   * already have opened the account with it.
   */
  userPwd: string;
}

/**
 * NgRx tells actions apart by the text in `createAction`, so each text has to be unique: two equal
 * ones would trigger each other's reducers and effects. The value is passed to the creator as it
 * is, as in `ChangeAgentUserType(0)`. `CreatAgentLost` carries the name and password because a
 * missing answer doesn't mean that no account was opened.
 */
export const AccountActions = {
  Load: createAction('[account] Load', payload()),
  LoadSuccess: createAction('[account] Load Success', payload<AccountLoaded>()),
  /** Levels and quotas may be others by now. What has been filled in stays. */
  Renew: createAction('[account] Renew', payload()),
  Renewed: createAction('[account] Renewed', payload<AccountLoaded>()),
  LoadQuotaInfos: createAction('[account] Load QuotaInfos', payload()),
  LoadQuotaInfosSuccess: createAction('[account] Load QuotaInfos Success', payload<QuotaInfo[]>()),
  LoadRegLinkSuccess: createAction('[account] Load Reg Link Success', payload<RegLinkPage>()),
  ChangeSegment: createAction('[account] Change Segment', payload<number>()),
  ChangeAgentUserType: createAction('[account] Change Agent User Type', payload<number>()),
  SelectAgentMoistureStatus: createAction('[account] Select Agent Moisture Status', payload<null>()),
  ChangeAgentUserName: createAction('[account] Change Agent User Name', payload<string>()),
  ChangeAgentRebate: createAction('[account] Change Agent Rebate', payload<number>()),
  CheckCreatAgent: createAction('[account] Check Creat Agent', payload()),
  CreatAgent: createAction('[account] Creat Agent', payload()),
  CreatAgentSuccess: createAction('[account] Creat Agent Success', payload<string>()),
  CreatAgentLost: createAction('[account] Creat Agent Lost', payload<NewAccount>()),
  /** What may be open from now on; null once the agent has read it, or nothing was opened. */
  KeepAgent: createAction('[account] Keep Agent', payload<NewAccount | null>()),
  SelectReglinkMoisture: createAction('[account] Select Reglink Moisture', payload<null>()),
  ChangeReglinkUserType: createAction('[account] Change Reglink User Type', payload<number>()),
  ChangeReglinkLinkType: createAction('[account] Change Reglink Link Type', payload<number>()),
  ChangeReglinkValidDays: createAction('[account] Change Reglink Valid Days', payload<number>()),
  ChangeReglinkTotalCnt: createAction('[account] Change Reglink Total Cnt', payload<number | null>()),
  ChangeReglinkRebate: createAction('[account] Change Reglink Rebate', payload<number>()),
  CheckCreatReglink: createAction('[account] Check Creat Reglink', payload()),
  CreatReglink: createAction('[account] Creat Reglink', payload()),
  CreatReglinkSuccess: createAction('[account] Creat Reglink Success', payload<string>()),
  Copy: createAction('[account] Copy', payload()),
  DeleteReglink: createAction('[account] Delete Reglink', payload<string | number>()),
  DeleteReglinkSuccess: createAction('[account] Delete Reglink Success', payload()),
  AppendList: createAction('[account] Append list', payload()),
  AppendListSuccess: createAction('[account] Append list success', payload<RegLinkPage>()),
  ResetPage: createAction('[account] Reset Page', payload()),
  RenewLinks: createAction('[account] Renew Links', payload()),
  AppendPage: createAction('[account] Append Page', payload()),
  RevertPage: createAction('[account] Revert Page', payload()),
};
