/*
 * Runs the member list's effects and reducer in a real store against a fake MemberProvider that
 * records each query. The name of an answered row is made of what was asked for and the page
 * number, so the state shows which requests have filled it. Store, queries and followed actions
 * start anew before each test. Most answers come at once, which lets a test look at the state
 * straight after a dispatch.
 */
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, ScannedActionsSubject, Store, provideStore } from '@ngrx/store';
import { delay, of } from 'rxjs';
import { AppActions, PromptActions } from '../../core/app-actions';
import { pageRemoved } from '../../core/nav/page-life';
import { UtilProvider } from '../../core/util.provider';
import { MemberProvider, MemberQuery } from '../../services/member.provider';
import { MemberDetailActions } from '../member-detail/actions';
import { UserInfoActions } from '../user-info/actions';
import { userInfoReducer } from '../user-info/reducer';
import { MemberListActions } from './actions';
import { MemberListEffects } from './effects';
import { memberListReducer } from './reducer';
import { getMemberListByKey } from './selectors';

const { Load, ChangeJuniorName, SearchByUserName, UpdateJuniorName, AppendList, ToTransferPage } = MemberListActions;

describe('the members below an agent', () => {
  let store: Store;
  let queries: MemberQuery[];
  let followed: Action[];
  // Gives undefined where no list is held for the key, and an empty array for a list without rows.
  const names = (key: string | null) =>
    store
      .selectSignal(getMemberListByKey(key))()
      ?.juniorMembers.map(({ userName }) => userName);

  beforeEach(() => {
    [queries, followed] = [[], []];
    const getMemberList = (query: MemberQuery) => {
      queries.push(query);
      const above = 'juniorName' in query ? query.juniorName : (query.userName ?? 'top');
      // Page 2 below 'li' gives 'li-2', and the agent's list without a search begins with 'top-1'.
      const userName = `${above}-${query.page}`;
      const answer = of({
        success: true,
        items: above === 'alone' ? [] : [{ userID: userName, userName }],
        totalPage: 2,
        errorMessage: '',
      });
      // The delay puts the answer behind the synchronous steps by which a test leaves the page.
      return above === 'slow' ? answer.pipe(delay(1)) : answer;
    };
    // Serves both as an idle method and as the function that startLoading hands back.
    const nothing = () => undefined;
    TestBed.configureTestingModule({
      providers: [
        provideStore({ memberList: memberListReducer, userInfo: userInfoReducer }),
        provideEffects(MemberListEffects),
        { provide: MemberProvider, useValue: { getMemberList } },
        {
          provide: UtilProvider,
          useValue: { doCheckNetwork: () => true, startLoading: () => nothing, scrollToTop: nothing, scrollToComplete: nothing },
        },
      ],
    });
    store = TestBed.inject(Store);
    // Actions emits what the tests dispatch as well as what the effects answer, so followed holds
    // both in order.
    TestBed.inject(Actions).subscribe((action) => followed.push(action));
  });

  it('aren’t asked for by a page that had gone before the effects were there', () => {
    const complains = vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
    // Goes to the effects past the reducer, so the state has no list for the agent. The effect
    // must then neither ask nor throw.
    TestBed.inject(ScannedActionsSubject).next(Load());
    expect([queries, complains.mock.calls]).toEqual([[], []]);
  });

  it('go on page by page on every level, and are found as they were', () => {
    for (const action of [Load(), AppendList(null), UpdateJuniorName('li'), AppendList('li')]) store.dispatch(action);
    expect(followed).toContainEqual(AppActions.NavPush({ page: 'MemberListJuniorPage', param: { juniorName: 'li' } }));
    expect([names(null), names('li')]).toEqual([
      ['top-1', 'top-2'],
      ['li-1', 'li-2'],
    ]);
    // Whatever size the first query carries, the later ones must carry the same.
    const pageSize = queries[0].pageSize;
    expect(queries).toEqual([
      { userName: null, page: 1, pageSize },
      { userName: null, page: 2, pageSize },
      { juniorName: 'li', page: 1, pageSize },
      { juniorName: 'li', page: 2, pageSize },
    ]);
  });

  it('are searched by what was typed only when that is asked for', () => {
    // 'li' is typed but not yet searched for, so the second page must still belong to 'top'.
    // SearchByUserName then starts the list again under 'li'.
    for (const action of [Load(), ChangeJuniorName('li'), AppendList(null)]) store.dispatch(action);
    expect(names(null)).toEqual(['top-1', 'top-2']);
    for (const action of [SearchByUserName(), AppendList(null)]) store.dispatch(action);
    expect(names(null)).toEqual(['li-1', 'li-2']);
  });

  it('open no page when there is nobody', () => {
    store.dispatch(UpdateJuniorName('alone'));
    // The whole sequence is compared, so a push or a success action in between would fail the
    // test.
    expect(followed.map(({ type }) => type)).toEqual([UpdateJuniorName.type, PromptActions.ShowMessage.type]);
  });

  it.each([
    ['back', () => pageRemoved.next()],
    ['on to another page', () => store.dispatch(AppActions.NavPush({ page: 'MemberTransferPage', param: {} }))],
  ])('open no page for whoever has gone %s meanwhile', async (_, go) => {
    store.dispatch(UpdateJuniorName('slow'));
    go();
    // 5 ms outlast the 1 ms of the slow answer, so it would have arrived by now.
    await new Promise((resolve) => setTimeout(resolve, 5));
    // One of the two cases dispatches a NavPush itself, hence the filter. An answer that got
    // through would still show as UpdateJuniorNameSuccess.
    expect(followed.filter(({ type }) => type !== AppActions.NavPush.type)).toEqual([UpdateJuniorName('slow')]);
    // The list was set up when it was asked for, so it is empty and not undefined.
    expect(names('slow')).toEqual([]);
  });

  it('are asked for again after a raised rebate, where their list is open', () => {
    store.dispatch(MemberDetailActions.RebateSubmitSuccess());
    // No list of the agent's is open yet, so the raised rebate asks for nothing.
    expect(queries).toEqual([]);
    for (const action of [Load(), AppendList(null), MemberDetailActions.RebateSubmitSuccess()]) store.dispatch(action);
    // The reload begins at page 1 again, and the second page loaded before is gone.
    expect(names(null)).toEqual(['top-1']);
  });

  // Each row gives the user name, the two statuses and the type of the last action expected.
  it.each([
    ['demo', 1, 1, AppActions.NavPush.type],
    ['demo', 1, 0, AppActions.CreateCustomAlert.type],
    ['demo', 0, 1, AppActions.CreateCustomAlert.type],
    // Not known yet: nobody is told to set what they may have.
    ['', 0, 0, PromptActions.ShowMessage.type],
  ])('get money from "%s" with a cash password (%s) and a security question (%s)', (userName, cashPwdStatus, pwdQaStatus, type) => {
    store.dispatch(UserInfoActions.LoadSuccess({ userName, cashPwdStatus, pwdQaStatus } as never));
    store.dispatch(ToTransferPage('li'));
    expect(followed[followed.length - 1].type).toBe(type);
  });
});
