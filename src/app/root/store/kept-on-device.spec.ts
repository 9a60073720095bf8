/*
 * Checks that what the app leaves on a device is still found under the same names, using the app's
 * real reducers and, in the first test, its effects with stubbed providers. That test sends an
 * action whose request gets no answer, counts the entry it leaves in `memory`, then builds the app
 * again and expects the member to be asked. The other two put data in localStorage or a stubbed
 * AppStorage and read it back through the app's own functions and services. What lies in `memory`
 * and localStorage outlives a TestBed, which is what lets a rebuilt one play a restart.
 */
import { HttpClient } from '@angular/common/http';
import { ApplicationRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { md5 } from 'js-md5';
import { NEVER } from 'rxjs';
import { DomainMode, getDomainMode, getStoredDomain } from '../../core/stored-lines';
import { CREDENTIALS, TokenProvider } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { AppStorage } from '../../device/app-storage';
import { memory } from '../../device/memory';
import { LotteryProvider } from '../../services/lottery.provider';
import type { OrderRequest } from '../../services/order.provider';
import { AccountActions } from '../../store/account/actions';
import { PlaysMemory, chipKeys, officialKeys } from '../../store/betting/plays-memory';
import { ContractActions as A } from '../../store/contract/actions';
import { MailNewActions } from '../../store/mail-new/actions';
import { MemberTransferActions } from '../../store/member-transfer/actions';
import { OrderRequestActions } from '../../store/order-requests/actions';
import { StoredCart } from '../../store/order-requests/stored-cart';
import { PayCardActions } from '../../store/pay-card/actions';
import * as slices from '../../store/reducers';
import { getDomainHealthState } from '../../store/slices';
import { TransferAccountsActions } from '../../store/transfer-accounts/actions';
import { WithdrawActions } from '../../store/withdraw/actions';
import { rootEffects } from './effects';

// The first case reads the code of all effects: a busy machine takes a while.
vi.setConfig({ testTimeout: 60_000 });

/**
 * Spread into the order and into the action, so that both name the same lottery.
 */
const cqssc = { lotteryID: 'cqssc', lotteryGroupID: 'ssc' };
/**
 * The first row hashes the JSON of this array. A field added or moved before the effect makes its
 * own hash gives another name, and the row fails.
 */
const orders = [{ ...cqssc, betNum: '' } as unknown as OrderRequest];
/**
 * The expected names are put together from here: 3 is contractType, LOTTERY the gameType, and
 * "anan，12-01，100元" comes from the one entry of hist, which Pay(0) points at.
 */
const contract = {
  contractType: 3,
  summaries: {},
  contract: { gameType: 'LOTTERY' },
  hist: { gameType: 'LOTTERY', result: [{ userName: 'anan', createTime: '12-01', statsDate: '12-01', contractAmount: 100 }] },
};
/**
 * The cast leaves out the other fields of a rule; userName is the one that shows in the expected
 * name.
 */
const rule = { userName: 'anan' } as Parameters<typeof A.ADDRule>[0];

/** Devices hold these names: after an update that changes one, what may have been paid would be paid again unasked. */
it.each<[name: string, action: Action, state?: object]>([
  [`bet ${md5(JSON.stringify(orders))} `, OrderRequestActions.CheckCreateOrdersSuccess({ ...cqssc, orders })],
  ['[contract] Pay 3 LOTTERY anan，12-01，100元', A.Pay(0), { contract }],
  ['[contract] ADD Rule 3 LOTTERY anan', A.ADDRule(rule), { contract }],
  ['[withdraw] Save 300元', WithdrawActions.Save(), { withdraw: { requestAmount: '300.0', cardOptions: [] } }],
  [
    '[member-transfer] Transfer anan，100元',
    MemberTransferActions.Transfer(),
    { memberTransfer: { userName: 'anan', requestAmount: 100 } },
  ],
  ['[transfer-accounts] Transfer SEXY转入45元', TransferAccountsActions.Transfer({ transferType: 'IN', credit: 45, casinoCode: 'SEXY' })],
  ['[pay-card] Submit Pay 300元', PayCardActions.SubmitPay(), { payCard: { requestAmount: '300' } }],
  ['[account] Creat Agent anan', AccountActions.CreatAgent(), { account: { agent: { userName: 'anan' } } }],
  [
    '[mail-new] Send Mail 1 anan bao hello',
    MailNewActions.SendMail(),
    { mailNew: { boxType: 1, recipient: ['anan', 'bao'], subject: 'hello' } },
  ],
])('a device remembers "%s" while nobody knows what became of it', async (name, action, initialState = {}) => {
  // Made outside `send`, so it counts over both rounds. NEVER leaves the question open, so the
  // second round neither sends again nor gives up.
  const confirms = vi.fn(() => NEVER);
  // One life of the app: a fresh injector, store and effects, then the action, then a wait until
  // the effects have come to rest. The stubbed post and get never answer, so the outcome stays
  // unknown.
  const send = () => {
    // A TestBed that has handed out a service can't be configured again, so the second round has
    // to reset it first.
    TestBed.resetTestingModule();
    TestBed.configureTestingModule({
      providers: [
        provideStore({ ...slices }, { initialState }),
        provideEffects(rootEffects),
        { provide: CREDENTIALS, useValue: { entries: {} } },
        { provide: HttpClient, useValue: { post: () => NEVER, get: () => NEVER } },
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined, isNative: () => false } },
        { provide: ViewProvider, useValue: { confirms } },
      ],
    });
    TestBed.inject(Store).dispatch(action);
    return TestBed.inject(ApplicationRef).whenStable();
  };
  await send();
  // The stored name holds a hash of area, member and action name. CREDENTIALS has no username
  // here, so the member reads "null"; the cart below belongs to "TEST anan" in the same way.
  // Exactly one entry may match.
  expect(memory.names(`unanswered ${md5(`REAL null ${name}`)} `).length).toBe(1);
  // After a restart.
  await send();
  // Once over both rounds: none would mean the entry wasn't found again after the restart, two
  // that the member was asked before anything was open.
  expect(confirms).toHaveBeenCalledOnce();
});

