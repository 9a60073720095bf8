import { inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { EMPTY, concat, debounceTime, ignoreElements, of, startWith, switchMap, take } from 'rxjs';
import { showError } from '../../core/app-actions';
import { leadsOutside } from '../../core/helpers/address';
import { DepositRequest, PayProvider } from '../../services/pay.provider';
import { RequestOptions, Trigger, ofTriggers, request } from '../request';
import type { DepositForm } from './deposit-form';

interface DepositRequestOptions<C extends Trigger, S, T> extends Omit<RequestOptions<C, T>, 'call' | 'meet'> {
  state: (state: object) => S;
  /** The answer that the slice holds: until the page is left, the form that folds away must not send again. */
  answer?: (form: S) => unknown;
  /** What this method sends, where it is more than the amount. */
  sends?: (form: S) => DepositRequest;
}

/** Who taps again by then hasn't seen yet that the deposit is open. */
const READING = 1000;

/** For `createEffect(depositRequest({...}))`: opens a deposit, once. */
export function depositRequest<const C extends Trigger, S extends DepositForm, T>(options: DepositRequestOptions<C, S, T>) {
  const payProvider = inject(PayProvider);
  const asked = inject(Actions).pipe(ofTriggers(options.on));
  // Where the browser opens, the form stays, and an impatient finger goes on.
  const seen = asked.pipe(startWith(null), debounceTime(READING), take(1), ignoreElements());
  const form = inject(Store).selectSignal(options.state);
  const { answer = () => null, sends = amountOnly } = options;
  return request<C, T>({
    ...options,
    meet: 'first',
    call: () => {
      const state = form();
      if (answer(state)) return EMPTY;
      return payProvider.deposit<T>(sends(state)).pipe(switchMap((answer) => concat(of(answer), answer.success ? seen : EMPTY)));
    },
  });
}

const amountOnly = ({ pfID, ranAmount: requestAmount, payType }: DepositForm): DepositRequest => ({ pfID, requestAmount, payType });

/** The next step to the page on which the member pays. An address that would run a script is as good as a failure. */
export const toPay = (address: string, next: (address: string) => Action): Action =>
  leadsOutside(address) ? next(address) : showError(null);
