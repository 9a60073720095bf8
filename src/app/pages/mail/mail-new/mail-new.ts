/*
 * Binds the form for a new mail to the store. Edits are dispatched as actions and the form is read
 * back through one signal, so the component itself keeps nothing but whether the box with all
 * names is open. Sending begins with CheckSendMail, recipients are picked on a contacts page of
 * their own, and RevertPage goes out when this page is removed.
 */
import { SlicePipe } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { dispatches } from '../../../core/dispatches';
import { PageCode } from '../../../core/nav/page-code';
import { onPageRemoved } from '../../../core/nav/page-life';
import { MailRecipientType } from '../../../services/mail-recipient';
import { IconComponent } from '../../../shared/components/icon';
import { MoreComponent } from '../../../shared/components/more';
import { PageComponent } from '../../../shared/components/page';
import { TextareaDirective } from '../../../shared/directives/textarea';
import { MailNewActions } from '../../../store/mail-new/actions';
import { getMailNewState } from '../../../store/selectors';

@Component({
  selector: 'page-mail-new',
  imports: [IconComponent, MoreComponent, PageComponent, SlicePipe, TextareaDirective],
  templateUrl: './mail-new.html',
  styleUrl: './mail-new.scss',
})
export class MailNewPage {
  private readonly store = inject(Store);
  protected readonly form = this.store.selectSignal(getMailNewState);
  protected readonly types = MailRecipientType;
  protected readonly options = [
    { name: '客服', value: MailRecipientType.SERVICE },
    { name: '上级', value: MailRecipientType.AGENT },
    { name: '下级', value: MailRecipientType.JUNIOR },
  ];
  /** All the chosen names are shown, not only two lines of them. */
  protected readonly nameBox$ = signal(false);

  protected readonly handelSelectBoxType = dispatches(MailNewActions.SelectBoxType);
  protected readonly handelChangeSubject = dispatches(MailNewActions.ChangeSubject);
  protected readonly handelChangeBody = dispatches(MailNewActions.ChangeBody);
  protected readonly handelCreateMail = dispatches(MailNewActions.CheckSendMail);
  protected readonly handelToMailContacts = dispatches(() => AppActions.NavPush({ page: 'MailContactsPage' }));

  constructor() {
    // Prepares the code of the page that handelToMailContacts pushes, before anybody asks for it.
    inject(PageCode).prepare('MailContactsPage');
    onPageRemoved(() => this.store.dispatch(MailNewActions.RevertPage()));
  }

  protected handelDeleteName(name: string, event: Event): void {
    // Keeps the click from bubbling to the elements around the name, whose own click handlers
    // would otherwise run too.
    event.stopPropagation();
    // The name is the key here, so the action can't tell two recipients of the same name apart.
    this.store.dispatch(MailNewActions.DeleteRecipient(name));
  }

  protected handelNameBox(event: Event): void {
    // Stopped here as well, so that a handler further out can't react to the very click that opens
    // the box.
    event.stopPropagation();
    this.nameBox$.set(true);
  }

  protected handelhiddenNameBox(): void {
    this.nameBox$.set(false);
  }
}
