/*
 * Names what happens on the page of one member. Load and LoadSuccess open it, Renew and Renewed
 * refresh it. The Dec and Inc actions are only wishes: the effects check them and answer with an
 * Update success or with a message. The Submit actions send what has been set, and RevertPage ends
 * the loads and submits under way.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { Member } from '../../services/member.provider';
import type { QuotaInfo } from '../../services/user.provider';

/** A level's quota with the change that isn't sent yet: above 0 it goes to the member, below 0 it comes back. */
export type QuotaLine = QuotaInfo & { quotaOffset: number };

export const MemberDetailActions = {
  Load: createAction('[member-detail] Load', payload<{ userID: string | number; userName: string }>()),
  LoadSuccess: createAction('[member-detail] Load Success', payload<{ memberInfo: Member; quotaInfos: QuotaLine[] }>()),
  /** Rebate and quotas may be others by now. What has been set stays. */
  Renew: createAction('[member-detail] Renew', payload()),
  Renewed: createAction('[member-detail] Renewed', payload<{ memberInfo: Member; quotaInfos: QuotaInfo[] }>()),
  ChangeSegment: createAction('[member-detail] Change Segment', payload<number>()),
  DecRebate: createAction('[member-detail] Dec Rebate', payload()),
  IncRebate: createAction('[member-detail] Inc Rebate', payload()),
  UpdateRebateSuccess: createAction('[member-detail] Update Rebate Success', payload<number>()),
  RebateSubmit: createAction('[member-detail] Rebate Submit', payload()),
  RebateSubmitSuccess: createAction('[member-detail] Rebate Submit Success', payload()),
  DecQuota: createAction('[member-detail] Dec Quota', payload<number>()),
  IncQuota: createAction('[member-detail] Inc Quota', payload<number>()),
  UpdateQuotaSuccess: createAction('[member-detail] Update Quota Success', payload<{ index: number; quota: number }>()),
  QuotaSubmit: createAction('[member-detail] Quota Submit', payload()),
  QuotaSubmitSuccess: createAction('[member-detail] Quota Submit Success', payload()),
  RevertPage: createAction('[member-detail] Revert Page', payload()),
};
