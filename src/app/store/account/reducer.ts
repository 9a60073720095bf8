import { createReducer, on } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import type { AgentLevel } from '../../services/agent.provider';
import type { RegLink } from '../../services/reg-link.provider';
import type { QuotaInfo } from '../../services/user.provider';
import { LoginActions } from '../login/actions';
import type { Segment } from '../master/option-tables';
import { Paging, inPart, pagedRows, startPaging } from '../paged-rows';
import { AccountActions, NewAccount } from './actions';

/** What both forms take from the chosen level. */
interface LevelChoice {
  userType: number | null;
  rebate: number;
  /** The level's rebate is fixed. */
  disable: boolean;
  maxRebate: number | null;
  moistureStatus: null;
}

export interface AccountState {
  segments: Segment[];
  segment: number;
  levels: AgentLevel[];
  quotaInfos: QuotaInfo[];
  agent: LevelChoice & { userName: string | null };
  link: LevelChoice & { linkType: number; validDays: number; totalCnt: number | null };
  /** `reload`: the links are to be asked for when their tab is next shown. */
  manage: Paging & { regLinkList: RegLink[]; reload: boolean };
  /** An account that the agent has still to be told of, in the server's words if they came: nobody else knows its password. */
  opened: NewAccount | string | null;
}

const noLevel: LevelChoice = { userType: null, rebate: 0, disable: false, maxRebate: null, moistureStatus: null };

const initial: AccountState = {
  segments: [
    { displayName: '账户开户', code: 1 },
    { displayName: '链接开户', code: 2 },
    { displayName: '链接管理', code: 3 },
  ],
  segment: 1,
  levels: [],
  quotaInfos: [],
  agent: { ...noLevel, userName: null },
  link: { ...noLevel, linkType: 0, validDays: 1, totalCnt: 1 },
  manage: { ...startPaging, regLinkList: [], reload: true },
  opened: null,
};

export const accountReducer = createReducer(
  initial,
  on(AccountActions.LoadSuccess, (state, { payload: { levels: all, quotaInfos, userType } }) => {
    const levels = offered(all, userType);
    const last = choice(levels[levels.length - 1]);
    return { ...state, levels, quotaInfos, agent: { ...state.agent, ...last }, link: { ...state.link, ...last } };
  }),
  on(AccountActions.Renewed, (state, { payload: { levels: all, quotaInfos, userType } }) => {
    const levels = offered(all, userType);
    return { ...state, levels, quotaInfos, agent: renewed(state.agent, levels), link: renewed(state.link, levels) };
  }),
  on(AccountActions.LoadQuotaInfosSuccess, (state, { payload: quotaInfos }) => ({ ...state, quotaInfos })),
  on(AccountActions.ChangeSegment, (state, { payload: segment }) => ({ ...state, segment })),
  on(AccountActions.ChangeAgentUserType, (state, { payload }) => ({
    ...state,
    agent: { ...state.agent, ...choice(levelOf(state.levels, payload)) },
  })),
  on(AccountActions.SelectAgentMoistureStatus, (state, { payload: moistureStatus }) => ({
    ...state,
    agent: { ...state.agent, moistureStatus },
  })),
  on(AccountActions.ChangeAgentUserName, (state, { payload: userName }) => ({ ...state, agent: { ...state.agent, userName } })),
  on(AccountActions.ChangeAgentRebate, (state, { payload: rebate }) => ({ ...state, agent: { ...state.agent, rebate } })),
  on(AccountActions.KeepAgent, AccountActions.CreatAgentLost, (state, { payload: opened }) => ({ ...state, opened })),
  on(AccountActions.CreatAgentSuccess, (state, { payload: opened }) => ({ ...state, opened, agent: { ...state.agent, userName: null } })),
  on(AccountActions.SelectReglinkMoisture, (state, { payload: moistureStatus }) => ({ ...state, link: { ...state.link, moistureStatus } })),
  on(AccountActions.ChangeReglinkUserType, (state, { payload: userType }) => ({
    ...state,
    link: { ...state.link, userType, ...choice(levelOf(state.levels, userType)) },
  })),
  on(AccountActions.ChangeReglinkLinkType, (state, { payload: linkType }) => ({ ...state, link: { ...state.link, linkType } })),
  on(AccountActions.ChangeReglinkValidDays, (state, { payload: validDays }) => ({ ...state, link: { ...state.link, validDays } })),
  on(AccountActions.ChangeReglinkTotalCnt, (state, { payload: totalCnt }) => ({ ...state, link: { ...state.link, totalCnt } })),
  on(AccountActions.ChangeReglinkRebate, (state, { payload: rebate }) => ({ ...state, link: { ...state.link, rebate } })),
  on(AccountActions.CreatReglinkSuccess, (state) => ({ ...state, manage: { ...state.manage, reload: true } })),
  on(AccountActions.LoadRegLinkSuccess, (state) => ({ ...state, manage: { ...state.manage, reload: false } })),
  on(AccountActions.RevertPage, LoginActions.LoginSuccess, () => initial),
  ...inPart<AccountState, 'manage'>(
    'manage',
    pagedRows('regLinkList', {
      first: [AccountActions.ResetPage],
      arrived: AccountActions.LoadRegLinkSuccess,
      next: AccountActions.AppendPage,
      nextArrived: AccountActions.AppendListSuccess,
      id: 'linkID',
    }),
  ),
);

/** High agents who may not skip levels open the last one, and the one before it where the last is their own. */
function offered(levels: AgentLevel[], own = 0): AgentLevel[] {
  if (own <= 2) return levels;
  return levels.slice(levels[levels.length - 1]?.userType === own ? -2 : -1);
}

const levelOf = (levels: AgentLevel[], type: number | null) => levels.find(({ userType }) => sameCode(userType, type));

/** Players and the lowest agents get a rebate of the agent's choice, everybody else their level's. */
function choice(level: AgentLevel | undefined): Partial<LevelChoice> {
  if (!level) return {};
  const { userType, userRebate: maxRebate } = level;
  const disable = !sameCode(userType, 0) && !sameCode(userType, 1);
  return { userType, maxRebate, disable, rebate: disable ? maxRebate : 0 };
}

/** The agent's own choices, as far as the levels still allow them. */
function renewed<F extends LevelChoice>(form: F, levels: AgentLevel[]): F {
  const now = { ...form, ...choice(levelOf(levels, form.userType)) };
  return now.disable ? now : { ...now, rebate: Math.min(form.rebate, now.maxRebate ?? 0) };
}
