import { inject } from '@angular/core';
import { Action, Store } from '@ngrx/store';
import { EMPTY, concat, ignoreElements, of, switchMap, timer } from 'rxjs';
import { showError } from '../../core/app-actions';
import { leadsOutside } from '../../core/helpers/address';
import { DepositRequest, PayProvider } from '../../services/pay.provider';
import { RequestOptions, Trigger, request } from '../request';
import type { DepositForm } from './deposit-form';

interface DepositRequestOptions<C extends Trigger, S, T> extends Omit<RequestOptions<C, T>, 'call' | 'meet'> {
  state: (state: object) => S;
  /** The answer that the slice holds: until the page is left, the form that folds away must not send again. */
  answer?: (form: S) => unknown;
  /** What this method sends beside the amount. */
  more?: (form: S) => Partial<DepositRequest>;
}

/** Who taps again by then hasn't seen yet that the deposit is open. */
const READING = 500;

/** For `createEffect(depositRequest({...}))`: opens a deposit, once. */
export function depositRequest<const C extends Trigger, S extends DepositForm, T>(options: DepositRequestOptions<C, S, T>) {
  const payProvider = inject(PayProvider);
  const form = inject(Store).selectSignal(options.state);
  const { answer = () => null, more = () => ({}) } = options;
  return request<C, T>({
    ...options,
    meet: 'first',
    call: () => {
      const state = form();
      if (answer(state)) return EMPTY;
      const { pfID, ranAmount: requestAmount, payType } = state;
      return payProvider
        .deposit<T>({ pfID, requestAmount, payType, ...more(state) })
        .pipe(switchMap((answer) => concat(of(answer), answer.success ? timer(READING).pipe(ignoreElements()) : EMPTY)));
    },
  });
}

/** The next step to the page on which the member pays. An address that would run a script is as good as a failure. */
export const toPay = (address: string, next: (address: string) => Action): Action =>
  leadsOutside(address) ? next(address) : showError(null);
