import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { map, switchMap } from 'rxjs';
import { wasAnswered } from '../../core/api-response';
import { AppActions, showError, showSuccess } from '../../core/app-actions';
import { TokenProvider } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { AgentProvider, levelsShape } from '../../services/agent.provider';
import { RegLinkProvider } from '../../services/reg-link.provider';
import { UserProvider, quotasShape } from '../../services/user.provider';
import { follow, perform } from '../follow';
import { formCheck } from '../form';
import { pagedList } from '../paged-list';
import { anew, change, read, together, unnoticed } from '../request';
import { getAccountState, getUserInfoState } from '../slices';
import { knownUser } from '../user-info/known-user';
import { AccountActions, NewAccount } from './actions';
import { randomPassword } from './random-password';
import type { AccountState } from './reducer';

const MANAGE = 3;

@Injectable()
export class AccountEffects {
  private readonly agentProvider = inject(AgentProvider);
  private readonly regLinkProvider = inject(RegLinkProvider);
  private readonly tokenProvider = inject(TokenProvider);
  private readonly userProvider = inject(UserProvider);
  private readonly util = inject(UtilProvider);
  private readonly view = inject(ViewProvider);
  private readonly store = inject(Store);
  private readonly state = this.store.selectSignal(getAccountState);
  private readonly user = this.store.selectSignal(getUserInfoState);
  private readonly knownUser = knownUser();
  /** By name. Nobody else knows them: an account whose answer got lost may have got its own. */
  private readonly passwords = new Map<string, string>();

  private readonly terms = {
    call: () =>
      this.knownUser.pipe(
        switchMap(({ userName }) =>
          together({ levels: this.agentProvider.getLevel(), quotaInfos: this.userProvider.getQuotaInfo(userName) }),
        ),
        map((answer) => {
          const { userType, isCrossOpenAccount } = this.user();
          return isCrossOpenAccount === 0 ? { ...answer, items: { ...answer.items, userType } } : answer;
        }),
      ),
    expects: { levels: levelsShape, quotaInfos: quotasShape },
    ends: [AccountActions.RevertPage],
  } as const;

  readonly load$ = createEffect(
    read({
      ...this.terms,
      on: AccountActions.Load,
      done: (loaded) => AccountActions.LoadSuccess(loaded),
      refused: () => AppActions.LoadFailAndPop(),
      fills: 'account',
    }),
  );

  readonly renew$ = createEffect(
    read({ ...this.terms, ...unnoticed, on: AccountActions.Renew, done: (loaded) => AccountActions.Renewed(loaded) }),
  );

  readonly loadQuotaInfos$ = createEffect(
    read({
      ...unnoticed,
      on: AccountActions.LoadQuotaInfos,
      call: () => this.userProvider.getQuotaInfo(this.tokenProvider.getUsername() ?? ''),
      expects: quotasShape,
      done: (quotas) => AccountActions.LoadQuotaInfosSuccess(quotas),
      ends: [AccountActions.RevertPage],
      fills: 'account.quotaInfos',
    }),
  );

  /** By an action of its own: asking again for what got lost must not announce the new account once more. */
  readonly opened$ = createEffect(
    follow([AccountActions.CreatAgentSuccess, AccountActions.CreatAgentLost, AccountActions.CreatReglinkSuccess], () =>
      anew(AccountActions.LoadQuotaInfos()),
    ),
  );

  readonly changeSegment$ = createEffect(
    follow(AccountActions.ChangeSegment, ({ payload }) =>
      payload === MANAGE && this.state().manage.reload ? AccountActions.ResetPage() : [],
    ),
  );

  readonly restPage = createEffect(follow(AccountActions.DeleteReglinkSuccess, () => AccountActions.ResetPage()));

  readonly loadRegLinkList$ = createEffect(
    pagedList({
      fills: 'account.manage',
      first: [AccountActions.ResetPage],
      refresh: [AccountActions.RenewLinks],
      next: [AccountActions.AppendPage],
      ends: [AccountActions.RevertPage],
      query: () => ({ page: this.state().manage.page, pageSize: this.state().manage.pageSize }),
      call: (query) => this.regLinkProvider.getRegLinks(query),
      arrived: (regLinkList, totalPage) => AccountActions.LoadRegLinkSuccess({ regLinkList, totalPage }),
      nextArrived: (regLinkList, totalPage) => AccountActions.AppendListSuccess({ regLinkList, totalPage }),
    }),
  );

