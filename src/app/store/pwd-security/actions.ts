/*
 * Lists the events of the form for security questions. The Select and Change actions each carry
 * one field to the reducer. CheckSave asks for validation, Save sends what the store holds,
 * SaveSuccess reports the result and RevertPage empties the form.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

/**
 * NgRx tells actions apart by their type strings, so no two entries may share one.
 */
export const PwdSecurityActions = {
  SelectQuestion1: createAction('[pwd-security] Select Question 1', payload<string>()),
  ChangeAnswer1: createAction('[pwd-security] Change Answser 1', payload<string>()),
  SelectQuestion2: createAction('[pwd-security] Select Question 2', payload<string>()),
  ChangeAnswer2: createAction('[pwd-security] Change Answser 2', payload<string>()),
  SelectQuestion3: createAction('[pwd-security] Select Question 3', payload<string>()),
  ChangeAnswer3: createAction('[pwd-security] Change Answser 3', payload<string>()),
  ChangeCashPwd: createAction('[pwd-security] Change Cash Pwd', payload<string>()),
  CheckSave: createAction('[pwd-security] Check Save', payload()),
  Save: createAction('[pwd-security] Save', payload()),
  SaveSuccess: createAction('[pwd-security] Save Success', payload()),
  RevertPage: createAction('[pwd-security] Revert Page', payload()),
};
