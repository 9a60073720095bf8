/*
 * Loads a member with its quotas, holds every step of rebate or quota within its bounds, and
 * submits what was set. Steps change nothing but the store; a submit reads the store and sends.
 * `unsure` is the only memory outside the store: it links a quota request without an answer to the
 * next submit, which then fetches instead of sending.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { EMPTY, forkJoin, map, tap } from 'rxjs';
import { AppActions, showError, showPrompt, showSuccess } from '../../core/app-actions';
import { received } from '../../core/door';
import { sum } from '../../core/helpers/numbers';
import { type Member, MemberProvider, memberShape } from '../../services/member.provider';
import { QuotaInfo, UserProvider, quotasShape } from '../../services/user.provider';
import { follow } from '../follow';
import { MemberListActions } from '../member-list/actions';
import { change, read, together, unnoticed } from '../request';
import { getMemberDetailState } from '../slices';
import { knownUser } from '../user-info/known-user';
import { UserInfoActions } from '../user-info/actions';
import { getUserInfoRebate } from '../user-info/selectors';
import { MemberDetailActions, QuotaLine } from './actions';

/**
 * Both texts also serve as the result of rebateFault, and stepRebate compares them, so they must
 * differ.
 */
const TOO_HIGH = '下级会员返点不能超过当前用户返点!';
const TOO_LOW = '暂不支持会员降点，请联系客服修改!';

const unchanged = (quotas: QuotaInfo[]): QuotaLine[] => quotas.map((line) => ({ ...line, quotaOffset: 0 }));

@Injectable()
export class MemberDetailEffects {
  private readonly memberProvider = inject(MemberProvider);
  private readonly userProvider = inject(UserProvider);
  private readonly store = inject(Store);
  private readonly state = this.store.selectSignal(getMemberDetailState);
  private readonly knownUser = knownUser();
  private readonly ownRebate = this.store.selectSignal(getUserInfoRebate);
  private readonly shape = { memberInfo: memberShape, quotaInfos: quotasShape };
  /** Whose quotas may have moved without our knowing: a change is sent as a difference, and must not go out twice. */
  private unsure: string | null = null;

  /**
   * forkJoin waits for the member and for the agent's own record, then drops the latter, which is
   * read through `ownRebate`. So no member is shown before its upper bound is known.
   */
  readonly load$ = createEffect(
    read({
      on: MemberDetailActions.Load,
      // The agent's own rebate bounds that of the member.
      call: ({ payload }) => forkJoin([this.ask(payload), this.knownUser]).pipe(map(([answer]) => answer)),
      expects: this.shape,
      // Quotas are asked by name and the member by ID. If the names differ, the quotas belong to
      // someone else, so everything is loaded again under the name that came with the ID.
      done: ({ memberInfo, quotaInfos }, { payload: { userID, userName } }) => {
        // An address may bring another one's name along.
        if (memberInfo.userName !== userName) return MemberDetailActions.Load({ userID, userName: memberInfo.userName });
        // These quotas are the present ones and all offsets start at 0, so no earlier difference
        // is left to go out twice.
        this.unsure = null;
        return MemberDetailActions.LoadSuccess({ memberInfo, quotaInfos: unchanged(quotaInfos) });
      },
      refused: () => AppActions.LoadFailAndPop(),
      ends: [MemberDetailActions.RevertPage],
      fills: 'memberDetail',
    }),
  );

  readonly renew$ = createEffect(
    read({
      ...unnoticed,
      on: MemberDetailActions.Renew,
      // Needs a loaded member, whose ID and name say what to ask for.
      call: () => this.ask(this.state().memberInfo!),
      expects: this.shape,
      // The quotas go on without `unchanged`, which would wipe the offsets already set.
      done: (loaded) => MemberDetailActions.Renewed(loaded),
      ends: [MemberDetailActions.RevertPage],
    }),
  );

  readonly decRebate$ = createEffect(follow(MemberDetailActions.DecRebate, () => this.stepRebate(-0.1)));
  readonly incRebate$ = createEffect(follow(MemberDetailActions.IncRebate, () => this.stepRebate(0.1)));

  readonly rebateSubmit$ = createEffect(
    change({
      on: MemberDetailActions.RebateSubmit,
      // Null sends nothing. A member at 7.44 is held as 7.4, which is below 7.44, so submitting
      // without a step up is refused as too low.
      sends: () => {
        const { memberInfo, rebate } = this.state();
        // Between two steps the rounded rebate may lie beyond the bounds.
        const fault = this.rebateFault(rebate);
        if (fault) this.store.dispatch(showError(fault));
        return memberInfo && !fault ? { rebate, userName: memberInfo.userName } : null;
      },
      call: (upgrade) => this.userProvider.rebateUpgradeSubmit(upgrade),
      done: (_, upgrade) => [MemberDetailActions.RebateSubmitSuccess(), MemberListActions.Changed(upgrade)],
      // Asks anew for both bounds: the agent's rebate above, the member's below.
      shows: () => [UserInfoActions.Load(), MemberDetailActions.Renew()],
      ends: [MemberDetailActions.RevertPage],
    }),
  );

