/*
 * Declares the events of writing a mail. CheckSendMail leads to SendMail if the form is complete,
 * and that ends in SendMailSuccess, in SendMailLost or in an error alone.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { MailRecipientType } from '../../services/mail-recipient';

/**
 * ChangeRecipient replaces the whole list of names, while DeleteRecipient takes one name out of
 * it.
 */
export const MailNewActions = {
  Load: createAction('[mail-new] Load', payload()),
  LoadSuccess: createAction('[mail-new] Load Success', payload()),
  SelectBoxType: createAction('[mail-new] Select Box Type', payload<MailRecipientType>()),
  ChangeSubject: createAction('[mail-new] Change Subject', payload<string>()),
  ChangeBody: createAction('[mail-new] Change Body', payload<string>()),
  ChangeRecipient: createAction('[mail-new] Change Rectpient', payload<string[]>()),
  DeleteRecipient: createAction('[mail-new] Delete Rectpient', payload<string>()),
  CheckSendMail: createAction('[mail-new] Check Send Mail', payload()),
  SendMail: createAction('[mail-new] Send Mail', payload()),
  SendMailSuccess: createAction('[mail-new] Send Mail Success', payload()),
  /** Whether it has been sent, nobody knows. */
  SendMailLost: createAction('[mail-new] Send Mail Lost', payload()),
  RevertPage: createAction('[mail-new] Revert Page', payload()),
};
