import { Component } from '@angular/core';
import { MailContactsPage } from '../../mail/mail-contacts/mail-contacts';

/** To whom a message to many goes: chosen as for a mail. */
@Component({
  selector: 'page-chat-lower-contacts',
  imports: [MailContactsPage],
  template: '<page-mail-contacts />',
  styles: 'page-mail-contacts { display: contents; }',
})
export class ChatLowerContactsPage {}