  readonly rebateSubmitSuccess$ = createEffect(follow(MemberDetailActions.RebateSubmitSuccess, () => showSuccess('升点提交成功!')));

  readonly decQuota$ = createEffect(
    follow(MemberDetailActions.DecQuota, ({ payload }) => this.stepQuota(payload, -1, '下级剩余配额不足，请联系客服修改!')),
  );
  readonly incQuota$ = createEffect(
    follow(MemberDetailActions.IncQuota, ({ payload }) => this.stepQuota(payload, 1, '主账户剩余配额不足，请联系客服修改!')),
  );

  readonly quotaSubmit$ = createEffect(
    change<typeof MemberDetailActions.QuotaSubmit, QuotaInfo[] | null>({
      on: MemberDetailActions.QuotaSubmit,
      // Without a member nothing happens. After a request whose answer never came, the quotas are
      // fetched; otherwise the changed lines are sent.
      call: () => {
        const { memberInfo, quotaInfos } = this.state();
        if (!memberInfo) return EMPTY;
        const { userName } = memberInfo;
        if (this.unsure === userName) {
          return this.userProvider
            .getQuotaInfo(userName)
            .pipe(map((answer) => ({ ...answer, items: received<QuotaInfo[]>(answer.items, quotasShape) })));
        }
        // Set before the request goes out. Any answer clears it, a refusal too, while an error
        // skips the `tap` and leaves the name here.
        this.unsure = userName;
        const changed = quotaInfos.filter(({ quotaOffset }) => quotaOffset !== 0).map((line) => ({ ...line, userName }));
        return this.userProvider.quotaRequestSubmit(changed).pipe(
          tap(() => (this.unsure = null)),
          map((answer) => ({ ...answer, items: null })),
        );
      },
      // Null means the change was sent and accepted; a list means the quotas were only looked at.
      done: (quotas) => {
        const { memberInfo, rebate } = this.state();
        if (!quotas || !memberInfo) return MemberDetailActions.QuotaSubmitSuccess();
        this.unsure = null;
        // The order counts: LoadSuccess starts the page afresh from the member, and the rebate
        // chosen before, read above, is put back after it.
        return [
          MemberDetailActions.LoadSuccess({ memberInfo, quotaInfos: unchanged(quotas) }),
          MemberDetailActions.UpdateRebateSuccess(rebate),
          showPrompt('配额已更新，请核对后再提交!'),
        ];
      },
      shows: () => MemberDetailActions.Renew(),
      ends: [MemberDetailActions.RevertPage],
    }),
  );

  readonly quotaSubmitSuccess$ = createEffect(follow(MemberDetailActions.QuotaSubmitSuccess, () => showSuccess('配额提交成功!')));

  private ask({ userID, userName }: Pick<Member, 'userID' | 'userName'>) {
    return together({ memberInfo: this.memberProvider.getMember(userID), quotaInfos: this.userProvider.getQuotaInfo(userName) });
  }

  /**
   * Only the fault in the direction of the step refuses it. If the agent fell to 7 while 7.2 is
   * set, a step down to 7.1 passes although it is still too high.
   */
  private stepRebate(step: number): Action {
    const rebate = sum([this.state().rebate, step]);
    const fault = this.rebateFault(rebate);
    // Back into a range that has become smaller is always possible.
    return fault === (step > 0 ? TOO_HIGH : TOO_LOW) ? showError(fault) : MemberDetailActions.UpdateRebateSuccess(rebate);
  }

  /**
   * Both bounds are allowed values. The upper one is tested first and so wins if both are broken.
   */
  private rebateFault(rebate: number): string | null {
    if (rebate > Number(this.ownRebate())) return TOO_HIGH;
    return rebate < (this.state().memberInfo?.rebate ?? 0) ? TOO_LOW : null;
  }

  /**
   * With 2 left to the agent and 1 to the member, the offset runs from -1 to 2. Only the bound
   * ahead is tested, so an offset that has become too large can be taken back. Math.max treats a
   * negative remainder as 0, which keeps the way back to 0 open.
   */
  private stepQuota(index: number, step: number, refusal: string): Action {
    const { quotaOffset, quotaLeft, subQuotaLeft } = this.state().quotaInfos[index];
    const quota = quotaOffset + step;
    const possible = step > 0 ? quota <= Math.max(quotaLeft, 0) : quota >= -Math.max(subQuotaLeft, 0);
    return possible ? MemberDetailActions.UpdateQuotaSuccess({ index, quota }) : showError(refusal);
  }
}