it('a device keeps its line and its cart for the member who had them', async () => {
  // Written without a cast, so type checking notices when OrderRequest gets another required
  // field. The numbers agree: 2 bets, 3 times, at a unit of 0.1 make a betAmount of 0.6.
  const order: OrderRequest = {
    ...{ lotteryID: 'cqssc', lotteryName: '重庆时时彩', gameID: 'ssc1xdwd', gameName: '定位胆', subID: '', issueNO: '101', endTime: '' },
    ...{ originalBetNum: '7||1||', betNum: '5d', betCount: 2, betAmount: 0.6, bonusAmount: 1.9, multiCount: 3, mode: 1900, unit: 0.1 },
  };
  // The cart carries a hash of area and username instead of the plain name. It is handed over
  // below because the stored mode is TEST and the username in CREDENTIALS is anan.
  const left = {
    ...{ 'domain-mode': 'TEST', 'test-domain': 'https://test', 'real-domain': 'https://real' },
    ...{ 'cart 0.5': JSON.stringify({ member: md5('TEST anan'), orders: [order] }) },
  };
  // Has to happen before the store is created: the mode is expected in its state without an action
  // in between.
  Object.entries(left).forEach(([key, value]) => localStorage.setItem(key, value));
  TestBed.configureTestingModule({
    providers: [provideStore({ ...slices }), { provide: CREDENTIALS, useValue: { entries: { username: 'anan' } } }],
  });
  // Whoever is in the test area would bet real money.
  expect(TestBed.inject(Store).selectSignal(getDomainHealthState)().mode).toBe('TEST');
  expect(await TestBed.inject(StoredCart).takeOver('cqssc')).toEqual([order]);
  // Without an argument getStoredDomain goes by the stored mode, here TEST; with REAL it gives the
  // other address although that mode isn't on.
  expect([getDomainMode(), getStoredDomain(), getStoredDomain(DomainMode.REAL)]).toEqual(['TEST', 'https://test', 'https://real']);
});

it('a device keeps its login, and what its members like to play', async () => {
  // The order of the keys counts: Object.values gives the lists as they stand here, and they are
  // compared with lottery, official games and chip games in that order. The stub answers null for
  // another key, so a renamed one fails.
  const stored: Record<string, string[]> = { 'my-lottery': ['cqssc'], 'my-games-cqssc': ['ssc1xdwd'], 'my-fd-games-cqssc': ['sscdwd'] };
  const login = { username: 'anan', password: 'a123456', token: 't0ken' };
  TestBed.configureTestingModule({
    providers: [
      { provide: AppStorage, useValue: { get: async (key: string) => stored[key] ?? null } },
      { provide: CREDENTIALS, useValue: { entries: login } },
      [HttpClient, UtilProvider].map((provide) => ({ provide, useValue: {} })),
    ],
  });
  const memory = TestBed.inject(PlaysMemory);
  // Both reads are for cqssc; the key set alone decides whether my-games-cqssc or
  // my-fd-games-cqssc is opened.
  const chosen = [await memory.read(officialKeys, 'cqssc'), await memory.read(chipKeys, 'cqssc')].map((plays) => plays.chosen);
  expect([await TestBed.inject(LotteryProvider).getMyLotteryList(), ...chosen]).toEqual(Object.values(stored));
  expect(TestBed.inject(TokenProvider).remembered()).toEqual(login);
});
