import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { UserInfo } from '../../services/account.provider';

export const UserInfoActions = {
  Load: createAction('[user-info] LOAD', payload()),
  LoadSuccess: createAction('[user-info] Load Success', payload<UserInfo>()),
  UpdateNickname: createAction('[user-info] Update Nickname', payload<string>()),
  UpdateNicknameSuccess: createAction('[user-info] Update Nickname Success', payload<string>()),
  UpdateNickAccountName: createAction('[user-info] Update Nick Account Name', payload<string>()),
  UpdateNickAccountNameSuccess: createAction('[user-info] Update Nick Account Name Success', payload<string>()),
  UpdateCashPasswordStatus: createAction('[user-info] Update Cash Password Status', payload<number>()),
  UpdatePwdQuestionStatus: createAction('[user-info] Update Pwd Question Status', payload<number>()),
  UpdateBalanceAmount: createAction('[user-info] Update Balance Amount', payload<number>()),
  UpdateGaSwitch: createAction('[user-info] Update GA Switch', payload()),
  UpdateGaSwitchSuccess: createAction('[user-info] Update GA Switch Success', payload<number>()),
};
