/*
 * Names the steps of a card deposit: the form is loaded, changed, checked and sent, and three
 * different successes tell how the answer was taken. The effects turn one step into the next,
 * while the reducer keeps what the page needs of them.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { DepositForm, DepositMethod } from '../deposit/deposit-form';

/**
 * The shared deposit helpers get this object whole and pick their actions from it, so renaming a
 * key here can break them too.
 */
export const PayCardActions = {
  Load: createAction('[pay-card] Load', payload<DepositMethod>()),
  SelectBankCode: createAction('[pay-card] Select Bank Code', payload<string>()),
  ChangeRequestAmount: createAction('[pay-card] Change Request Amount', payload<string | number>()),
  CheckSubmitPay: createAction('[pay-card] Check Submit Pay', payload()),
  SubmitPay: createAction('[pay-card] Submit Pay', payload()),
  SubmitPaySuccess: createAction('[pay-card] Submit Pay Success', payload<string>()),
  SubmitPayUrlResultSuccess: createAction('[pay-card] Submit Pay Url Result Success', payload<string>()),
  SubmitPayNativeToBrowserSuccess: createAction('[pay-card] Submit Pay Native To Browser Success', payload<string>()),
  RevertPage: createAction('[pay-card] Revert Page', payload()),
  Restore: createAction('[pay-card] Restore', payload<DepositForm>()),
};