  readonly loadSuccess$ = createEffect(perform(AccountActions.LoadSuccess, () => this.util.scrollToTop()));

  readonly checkCreatAgent$ = createEffect(
    formCheck<AccountState['agent']>({
      on: AccountActions.CheckCreatAgent,
      form: () => this.state().agent,
      rules: [[({ userName }) => !userName, '用户名不能为空！']],
      pass: () => AccountActions.CreatAgent(),
    }),
  );

  readonly creatAgent$ = createEffect(
    change({
      on: AccountActions.CreatAgent,
      sends: () => {
        const { userType, rebate, userName, moistureStatus } = this.state().agent;
        const userPwd = this.passwords.get(userName!) ?? randomPassword();
        this.passwords.set(userName!, userPwd);
        return { userType, rebate: String(rebate), userName: userName!, userPwd, moistureStatus };
      },
      call: (agent) => {
        this.store.dispatch(AccountActions.KeepAgent(accountOf(agent)));
        return this.agentProvider.createAgent(agent);
      },
      done: (text, agent, { errorMessage }) => {
        if (text) return AccountActions.CreatAgentSuccess(text);
        // Only a refusal has words: without them the account may be open, and its password stands nowhere else.
        return errorMessage ? [AccountActions.KeepAgent(null), showError(errorMessage)] : AccountActions.CreatAgentLost(accountOf(agent));
      },
      refused: (message) => [AccountActions.KeepAgent(null), showError(message)],
      failed: (error, agent) => [
        AppActions.HandleError(error),
        wasAnswered(error) ? AccountActions.KeepAgent(null) : AccountActions.CreatAgentLost(accountOf(agent)),
      ],
      shows: () => AccountActions.Renew(),
      doubt: { name: '[account] Creat Agent', about: ({ userName }) => userName, records: '会员管理' },
      ends: [AccountActions.RevertPage],
    }),
  );

  readonly creatAgentLost$ = createEffect(
    perform(AccountActions.CreatAgentLost, async ({ payload: { userName, userPwd } }) => {
      await this.view.createCopy('没有收到结果，可能已经开户成功', `用户名：${userName}\n密码：${userPwd}`);
      this.store.dispatch(AccountActions.KeepAgent(null));
    }),
  );

  readonly creatReglinkAction$ = createEffect(
    formCheck<AccountState['link']>({
      on: AccountActions.CheckCreatReglink,
      form: () => this.state().link,
      rules: [[({ totalCnt }) => !totalCnt, '使用次数不能为空或者是0！']],
      pass: () => AccountActions.CreatReglink(),
    }),
  );

  readonly creatReglink$ = createEffect(
    change({
      on: AccountActions.CreatReglink,
      sends: () => {
        const { linkType, userType, validDays, totalCnt, rebate, moistureStatus } = this.state().link;
        return { linkType, userType, validDays, totalCnt, rebate: String(rebate), moistureStatus };
      },
      call: (link) => this.regLinkProvider.createRegLink(link),
      // Without a text to copy, the link stands among the others.
      done: (text) => (text ? AccountActions.CreatReglinkSuccess(text) : [showSuccess('开户成功'), AccountActions.ResetPage()]),
      shows: () => [AccountActions.Renew(), AccountActions.RenewLinks()],
      ends: [AccountActions.RevertPage],
    }),
  );

  readonly creatAgentSuccess$ = createEffect(
    perform([AccountActions.CreatAgentSuccess, AccountActions.CreatReglinkSuccess], ({ payload }) => this.util.pubCopyContent(payload)),
  );

  readonly appendPage$ = createEffect(follow(AccountActions.AppendList, () => AccountActions.AppendPage()));

  readonly deleteReglink$ = createEffect(
    change({
      on: AccountActions.DeleteReglink,
      call: (link) => this.regLinkProvider.deleteRegLink(link),
      done: () => AccountActions.DeleteReglinkSuccess(),
      shows: () => AccountActions.RenewLinks(),
      ends: [AccountActions.RevertPage],
    }),
  );

  readonly deleteRegLinkSuccess$ = createEffect(follow(AccountActions.DeleteReglinkSuccess, () => showSuccess('删除成功！')));

  readonly copy$ = createEffect(follow(AccountActions.Copy, () => showSuccess('已经复制到剪贴板!')));
}

const accountOf = ({ userName, userPwd }: NewAccount): NewAccount => ({ userName, userPwd });
