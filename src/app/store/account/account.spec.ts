/*
 * Tests the account state in two ways. Some tests call the reducer directly with a few actions;
 * others run the store with its effects against fake providers, dispatch what a page would, and
 * look at the calls made and the state that results. The fakes answer at once where an answer
 * matters, and with `NEVER` where it is enough to see that something was asked.
 */
import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { NEVER, of, throwError } from 'rxjs';
import { TokenProvider } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { type AgentLevel, AgentProvider } from '../../services/agent.provider';
import { RegLinkProvider } from '../../services/reg-link.provider';
import { UserProvider } from '../../services/user.provider';
import { getAccountState } from '../slices';
import { AccountActions } from './actions';
import { AccountEffects } from './effects';
import { randomPassword } from './random-password';
import { accountReducer } from './reducer';

/**
 * Rebates rise with the type: 7 for type 0, 7.1 for type 1 and 7.3 for type 3.
 */
const level = (userType: number): AgentLevel => ({ userType, userDesc: `L${userType}`, userRebate: 7 + userType / 10 });

// Levels 0, 1 and 3 are loaded in each row. Own type 4 leaves 3, own type 3 leaves 1 and 3, and
// type 2 or none leaves them all. The highest one offered is chosen, with its rebate locked at
// 7.3.
it.each<[own: number | undefined, offered: number[], chosen: object]>([
  [undefined, [0, 1, 3], { userType: 3, disable: true, rebate: 7.3 }],
  [2, [0, 1, 3], { userType: 3, disable: true, rebate: 7.3 }],
  [3, [1, 3], { userType: 3, disable: true, rebate: 7.3 }],
  [4, [3], { userType: 3, disable: true, rebate: 7.3 }],
])('an agent of type %s who may not skip levels opens %j', (userType, offered, chosen) => {
  const loaded = { levels: [level(0), level(1), level(3)], quotaInfos: [], ...(userType !== undefined && { userType }) };
  const state = accountReducer(undefined, AccountActions.LoadSuccess(loaded));
  expect(state.levels.map((each) => each.userType)).toEqual(offered);
  expect(state.agent).toMatchObject(chosen);
  // A player's rebate is the agent's choice, and an unknown level changes nothing.
  const player = accountReducer(state, AccountActions.ChangeAgentUserType(offered[0]));
  // The first type offered is 0, 0, 1 and 3 in the four rows, so the rebate is open in the first
  // three and locked in the last.
  expect(player.agent.disable).toBe(offered[0] > 1);
  expect(accountReducer(player, AccountActions.ChangeAgentUserType(9)).agent).toEqual(player.agent);
});

it('keeps the agent’s choices when the levels come anew, as far as they still allow them', () => {
  const levels = [level(0), level(3)];
  const chosen = [AccountActions.ChangeAgentUserType(0), AccountActions.ChangeAgentRebate(7), AccountActions.ChangeReglinkTotalCnt(5)];
  // Starting from `undefined` makes the reducer begin with its initial state, as in the store.
  const state = [AccountActions.LoadSuccess({ levels, quotaInfos: [] }), ...chosen].reduce(accountReducer, undefined)!;
  const renewed = (userRebate: number) =>
    accountReducer(state, AccountActions.Renewed({ levels: levels.map((each) => ({ ...each, userRebate })), quotaInfos: [] }));
  expect(renewed(8).agent).toEqual({ ...state.agent, maxRebate: 8 });
  // The chosen rebate of 7 fits under 8 and stays, but under 6 it is lowered to 6. The user type
  // and the link's count of 5 survive either way.
  expect(renewed(6)).toMatchObject({ agent: { userType: 0, rebate: 6 }, link: { userType: 3, rebate: 6, totalCnt: 5 } });
});

it('draws another password for each account', () => {
  const drawn = Array.from({ length: 50 }, randomPassword);
  expect(drawn.every((password) => /^[a-z]\d{6}$/.test(password))).toBe(true);
  // The pattern allows 26 × 10⁶ passwords, so among 50 evenly drawn ones a repeat by chance is
  // very rare.
  expect(new Set(drawn).size).toBe(50);
});

