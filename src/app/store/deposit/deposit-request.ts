import { inject } from '@angular/core';
import { Action, Store } from '@ngrx/store';
import { tap } from 'rxjs';
import { showError } from '../../core/app-actions';
import { leadsOutside } from '../../core/helpers/address';
import { Impatience } from '../../core/impatience';
import { READING } from '../../core/to-read';
import { DepositRequest, PayProvider } from '../../services/pay.provider';
import { ChangeOptions, Trigger, change } from '../request';
import { type DepositForm, isOrdered } from './deposit-form';

interface DepositRequestOptions<C extends Trigger, S, T> extends Omit<ChangeOptions<C, T, DepositRequest>, 'call' | 'sends'> {
  state: (state: object) => S;
  /** What this method sends, where it is more than the amount. */
  sends?: (form: S) => DepositRequest;
}

/** For `createEffect(depositRequest({...}))`: opens a deposit, once. */
export function depositRequest<const C extends Trigger, S extends DepositForm, T>(options: DepositRequestOptions<C, S, T>) {
  const payProvider = inject(PayProvider);
  const impatience = new Impatience(READING);
  const form = inject(Store).selectSignal(options.state);
  const { sends = amountOnly } = options;
  return change<C, T, DepositRequest>({
    ...options,
    // The form that folds away must not send again. Where the browser opens, it stays, and an impatient finger goes on.
    sends: () => (isOrdered(form()) || impatience.goesOn() ? null : sends(form())),
    call: (order) => payProvider.deposit<T>(order).pipe(tap(({ success }) => success && impatience.begins())),
  });
}

const amountOnly = ({ pfID, ranAmount: requestAmount, payType }: DepositForm): DepositRequest => ({ pfID, requestAmount, payType });

/** The next step to the page on which the member pays. An address that would run a script is as good as a failure. */
export const toPay = (address: string, next: (address: string) => Action): Action =>
  leadsOutside(address) ? next(address) : showError(null);
