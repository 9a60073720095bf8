import { createAction } from '@ngrx/store';
import { payload } from '../payload';
import type { Option } from './option-tables';

export interface Bank {
  bankCode: string;
  bankName: string;
  /** 3 an Alipay account, 30 to 40 a wallet address, anything else a bank card. */
  payType: number | string;
}

/** Banks by deposit platform. */
export type BankGroups = Record<string, Pick<Bank, 'bankCode' | 'bankName'>[]>;

export const MasterActions = {
  LoadPf: createAction('[master] Load Pf', payload()),
  LoadPfSuccess: createAction('[master] Load Pf Success', payload<Option<string>[]>()),
  LoadGameType: createAction('[master] Load Game Type', payload()),
  LoadGameTypeSuccess: createAction('[master] Load Game Type Success', payload<Option<string>[]>()),
  LoadBank: createAction('[master] Load Bank', payload()),
  LoadBankSuccess: createAction('[master] Load Bank Success', payload<Bank[]>()),
  LoadBankGroup: createAction('[master] Load Bank Group', payload()),
  LoadBankGroupSuccess: createAction('[master] Load Bank Group Success', payload<BankGroups>()),
};
