/*
 * The page of a member's own rebates, built like the cash history from a screen description and
 * the shared item, but with dates as its only filter.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ListScreen, ListScreenComponent } from '../../shared/components/list-screen';
import { RebateHistState, rebateHist } from '../../store/rebate-hist/reducer';
import { getRebateHistState } from '../../store/selectors';
import { CashHistItemComponent } from './cash-hist-item';

/**
 * Without a choice among types there are no options to fetch, so this page needs no constructor.
 */
const screen: ListScreen<RebateHistState> = {
  list: rebateHist,
  title: '返点记录',
  filters: [[{ kind: 'range' }]],
};

/** The member's own rebates. */
@Component({
  selector: 'page-rebate-hist',
  imports: [CashHistItemComponent, ListScreenComponent],
  template: `
    <cc-list-screen [screen]="screen">
      @for (record of state().rebateHists; track record.cashID) {
        <cash-hist-item [item]="record" [isTeam]="false" />
      }
    </cc-list-screen>
  `,
})
export class RebateHistPage {
  private readonly store = inject(Store);
  /**
   * The whole slice is selected, and the template takes rebateHists from it.
   */
  protected readonly state = this.store.selectSignal(getRebateHistState);
  protected readonly screen = screen;
}
