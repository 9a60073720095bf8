/*
 * Names the steps of a transfer to a member, from opening the page to leaving it. CheckTransfer
 * leads to Transfer only if the form passes its rules, and Transfer to TransferSuccess once the
 * request has succeeded.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { SecurityQuestion } from '../../services/account.provider';

/**
 * Load carries the user name of the member who gets the money; a null amount means that none is
 * entered.
 */
export const MemberTransferActions = {
  Load: createAction('[member-transfer] Load', payload<string>()),
  LoadSuccess: createAction('[transfer] Load Success', payload<SecurityQuestion[]>()),
  ChangeRequestAmount: createAction('[member-transfer] Change Request Amount', payload<number | null>()),
  ChangeCashPwd: createAction('[member-transfer] Change Cash Pwd', payload<string>()),
  ChangeRemark: createAction('[member-transfer] Change Remark', payload<string>()),
  SelectPwdQuestion: createAction('[member-transfer] Select Pwd Question', payload<string | number>()),
  SelectTransferType: createAction('[member-transfer] Select Transfer Type', payload<number>()),
  ChangeAnswer: createAction('[member-transfer] Change Answer', payload<string>()),
  CheckTransfer: createAction('[member-transfer] Check Transfer', payload()),
  Transfer: createAction('[member-transfer] Transfer', payload()),
  TransferSuccess: createAction('[member-transfer] Transfer Success', payload()),
  RevertPage: createAction('[member-transfer] Revert Page', payload()),
};
