/*
 * Loads the members below the agent, and below each member gone down to, and leads on to the pages
 * that follow from there. The reducer has handled an action before the effects hear it, so a query
 * is built from the paging that the action has just set. Answers go back to the store under the
 * key of the action that asked, and the first page of a junior's list also opens the page that
 * shows it.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { takeUntil } from 'rxjs';
import { AppActions, showError } from '../../core/app-actions';
import { MemberProvider, MemberQuery, memberShape } from '../../services/member.provider';
import { follow, goesElsewhere } from '../follow';
import { MemberDetailActions } from '../member-detail/actions';
import { pagedList } from '../paged-list';
import { pageOrSettings } from '../setting/offer-settings';
import { getMemberListState } from '../slices';
import { MemberListActions } from './actions';
import { keyOf } from './reducer';

const { Load, SearchByUserName, UpdateJuniorName, AppendList, RevertPage } = MemberListActions;

@Injectable()
export class MemberListEffects {
  private readonly member = inject(MemberProvider);
  private readonly store = inject(Store);
  private readonly pageOrSettings = pageOrSettings();
  private readonly state = this.store.selectSignal(getMemberListState);
  private readonly gone = goesElsewhere();

  readonly loadMembers$ = createEffect(
    pagedList({
      fills: 'memberList',
      first: [Load, SearchByUserName, UpdateJuniorName],
      next: [AppendList],
      ends: [RevertPage],
      nameOf: keyOf,
      query: (action): MemberQuery | null => {
        const { members, userName } = this.state();
        const key = keyOf(action);
        const list = members.get(key);
        // The state may hold no list for this key when the action didn't pass the reducer, or the
        // page was reverted since; null then asks for nothing.
        if (!list) return null;
        const { page, pageSize } = list;
        // The search text belongs to the agent's own list; a junior's list is asked for by the
        // junior's name alone.
        return key === null ? { userName, page, pageSize } : { juniorName: key, page, pageSize };
      },
      call: (query) => {
        const asked = this.member.getMemberList(query);
        // A junior's first page opens a page on arrival, so it is dropped once the user has gone
        // elsewhere. Later pages and the agent's own list merely fill the state and may arrive
        // late.
        return 'juniorName' in query && query.page === 1 ? asked.pipe(takeUntil(this.gone)) : asked;
      },
      expects: [memberShape, 'userName'],
      arrived: (juniorMembers, totalPage, action) => {
        const key = keyOf(action);
        if (key === null) return MemberListActions.LoadSuccess({ key, juniorMembers, totalPage });
        // An empty first page gives a message and opens nothing; for the agent's own list an empty
        // answer is stored like any other.
        if (!juniorMembers.length) return showError('当前用户暂无下级!');
        return MemberListActions.UpdateJuniorNameSuccess({ key, juniorMembers, totalPage });
      },
      // The key comes from the action that asked, so the rows join the right list even if another
      // was opened meanwhile.
      nextArrived: (juniorMembers, totalPage, action) =>
        MemberListActions.AppendListSuccess({ key: keyOf(action), juniorMembers, totalPage }),
    }),
  );

  /** The list below the member's page shows the new rebate, where there is one. */
  readonly rebateRaised$ = createEffect(
    follow(MemberDetailActions.RebateSubmitSuccess, () => (this.state().members.has(null) ? SearchByUserName() : [])),
  );

  /**
   * Waits for the success action, so the rows are in the store before the page opens.
   */
  readonly pushSuccess$ = createEffect(
    follow(MemberListActions.UpdateJuniorNameSuccess, ({ payload: { key: juniorName } }) =>
      AppActions.NavPush({ page: 'MemberListJuniorPage', param: { juniorName } }),
    ),
  );

  /**
   * Both statuses must be set: 1 and 0 fail the check just as 0 and 0 do.
   */
  readonly toTransferPage$ = createEffect(
    follow(MemberListActions.ToTransferPage, ({ payload: userName }) =>
      this.pageOrSettings(
        { page: 'MemberTransferPage', param: { userName } },
        ({ cashPwdStatus, pwdQaStatus }) => cashPwdStatus && pwdQaStatus,
        '请先绑定【资金密码】和【密码保护】信息，才可以进行转账操作!',
      ),
    ),
  );
}
