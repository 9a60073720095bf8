/*
 * Names the steps of an H5 deposit, from loading the form to the address where the member pays.
 * There is no plain success as with cards: an answer either puts the address into the state or has
 * it opened.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { DepositForm, DepositMethod } from '../deposit/deposit-form';

/**
 * Handed whole to the shared deposit helpers, which rely on these keys.
 */
export const PayH5Actions = {
  Load: createAction('[pay-h5] Load', payload<DepositMethod>()),
  ChangeRequestAmount: createAction('[pay-h5] Change Request Amount', payload<string | number>()),
  CheckSubmitPay: createAction('[pay-h5] Check Submit Pay', payload()),
  SubmitPay: createAction('[pay-h5] Submit Pay', payload()),
  SubmitPayUrlResultSuccess: createAction('[pay-h5] Submit Pay Url Result Success', payload<string>()),
  SubmitPayNativeToBrowserSuccess: createAction('[pay-h5] Submit Pay Native To Browser Success', payload<string>()),
  RevertPage: createAction('[pay-h5] Revert Page', payload()),
  Restore: createAction('[pay-h5] Restore', payload<DepositForm>()),
};
