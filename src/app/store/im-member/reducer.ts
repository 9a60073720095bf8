import { createReducer, on } from '@ngrx/store';
import { ImMember, ImMemberActions } from './actions';

const initial: ImMember[] = [];

export const imMemberReducer = createReducer(
  initial,
  on(ImMemberActions.LoadMemberSuccess, (_, { payload }) => payload),
  // The newest record of each wins; who isn't named stays. The order turns round.
  on(ImMemberActions.UpdateMember, (members, { payload }) => {
    const byID = new Map<string, ImMember>();
    for (const member of [...members, ...payload].reverse()) if (!byID.has(member.userID)) byID.set(member.userID, member);
    return [...byID.values()];
  }),
  on(ImMemberActions.Reset, () => initial),
);
