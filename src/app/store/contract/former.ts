/*
 * Builds the reducer and the requests of a contract slice from one description of its names,
 * actions and segments. `formerContracts` turns that description into two list tables and a first
 * state, and its result goes to both `formerReducer` and `formerRequests`, so that they agree on
 * each field name. An action changes the slice first; then the requests read the slice, call the
 * server and send a success action, whose payload the reducer unpacks by the same names. Whether
 * the description has `own` decides if the slice holds the agent's own contract, and what a change
 * of segment loads.
 */
import { inject } from '@angular/core';
import { Action, ActionCreator, ActionReducer, Store, createAction, createReducer } from '@ngrx/store';
import { Observable, merge } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { AppActions, showPrompt, showSuccess } from '../../core/app-actions';
import { ALL } from '../../core/constants';
import { DateUtil } from '../../core/helpers/date-util';
import { sameCode } from '../../core/helpers/numbers';
import { payload } from '../../core/payload';
import type { ContractHist, ContractRule, ContractRuleRequest, JuniorContract } from '../../services/contract.provider';
import { follow } from '../follow';
import { listRequests } from '../list-requests';
import { listChanges, listStart, type ListTable, withPicked } from '../list-table';
import { inPart, type Paging, when } from '../paged-rows';
import { LoginActions } from '../login/actions';
import type { Segment } from '../master/option-tables';
import { change, read, unnoticed } from '../request';
import { periodPaid } from './terms';
import { withSummary } from './with-summary';

/*
 * The slices `salary`, `dividend` and `dailyDividend`, each for contracts of one type, with their actions and requests. They
 * are for others, to whom these names were promised: our pages show contracts of all types by `ContractActions`.
 */

type Creator = ActionCreator<string, (value?: any) => Action & { payload: any }>;
type Common =
  | ('LoadSummary' | 'LoadSummarySuccess' | 'ChangeSegment' | 'RevertPage')
  | ('LoadList' | 'LoadListSuccess' | 'AppendList' | 'AppendListSuccess')
  | ('ChangeListUserName' | 'SearchListUserName' | 'SelectListStatus' | 'SelectListGameType' | 'ADDRule' | 'ADDRuleSuccess')
  | ('LoadHist' | 'LoadHistSuccess' | 'AppendHist' | 'AppendHistSuccess')
  | ('ChangeHistUserName' | 'SearchHistUserName' | 'SelectHistGameType' | 'UpdateStatusOptions' | 'Pay' | 'PaySuccess');
/**
 * A set may lack these, but some belong together: with `own`, the reducer needs
 * `LoadMyListSuccess` and `SelectMyGameType`, and `UpdateDateTo` must come with `UpdateDateFrom`,
 * for only the latter is tested.
 */
type Own = 'LoadMyList' | 'LoadMyListSuccess' | 'SelectMyGameType' | 'UpdateDateType' | 'UpdateDateFrom' | 'UpdateDateTo';
type FormerActions = Record<Common, Creator> & Partial<Record<Own, Creator>>;

/**
 * Makes a creator for each name, with the text as its action type: `{ Pay: '[x] Pay' }` gives
 * `Pay(place)` of type '[x] Pay'. The cast brings back the names, which `Object.fromEntries`
 * loses.
 */
export const formerActions = <K extends string>(texts: Record<K, string>) =>
  Object.fromEntries(Object.entries<string>(texts).map(([name, text]) => [name, createAction(text, payload<any>())])) as unknown as Record<
    K,
    Creator
  >;

interface FormerList extends Paging {
  /**
   * Kept only in sets with `own`; in others nothing loads this list by segment.
   */
  isLoad?: boolean;
  contractStatus: number;
  gameType: string;
  userName: string;
  result: JuniorContract[];
}
interface FormerHist extends Paging {
  isLoad: boolean;
  picked?: true;
  gameType: string;
  dateType?: string;
  dateFrom: string;
  dateTo: string;
  userName: string;
  result: ContractHist[];
}
export interface FormerState {
  segments: readonly Segment[];
  segment: number;
  contract: FormerList;
  hist: FormerHist;
}

interface FormerSet {
  slice: string;
  actions: FormerActions;
  segments: readonly Segment[];
  /** The names of its fields, and of what its successes carry. */
  summary: string;
  own?: string;
  juniors: string;
  hists: string;
  /**
   * Names both the field of a history row that turns 1 once it is paid, and the filter on it.
   */
  paid: 'salaryStatus' | 'dividendStatus';
  period: () => { dateFrom: string; dateTo: string; dateType?: string };
}

/**
 * One day, as both ends are the same. It is a function so that the day is worked out at each call,
 * not once when the module loads.
 */
export const yesterday = () => ({ dateFrom: DateUtil.formatSub(1), dateTo: DateUtil.formatSub(1) });

