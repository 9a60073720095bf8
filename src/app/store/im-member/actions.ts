import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

export enum ImMemberType {
  /** Directly above the member. */
  AGENT,
  /** Directly below. */
  JUNIOR,
  /** The member. */
  USER,
}

/** One contact. */
export interface ImMember {
  userID: string;
  username: string;
  nickname: string;
  /** A short label beside the nickname. */
  userDesc: string;
  type: ImMemberType;
  avatar: string;
  vip: number;
}

export const ImMemberActions = {
  LoadMemberList: createAction('[IM-Member] Load Member List', payload()),
  UpdateMember: createAction('[IM-Member] Update Member', payload<ImMember[]>()),
  LoadMemberSuccess: createAction('[IM-Member] Load Member Success', payload<ImMember[]>()),
  Reset: createAction('[IM-Member] Reset', payload()),
};
