/*
 * Runs the page where an agent opens accounts or makes links, with the entries held in the store.
 * On creation it starts to listen for content to copy, looks for an opened account that was kept,
 * and dispatches Load; on removal it dispatches RevertPage. Content that arrives is shown in one
 * of two dialogs, chosen by the segment, and a kept account is given up only after its dialog.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { COPY_CONTENT_EVENT, listen } from '../../core/app-events';
import { dispatches } from '../../core/dispatches';
import { onPageRemoved } from '../../core/nav/page-life';
import { ViewProvider } from '../../core/view.provider';
import { CueBarComponent } from '../../shared/components/cue-bar';
import { InfiniteScrollComponent } from '../../shared/components/infinite-scroll';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { TabStatusComponent } from '../../shared/components/tab-status';
import { keptForMember } from '../../shared/kept-for-member';
import { AccountActions } from '../../store/account/actions';
import {
  getAccountLevelOptions,
  getAccountState,
  getAgentQuotaLeft,
  getLinkQuotaLeft,
  getMasterLinkTypes,
  getMasterValidDays,
} from '../../store/selectors';
import { AccountAgentComponent } from './account-agent';
import { AccountManageItemComponent } from './account-manage-item';
import { AccountRegLinkComponent } from './account-reg-link';

/** Where an agent adds juniors: at once, or by a link. */
@Component({
  selector: 'page-account',
  imports: [
    AccountAgentComponent,
    AccountManageItemComponent,
    AccountRegLinkComponent,
    CueBarComponent,
    InfiniteScrollComponent,
    LoadStateComponent,
    PageComponent,
    TabStatusComponent,
  ],
  templateUrl: './account.html',
})
export class AccountPage {
  private readonly store = inject(Store);
  private readonly view = inject(ViewProvider);
  protected readonly state = this.store.selectSignal(getAccountState);
  protected readonly levels = this.store.selectSignal(getAccountLevelOptions);
  protected readonly agentQuotaLeft = this.store.selectSignal(getAgentQuotaLeft);
  protected readonly linkQuotaLeft = this.store.selectSignal(getLinkQuotaLeft);
  protected readonly validDays = this.store.selectSignal(getMasterValidDays);
  protected readonly linkTypes = this.store.selectSignal(getMasterLinkTypes);
  /**
   * Makes the action creators reachable from the template, which can pass them to change together
   * with a value.
   */
  protected readonly Actions = AccountActions;

  protected readonly handleChangeSegment = dispatches(AccountActions.ChangeSegment);
  protected readonly handleCreateAgent = dispatches(AccountActions.CheckCreatAgent);
  protected readonly handleCreateReglink = dispatches(AccountActions.CheckCreatReglink);
  protected readonly handleAppendListPage = dispatches(AccountActions.AppendList);
  protected readonly handleCopySuccess = dispatches(AccountActions.Copy);

  constructor() {
    listen(COPY_CONTENT_EVENT, async (text) => {
      // An account comes with its name, password and address, a link alone.
      if (this.state().segment !== 1) return void this.view.createCopy('开户成功', text);
      // The await matters: the kept account is cleared only after this promise has resolved. If it
      // rejects, KeepAgent(null) is not sent and the account stays kept.
      await this.view.createCopyTwo('开户成功', text);
      this.store.dispatch(AccountActions.KeepAgent(null));
    });
    // Both arguments are functions, so the name and the opened account are read when they are
    // needed, not once at this point.
    const findOpened = keptForMember(
      () => 'account',
      () => this.state().opened,
    );
    // The callback runs later, after Load below has been dispatched. A kept string is treated like
    // an account that has just been opened and goes out as CreatAgentSuccess; any other kept value
    // goes out as CreatAgentLost. If nothing was kept, no action follows.
    void findOpened().then((opened) => {
      if (opened)
        this.store.dispatch(typeof opened === 'string' ? AccountActions.CreatAgentSuccess(opened) : AccountActions.CreatAgentLost(opened));
    });
    this.store.dispatch(AccountActions.Load());
    // The store outlives the page, so without this the state of one visit would still be there on
    // the next.
    onPageRemoved(() => this.store.dispatch(AccountActions.RevertPage()));
  }

  protected handleDeleteRegLink(linkID: string | number): void {
    // The action is dispatched inside the callback, so asking alone deletes nothing.
    void this.view.createConfirm('确认', '确认要删除吗?', () => this.store.dispatch(AccountActions.DeleteReglink(linkID)));
  }

  /** What is filled in goes into the store as it is. */
  protected change<V>(action: (value: V) => { type: string }, value: V): void {
    // V ties the value to what the action creator takes, so one method serves entries of different
    // types and the compiler can still tell a number from a text.
    this.store.dispatch(action(value));
  }
}
