import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

export const AddCardActions = {
  SelectBank: createAction('[add-card] Select Bank', payload<string>()),
  SelectProvince: createAction('[add-card] Select Province', payload<string>()),
  SelectCity: createAction('[add-card] Select City', payload<string>()),
  ChangeBankBranch: createAction('[add-card] Change Bank Branch', payload<string>()),
  ChangeCardNO: createAction('[add-card] Change Card NO', payload<string>()),
  ChangeConfirmCardNO: createAction('[add-card] Change Confirm Card NO', payload<string>()),
  ChangeCashPwd: createAction('[add-card] Change Cash Pwd', payload<string>()),
  CheckAddCard: createAction('[add-card] Check Add Card', payload()),
  CreateCard: createAction('[add-card] Create Card', payload()),
  CreateCardSuccess: createAction('[add-card] Create Card Success', payload<string>()),
  EnterAddCardPage: createAction('[add-card] Enter Page', payload()),
  LeaveAddCardPage: createAction('[add-card] Leave Page', payload()),
};
