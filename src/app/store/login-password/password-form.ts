import type { Action, ActionCreator } from '@ngrx/store';
import type { Observable } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import type { PasswordChange } from '../../services/account.provider';
import { EncryptType } from '../../services/encrypt.provider';
import { secretChange } from '../encrypt-key/secret-change';
import type { FormRule } from '../form';
import type { PasswordRequest } from './actions';

type WithPasswords = ActionCreator<string, (form: PasswordRequest) => { payload: PasswordRequest; type: string }>;

/** The rules of a form that changes a password. Its first text is written differently from form to form. */
export const changeRules = (oldPwdMissing: string): FormRule<PasswordRequest>[] => [
  [({ oldPwd }) => !oldPwd, oldPwdMissing],
  [({ newPwd }) => !newPwd, '新密码不能为空！'],
  [({ againNewPwd }) => !againNewPwd, '确认新密码不能为空！'],
  differing,
];

export const differing: FormRule<PasswordRequest> = [({ newPwd, againNewPwd }) => newPwd !== againNewPwd, '输入的密码不一致！'];

/** Saves the password that came with the action. */
export function savePassword(on: WithPasswords, send: (request: PasswordChange) => Observable<ApiResponse>, done: () => Action) {
  return secretChange({
    on,
    form: ({ payload }) => payload,
    secrets: ['oldPwd', 'newPwd'],
    send: ({ oldPwd, newPwd }) => send({ encrypt: EncryptType.encrypt, oldPwd, newPwd }),
    done,
  });
}