it('keeps the password of an account whose answer got lost, shows it at once, and looks what quota is left', async () => {
  const opened: { userName: string; userPwd: string }[] = [];
  const shown: string[] = [];
  const getQuotaInfo = vi.fn(() => NEVER);
  // The first call fails as if the answer were lost on the way. After that "new" is accepted and
  // any other name refused, as a server would refuse "first" if the lost request had opened it.
  const createAgent = (account: (typeof opened)[0]) => {
    opened.push(account);
    if (opened.length === 1) return throwError(() => new Error('lost'));
    return of({ success: account.userName === 'new', items: 'new', errorMessage: '' });
  };
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideStore({ account: accountReducer }),
      provideEffects(AccountEffects),
      { provide: TokenProvider, useValue: { getMember: () => 'demo', getUsername: () => 'demo' } },
      { provide: AgentProvider, useValue: { createAgent } },
      { provide: UserProvider, useValue: { getQuotaInfo } },
      { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined, pubCopyContent: vi.fn() } },
      {
        provide: ViewProvider,
        useValue: { createCopy: (_: string, text: string) => shown.push(text), confirms: () => Promise.resolve(true) },
      },
    ],
  });
  const store = TestBed.inject(Store);
  for (const name of ['first', 'other', 'first', 'new']) {
    store.dispatch(AccountActions.ChangeAgentUserName(name));
    store.dispatch(AccountActions.CheckCreatAgent());
    // `confirms` answers with a promise, so the effect goes on in a microtask. These turns let it
    // finish before the next name is typed in.
    await Promise.resolve();
    await Promise.resolve();
    // Holds after both rounds of "first": the lost answer asks for the quota once, and the
    // refusals of "other" and "first" don't ask again.
    if (name === 'first') expect(getQuotaInfo).toHaveBeenCalledTimes(1);
  }
  const [first, other, again] = opened;
  expect(shown).toEqual([`用户名：first\n密码：${first.userPwd}`]);
  // The same name is sent with the same password, even though another account was tried in
  // between.
  expect(again).toEqual(first);
  expect(other.userPwd).not.toBe(first.userPwd);
  // What was opened isn't opened once more.
  expect(store.selectSignal(getAccountState)().agent.userName).toBeNull();
});

it('shows a new link among those that were seen before, and asks for them only then', () => {
  const links = [{ linkID: 1 }];
  // Answers with a copy, so that a link added to `links` later doesn't show up in a list that was
  // already delivered.
  const asked = vi.fn(() => of({ success: true, items: [...links], totalPage: 1 }));
  TestBed.configureTestingModule({
    providers: [
      provideStore({ account: accountReducer }),
      provideEffects(AccountEffects),
      { provide: TokenProvider, useValue: { getMember: () => 'demo', getUsername: () => 'demo' } },
      { provide: AgentProvider, useValue: {} },
      { provide: RegLinkProvider, useValue: { getRegLinks: asked, createRegLink: () => of({ success: true, items: 'https://a' }) } },
      { provide: UserProvider, useValue: { getQuotaInfo: () => NEVER } },
      {
        provide: UtilProvider,
        useValue: {
          doCheckNetwork: () => true,
          startLoading: () => () => undefined,
          scrollToTop: () => undefined,
          pubCopyContent: () => undefined,
        },
      },
      { provide: ViewProvider, useValue: {} },
    ],
  });
  const store = TestBed.inject(Store);
  // Opens the section with the links and reads their ids at once, which works because the fake
  // answers synchronously.
  const shown = () => {
    store.dispatch(AccountActions.ChangeSegment(3));
    return store
      .selectSignal(getAccountState)()
      .manage.regLinkList.map(({ linkID }) => linkID);
  };
  expect([shown(), shown()]).toEqual([[1], [1]]);
  expect(asked).toHaveBeenCalledTimes(1);
  store.dispatch(AccountActions.ChangeSegment(2));
  store.dispatch(AccountActions.CheckCreatReglink());
  // The link joins the server's list only after the creation is through. A list fetched during the
  // creation, and not on the next visit, would lack link 2.
  links.unshift({ linkID: 2 });
  expect(shown()).toEqual([2, 1]);
});
