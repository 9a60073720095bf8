import type { AgentLevel } from '../../services/agent.provider';
import { AccountActions } from './actions';
import { randomPassword } from './random-password';
import { accountReducer } from './reducer';

const level = (userType: number): AgentLevel => ({ userType, userDesc: `L${userType}`, userRebate: 7 + userType / 10 });

it.each<[own: number | undefined, offered: number[], chosen: object]>([
  [undefined, [0, 1, 3], { userType: 3, disable: true, rebate: 7.3 }],
  [2, [0, 1, 3], { userType: 3, disable: true, rebate: 7.3 }],
  [3, [1, 3], { userType: 3, disable: true, rebate: 7.3 }],
  [4, [3], { userType: 3, disable: true, rebate: 7.3 }],
])('an agent of type %s who may not skip levels opens %j', (userType, offered, chosen) => {
  const loaded = { levels: [level(0), level(1), level(3)], quotaInfos: [], ...(userType !== undefined && { userType }) };
  const state = accountReducer(undefined, AccountActions.LoadSuccess(loaded));
  expect(state.levels.map((each) => each.userType)).toEqual(offered);
  expect(state.agent).toMatchObject(chosen);
  // A player's rebate is the agent's choice, and an unknown level changes nothing.
  const player = accountReducer(state, AccountActions.ChangeAgentUserType(offered[0]));
  expect(player.agent.disable).toBe(offered[0] > 1);
  expect(accountReducer(player, AccountActions.ChangeAgentUserType(9)).agent).toEqual(player.agent);
});

it('draws another password for each account', () => {
  const drawn = Array.from({ length: 50 }, randomPassword);
  expect(drawn.every((password) => /^[a-z]\d{6}$/.test(password))).toBe(true);
  expect(new Set(drawn).size).toBe(50);
});
