/*
 * Checks that the balance is loaded anew after whatever changes it. Each case starts a real store
 * with all root effects over a faked `HttpClient`, dispatches one action and looks through the
 * paths that were asked for. The reducers, the effects and their chains of follow-up actions are
 * the real ones, so a case fails wherever the way from the action to the request for the user's
 * info breaks.
 */
import { HttpClient } from '@angular/common/http';
import { ApplicationRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { of } from 'rxjs';
import { CREDENTIALS } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { AddOrderDetailActions } from '../../store/add-order-detail/actions';
import { AddOrderHistActions } from '../../store/add-order-hist/actions';
import { ContractActions } from '../../store/contract/actions';
import { EventBetActions } from '../../store/event-bet/actions';
import { EventSignDetailActions } from '../../store/event-sign-detail/actions';
import { HomeActions } from '../../store/home/actions';
import { OrderDetailActions } from '../../store/order-detail/actions';
import { OrderHistActions } from '../../store/order-hist/actions';
import { PayCardActions } from '../../store/pay-card/actions';
import * as slices from '../../store/reducers';
import { SalaryActions } from '../../store/salary/actions';
import { rootEffects } from './effects';

// The first case reads the code of all effects: a busy machine takes a while.
vi.setConfig({ testTimeout: 60_000 });

/**
 * Shared by the two contract cases, whose `Pay(0)` finds this one entry in the `hist` of its
 * slice.
 */
const hist = { gameType: 'LOTTERY', result: [{ userName: 'anan', contractAmount: 100 }] };

// The third column is laid over the store as its initial state, for actions whose effects read a
// slice. Rows without it start from `{}`, so each reducer gives its own first state.
it.each<[what: string, action: Action, state?: object]>([
  ['a contract is paid', ContractActions.Pay(0), { contract: { contractType: 3, summaries: {}, contract: {}, hist } }],
  ['a contract of the former slices is paid', SalaryActions.Pay(0), { salary: { contract: {}, hist } }],
  ['a red packet is opened', HomeActions.GetRedPacket()],
  ['an event pays', EventBetActions.Receive(), { eventBet: { eventID: 301 } }],
  ['a week of check-ins pays', EventSignDetailActions.EventCheckinDraw()],
  ['a deposit is credited at once', PayCardActions.SubmitPay(), { payCard: { requestAmount: '300' } }],
  ['a bet is cancelled', OrderDetailActions.DoRevokeOrder('1')],
  ['a bet is cancelled from the list', OrderHistActions.DoRevokeOrder('1')],
  ['an issue of a chase is cancelled', AddOrderDetailActions.DoRevokeOrder({ orderID: '1', orderStatus: 0 })],
  ['a chase is cancelled', AddOrderDetailActions.DoRevokeAddOrder('1')],
  ['a chase is cancelled from the list', AddOrderHistActions.DoRevokeOrder('1')],
])('the balance is asked for again when %s', async (_, action, initialState = {}) => {
  const asked: string[] = [];
  // Notes the path, then answers at once with a success that carries nothing, so that the
  // follow-up of a successful request runs.
  const answer = (path: string) => (asked.push(path), of({ success: true, items: {} }));
  TestBed.configureTestingModule({
    providers: [
      provideStore({ ...slices }, { initialState }),
      provideEffects(rootEffects),
      { provide: CREDENTIALS, useValue: { entries: {} } },
      { provide: HttpClient, useValue: { get: answer, post: answer, put: answer, delete: answer } },
      {
        provide: UtilProvider,
        useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined, isNative: () => true, page: null },
      },
    ],
  });
  TestBed.inject(Store).dispatch(action);
  // An effect may go on after `dispatch` has returned; without this wait the list could be read
  // too early.
  await TestBed.inject(ApplicationRef).whenStable();
  // Other requests may come before or after it; only the presence of this path counts.
  expect(asked).toContain('app/account/user_info');
});
