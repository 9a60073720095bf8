import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import { AppActions, showError } from '../../core/app-actions';
import { Loads } from '../../core/loads';
import { UtilProvider } from '../../core/util.provider';
import { AccountProvider, CardRequest } from '../../services/account.provider';
import type { UserInfo } from '../../services/account.provider';
import type { LoginAnswer } from '../../services/user.provider';
import { CardListActions } from '../card-list/actions';
import { CardListEffects } from '../card-list/effects';
import { cardListReducer } from '../card-list/reducer';
import { getColoredCardList } from '../card-list/colored-cards';
import { firstFault } from '../form';
import { LoginActions } from '../login/actions';
import { MasterActions } from '../master/actions';
import { masterReducer } from '../master/reducer';
import { getAddCardState } from '../slices';
import { UserInfoActions } from '../user-info/actions';
import { userInfoReducer } from '../user-info/reducer';
import { AddCardActions } from './actions';
import { AddCardEffects } from './effects';
import { addCardReducer } from './reducer';
import { addCardRules } from './rules';
import { CardKind, getAddCardKind } from './selectors';

describe('adding a bank card', () => {
  let store: Store;
  let seen: Action[];
  let sent: CardRequest[];
  let created: Subject<unknown>;
  let list: Subject<unknown>;

  beforeEach(() => {
    [seen, sent, created, list] = [[], [], new Subject(), new Subject()];
    TestBed.configureTestingModule({
      providers: [
        provideStore({ addCard: addCardReducer, cardList: cardListReducer, master: masterReducer, userInfo: userInfoReducer }),
        provideEffects(AddCardEffects, CardListEffects),
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined } },
        { provide: AccountProvider, useValue: { createCard: (card: CardRequest) => (sent.push(card), created), getCardList: () => list } },
      ],
    });
    store = TestBed.inject(Store);
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
    store.dispatch(UserInfoActions.LoadSuccess({ bankAccountName: '陈嘉明', cashPwdStatus: 1 } as UserInfo));
    store.dispatch(
      MasterActions.LoadBankSuccess(
        ['1', 3, '3', 29, '30', 40, 41].map((payType) => ({ bankCode: `bank${payType}${typeof payType}`, bankName: '', payType })),
      ),
    );
  });

  it.each([
    ['bank1string', CardKind.BANK],
    ['bank3number', CardKind.ALIPAY],
    ['bank3string', CardKind.ALIPAY],
    ['bank29number', CardKind.BANK],
    ['bank30string', CardKind.WALLET],
    ['bank40number', CardKind.WALLET],
    ['bank41number', CardKind.BANK],
    ['unlisted', CardKind.BANK],
  ])('%s is a target of the kind %s', (bankCode, kind) => {
    store.dispatch(AddCardActions.SelectBank(bankCode));
    expect(store.selectSignal(getAddCardKind)()).toBe(kind);
  });

  it('is not announced again when the list that got lost is asked for once more', () => {
    store.dispatch(AddCardActions.CreateCardSuccess('添加银行卡成功!'));
    list.error(new Error());
    const load = TestBed.inject(Loads).of('cardList');
    expect(load.state()).toBe('failed');
    expect(load.asked()).toEqual(CardListActions.Load());
  });

  const bank = { bankCode: 'CCB', bankProvince: '四川', bankCity: '成都市', bankBranch: '天府支行' };
  it.each([
    [CardKind.BANK, {}, '银行名不能为空!'],
    [CardKind.BANK, { bankCode: 'CCB', bankProvince: '四川' }, '开户地址不能为空!'],
    [CardKind.BANK, { ...bank, cardNO: '62', confirmCardNO: '62 ' }, '两次输入的银行卡不一致!'],
    [CardKind.BANK, { ...bank, cardNO: ' ', confirmCardNO: ' ', cashPwd: '8' }, null],
    [CardKind.ALIPAY, { cardNO: 'a'.repeat(5) }, '请输入6~20位支付宝账号!'],
    [CardKind.ALIPAY, { cardNO: 'a'.repeat(6) }, '确认支付宝账号不能为空!'],
    [CardKind.ALIPAY, { cardNO: 'a'.repeat(20) }, '确认支付宝账号不能为空!'],
    [CardKind.ALIPAY, { cardNO: 'a'.repeat(21) }, '请输入6~20位支付宝账号!'],
    [CardKind.ALIPAY, { cardNO: 'anan88', confirmCardNO: 'anan888' }, '两次输入的支付宝账号不一致!'],
    [CardKind.WALLET, { cardNO: 'T1', confirmCardNO: 'T2' }, '两次输入的钱包地址不一致!'],
    [CardKind.WALLET, { cardNO: 'T1', confirmCardNO: 'T1' }, '资金密码不能为空!'],
  ])('a %s form with %o is told: %s', (kind, typed, fault) => {
    const empty = { bankCode: null, bankProvince: '', bankCity: '', bankBranch: '', cardNO: '', confirmCardNO: '', cashPwd: '' };
    expect(firstFault({ ...empty, ...typed }, addCardRules[kind])).toBe(fault);
  });

  it('sends all seven fields once, keeps the form when refused, and shows the new list after a success', () => {
    store.dispatch(AddCardActions.SelectProvince('四川'));
    store.dispatch(AddCardActions.SelectCity('成都市'));
    store.dispatch(AddCardActions.SelectBank('bank30string'));
    store.dispatch(AddCardActions.ChangeCardNO('T1'));
    store.dispatch(AddCardActions.ChangeConfirmCardNO('T1'));
    store.dispatch(AddCardActions.ChangeCashPwd('888888'));
    store.dispatch(AddCardActions.CheckAddCard());
    store.dispatch(AddCardActions.CheckAddCard());
    const form = { bankCode: 'bank30string', bankProvince: '四川', bankCity: '成都市', bankBranch: '', cardNO: 'T1', cashPwd: '888888' };
    expect(sent).toEqual([{ ...form, accountName: '陈嘉明' }]);

    created.next({ success: false, errorMessage: '资金密码错误！' });
    expect(seen).toContainEqual(showError('资金密码错误！'));
    expect(store.selectSignal(getAddCardState)()).toMatchObject(form);

    created.next({ success: true });
    expect(store.selectSignal(getAddCardState)()).toMatchObject({ bankCode: null, cardNO: '', cashPwd: '' });
    expect(seen).toContainEqual(AppActions.NavPop());
    expect(list.observed).toBe(true);
  });

  it('is looked for in the list when no answer came, and stays on its form when that is refused', () => {
    Object.assign(TestBed.inject(UtilProvider), { page: { page: 'AddCardPage' } });
    store.dispatch(AddCardActions.CreateCard());
    created.error(new Error('lost'));
    expect(list.observed).toBe(true);
    list.next({ success: false });
    expect(seen.map(({ type }) => type)).not.toContain(AppActions.LoadFailAndPop.type);
  });

  it('another province takes the city away, the same one doesn’t', () => {
    store.dispatch(AddCardActions.SelectProvince('四川'));
    store.dispatch(AddCardActions.SelectCity('成都市'));
    store.dispatch(AddCardActions.SelectProvince('四川'));
    expect(store.selectSignal(getAddCardState)().bankCity).toBe('成都市');
    store.dispatch(AddCardActions.SelectProvince('西藏'));
    expect(store.selectSignal(getAddCardState)().bankCity).toBe('');
  });

  it('lists cards by the colour table, a bank’s own in the server’s order, none of unknown banks, and none of the last member', () => {
    const cards = [
      ['ALIPAY', '1'],
      ['ICBC', '2'],
      ['CZCB', '3'],
      ['CCB', '4'],
      ['ICBC', '5'],
    ].map(([bankNO, cardNO]) => ({ bankNO, cardNO }));
    store.dispatch(CardListActions.Load());
    list.next({ success: true, items: cards });
    const shown = store.selectSignal(getColoredCardList)();
    expect(shown.map(({ cardNO }) => cardNO).join('')).toBe('4251');
    expect(shown[0].bankColor).toBe('#7d96ce,#2655be');
    store.dispatch(LoginActions.LoginSuccess({} as LoginAnswer));
    expect(store.selectSignal(getColoredCardList)()).toEqual([]);
  });
});
