import type { Action, ActionCreator, ReducerTypes } from '@ngrx/store';
import { randomDecimalAmount } from '../../core/helpers/text';
import { LoginActions } from '../login/actions';
import type { PayPageArg } from './pay-page-arg';

/** What the slices of all deposit methods hold. */
export interface DepositForm {
  pfID: string | number;
  payType: string;
  /** 1: the cents of each amount are drawn. */
  randomDecimal: number;
  /** As typed, or a fixed amount. */
  requestAmount: string | number | null;
  /** What is to be paid, and sent. */
  ranAmount: string | number;
}

export type DepositMethod = Pick<PayPageArg, 'pfID' | 'type' | 'randomDecimal' | 'payTypeName'>;

export interface DepositActions {
  Load: ActionCreator<string, (method: DepositMethod) => Action & { payload: DepositMethod }>;
  ChangeRequestAmount: ActionCreator<string, (amount: string | number) => Action & { payload: string | number }>;
  RevertPage: ActionCreator<string, () => Action>;
}

/** What every deposit form does to its slice, for `createReducer(initial, ...depositForm(initial, Actions), ...)`. */
export function depositForm<S extends DepositForm>(
  initial: S,
  { Load, ChangeRequestAmount, RevertPage }: DepositActions,
): ReducerTypes<S, readonly ActionCreator[]>[] {
  const when = <P>(creators: readonly ActionCreator[], change: (state: S, payload: P) => object) => ({
    types: creators.map(({ type }) => type),
    reducer: (state: S, action: Action) => ({ ...state, ...change(state, (action as Action & { payload: P }).payload) }),
  });
  return [
    when<DepositMethod>([Load], (_, { type: payType, randomDecimal = 0, ...method }) => ({ ...method, payType, randomDecimal })),
    when<string | number>([ChangeRequestAmount], ({ randomDecimal }, requestAmount) => ({
      requestAmount,
      ranAmount: randomDecimal === 1 ? randomDecimalAmount(requestAmount, 2) : requestAmount,
    })),
    when([RevertPage, LoginActions.LoginSuccess], () => initial),
  ];
}
