import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, map } from 'rxjs';
import { AppActions } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { wakes } from '../../core/wakes';
import { platformReady } from '../../device/phone';
import { AccountProvider, userInfoShape } from '../../services/account.provider';
import { AddCardActions } from '../add-card/actions';
import { CashPasswordActions } from '../cash-password/actions';
import { FdGameActions } from '../fd-game/actions';
import { follow } from '../follow';
import { formSaved } from '../form';
import { GameActions } from '../game/actions';
import { HomeActions } from '../home/actions';
import { getSession } from '../login/selectors';
import { ProfileActions } from '../profile/actions';
import { PwdSecurityActions } from '../pwd-security/actions';
import { change, read, unnoticed } from '../request';
import { WithdrawActions } from '../withdraw/actions';
import { UserInfoActions } from './actions';
import { getUserInfoGaSwitch } from './selectors';

/** Whatever changes the member's account, and where its latest state is to be shown. */
const changes = [
  AppActions.MoneyMoved,
  // A win tells the new balance, but not how much of it can be taken out.
  UserInfoActions.UpdateBalanceAmount,
  UserInfoActions.UpdateNicknameSuccess,
  UserInfoActions.UpdateNickAccountNameSuccess,
  CashPasswordActions.BindSuccess,
  AddCardActions.CreateCardSuccess,
  HomeActions.Load,
  ProfileActions.Load,
  PwdSecurityActions.SaveSuccess,
  GameActions.LoadSuccess,
  FdGameActions.LoadSuccess,
  WithdrawActions.Load,
];

@Injectable()
export class UserInfoEffects {
  private readonly accountProvider = inject(AccountProvider);
  private readonly store = inject(Store);
  private readonly gaSwitch = this.store.selectSignal(getUserInfoGaSwitch);
  private readonly session = this.store.selectSignal(getSession);
  private readonly util = inject(UtilProvider);

  /** The installed app loads it with its first page. */
  readonly start$ = createEffect(() =>
    platformReady().pipe(
      filter(() => !this.util.isNative() && this.session() !== null),
      map(() => UserInfoActions.Load()),
    ),
  );

  readonly reload$ = createEffect(follow(changes, () => UserInfoActions.Load()));

  /** Meanwhile money may have moved in another window. After a sleep the push channel asks, as soon as it hears what comes next. */
  readonly back$ = createEffect(() =>
    wakes.pipe(
      filter((slept) => !slept && this.session() !== null),
      map(() => UserInfoActions.Load()),
    ),
  );

  readonly loadUserInfo$ = createEffect(
    read({
      ...unnoticed,
      on: UserInfoActions.Load,
      call: () => this.accountProvider.getUserInfo(),
      expects: userInfoShape,
      fills: 'userInfo',
      done: (user) => UserInfoActions.LoadSuccess(user),
      network: 'silent',
    }),
  );

  readonly updateNickName$ = createEffect(
    change({
      on: UserInfoActions.UpdateNickname,
      call: (nickname) => this.accountProvider.updateNickname(nickname),
      done: () => UserInfoActions.UpdateNicknameSuccess('修改昵称成功!'),
      shows: () => UserInfoActions.Load(),
    }),
  );

  readonly updateAccountName$ = createEffect(
    change({
      on: UserInfoActions.UpdateNickAccountName,
      call: (accountName) => this.accountProvider.updateAccountName({ accountName }),
      done: () => UserInfoActions.UpdateNickAccountNameSuccess('绑定成功!'),
      shows: () => UserInfoActions.Load(),
    }),
  );

  readonly updateAccountNameSuccess$ = createEffect(
    formSaved(UserInfoActions.UpdateNicknameSuccess, UserInfoActions.UpdateNickAccountNameSuccess),
  );

  readonly updateGaSwitch$ = createEffect(
    change({
      on: UserInfoActions.UpdateGaSwitch,
      sends: () => (this.gaSwitch() === 1 ? 0 : 1),
      call: (value) => this.accountProvider.updateAccountGa(value),
      done: (_, value) => UserInfoActions.UpdateGaSwitchSuccess(value),
      shows: () => UserInfoActions.Load(),
      network: 'skip',
      overlay: false,
    }),
  );
}
