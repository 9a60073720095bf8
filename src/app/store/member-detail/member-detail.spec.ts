/*
 * Drives the effects and reducers through a real store, with providers that answer at once, so the
 * result of a dispatch can be read on the next line. `open` starts each test with member 'a', one
 * quota line and an agent at 8. `seen` gathers the messages shown.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject, of, throwError } from 'rxjs';
import { PromptActions } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { MemberProvider } from '../../services/member.provider';
import { UserProvider } from '../../services/user.provider';
import { MemberListActions } from '../member-list/actions';
import { memberListReducer } from '../member-list/reducer';
import { getMemberListByKey } from '../member-list/selectors';
import { getMemberDetailState } from '../slices';
import { LoginActions } from '../login/actions';
import { UserInfoActions } from '../user-info/actions';
import { userInfoReducer } from '../user-info/reducer';
import { MemberDetailActions } from './actions';
import { MemberDetailEffects } from './effects';
import { memberDetailReducer } from './reducer';
const TOO_HIGH = '下级会员返点不能超过当前用户返点!';
const TOO_LOW = '暂不支持会员降点，请联系客服修改!';

describe('a junior', () => {
  // Read by the mock when it is called, like `quotas`, so a new value shows up in the next load.
  let rebate: number;
  const rebateUpgradeSubmit = vi.fn((_: object) => of({ success: true }));
  // By default the answer gets lost; tests that want a success or a refusal say so.
  const quotaRequestSubmit = vi.fn((_: object[]) => throwError(() => new Error('lost')) as never);
  let quotas: object[];
  const seen: string[] = [];
  let store: Store;
  const state = () => store.selectSignal(getMemberDetailState)();

  function open(of_: number): void {
    rebate = of_;
    // Two can still be given and one taken back.
    quotas = [{ quotaID: 0, rebateLevel: '会员', quotaLeft: 2, subQuotaLeft: 1 }];
    seen.length = 0;
    // Forgets the calls but keeps the implementations, so the lost answer stays the default.
    vi.clearAllMocks();
    const answer = (items: unknown) => of({ success: true, items, errorMessage: '' });
    TestBed.configureTestingModule({
      providers: [
        provideStore({
          memberDetail: memberDetailReducer,
          memberList: memberListReducer,
          userInfo: userInfoReducer,
          // A reducer used as a listener: it notes the text of each message and leaves its own
          // state as it is.
          messages: (count = 0, action: Action & { payload?: { content: string } }) => {
            if (action.type === PromptActions.ShowMessage.type) seen.push(action.payload!.content);
            return count;
          },
        }),
        provideEffects(MemberDetailEffects),
        { provide: MemberProvider, useValue: { getMember: () => answer({ userID: 1, userName: 'a', rebate }) } },
        {
          provide: UserProvider,
          useValue: { getQuotaInfo: (name: string) => answer(name === 'a' ? quotas : []), rebateUpgradeSubmit, quotaRequestSubmit },
        },
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined } },
      ],
    });
    store = TestBed.inject(Store);
    store.dispatch(MemberDetailActions.Load({ userID: 1, userName: 'a' }));
    // Sent after Load on purpose: load$ needs the agent's record before it can finish.
    store.dispatch(UserInfoActions.LoadSuccess({ userName: 'agent', rebate: 8 } as never));
  }

  // `own` is the member's rebate here; the agent has 8. From 8 a step up gives 8.1, above the
  // agent, and from 7.5 a step down gives 7.4, below what the member has.
  it.each<[own: number, step: 'IncRebate' | 'DecRebate', message: string]>([
    [8, 'IncRebate', TOO_HIGH],
    [7.96, 'IncRebate', TOO_HIGH],
    [7.5, 'DecRebate', TOO_LOW],
    [7.46, 'DecRebate', TOO_LOW],
  ])('with a rebate of %s never gets beyond the bounds (%s)', (own, step, message) => {
    open(own);
    const before = state().rebate;
    store.dispatch(MemberDetailActions[step]());
    expect([state().rebate, seen]).toEqual([before, [message]]);
  });

  it('stands there once its upper bound is known: after a reload the agent’s own record comes later', () => {
    open(7);
    store.dispatch(MemberDetailActions.RevertPage());
    store.dispatch(LoginActions.LoginSuccess({} as never));
    store.dispatch(MemberDetailActions.Load({ userID: 1, userName: 'a' }));
    // The member and its quotas have been answered already; only the agent's record is still
    // awaited.
    expect(state().memberInfo).toBeNull();
    store.dispatch(UserInfoActions.LoadSuccess({ userName: 'agent', rebate: 7.1 } as never));
    store.dispatch(MemberDetailActions.IncRebate());
    // 7 and one step make 7.1, exactly the agent's rebate, which is allowed.
    expect([state().rebate, seen]).toEqual([7.1, []]);
  });

  it('has its new rebate in the list of a lower agent, too', () => {
    open(7);
    store.dispatch(
      MemberListActions.UpdateJuniorNameSuccess({ key: 'li', juniorMembers: [{ userName: 'a', rebate: 7 } as never], totalPage: 1 }),
    );
    store.dispatch(MemberDetailActions.IncRebate());
    store.dispatch(MemberDetailActions.RebateSubmit());
    // The list hears of it through MemberListActions.Changed, which carries the name and the
    // rebate that were sent.
    expect(store.selectSignal(getMemberListByKey('li'))()?.juniorMembers).toEqual([{ userName: 'a', rebate: 7.1 }]);
  });

  it('has its own quotas, also when a link names another one', () => {
    open(7);
    store.dispatch(MemberDetailActions.Load({ userID: 1, userName: 'b' }));
    // The mock has no quotas for 'b', so a line here proves that a second load went out under the
    // name 'a'.
    expect(state().quotaInfos).toEqual([{ ...quotas[0], quotaOffset: 0 }]);
  });

  it('is not lowered by a rebate that was rounded down', () => {
    open(7.44);
    store.dispatch(MemberDetailActions.RebateSubmit());
    expect(rebateUpgradeSubmit).not.toHaveBeenCalled();
    expect(seen).toEqual([TOO_LOW]);
    store.dispatch(MemberDetailActions.IncRebate());
    store.dispatch(MemberDetailActions.RebateSubmit());
    // From 7.4, as it is held, one step gives 7.5, which is above 7.44 and may be sent.
    expect(rebateUpgradeSubmit).toHaveBeenCalledWith({ rebate: 7.5, userName: 'a' });
    expect(state().memberInfo).toMatchObject({ rebate: 7.5 });
  });

  it('keeps what was set when less is left after a refusal, and it can be taken back step by step', () => {
    open(7);
    for (let tap = 0; tap < 2; tap++) {
      store.dispatch(MemberDetailActions.IncRebate());
      store.dispatch(MemberDetailActions.IncQuota(0));
    }
    quotaRequestSubmit.mockReturnValueOnce(of({ success: false, errorMessage: '配额不足！' }) as never);
    // Less is left by the time of the refusal, and the Renew that follows it brings this line.
    quotas = [{ ...quotas[0], quotaLeft: 0 }];
    store.dispatch(UserInfoActions.LoadSuccess({ userName: 'agent', rebate: 7 } as never));
    store.dispatch(MemberDetailActions.QuotaSubmit());
    expect(state()).toMatchObject({ rebate: 7.2, quotaInfos: [{ quotaLeft: 0, quotaOffset: 2 }] });
    store.dispatch(MemberDetailActions.DecRebate());
    store.dispatch(MemberDetailActions.DecQuota(0));
    // 7.1 is still above the agent's 7, and an offset of 1 above the 0 left, yet both steps pass
    // because they lead back.
    expect(state()).toMatchObject({ rebate: 7.1, quotaInfos: [{ quotaOffset: 1 }] });
    expect(seen).toEqual(['配额不足！']);
  });

  it('shows what has been moved since, though what a refusal had asked for comes late', () => {
    open(7);
    store.dispatch(MemberDetailActions.IncQuota(0));
    const late = new Subject<never>();
    const moved = { ...quotas[0], quotaLeft: 1, subQuotaLeft: 2 };
    const fresh = of({ success: true, items: [moved] }) as never;
    // The Renew after the refusal gets `late`, which stays open; a further request gets `fresh`.
    vi.spyOn(TestBed.inject(UserProvider), 'getQuotaInfo').mockReturnValueOnce(late).mockReturnValueOnce(fresh);
    quotaRequestSubmit.mockReturnValueOnce(of({ success: false, errorMessage: '配额不足！' }) as never);
    store.dispatch(MemberDetailActions.QuotaSubmit());
    quotaRequestSubmit.mockReturnValueOnce(of({ success: true }) as never);
    // A refusal is an answer, so this submit sends again instead of looking at the quotas.
    store.dispatch(MemberDetailActions.QuotaSubmit());
    // Brings the quotas from before the move, which must not overwrite the newer ones.
    late.next({ success: true, items: quotas } as never);
    late.complete();
    expect(state().quotaInfos).toEqual([{ ...moved, quotaOffset: 0 }]);
  });

  it('gets no quota twice when the answer was lost: the quotas are looked at first; what it got is no longer the agent’s, who may take it back', () => {
    open(7);
    store.dispatch(MemberDetailActions.IncRebate());
    for (let tap = 0; tap < 4; tap++) store.dispatch(MemberDetailActions.IncQuota(0));
    // Of four taps the first two use up the 2 left; the others are refused, with a message each.
    expect(seen).toEqual(['主账户剩余配额不足，请联系客服修改!', '主账户剩余配额不足，请联系客服修改!']);
    store.dispatch(MemberDetailActions.QuotaSubmit());
    expect(quotaRequestSubmit.mock.calls).toEqual([[[{ ...quotas[0], quotaOffset: 2, userName: 'a' }]]]);
    // The first submit ended in an error, so this one fetches the quotas, sets the offset to 0 and
    // sends nothing.
    store.dispatch(MemberDetailActions.QuotaSubmit());
    expect(quotaRequestSubmit).toHaveBeenCalledTimes(1);
    expect(state().quotaInfos[0].quotaOffset).toBe(0);
    expect(state().rebate, 'chosen beside them').toBe(7.1);
    store.dispatch(MemberDetailActions.IncQuota(0));
    // Holds for both submits below, unlike a value given once.
    quotaRequestSubmit.mockReturnValue(of({ success: true }) as never);
    store.dispatch(MemberDetailActions.QuotaSubmit());
    expect(quotaRequestSubmit).toHaveBeenCalledTimes(2);
    // The offset of 1 has moved over: 2 - 1 = 1 left to the agent, 1 + 1 = 2 to the member.
    const changed = { ...quotas[0], quotaLeft: 1, subQuotaLeft: 2 };
    expect(state().quotaInfos).toEqual([{ ...changed, quotaOffset: 0 }]);
    store.dispatch(MemberDetailActions.DecQuota(0));
    store.dispatch(MemberDetailActions.QuotaSubmit());
    expect(quotaRequestSubmit).toHaveBeenLastCalledWith([{ ...changed, quotaOffset: -1, userName: 'a' }]);
  });
});
