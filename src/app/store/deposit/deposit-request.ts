import { inject } from '@angular/core';
import { Action, Store } from '@ngrx/store';
import { EMPTY, tap } from 'rxjs';
import { showError } from '../../core/app-actions';
import { leadsOutside } from '../../core/helpers/address';
import { ToRead } from '../../core/to-read';
import { DepositRequest, PayProvider } from '../../services/pay.provider';
import { RequestOptions, Trigger, request } from '../request';
import type { DepositForm } from './deposit-form';

interface DepositRequestOptions<C extends Trigger, S, T> extends Omit<RequestOptions<C, T>, 'call' | 'meet'> {
  state: (state: object) => S;
  /** The answer that the slice holds: until the page is left, the form that folds away must not send again. */
  answer?: (form: S) => unknown;
  /** What this method sends, where it is more than the amount. */
  sends?: (form: S) => DepositRequest;
}

/** Whoever taps again by then hasn't seen yet that the deposit is open. */
const READING = 1000;

/** For `createEffect(depositRequest({...}))`: opens a deposit, once. */
export function depositRequest<const C extends Trigger, S extends DepositForm, T>(options: DepositRequestOptions<C, S, T>) {
  const payProvider = inject(PayProvider);
  const toRead = inject(ToRead);
  const form = inject(Store).selectSignal(options.state);
  const { answer = () => null, sends = amountOnly } = options;
  return request<C, T>({
    ...options,
    meet: 'first',
    call: () => {
      const state = form();
      // Where the browser opens, the form stays, and an impatient finger goes on.
      if (answer(state) || toRead.goesOn('deposit')) return EMPTY;
      return payProvider.deposit<T>(sends(state)).pipe(tap(({ success }) => success && toRead.changed('deposit', READING)));
    },
  });
}

const amountOnly = ({ pfID, ranAmount: requestAmount, payType }: DepositForm): DepositRequest => ({ pfID, requestAmount, payType });

/** The next step to the page on which the member pays. An address that would run a script is as good as a failure. */
export const toPay = (address: string, next: (address: string) => Action): Action =>
  leadsOutside(address) ? next(address) : showError(null);
