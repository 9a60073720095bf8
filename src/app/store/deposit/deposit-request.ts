import { inject } from '@angular/core';
import { Action, ActionCreator, Store } from '@ngrx/store';
import { tap } from 'rxjs';
import { showError } from '../../core/app-actions';
import { leadsOutside } from '../../core/helpers/address';
import { Impatience } from '../../core/impatience';
import { READING } from '../../core/to-read';
import { UtilProvider } from '../../core/util.provider';
import { DepositRequest, PayProvider } from '../../services/pay.provider';
import { perform } from '../follow';
import { type FormRule, formCheck } from '../form';
import { PayListActions } from '../pay-list/actions';
import { ChangeOptions, Trigger, change } from '../request';
import { type DepositForm, isOrdered } from './deposit-form';

/** The actions of each method's form that all go by. */
interface DepositSteps {
  CheckSubmitPay: Trigger;
  SubmitPay: ActionCreator<string, () => Action>;
  RevertPage: Trigger;
}

/** For `createEffect(depositCheck(...))`: every method needs an amount, and some ask for more before. */
export function depositCheck<S extends DepositForm>(
  { CheckSubmitPay, SubmitPay }: DepositSteps,
  state: (state: object) => S,
  ...more: FormRule<S>[]
) {
  return formCheck<S>({
    on: CheckSubmitPay,
    form: inject(Store).selectSignal(state),
    rules: [...more, [({ requestAmount }) => !requestAmount, '请输入充值金额！']],
    pass: () => SubmitPay(),
  });
}

interface DepositRequestOptions<S, T> extends Omit<ChangeOptions<Trigger, T, DepositRequest>, 'on' | 'ends' | 'call' | 'sends' | 'shows'> {
  /** What this method sends, where it is more than the amount. */
  sends?: (form: S) => DepositRequest;
}

/** For `createEffect(depositRequest(...))`: opens a deposit, once. */
export function depositRequest<S extends DepositForm, T>(
  { SubmitPay, RevertPage }: DepositSteps,
  state: (state: object) => S,
  options: DepositRequestOptions<S, T>,
) {
  const payProvider = inject(PayProvider);
  const impatience = new Impatience(READING);
  const form = inject(Store).selectSignal(state);
  const { sends = amountOnly } = options;
  return change<Trigger, T, DepositRequest>({
    ...options,
    on: SubmitPay,
    ends: [RevertPage],
    // The form that folds away must not send again. Where the browser opens, it stays, and an impatient finger goes on.
    sends: () => (isOrdered(form()) || impatience.goesOn() ? null : sends(form())),
    shows: () => PayListActions.Load(),
    call: (order) => payProvider.deposit<T>(order).pipe(tap(({ success }) => success && impatience.begins())),
  });
}

const amountOnly = ({ pfID, ranAmount: requestAmount, payType }: DepositForm): DepositRequest => ({ pfID, requestAmount, payType });

/**
 * The next step to the page on which the member pays: the installed app opens it, a browser only at a tap. An address that
 * would run a script is as good as a failure.
 */
export function toPay(installed: (address: string) => Action, inBrowser: (address: string) => Action) {
  const util = inject(UtilProvider);
  return (address: string): Action => (leadsOutside(address) ? (util.isNative() ? installed : inBrowser)(address) : showError(null));
}

/** For `createEffect(opensToPay(...))`: the installed app leaves the page on which the member pays to the phone's browser. */
export function opensToPay(on: ActionCreator<string, (address: string) => { payload: string } & Action>) {
  const util = inject(UtilProvider);
  return perform(on, ({ payload }) => util.toBrowser(payload));
}
