/*
 * Takes a transfer to a junior from the filled form to the server. Opening the page fetches the
 * security questions, and a form that passes its check goes on to the request, which names the
 * cash password and the answer as secrets. Afterwards the member lists are corrected, because the
 * balance shown for the receiver no longer holds.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { wasAnswered } from '../../core/api-response';
import { AppActions, showSuccess } from '../../core/app-actions';
import { AccountProvider } from '../../services/account.provider';
import { DwProvider } from '../../services/dw.provider';
import { secretChange } from '../encrypt-key/secret-change';
import { follow } from '../follow';
import { formCheck } from '../form';
import { MemberListActions } from '../member-list/actions';
import { read } from '../request';
import { getMemberTransferState } from '../slices';
import { MemberTransferActions } from './actions';
import type { MemberTransferState } from './reducer';

@Injectable()
export class MemberTransferEffects {
  private readonly accountProvider = inject(AccountProvider);
  private readonly dw = inject(DwProvider);
  private readonly form = inject(Store).selectSignal(getMemberTransferState);

  readonly load$ = createEffect(
    read({
      on: MemberTransferActions.Load,
      call: () => this.accountProvider.getPwdQuestions(),
      expects: [{ id: true, question: '' }, 'id'],
      done: (questions) => MemberTransferActions.LoadSuccess(questions),
      // The check demands a chosen question, so the form is of no use without the list.
      refused: () => AppActions.LoadFailAndPop(),
      fills: 'memberTransfer',
      ends: [MemberTransferActions.RevertPage],
    }),
  );

  /**
   * Null and 0 both meet the first amount rule, so the second is left with the negatives: -5 gets
   * its message, and 0.5 passes both.
   */
  readonly checkTransfer$ = createEffect(
    formCheck<MemberTransferState>({
      on: MemberTransferActions.CheckTransfer,
      form: () => this.form(),
      rules: [
        [({ requestAmount }) => !requestAmount, '转账金额不能为空!'],
        [({ requestAmount }) => Number(requestAmount) < 0, '转账金额必须大于0元!'],
        [({ cashPwd }) => !cashPwd, '资金密码不能为空!'],
        [({ pwdQuestion }) => pwdQuestion === '', '请选择一个密保问题!'],
        [({ pwdAnswer }) => !pwdAnswer, '请填写密保答案!'],
      ],
      pass: () => MemberTransferActions.Transfer(),
    }),
  );

  readonly transfer$ = createEffect(
    secretChange({
      on: MemberTransferActions.Transfer,
      form: () => {
        const { requestAmount, userName, cashPwd, remark, pwdQuestion, pwdAnswer, transferType } = this.form();
        // The amount can't be null here, since Transfer is dispatched after a check that refuses
        // null.
        return { encrypt: 1, requestAmount: requestAmount!, userName, cashPwd, remark, pwdQuestion, pwdAnswer, transferType };
      },
      secrets: ['cashPwd', 'pwdAnswer'],
      send: (form) => this.dw.createTransfer(form),
      done: () => MemberTransferActions.TransferSuccess(),
      shows: ({ userName }) => MemberTransferActions.Load(userName),
      // Without an answer the transfer may still have gone through, so the member list is loaded
      // again as well. A refusal that did arrive shows only its error.
      failed: (error) => [AppActions.HandleError(error), ...(wasAnswered(error) ? [] : [MemberListActions.Load()])],
      doubt: {
        name: '[member-transfer] Transfer',
        // Tells the doubtful transfer by receiver and amount, as in 'anan，100元'.
        about: ({ userName, requestAmount }) => `${userName}，${requestAmount}元`,
        records: '账变记录',
      },
      money: true,
      ends: [MemberTransferActions.RevertPage],
    }),
  );

  /**
   * The null balance reaches the receiver's row on every level, whereas MemberListActions.Load
   * fetches the agent's own list alone. The form still holds the name after a success, which
   * clears just the amount.
   */
  readonly moneyMoved$ = createEffect(
    follow(AppActions.MoneyMoved, () => MemberListActions.Changed({ userName: this.form().userName, balanceAmount: null })),
  );

  readonly transferSuccess$ = createEffect(
    follow(MemberTransferActions.TransferSuccess, () => [showSuccess('转账成功!'), MemberListActions.Load()]),
  );
}
