/*
 * Names the steps of a deposit by QR code. The answer is a single text that can mean several
 * things, so there is a success for each: a code to be drawn, a picture, or an address that is
 * either kept or opened.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { DepositForm, DepositMethod } from '../deposit/deposit-form';

/**
 * The image success carries the text with its mark still in it; the reducer takes that out.
 */
export const PayQrActions = {
  Load: createAction('[pay-qr] Load', payload<DepositMethod>()),
  ChangeRequestAmount: createAction('[pay-qr] Change Request Amount', payload<string | number>()),
  CheckSubmitPay: createAction('[pay-qr] Check Submit Pay', payload()),
  SubmitPay: createAction('[pay-qr] Submit Pay', payload()),
  SubmitPayQrResultSuccess: createAction('[pay-qr] Submit Pay QR Result Success', payload<string>()),
  SubmitPayImageResultSuccess: createAction('[pay-qr] Submit Pay Image Result Success', payload<string>()),
  SubmitPayRedirectResultSuccess: createAction('[pay-qr] Submit Pay Redirect Result Success', payload<string>()),
  SubmitPayNativeToBrowserSuccess: createAction('[pay-qr] Submit Pay Native To Browser Success', payload<string>()),
  RevertPage: createAction('[pay-qr] Revert Page', payload()),
  Restore: createAction('[pay-qr] Restore', payload<DepositForm>()),
};
