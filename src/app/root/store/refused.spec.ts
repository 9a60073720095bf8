/*
 * Runs the app's real reducers and effects against a server that refuses everything. `refuse`
 * builds the app, dispatches an action, waits for the effects to come to rest and gives back the
 * paths asked for and the complaints shown. The first table expects a refused change to be
 * followed by requests for whatever it may have touched, with a single message for the member. The
 * second sends actions that report success and checks in `Loads` that a list from before no longer
 * counts as complete.
 */
import { HttpClient } from '@angular/common/http';
import { ApplicationRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { of } from 'rxjs';
import { AppActions, PromptActions } from '../../core/app-actions';
import { CREDENTIALS } from '../../core/token.provider';
import { Loads } from '../../core/loads';
import { UtilProvider } from '../../core/util.provider';
import { AccountActions } from '../../store/account/actions';
import { AddCardActions } from '../../store/add-card/actions';
import { AddOrderAgainActions } from '../../store/add-order-again/actions';
import { AddOrdersActions } from '../../store/add-orders/actions';
import { CashPasswordActions } from '../../store/cash-password/actions';
import { ContractActions } from '../../store/contract/actions';
import { MailNewActions } from '../../store/mail-new/actions';
import { MemberDetailActions } from '../../store/member-detail/actions';
import { MemberTransferActions } from '../../store/member-transfer/actions';
import { PayH5Actions } from '../../store/pay-h5/actions';
import * as slices from '../../store/reducers';
import { TransferAccountsActions } from '../../store/transfer-accounts/actions';
import { UserInfoActions } from '../../store/user-info/actions';
import { WithdrawActions } from '../../store/withdraw/actions';
import { rootEffects } from './effects';

// The first case reads the code of all effects: a busy machine takes a while.
vi.setConfig({ testTimeout: 60_000 });

const lottery = { lotteryID: 'cqssc', lotteryGroupID: 'ssc' };
/**
 * Cast to never so that both Send and SendOrder take it, whatever else they ask for.
 */
const bet = { orders: [lottery], addInfos: [], ...lottery } as never;
/**
 * Serves as the contract's list and as its history, so both have one entry, anan, at index 0.
 */
const list = { gameType: 'LOTTERY', startTime: '', endTime: '', result: [{ userName: 'anan' }] };
const contract = { contractType: 3, summaries: {}, contract: list, hist: list };
const account = { agent: { userName: 'anan' }, link: {}, manage: {} };
const memberDetail = { memberInfo: { userID: 7, userName: 'anan', rebate: 1 }, rebate: 1, quotaInfos: [] };
/**
 * `as const` keeps OUT and AG as literals; as plain strings they would no longer fit a union type.
 */
const transfer = { transferType: 'OUT', credit: 5, casinoCode: 'AG' } as const;
const password = { oldPwd: '', newPwd: '1', againNewPwd: '1' };

/** Every request is refused. Gives the paths of all, and what the member is told. */
async function refuse(action: Action, state = {}): Promise<[asked: Set<string>, complaints: Action[]]> {
  // The state of a row comes last and may replace userInfo. The name demo turns up again in the
  // expected path quota/demo.
  const initialState: object = { userInfo: { userName: 'demo', rebate: 8 }, ...state };
  // A set keeps the order of the first calls, so the change itself stands first, and a path asked
  // for twice counts once.
  const asked = new Set<string>();
  // Cuts the leading app part and any long hexadecimal piece, which would otherwise have to be
  // spelled out in the table: /app/quota/demo becomes quota/demo. The refusal is an ordinary
  // answer with success false, not a failed request, and its message is the path, so a failing
  // test shows who complained.
  const answer = (path: string) => (
    asked.add(path.replace(/^\/?app.|\/[0-9a-f]{30,}/g, '')),
    of({ success: false, items: null, errorMessage: path })
  );
  TestBed.configureTestingModule({
    providers: [
      provideStore({ ...slices }, { initialState }),
      provideEffects(rootEffects),
      { provide: CREDENTIALS, useValue: { entries: {} } },
      { provide: HttpClient, useValue: { get: answer, post: answer, put: answer, delete: answer } },
      {
        provide: UtilProvider,
        useValue: {
          // Has to be true, or the effects might stop before they ask for anything.
          doCheckNetwork: () => true,
          // Gives back a function, as the caller ends the loading by calling it.
          startLoading: () => () => undefined,
          isNative: () => true,
          pubCopyContent: () => undefined,
          page: null,
        },
      },
    ],
  });
  const told: Action[] = [];
  // Before the dispatch, since Actions doesn't repeat what has gone by.
  TestBed.inject(Actions).subscribe((each) => told.push(each));
  TestBed.inject(Store).dispatch(action);
  await TestBed.inject(ApplicationRef).whenStable();
  // Widened to string[], because includes on the literal types wouldn't take just any action's
  // type.
  const complaints = [PromptActions.ShowMessage.type, AppActions.LoadFailAndPop.type, AppActions.HandleError.type] as string[];
  return [asked, told.filter(({ type }) => complaints.includes(type))];
}

/** By the requests that bring it. All of them are refused, too, and nobody hears of that. */
it.each<[change: string, action: Action, shown: string, state?: object]>([
  ['a withdrawal', WithdrawActions.Save(), 'account/card_list account/user_info dw/withdraw/config'],
  ['a deposit', PayH5Actions.SubmitPay(), 'pay/type/group/list'],
  ['a chase', AddOrdersActions.Send(bet), 'account/user_info cty/config issue/infos', { game: { lottery, myGameIDs: [] } }],
  ['one more bet', AddOrderAgainActions.SendOrder(bet), 'account/user_info issue/info'],
  ['a contract’s payment', ContractActions.Pay(0), 'account/user_info contract/hist/list contract/summary/3', { contract }],
  [
    'a contract’s condition',
    ContractActions.ADDRule({ userName: 'anan' } as never),
    'contract/junior/list contract/summary/3',
    { contract },
  ],
  ['a new account', AccountActions.CreatAgent(), 'agent/level quota/demo', { account }],
  ['a link for new accounts', AccountActions.CreatReglink(), 'agent/level quota/demo reglink/list', { account }],
  ['a higher rebate', MemberDetailActions.RebateSubmit(), 'account/user_info mem/7 quota/anan', { memberDetail }],
  ['quotas', MemberDetailActions.QuotaSubmit(), 'mem/7 quota/anan', { memberDetail }],
  ['money from a casino', TransferAccountsActions.Transfer(transfer), 'account/user_info sin/balance/sync sin/lobby/list'],
  ['a casino’s account', TransferAccountsActions.OpenGame('AG'), 'cty/list sin/balance/sync'],
  ['a transfer to a junior', MemberTransferActions.Transfer(), 'account/pwd/question account/user_info'],
  ['a cash password', CashPasswordActions.Bind(password), 'account/user_info'],
  ['a card', AddCardActions.CreateCard(), 'account/card_list account/user_info pay/withdraw/bank/list'],
  ['a nickname', UserInfoActions.UpdateNickname('安'), 'account/user_info'],
])('whoever is refused %s sees nothing old beside the message', async (_, action, shown, state) => {
  const [asked, complaints] = await refuse(action, state);
  // Without the first path, the change itself. The rest is sorted because the order in which
  // things are asked for anew doesn't matter; the table therefore lists its paths alphabetically.
  // For a refused withdrawal the cards, the user and the withdrawal's settings remain.
  expect([...asked].slice(1).sort().join(' ')).toBe(shown);
  // The requests that follow are refused as well, so a second complaint would come from one of
  // them.
  expect(complaints).toHaveLength(1);
});

it.each([
  ['cards', 'cardList', AddCardActions.CreateCardSuccess('添加银行卡成功!')],
  ['mails', 'mailList', MailNewActions.SendMailSuccess()],
  ['accounts left to open', 'account.quotaInfos', AccountActions.CreatAgentSuccess('anan')],
])('the %s from before a change don’t pass for all there is', async (_, name, changed) => {
  // Only builds the app with its state here; what it gives back isn't needed.
  await refuse(changed, { account });
  const { state } = TestBed.inject(Loads).of(name);
  // Set by hand, as no request can succeed here: the list now passes for complete, as it would
  // after an earlier visit.
  state.set('there');
  TestBed.inject(Store).dispatch(changed);
  await TestBed.inject(ApplicationRef).whenStable();
  // It can get to failed only by being asked for again and refused. If it still read there, the
  // old list would go on being shown as the whole.
  expect(state()).toBe('failed');
});