export function formerContracts(set: FormerSet) {
  const { slice, actions: A, segments, summary, own, juniors, hists, paid, period } = set;
  // Puts the sums under the set's own field name, where the reducer looks for them in the payload
  // of a success.
  const brings = (answer: { summary: unknown }) => ({ [summary]: answer.summary });
  const contract: ListTable<FormerList, any> = {
    ...{ slice, part: 'contract', rows: 'result', carried: juniors, id: 'userName', brings },
    start: { ...(own && { isLoad: false }), contractStatus: ALL, gameType: 'LOTTERY', userName: '', result: [] },
    opens: () => ({}),
    ...{ load: A.LoadList, arrived: A.LoadListSuccess, next: A.AppendList, nextArrived: A.AppendListSuccess, reset: A.RevertPage },
    filters: { contractStatus: A.SelectListStatus, gameType: A.SelectListGameType },
    typed: { userName: A.ChangeListUserName },
    search: A.SearchListUserName,
    // Lists its fields one by one, so a new field of the list state isn't sent until it is named
    // here.
    query: ({ gameType, userName, page, pageSize, contractStatus }) => ({ gameType, userName, page, pageSize, contractStatus }),
  };
  const hist: ListTable<FormerHist, any> = {
    ...{ slice, part: 'hist', rows: 'result', carried: hists, id: periodPaid, brings },
    start: { isLoad: false, gameType: 'LOTTERY', userName: '', [paid]: ALL, result: [] },
    opens: period,
    ...{ load: A.LoadHist, arrived: A.LoadHistSuccess, next: A.AppendHist, nextArrived: A.AppendHistSuccess, reset: A.RevertPage },
    filters: {
      gameType: A.SelectHistGameType,
      [paid]: A.UpdateStatusOptions,
      ...(A.UpdateDateFrom && { dateFrom: A.UpdateDateFrom, dateTo: A.UpdateDateTo }),
    },
    typed: { userName: A.ChangeHistUserName },
    search: A.SearchHistUserName,
    also: A.UpdateDateType && [A.UpdateDateType],
    // The other way round from the juniors' list: whatever the history state holds is sent, except
    // these two fields and the rows. A field added to that state goes to the server too.
    query: ({ loadedPage: _, picked: __, ...list }) => ({ ...list, result: null }),
  };
  // The first segment is the one shown at the start, so `segments` can't be empty.
  return { ...set, contract, hist, initial: { segments, segment: segments[0].code } };
}
type FormerContracts = ReturnType<typeof formerContracts>;

export function formerReducer({ actions: A, contract, hist, initial, summary, own, juniors, paid }: FormerContracts) {
  type State = FormerState & Record<string, unknown>;
  const start: State = {
    ...{ ...initial, contract: listStart(contract), hist: listStart(hist) },
    ...(own && { [own]: { gameType: 'LOTTERY', rules: [] } }),
  };
  const keeps = (creator: Creator, change: (value: any, state: State) => object) =>
    when<State>(creator, (state, value) => ({ ...state, ...change(value, state) }));
  // Merges into the own contract, so that new rules keep the chosen game type and a new game type
  // keeps the rules. Call it only where `own` is set.
  const ofOwn = (change: object, state: State) => ({ [own!]: { ...(state[own!] as object), ...change } });
  // Several entries answer the same action, and `createReducer` runs them in this order, each on
  // the result of the one before. `LoadListSuccess` thus fills the rows first, then sets `isLoad`,
  // then stores the sums. `PaySuccess(2)` marks the third row; a place outside the list marks
  // none. A rule saved without a row in the answer leaves the list as it was.
  return createReducer<State>(
    start,
    ...inPart<State, 'contract'>('contract', [
      ...listChanges(contract),
      when(A.LoadListSuccess, (list) => (own ? { ...list, isLoad: true } : list)),
      when(A.ADDRuleSuccess, (list, { userName, [juniors]: saved }) => ({
        ...list,
        result: list.result.map((row) => (saved && row.userName === userName ? saved : row)),
      })),
    ]),
    ...inPart<State, 'hist'>('hist', [
      ...listChanges(hist),
      when(A.LoadHistSuccess, (list) => ({ ...list, isLoad: true })),
      when(A.PaySuccess, (list, place) => ({
        ...list,
        result: list.result.map((row, index) => (index === place ? { ...row, [paid]: 1 } : row)),
      })),
      ...(A.UpdateDateType
        ? [
            when<FormerHist>(A.UpdateDateType, (list, dateType) =>
              withPicked(hist, list, { dateType, ...DateUtil.getSelectDate(dateType) }),
            ),
          ]
        : []),
    ]),
    keeps(A.ChangeSegment, (segment) => ({ segment })),
    keeps(A.LoadSummarySuccess, (sums) => ({ [summary]: sums })),
    ...[A.LoadListSuccess, A.LoadHistSuccess].map((success) => keeps(success, ({ [summary]: sums }) => ({ [summary]: sums }))),
    ...(own ? [keeps(A.LoadMyListSuccess!, ({ [own]: rules }, state) => ofOwn({ rules }, state))] : []),
    ...(own ? [keeps(A.SelectMyGameType!, (gameType, state) => ofOwn({ gameType }, state))] : []),
    when([A.RevertPage, LoginActions.LoginSuccess], () => start),
  ) as ActionReducer<State>;
}

