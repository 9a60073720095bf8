import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions, showError, showSuccess } from '../../core/app-actions';
import { AccountProvider, cardShape } from '../../services/account.provider';
import { DwProvider } from '../../services/dw.provider';
import { CardListActions } from '../card-list/actions';
import { follow } from '../follow';
import { formCheck } from '../form';
import { change, read, together, unnoticed } from '../request';
import { getWithdrawState } from '../slices';
import { WithdrawActions } from './actions';
import type { WithdrawState } from './reducer';
import { getWithdrawIsCoin } from './selectors';

@Injectable()
export class WithdrawEffects {
  private readonly accountProvider = inject(AccountProvider);
  private readonly dw = inject(DwProvider);
  private readonly store = inject(Store);
  private readonly form = this.store.selectSignal(getWithdrawState);
  private readonly isCoin = this.store.selectSignal(getWithdrawIsCoin);

  readonly loadWithdraw$ = createEffect(
    read({
      on: WithdrawActions.Load,
      call: () => together({ cardOptions: this.accountProvider.getCardList(), withdrawConfig: this.dw.getWithdrawConfig() }),
      expects: { cardOptions: [cardShape, 'memberCardID'], withdrawConfig: {} },
      done: (loaded) => WithdrawActions.LoadSuccess(loaded),
      refused: () => AppActions.LoadFailAndPop(),
      ends: [WithdrawActions.Reset],
      fills: 'withdraw',
    }),
  );

  readonly checkSaveWithdraw$ = createEffect(
    formCheck<WithdrawState>({
      on: WithdrawActions.CheckSave,
      form: () => this.form(),
      rules: [
        [({ memberCardID }) => memberCardID === '', '请选择银行！'],
        [({ requestAmount }) => !requestAmount, '取款金额不能为空！'],
        [({ cashPwd }) => !cashPwd, '资金密码不能为空！'],
      ],
      pass: () => WithdrawActions.Save(),
    }),
  );

  readonly saveWithdraw$ = createEffect(
    change({
      on: WithdrawActions.Save,
      sends: () => {
        const { memberCardID, requestAmount, cashPwd } = this.form();
        return { isCoin: this.isCoin(), withdrawal: { memberCardID, requestAmount: requestAmount!, cashPwd: cashPwd! } };
      },
      call: ({ isCoin, withdrawal }) => (isCoin ? this.dw.saveCoinWithdraw(withdrawal) : this.dw.saveWithdraw(withdrawal)),
      done: () => WithdrawActions.SaveSuccess(),
      refused: (message) => WithdrawActions.SaveFail(message),
      shows: () => [WithdrawActions.LoadConfigSuccess(null), WithdrawActions.LoadConfig(), CardListActions.Load()],
      money: true,
      doubt: {
        name: '[withdraw] Save',
        about: ({ isCoin, withdrawal }) => `${Number(withdrawal.requestAmount)}${isCoin ? ' USDT' : '元'}`,
        records: '记录',
      },
      ends: [WithdrawActions.Reset],
    }),
  );

  /** Each withdrawal leaves fewer for today, and each day begins with all of them. */
  readonly reloadConfig$ = createEffect(
    read({
      ...unnoticed,
      on: [WithdrawActions.LoadConfig, WithdrawActions.SaveSuccess],
      call: () => this.dw.getWithdrawConfig(),
      expects: 'record',
      done: (config) => WithdrawActions.LoadConfigSuccess(config),
      refused: () => WithdrawActions.LoadConfigSuccess(null),
      failed: () => WithdrawActions.LoadConfigSuccess(null),
      ends: [WithdrawActions.Load],
    }),
  );

  readonly saveWithdrawSuccess$ = createEffect(
    follow(WithdrawActions.SaveSuccess, () => [showSuccess('已提交提款申请!'), WithdrawActions.Reset()]),
  );

  readonly saveWithdrawFail$ = createEffect(follow(WithdrawActions.SaveFail, ({ payload }) => showError(payload)));
}
