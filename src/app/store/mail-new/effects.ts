/*
 * Brings a mail from the form to the server: the check passes on to the sending, and success leads
 * to a message, the way back and a new load of the boxes.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { wasAnswered } from '../../core/api-response';
import { AppActions, showSuccess } from '../../core/app-actions';
import { BoxProvider } from '../../services/box.provider';
import { MailRecipientType } from '../../services/mail-recipient';
import { follow } from '../follow';
import { formCheck } from '../form';
import { MailListActions } from '../mail-list/actions';
import { anew, change } from '../request';
import { getMailNewState } from '../slices';
import { MailNewActions } from './actions';

@Injectable()
export class MailNewEffects {
  private readonly boxProvider = inject(BoxProvider);
  /**
   * A signal, read inside the callbacks, so they see the form as it is at that moment.
   */
  private readonly form = inject(Store).selectSignal(getMailNewState);

  /**
   * The first broken rule gives the message. Names are demanded for juniors alone.
   */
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
    change({
      on: MailNewActions.SendMail,
      // Picks the fields one by one, which keeps the lost flag out of the request, and joins the
      // names with commas.
      sends: () => {
        const { boxType, subject, body, recipient } = this.form();
        return { boxType, subject, body, recipient: recipient.join(',') };
      },
      call: (mail) => this.boxProvider.createMail(mail),
      done: () => MailNewActions.SendMailSuccess(),
      // Without an answer the mail may have gone out, so SendMailLost makes the form survive the
      // next RevertPage.
      failed: (error) => [AppActions.HandleError(error), ...(wasAnswered(error) ? [] : [MailNewActions.SendMailLost()])],
      // After a lost answer the member is told to look there.
      shows: () => MailListActions.Load(),
      doubt: {
        // Kind and names identify a mail, as in '[mail-new] Send Mail 2 amy'. Other names are
        // another mail, sent without a question.
        name: ({ boxType, recipient }) => ['[mail-new] Send Mail', boxType, ...recipient.split(',')].join(' '),
        about: ({ subject }) => subject,
        records: '发件箱',
      },
      ends: [MailNewActions.RevertPage],
    }),
  );

  readonly sendMailSuccess$ = createEffect(
    follow(MailNewActions.SendMailSuccess, () => [showSuccess('发送成功!'), AppActions.NavPop(), anew(MailListActions.Load())]),
  );
}
