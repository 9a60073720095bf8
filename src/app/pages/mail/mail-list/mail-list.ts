/*
 * Connects the mail list page to the store: selectors come in as signals and taps go out as
 * actions. Opening the page dispatches Load and its removal dispatches RevertPage, so lists and
 * selection live in the store and not in the component. Changing the segment, deleting and opening
 * a mail need more than a plain dispatch and have methods of their own.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { SCROLL_TOP_EVENT } from '../../../core/app-events';
import { dispatches } from '../../../core/dispatches';
import { onPageRemoved } from '../../../core/nav/page-life';
import { UtilProvider } from '../../../core/util.provider';
import { ViewProvider } from '../../../core/view.provider';
import { PageComponent } from '../../../shared/components/page';
import { TabStatusComponent } from '../../../shared/components/tab-status';
import { MailKey, MailListActions } from '../../../store/mail-list/actions';
import { getMailListHasChecked, getMailListIsAllChecked, getMailListIsEmpty, getMailListState } from '../../../store/selectors';
import { MailListBoxComponent } from './mail-list-box';
import { MailListDeleteBarComponent } from './mail-list-delete-bar';

@Component({
  selector: 'page-mail-list',
  imports: [MailListBoxComponent, MailListDeleteBarComponent, PageComponent, TabStatusComponent],
  templateUrl: './mail-list.html',
})
export class MailListPage {
  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);
  private readonly view = inject(ViewProvider);
  protected readonly list = this.store.selectSignal(getMailListState);
  protected readonly isEmpty = this.store.selectSignal(getMailListIsEmpty);
  protected readonly isAllChecked = this.store.selectSignal(getMailListIsAllChecked);
  protected readonly hasChecked = this.store.selectSignal(getMailListHasChecked);

  /**
   * The two boxes append through separate actions, because the appendListPage output of a box
   * carries no hint of which one asked.
   */
  protected readonly handelAppendPageInBox = dispatches(MailListActions.AppendInBoxPage);
  protected readonly handelAppendPageOutBox = dispatches(MailListActions.AppendOutBoxPage);
  protected readonly handelEdit = dispatches(MailListActions.EditMail);
  protected readonly handelCancelEdit = dispatches(MailListActions.CancelEdit);
  protected readonly handelSingleSelect = dispatches(MailListActions.SingleSelectMail);
  protected readonly handelAllSelect = dispatches(MailListActions.AllSelectMail);
  protected readonly handelToMessagePage = dispatches(() => AppActions.NavPush({ page: 'MailNewPage' }));

  constructor() {
    this.store.dispatch(MailListActions.Load());
    onPageRemoved(() => this.store.dispatch(MailListActions.RevertPage()));
  }

  protected handelChangeSegment(code: number): void {
    // The segment changes first and the scroll request follows, so that the newly shown box starts
    // at its top and not where the other one was left.
    this.store.dispatch(MailListActions.ChangeSegment(code));
    this.util.scrollToTop(SCROLL_TOP_EVENT, 'mailList');
  }

  protected handelDeleteMail(): void {
    // DeleteMail goes out from the confirm callback, so cancelling changes nothing. It has no
    // payload: which mails go is left to the store.
    void this.view.createConfirm('确认', '确认要删除吗?', () => this.store.dispatch(MailListActions.DeleteMail()));
  }

  protected handelToMailDetailPage({ boxID, segment }: MailKey): void {
    // Just the key travels, not the mail itself; the detail page has to get the rest by boxID and
    // segment.
    this.store.dispatch(AppActions.NavPush({ page: 'MailDetailPage', param: { boxID, segment } }));
  }
}