interface FormerCalls {
  summary: (gameType: string, days: { dateFrom: string; dateTo: string }) => Observable<ApiResponse>;
  list: (query: any) => Observable<ApiResponse<JuniorContract[]>>;
  /**
   * Has to be given when the set has `own`, for it is then called without a check.
   */
  own?: (gameType: string) => Observable<ApiResponse<{ rules?: ContractRule[] } | null>>;
  hists: (query: any) => Observable<ApiResponse<ContractHist[]>>;
  rule: (rule: object) => Observable<ApiResponse<JuniorContract | null>>;
  pay: (row: ContractHist) => Observable<ApiResponse>;
}

/** Everything that such a set asks for, for `createEffect(formerRequests(salary, {...}))`. */
export function formerRequests(set: FormerContracts, calls: FormerCalls): () => Observable<Action> {
  const { slice, actions: A, contract, hist, summary, own, juniors } = set;
  // `inject` runs right here, not in the returned function, so `formerRequests` must be called in
  // an injection context, such as a field of an injectable class.
  const store = inject(Store).selectSignal((state: object) => (state as Record<string, FormerState & Record<string, any>>)[slice]);
  const ends = [A.RevertPage];
  // The days are those of the history, also when the sums are for the juniors' list.
  const sums = (gameType: string) => calls.summary(gameType, store().hist);
  const first = <T>(list: Observable<ApiResponse<T[]>>, { page, gameType }: { page: number; gameType: string }) =>
    page === 1 ? withSummary(list, sums(gameType)) : list;

  const effects = [
    follow(A.ChangeSegment, ({ payload: segment }) => {
      // With `own`, segment 1 loads the juniors and 2 the history, each until it has arrived.
      // Without it, a change to whichever segment loads the history, and the juniors' list isn't
      // asked for here.
      if (own && segment === 1 && !store().contract.isLoad) return A.LoadList();
      return (!own || segment === 2) && !store().hist.isLoad ? A.LoadHist() : [];
    }),
    read({
      ...unnoticed,
      on: [A.LoadSummary, A.PaySuccess],
      call: () => sums(store().contract.gameType),
      done: (items) => A.LoadSummarySuccess(items),
      ends,
    }),
    listRequests(contract, (query) => first(calls.list(query), query)),
    listRequests(hist, (query) => first(calls.hists(query), query)),
    follow(A.LoadListSuccess, ({ payload: { [summary]: items } }) =>
      sameCode(items?.status, 0) ? showPrompt('必须跟上级签署契约后，才能向下级签署契约!') : [],
    ),
    change({
      on: A.Pay,
      // The row is for the server, the place for `PaySuccess`. A place without a row gives
      // undefined instead of a request.
      sends: ({ payload: place }) => store().hist.result[place] && { place, row: store().hist.result[place] },
      call: ({ row }) => calls.pay(row),
      done: (_, { place }) => A.PaySuccess(place),
      doubt: { name: A.Pay.type, records: '账变记录' },
      money: true,
      ends,
    }),
    follow(A.PaySuccess, () => showSuccess('支付成功!')),
    change({
      on: A.ADDRule,
      sends: ({ payload }) => {
        const { userName, contractID, maxAmount, maxPlAmount, betMemberCount, bonusAmount } = payload as ContractRuleRequest;
        const rule = { userName, contractID, maxAmount, maxPlAmount, betMemberCount, bonusAmount };
        return { ...rule, gameType: store().contract.gameType };
      },
      call: (rule) => calls.rule(rule),
      done: (saved, { userName }) => A.ADDRuleSuccess({ userName, [juniors]: saved }),
      doubt: { name: A.ADDRule.type, records: '契约条件' },
      ends,
    }),
    follow(A.ADDRuleSuccess, () => [showPrompt('添加条件成功!'), AppActions.ModalDismiss()]),
  ];
  if (own) {
    effects.push(
      read({
        on: [A.SelectMyGameType!, ...(A.LoadMyList ? [A.LoadMyList] : [])],
        call: () => calls.own!(store()[own].gameType),
        // The rules go under the name `own`, by which the reducer takes them out; a null answer
        // becomes an empty list.
        done: (items) => A.LoadMyListSuccess!({ [own]: items?.rules ?? [] }),
        ends,
      }),
    );
  }
  // Joins the effects into one stream, so a single `createEffect` runs them all. They are started
  // when the returned function is called, not before.
  return () => merge(...effects.map((effect) => effect()));
}
