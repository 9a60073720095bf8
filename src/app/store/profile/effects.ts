/*
 * Reacts to a loaded account and to the wish to withdraw. Each loaded account either moves a
 * former agent back to the own records or has the contracts asked for, never both. These load in
 * the background, and a refusal goes unmentioned. Withdrawing is open only to accounts with
 * everything set up; the others are led to the settings.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { ContractProvider } from '../../services/contract.provider';
import { follow } from '../follow';
import { read } from '../request';
import { pageOrSettings } from '../setting/offer-settings';
import { getUserInfoState } from '../slices';
import { UserInfoActions } from '../user-info/actions';
import { ProfileActions, ProfileReportType } from './actions';
import { getProfileReportType } from './selectors';

@Injectable()
export class ProfileEffects {
  private readonly contractProvider = inject(ContractProvider);
  private readonly store = inject(Store);
  private readonly pageOrSettings = pageOrSettings();
  private readonly reportType = this.store.selectSignal(getProfileReportType);
  /**
   * Effects run after the reducers, so on LoadSuccess this already holds the new account.
   */
  private readonly user = this.store.selectSignal(getUserInfoState);

  /** Who is no agent any more doesn't stay with the team. */
  readonly loadIssueInfo$ = createEffect(
    follow(UserInfoActions.LoadSuccess, () =>
      this.user().userType === 0 && this.reportType() === ProfileReportType.AGENT
        ? ProfileActions.ChangeTabType(ProfileReportType.ORDE)
        : ProfileActions.GetContractType(),
    ),
  );

  /**
   * All three must be there: a status of 0 or an empty account name is enough to offer the
   * settings instead.
   */
  readonly toWithdrawPage$ = createEffect(
    follow(ProfileActions.ToWithdrawPage, () =>
      this.pageOrSettings(
        { page: 'WithdrawPage' },
        ({ cashPwdStatus, cardStatus, bankAccountName }) => cashPwdStatus && cardStatus && bankAccountName,
        '请先绑定【资金密码】、【银行卡名】和【银行卡】信息，才可以进行取款操作！',
      ),
    ),
  );

  readonly contractType$ = createEffect(
    read({
      on: ProfileActions.GetContractType,
      call: () => this.contractProvider.getContractType(),
      expects: 'list',
      done: (types) => ProfileActions.GetContractTypeSuccess(types),
      // The contracts are only an addition to the page, so a refusal isn't shown to the member.
      refused: () => AppActions.NoneAction(null),
      fills: 'contractType',
      overlay: false,
    }),
  );
}
