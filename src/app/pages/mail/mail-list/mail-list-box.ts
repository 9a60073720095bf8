/*
 * Shows the mails of one box and turns taps into outputs, changing no state itself. The host hands
 * in a list through one of two inputs, from which the list to draw and its segment number are
 * derived. A tap on a mail then either selects it or asks for its detail page, depending on the
 * edit mode.
 */
import { Component, computed, input, output } from '@angular/core';
import { MailRecipientType } from '../../../services/mail-recipient';
import { CheckComponent } from '../../../shared/components/check';
import { InfiniteScrollComponent } from '../../../shared/components/infinite-scroll';
import { LoadStateComponent } from '../../../shared/components/load-state';
import type { MailKey } from '../../../store/mail-list/actions';
import { type MailBoxList, boxOf } from '../../../store/mail-list/reducer';

/**
 * A lookup for a recipient type without an entry here gives undefined.
 */
const pictures: Partial<Record<number, string>> = {
  [MailRecipientType.AGENT]: 'agent',
  [MailRecipientType.JUNIOR]: 'junior',
  [MailRecipientType.SERVICE]: 'cs',
};

/** The mails of one box: whichever it is given. */
@Component({
  selector: 'mail-list-inbox, mail-list-outbox',
  imports: [CheckComponent, InfiniteScrollComponent, LoadStateComponent],
  templateUrl: './mail-list-box.html',
  styleUrl: './mail-list-box.scss',
})
export class MailListBoxComponent {
  readonly inBox = input<MailBoxList>();
  readonly outBox = input<MailBoxList>();
  readonly isEdit = input(false);
  readonly toMailDetailPage = output<MailKey>();
  readonly appendListPage = output();
  readonly singleSelect = output<number>();

  protected readonly box = computed(() => this.inBox() ?? this.outBox());
  /**
   * Goes by the same input as box: 1 with an inBox list, otherwise 2, also while neither input is
   * set.
   */
  protected readonly segment = computed(() => (this.inBox() ? 1 : 2));
  protected readonly pictures = pictures;
  protected readonly boxOf = boxOf;

  protected handelClick({ boxID, segment, index }: MailKey & { index: number }): void {
    // In edit mode just the index goes out, without box or segment, so the listener must apply it
    // to the list that is on screen.
    if (this.isEdit()) this.singleSelect.emit(index);
    else this.toMailDetailPage.emit({ boxID, segment });
  }

  protected handelAppendListPage(): void {
    this.appendListPage.emit();
  }
}
