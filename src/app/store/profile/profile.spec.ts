/*
 * Runs the profile's effects with the real reducers and selectors for profile and account; only
 * the network check and the contracts' service are replaced. A test loads an account, dispatches
 * what the member would do and then looks at the selectors or at the last action. This works
 * without waiting, because the replaced service answers at once.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { of, throwError } from 'rxjs';
import { AppActions, showPrompt } from '../../core/app-actions';
import { Loads } from '../../core/loads';
import { UtilProvider } from '../../core/util.provider';
import type { UserInfo } from '../../services/account.provider';
import { ContractProvider } from '../../services/contract.provider';
import { UserInfoActions } from '../user-info/actions';
import { userInfoReducer } from '../user-info/reducer';
import { ProfileActions, ProfileReportType } from './actions';
import { ProfileEffects } from './effects';
import { profileReducer } from './reducer';
import { getContractMenus, getProfileMenus, getProfileReportTabs, getProfileReportType } from './selectors';

describe('the profile hub', () => {
  let store: Store;
  // The newest action of the whole chain, not just the one a test dispatched.
  let last: Action;
  // Tests give only the fields they are about; the cast hides that the others are missing.
  const loaded = (user: Partial<UserInfo>) => store.dispatch(UserInfoActions.LoadSuccess(user as UserInfo));
  // Chosen to differ from the menu: 13 comes before 1, one code is a text, and 7 has no entry
  // there.
  const granted = [
    { contractTypeCode: 13, contractTypeName: '体育日工资', maxRatio: 0.125 },
    { contractTypeCode: 7, contractTypeName: '充值奖励', maxRatio: 0.05 },
    { contractTypeCode: '1', contractTypeName: '日工资契约', maxRatio: 0.29 },
  ];

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideStore({ profile: profileReducer, userInfo: userInfoReducer }),
        provideEffects(ProfileEffects),
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true } },
        { provide: ContractProvider, useValue: { getContractType: () => of({ success: true, items: granted }) } },
      ],
    });
    store = TestBed.inject(Store);
    // Subscribed before the first dispatch, so no action of a test is missed.
    TestBed.inject(Actions).subscribe((action) => (last = action));
  });

  it('offers agents the contracts they were granted, in the menu’s order and under the platform’s names', () => {
    loaded({ userType: 2 });
    const rows = store.selectSignal(getContractMenus)();
    // Of 13, 7 and '1' two rows remain: 7 is dropped, and the text '1' is found as the number 1
    // and moves to the front.
    expect(rows.map(({ index, title, maxRatio }) => [index, title, maxRatio])).toEqual([
      [1, '日工资契约', 0.29],
      [13, '体育日工资', 0.125],
    ]);
    // Counts the whole team menu, so an entry added to it or taken away changes this number.
    expect(store.selectSignal(getProfileMenus(ProfileReportType.AGENT))()).toHaveLength(12);
  });

  it('says nothing of contracts that get lost after a payment, on a slow line neither: "请重试" would have it sent again', () => {
    // Replaces the answer given in the setup by a failure without any response.
    vi.spyOn(TestBed.inject(ContractProvider), 'getContractType').mockReturnValue(throwError(() => new Error('lost')));
    loaded({ userType: 2 });
    // With no payment before it, the same loss is reported as usual.
    expect(last.type).toBe(AppActions.HandleError.type);
    // Puts a payment five seconds into the past, which is still recent enough to keep the loss
    // quiet.
    TestBed.inject(Loads).paid = performance.now() - 5000;
    loaded({ userType: 2 });
    expect(last.type).toBe(AppActions.NoneAction.type);
  });

  it('moves an agent who became a player back to the own records, without asking for contracts', () => {
    loaded({ userType: 1 });
    store.dispatch(ProfileActions.RevertPage());
    // The team's tab has to be open first, as the effect only moves members who are there.
    store.dispatch(ProfileActions.ChangeTabType(ProfileReportType.AGENT));
    expect(store.selectSignal(getProfileReportTabs)()).toHaveLength(2);
    // The userType 0 now meets the open team tab, so ChangeTabType is dispatched in place of
    // GetContractType.
    loaded({ userType: 0 });
    expect(store.selectSignal(getProfileReportType)()).toBe(ProfileReportType.ORDE);
    expect(store.selectSignal(getProfileReportTabs)()).toHaveLength(1);
    expect(store.selectSignal(getContractMenus)()).toEqual([]);
  });

  // The first row has all that is needed; each of the others lacks exactly one thing, so no
  // condition can be dropped unnoticed.
  it.each([
    [{ cashPwdStatus: 1, cardStatus: 1, bankAccountName: '陈嘉明' }, true],
    [{ cashPwdStatus: 0, cardStatus: 1, bankAccountName: '陈嘉明' }, false],
    [{ cashPwdStatus: 1, cardStatus: 0, bankAccountName: '陈嘉明' }, false],
    [{ cashPwdStatus: 1, cardStatus: 1, bankAccountName: '' }, false],
  ])('with %o lets the member withdraw: %s', (user, allowed) => {
    loaded(user);
    store.dispatch(ProfileActions.ToWithdrawPage());
    expect(last.type).toBe(allowed ? AppActions.NavPush.type : AppActions.CreateCustomAlert.type);
    // Presses the alert's button in the member's place; the navigation this causes becomes the
    // last action.
    if (!allowed) (last as ReturnType<typeof AppActions.CreateCustomAlert>).payload.okFun();
    // Both ways end in a navigation and differ only in the page.
    expect(last).toEqual(AppActions.NavPush({ page: allowed ? 'WithdrawPage' : 'SettingsPage' }));
  });

  // The second account still has a cardStatus of 0 from before the binding, which would otherwise
  // bring up the alert.
  it.each([
    ['nobody is known', {}],
    ['a card has just been bound', { userName: 'fresh', cashPwdStatus: 1, cardStatus: 0, bankAccountName: '陈嘉明' }],
  ])('while the account is asked for, and %s, an entry neither asks anew nor says that something is missing', (_, user) => {
    // The row's fields win over the empty userName, so the first case stays without a name and the
    // second becomes 'fresh'.
    loaded({ userName: '', ...user });
    // Begins a load that never ends in this test, so the account is still being asked for when the
    // entry is tapped.
    TestBed.inject(Loads).of('userInfo').begin(UserInfoActions.Load(), true);
    store.dispatch(ProfileActions.ToWithdrawPage());
    // Being the last action, the prompt shows that neither a new load nor the alert came after it.
    expect(last).toEqual(showPrompt('加载中，请稍后...'));
  });
});
