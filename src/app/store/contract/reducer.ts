import { Action, createReducer, on } from '@ngrx/store';
import { ALL } from '../../core/constants';
import { DateUtil } from '../../core/helpers/date-util';
import type { ContractGameType, ContractHist, ContractRule, ContractSummary, JuniorContract } from '../../services/contract.provider';
import { listChanges, listStart, withPicked, type ListTable } from '../list-table';
import { type Change, inPart, type Paging, when } from '../paged-rows';
import { LoginActions } from '../login/actions';
import { ContractActions as A } from './actions';
import { periodPaid, termsOf } from './terms';

export interface ContractListState extends Paging {
  /** A first page has arrived. Until then, the list is asked for each time its segment is shown. */
  isLoad: boolean;
  contractStatus: number;
  gameType: string;
  userName: string;
  result: JuniorContract[];
}

export interface ContractHistState extends Paging {
  isLoad: boolean;
  contractType?: number | string;
  picked?: true;
  gameType: string;
  /** The key of a half month. */
  dateType: string;
  startTime: string;
  endTime: string;
  userName: string;
  contractStatus: number;
  result: ContractHist[];
}

export interface ContractState {
  /** 0: the agent's own contract, 1: the juniors', 2: what they have earned. */
  segment: number;
  contractType?: number | string;
  gameTypes: ContractGameType[];
  /**
   * The sums above the list on show. Each list has its own (`summaries`), for it may be about another game type; until they
   * have come, the other's tell whether the agent has signed.
   */
  contractSummary?: ContractSummary;
  summaries: { contract?: ContractSummary; hist?: ContractSummary };
  myContract: { gameType: string; rules: ContractRule[] };
  contract: ContractListState;
  hist: ContractHistState;
}

type Wanted<List extends { contractStatus: number }, Field extends keyof List> = Pick<List, Field> & { contractStatus: number | null };
type ContractListQuery = Wanted<ContractListState, 'gameType' | 'userName' | 'page' | 'pageSize'>;
export type ContractHistQuery = Wanted<
  ContractHistState,
  'gameType' | 'dateType' | 'startTime' | 'endTime' | 'userName' | 'page' | 'pageSize'
>;

/** Null: nothing is agreed, or due. */
const nothing = { contractAmount: 0, juniorContractAmount: 0, overJuniorContractAmount: 0, notJuniorContractCount: 0 } as ContractSummary;
const bringsSummary = ({ summary }: { summary?: ContractSummary | null }) => ({ contractSummary: summary === null ? nothing : summary });

export const juniorContracts: ListTable<ContractListState, ContractListQuery> = {
  slice: 'contract',
  part: 'contract',
  rows: 'result',
  carried: 'contractStatus',
  id: 'userName',
  // A junior who signs drops out of the list of the unsigned by themselves, which moves the rows of its next pages.
  passing: ({ contractStatus }) => contractStatus === 0,
  expects: [{ userName: '' }, 'userName'],
  start: { isLoad: false, contractStatus: ALL, gameType: '', userName: '', result: [] },
  opens: () => ({}),
  load: A.LoadContractList,
  arrived: A.LoadContractListSuccess,
  refresh: A.RenewContractList,
  next: A.AppendContractHist,
  nextArrived: A.AppendContractHistSuccess,
  reset: A.RevertPage,
  filters: { contractStatus: A.SelectContractListStatus, gameType: A.SelectContractContractGameType },
  typed: { userName: A.ChangeContractListUserName },
  search: A.SearchContractListUserName,
  query: ({ gameType, userName, page, pageSize, contractStatus }) => ({ gameType, userName, page, pageSize, contractStatus }),
  brings: bringsSummary,
};

const dateType = DateUtil.getFirstHalfMonthKey();

export const contractHists: ListTable<ContractHistState, ContractHistQuery> = {
  slice: 'contract',
  part: 'hist',
  rows: 'result',
  carried: 'contractHist',
  id: periodPaid,
  // Rows are sent back to the server when they are paid, so no field of theirs may be converted.
  expects: [{ userName: true }, 'userName'],
  start: {
    ...{ isLoad: false, gameType: '', dateType },
    ...DateUtil.getSelectContractDate(dateType),
    ...{ userName: '', contractStatus: ALL, result: [] },
  },
  // It may load anew while its days are chosen already.
  opens: ({ picked }) => ({ picked }),
  days: ({ contractType }) => (contractType === undefined ? {} : termsOf(contractType).period()),
  load: A.LoadContractHist,
  arrived: A.LoadContractHistSuccess,
  refresh: A.RenewContractHist,
  next: A.AppendContractDetailHist,
  nextArrived: A.AppendContractDetailHistSuccess,
  reset: A.RevertPage,
  filters: {
    gameType: A.SelectContractHistGameType,
    startTime: A.UpdateDateFrom,
    endTime: A.UpdateDateTo,
    contractStatus: A.UpdateStatusOptions,
  },
  typed: { userName: A.ChangeContractHistUserName },
  search: A.SearchContractHistUserName,
  also: [A.UpdateDateType, A.UpdateMonthDate, A.PaySuccess],
  query: ({ gameType, dateType, startTime, endTime, userName, contractStatus, page, pageSize }) => ({
    ...{ gameType, dateType, startTime, endTime, userName, contractStatus, page, pageSize },
  }),
  brings: bringsSummary,
};

