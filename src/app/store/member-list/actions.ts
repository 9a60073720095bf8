import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { Member } from '../../services/member.provider';

/** A page of the members below somebody; null is the agent. */
export interface MemberPage {
  key: string | null;
  juniorMembers: Member[];
  totalPage: number | undefined;
}

export const MemberListActions = {
  Load: createAction('[member-list] Load', payload()),
  LoadSuccess: createAction('[member-list] Load Success', payload<MemberPage>()),
  ChangeJuniorName: createAction('[member-list] Change Junior Name', payload<string>()),
  SearchByUserName: createAction('[member-list] Search By User Name', payload()),
  UpdateJuniorName: createAction('[member-list] Update Junior Name', payload<string>()),
  UpdateJuniorNameSuccess: createAction('[member-list] Update Junior Name Success', payload<MemberPage>()),
  AppendList: createAction('[member-list] Append list', payload<string | null>()),
  AppendListSuccess: createAction('[member-list] Append list success', payload<MemberPage>()),
  /** What has become of a member: a new rebate, or a balance that nobody knows. */
  Changed: createAction('[member-list] Changed', payload<Partial<Member>>()),
  ToTransferPage: createAction('[member-list]  To Transfer Page', payload<string>()),
  RevertPage: createAction('[member-list] Revert Page', payload()),
};
