import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { BankCard } from '../../services/account.provider';
import type { WithdrawConfig } from '../../services/dw.provider';

export const WithdrawActions = {
  Load: createAction('[withdraw] Load', payload()),
  LoadSuccess: createAction('[withdraw] Load Success', payload<{ withdrawConfig: WithdrawConfig; cardOptions: BankCard[] }>()),
  SelectCardID: createAction('[withdraw] Select Card ID', payload<string | number>()),
  ChangeAmount: createAction('[withdraw] Change Amount', payload<string>()),
  ChangeCashPwd: createAction('[withdraw] Change Cash Pwd', payload<string>()),
  CheckSave: createAction('[withdraw] Check Save', payload()),
  Save: createAction('[withdraw] Save', payload()),
  SaveSuccess: createAction('[withdraw] Save Success', payload()),
  SaveFail: createAction('[withdraw] Save Fail', payload<string>()),
  LoadConfig: createAction('[withdraw] Load Config', payload()),
  /** Null where it couldn't be had. */
  LoadConfigSuccess: createAction('[withdraw] Load Config Success', payload<WithdrawConfig | null>()),
  Reset: createAction('[withdraw] Reset', payload()),
};
