import { Component, ElementRef, OnInit, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../../core/dispatches';
import { Loads } from '../../../core/loads';
import { CheckComponent } from '../../../shared/components/check';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { MailContact, MailContactsActions } from '../../../store/mail-contacts/actions';
import type { MailContactGroup } from '../../../store/mail-contacts/selectors';
import { getMailContactGroups, getMailContactsAnyChecked, getMailContactsNotAllChecked } from '../../../store/selectors';

/** All juniors by their first letters, to choose some of them. */
@Component({
  selector: 'page-mail-contacts',
  imports: [CheckComponent, LoadStateComponent, PageComponent],
  templateUrl: './mail-contacts.html',
  styleUrl: './mail-contacts.scss',
})
export class MailContactsPage implements OnInit {
  private readonly store = inject(Store);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly groups = this.store.selectSignal(getMailContactGroups);
  private readonly load = inject(Loads).of('mailContacts');
  /** What stands in the slice before the answer was chosen for another mail. */
  protected readonly contactsList$ = computed(() => (this.load.state() === 'there' ? this.groups() : null));
  /** Not all of them are chosen yet. */
  protected readonly isAllCheckedContacts$ = this.store.selectSignal(getMailContactsNotAllChecked);
  protected readonly isSelectContacts$ = this.store.selectSignal(getMailContactsAnyChecked);

  protected readonly handleToggleSelect = dispatches(MailContactsActions.ToggleSelect);
  protected readonly handleToogleSelectAll = dispatches(MailContactsActions.ToggleSelectAll);
  protected readonly handleSave = dispatches(MailContactsActions.SaveCheck);

  ngOnInit(): void {
    this.store.dispatch(MailContactsActions.Load());
  }

  protected trackByGContacts({ index }: MailContactGroup): string {
    return index;
  }

  protected trackByContacts({ name }: MailContact): string {
    return name;
  }

  /** To the letter under the finger, wherever it went down. */
  protected toSection({ buttons, clientX, clientY }: PointerEvent): void {
    if (!buttons) return;
    const letter = document.elementFromPoint(clientX, clientY)?.closest('[data-letter]')?.getAttribute('data-letter');
    if (letter) this.host.querySelector(`section[data-index="${letter}"]`)?.scrollIntoView();
  }
}
