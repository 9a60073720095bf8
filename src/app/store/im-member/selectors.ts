/*
 * Picks the agent, the juniors and the member out of the one contact list by their `type`, or a
 * contact by user ID. The selectors of groups and group users build on these.
 */
import { createSelector } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import { getImMemberState } from '../slices';
import { ImMemberType } from './actions';

/**
 * Gives `undefined` until a contact of that type is loaded, so callers have to allow for it.
 */
const firstOf = (wanted: ImMemberType) => createSelector(getImMemberState, (members) => members.find(({ type }) => type === wanted));

export const getImJuniors = createSelector(getImMemberState, (members) => members.filter(({ type }) => type === ImMemberType.JUNIOR));
export const getImAgent = firstOf(ImMemberType.AGENT);
/** The member's own contact. */
export const getSelfMember = firstOf(ImMemberType.USER);
export const getImContractsList = createSelector(getImAgent, getImJuniors, (agent, juniors) => ({ agent, juniors }));

export const getImMemberByID = (userID: string) =>
  createSelector(getImMemberState, (members) => members.find((member) => sameCode(member.userID, userID)));
export const getMemberByID = getImMemberByID;
