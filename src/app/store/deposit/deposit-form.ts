import type { Action, ActionCreator } from '@ngrx/store';
import { randomDecimalAmount } from '../../core/helpers/text';
import { LoginActions } from '../login/actions';
import { type Change, when } from '../paged-rows';
import type { PayPageArg } from './pay-page-arg';

/** What the slices of all deposit methods hold. */
export interface DepositForm {
  pfID: string | number;
  payType: string;
  /** 1: the cents of each amount are drawn. */
  randomDecimal: number | string;
  /** As typed, or a fixed amount. */
  requestAmount: string | number | null;
  /** What is to be paid, and sent. */
  ranAmount: string | number;
  /** The order, once there is one, as its method answers: where to pay, a code to scan, or an account. */
  payUrl?: string | null;
  qrUrl?: string | null;
  imageUrl?: string | null;
  result?: object | null;
}

export interface DepositOrder {
  form: DepositForm;
  /** By the servers' clock. */
  made: number;
}

export const emptyDeposit = { pfID: '', randomDecimal: 0, requestAmount: null, ranAmount: '0.00' };

export const isOrdered = ({ payUrl, qrUrl, imageUrl, result }: DepositForm): boolean => !!(payUrl || qrUrl || imageUrl || result);

export type DepositMethod = Pick<PayPageArg, 'pfID' | 'type' | 'randomDecimal' | 'payTypeName'>;

export interface DepositActions {
  Load: ActionCreator<string, (method: DepositMethod) => Action & { payload: DepositMethod }>;
  ChangeRequestAmount: ActionCreator<string, (amount: string | number) => Action & { payload: string | number }>;
  RevertPage: ActionCreator<string, () => Action>;
  /** The slice as it was when the app ended. */
  Restore: ActionCreator<string, (form: DepositForm) => Action & { payload: DepositForm }>;
}

/** What every deposit form does to its slice, for `createReducer(initial, ...depositForm(initial, Actions), ...)`. */
export function depositForm<S extends DepositForm>(
  initial: S,
  { Load, ChangeRequestAmount, RevertPage, Restore }: DepositActions,
): Change<S>[] {
  return [
    when(Load, (state, { type: payType, randomDecimal = 0, ...method }: DepositMethod) => ({
      ...state,
      ...method,
      payType,
      randomDecimal,
    })),
    when(ChangeRequestAmount, (state, requestAmount) => ({
      ...state,
      requestAmount,
      ranAmount: state.randomDecimal === 1 ? randomDecimalAmount(requestAmount, 2) : requestAmount,
    })),
    when([RevertPage, LoginActions.LoginSuccess], () => initial),
    when(Restore, (_, form: S) => ({ ...initial, ...form })),
  ];
}
