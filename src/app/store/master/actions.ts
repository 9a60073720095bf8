/*
 * Declares the requests for lists that come from the server, and their arrivals.
 */
import { createAction } from '@ngrx/store';
import type { Option } from '../../core/option';
import { payload } from '../../core/payload';
import type { Bank, BankGroups } from '../../services/pay.provider';

/**
 * A success carries the finished list as its payload. There is no action for a failure: a list
 * that didn't come is simply asked for again on a later occasion.
 */
export const MasterActions = {
  /** The member looks into a list of options, whichever. */
  OpenChoice: createAction('[master] Open Choice', payload()),
  LoadPf: createAction('[master] Load Pf', payload()),
  LoadPfSuccess: createAction('[master] Load Pf Success', payload<Option<string>[]>()),
  LoadGameType: createAction('[master] Load Game Type', payload()),
  LoadGameTypeSuccess: createAction('[master] Load Game Type Success', payload<Option<string>[]>()),
  LoadBank: createAction('[master] Load Bank', payload()),
  LoadBankSuccess: createAction('[master] Load Bank Success', payload<Bank[]>()),
  LoadBankGroup: createAction('[master] Load Bank Group', payload()),
  LoadBankGroupSuccess: createAction('[master] Load Bank Group Success', payload<BankGroups>()),
};