const initial: ContractState = {
  segment: 0,
  gameTypes: [],
  summaries: {},
  myContract: { gameType: '', rules: [] },
  contract: listStart(juniorContracts),
  hist: listStart(contractHists),
};

/**
 * Other lists forget how many pages there are as soon as a new first page is asked for. These know it until that has
 * arrived.
 */
const tellsPages = <S extends Paging>({ types, reducer }: Change<S>): Change<S> => ({
  types,
  reducer: (list, action) => {
    const next = reducer(list, action);
    return next.loadedPage ? next : { ...next, totalPage: list.totalPage, enabled: list.enabled };
  },
});

const change = createReducer(
  initial,
  ...inPart<ContractState, 'contract'>('contract', [
    ...listChanges(juniorContracts).map(tellsPages),
    when(A.LoadContractListSuccess, (list) => ({ ...list, isLoad: true })),
    when(A.ADDRuleSuccess, (list, { userName, contractStatus: saved }) => ({
      ...list,
      result: list.result.map((row) => (saved && row.userName === userName ? saved : row)),
    })),
  ]),
  ...inPart<ContractState, 'hist'>('hist', [
    ...listChanges(contractHists).map(tellsPages),
    when(A.LoadContractHistSuccess, (list) => ({ ...list, isLoad: true })),
    when(A.UpdateDateType, (list, key) => withPicked(contractHists, list, { dateType: key, ...DateUtil.getSelectContractDate(key) })),
    when(A.UpdateMonthDate, (list, { monthStart, monthEnd }) =>
      withPicked(contractHists, list, { startTime: monthStart, endTime: monthEnd }),
    ),
    when(A.PaySuccess, (list, place) => ({
      ...list,
      result: list.result.map((row, index) => (index === place ? { ...row, contractStatus: 1 } : row)),
    })),
  ]),
  on(A.RevertPage, LoginActions.LoginSuccess, () => initial),
  on(A.ChangeSegment, (state, { payload: segment }) => ({ ...state, segment })),
  on(A.LoadContractGameType, (state, { payload: contractType }) => ({
    ...state,
    contractType,
    hist: { ...state.hist, contractType, ...(contractType !== state.contractType && termsOf(contractType).period()) },
  })),
  on(A.LoadContractGameTypeSuccess, (state, { payload: gameTypes }) => {
    if (!gameTypes.length) return { ...state, gameTypes };
    // What an agent has chosen before they came stays.
    const typed = <L extends { gameType: string }>(list: L) =>
      gameTypes.some(({ value }) => value === list.gameType) ? list : { ...list, gameType: gameTypes[0].value };
    return {
      ...{ ...state, gameTypes },
      myContract: typed(state.myContract),
      // The game types came after the list, which had asked without one: it is loaded again.
      contract: { ...typed(state.contract), isLoad: false },
      hist: { ...typed(state.hist), isLoad: false },
    };
  }),
  on(A.SelectContractMyGameType, (state, { payload: gameType }) => ({ ...state, myContract: { ...state.myContract, gameType } })),
  on(A.LoadContractMyListSuccess, (state, { payload: { myContract: rules } }) => ({
    ...state,
    myContract: { ...state.myContract, rules },
  })),
  on(A.LoadContractSummarySuccess, (state, { payload: contract }) => ({ ...state, summaries: { ...state.summaries, contract } })),
  on(A.LoadContractListSuccess, (state, { payload: { contractSummary: contract } }) => ({
    ...state,
    summaries: { ...state.summaries, contract },
  })),
  on(A.LoadContractHistSuccess, (state, { payload: { contractSummary: hist } }) => ({
    ...state,
    summaries: { ...state.summaries, hist },
  })),
);

export function contractReducer(before: ContractState | undefined, action: Action): ContractState {
  const state = change(before, action);
  const { contract, hist } = state.summaries;
  const contractSummary = state.segment === 2 ? (hist ?? contract) : (contract ?? hist);
  return state.contractSummary === contractSummary ? state : { ...state, contractSummary };
}
