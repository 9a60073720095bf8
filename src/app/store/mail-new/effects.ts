import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions, showSuccess } from '../../core/app-actions';
import { BoxProvider, MailRecipientType } from '../../services/box.provider';
import { follow } from '../follow';
import { formCheck } from '../form';
import { MailListActions } from '../mail-list/actions';
import { request } from '../request';
import { MailNewActions } from './actions';
import { getMailNewState } from './selectors';

@Injectable()
export class MailNewEffects {
  private readonly boxProvider = inject(BoxProvider);
  private readonly form = inject(Store).selectSignal(getMailNewState);

  readonly checkSendMail$ = createEffect(
    formCheck({
      on: MailNewActions.CheckSendMail,
      form: () => this.form(),
      rules: [
        [({ boxType, recipient }) => boxType === MailRecipientType.JUNIOR && recipient.length === 0, '请选择下级人员！'],
        [({ subject }) => !subject, '邮件主题不能为空！'],
        [({ body }) => !body, '邮件内容不能为空！'],
      ],
      pass: () => MailNewActions.SendMail(),
    }),
  );

  readonly sendMail$ = createEffect(
    request({
      on: MailNewActions.SendMail,
      call: () => {
        const { boxType, subject, body, recipient } = this.form();
        return this.boxProvider.createMail({ boxType, subject, body, recipient: recipient.join(',') });
      },
      done: () => MailNewActions.SendMailSuccess(),
      doubt: '发件箱',
      about: () => this.form().subject,
      kind: () => [MailNewActions.SendMail.type, this.form().boxType, ...this.form().recipient].join(' '),
      ends: [MailNewActions.RevertPage],
    }),
  );

  readonly sendMailSuccess$ = createEffect(
    follow(MailNewActions.SendMailSuccess, () => [showSuccess('发送成功!'), AppActions.NavPop(), MailListActions.Load()]),
  );
}
