/*
 * Keeps the paged lists of members side by side in a map, so that going down to a junior leaves
 * the upper list as it was. An action's key, read by keyOf, decides which list the paging rules
 * work on, and each list has its own paging. Typed search text is held beside the lists.
 */
import { type Action, createReducer, on } from '@ngrx/store';
import type { Member } from '../../services/member.provider';
import { withNews } from '../changed-row';
import { LoginActions } from '../login/actions';
import { Paging, byName, pagedRows, startPaging } from '../paged-rows';
import { MemberListActions as A } from './actions';

export type MemberListEntry = Paging & { juniorMembers: Member[] };

export interface MemberListState {
  /** As typed; null until something is. */
  userName: string | null;
  /** A list for each member gone down to; null is the agent's own. */
  members: ReadonlyMap<string | null, MemberListEntry>;
}

const initial: MemberListState = { userName: null, members: new Map() };

/** The list that an action means. */
export function keyOf(action: Action): string | null {
  const { payload } = action as Action & { payload?: string | { key: string | null } | null };
  // UpdateJuniorName('li') gives 'li', a success with { key: 'li' } gives the same, and Load()
  // without a payload gives null.
  return payload instanceof Object ? payload.key : (payload ?? null);
}

/**
 * Changed names a member but no list, so the news is passed to every list held.
 */
export const memberListReducer = createReducer(
  initial,
  on(A.ChangeJuniorName, (state, { payload: userName }) => ({ ...state, userName })),
  on(A.RevertPage, LoginActions.LoginSuccess, () => initial),
  on(A.Changed, (state, { payload: news }) => ({
    ...state,
    members: new Map([...state.members].map(([name, list]) => [name, withNews(list, 'juniorMembers', 'userName', news)])),
  })),
  ...byName<MemberListState, 'members', MemberListEntry>(
    'members',
    { ...startPaging, juniorMembers: [] },
    keyOf,
    pagedRows('juniorMembers', {
      first: [A.Load, A.SearchByUserName, A.UpdateJuniorName],
      anew: [A.Load, A.UpdateJuniorName],
      arrived: [A.LoadSuccess, rowsOf],
      refreshed: [A.UpdateJuniorNameSuccess, rowsOf],
      next: A.AppendList,
      nextArrived: [A.AppendListSuccess, rowsOf],
      id: 'userID',
    }),
  ),
);

/**
 * Picks the two fields that belong in an entry and leaves the payload's key out of it.
 */
function rowsOf({ juniorMembers, totalPage }: Partial<MemberListEntry>): Partial<MemberListEntry> {
  return { juniorMembers, totalPage };
}
