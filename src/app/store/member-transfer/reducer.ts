/*
 * Holds the transfer form as it is filled in, together with the security questions to choose from.
 * Each input has an action that stores its value unchecked; the rules are applied in the effects
 * before anything is sent. Leaving the page or logging in puts the whole form back to its start.
 */
import { createReducer, on } from '@ngrx/store';
import type { SecurityQuestion } from '../../services/account.provider';
import { LoginActions } from '../login/actions';
import { MemberTransferActions } from './actions';

export interface MemberTransferState {
  /**
   * The receiver, set by Load when the page opens.
   */
  userName: string;
  /**
   * Null again after a success. The check refuses null, so a further transfer needs a newly
   * entered amount.
   */
  requestAmount: number | null;
  cashPwd: string;
  remark: string;
  questionOptions: SecurityQuestion[];
  pwdQuestion: string | number;
  pwdAnswer: string;
  /**
   * 1 is sent unless SelectTransferType has set another kind.
   */
  transferType: number;
}

const initial: MemberTransferState = {
  userName: '',
  requestAmount: null,
  cashPwd: '',
  remark: '',
  questionOptions: [],
  pwdQuestion: '',
  pwdAnswer: '',
  transferType: 1,
};

export const memberTransferReducer = createReducer(
  initial,
  on(MemberTransferActions.Load, (state, { payload: userName }) => ({ ...state, userName })),
  on(MemberTransferActions.LoadSuccess, (state, { payload: questionOptions }) => ({ ...state, questionOptions })),
  on(MemberTransferActions.ChangeRequestAmount, (state, { payload: requestAmount }) => ({ ...state, requestAmount })),
  on(MemberTransferActions.ChangeCashPwd, (state, { payload: cashPwd }) => ({ ...state, cashPwd })),
  on(MemberTransferActions.ChangeRemark, (state, { payload: remark }) => ({ ...state, remark })),
  on(MemberTransferActions.SelectPwdQuestion, (state, { payload: pwdQuestion }) => ({ ...state, pwdQuestion })),
  on(MemberTransferActions.SelectTransferType, (state, { payload: transferType }) => ({ ...state, transferType })),
  on(MemberTransferActions.ChangeAnswer, (state, { payload: pwdAnswer }) => ({ ...state, pwdAnswer })),
  on(MemberTransferActions.TransferSuccess, (state) => ({ ...state, requestAmount: null })),
  on(MemberTransferActions.RevertPage, LoginActions.LoginSuccess, () => initial),
);
