import { Component, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions, notOpenYet } from '../../core/app-actions';
import { dispatches } from '../../core/dispatches';
import { onPageRemoved } from '../../core/nav/page-life';
import type { PageName } from '../../core/nav/page-table';
import { BalanceComponent } from '../../shared/components/balance';
import { BrowserFooterComponent } from '../../shared/components/browser-footer';
import { IconComponent } from '../../shared/components/icon';
import { PageComponent } from '../../shared/components/page';
import { TabStatusComponent } from '../../shared/components/tab-status';
import { WebOnlyDirective } from '../../shared/directives/build-only';
import { ProfileActions, ProfileReportType } from '../../store/profile/actions';
import {
  getMailListNoneRead,
  getProfileMenus,
  getProfileReportTabs,
  getProfileReportType,
  getUserInfoState,
  isUserKnown,
} from '../../store/selectors';

/** The member's own page: money, records, and for agents their team. */
@Component({
  selector: 'page-profile',
  imports: [BalanceComponent, BrowserFooterComponent, IconComponent, PageComponent, TabStatusComponent, WebOnlyDirective],
  templateUrl: './profile.html',
  styleUrl: './profile.scss',
})
export class ProfilePage {
  private readonly store = inject(Store);
  protected readonly user = this.store.selectSignal(getUserInfoState);
  protected readonly known = this.store.selectSignal(isUserKnown);
  protected readonly noneRead = this.store.selectSignal(getMailListNoneRead);
  protected readonly tabs = this.store.selectSignal(getProfileReportTabs);
  protected readonly reportType = this.store.selectSignal(getProfileReportType);
  private readonly menus = {
    [ProfileReportType.ORDE]: this.store.selectSignal(getProfileMenus(ProfileReportType.ORDE)),
    [ProfileReportType.AGENT]: this.store.selectSignal(getProfileMenus(ProfileReportType.AGENT)),
  };
  protected readonly menu = computed(() => this.menus[this.reportType()]());

  private readonly offset = signal(0);
  protected readonly scrolledUnder = computed(() => this.offset() >= 10);
  /** The ground grows while the page is pulled down, so that no edge shows. */
  protected readonly pull = computed(() => Math.max(-this.offset(), 0));

  protected readonly toWithdrawPage = dispatches(ProfileActions.ToWithdrawPage);
  protected readonly handleChangeReportType = dispatches(ProfileActions.ChangeTabType);

  constructor() {
    onPageRemoved(() => this.store.dispatch(ProfileActions.RevertPage()));
  }

  ionViewWillEnter(): void {
    this.store.dispatch(ProfileActions.Load());
  }

  protected toPage(page: PageName | undefined, contractType?: number): void {
    this.store.dispatch(page ? AppActions.NavPush({ page, param: { contractType } }) : notOpenYet());
  }

  protected toTransferPage(): void {
    this.toPage('TransferAccountsPage');
  }

  protected onScroll(offset: number): void {
    this.offset.set(offset);
  }
}
