/*
 * The page of a member's own money records on casino platforms. It describes its list and filters
 * to the shared list screen, and draws each selected record with the casino item, user name
 * switched off.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { casinoChoices } from '../../shared/casino-choices';
import { ListScreen, ListScreenComponent } from '../../shared/components/list-screen';
import { CasinoCashHistActions } from '../../store/casino-cash-hist/actions';
import type { CasinoCashHistState } from '../../store/casino-cash-hist/casino-cash-table';
import { casinoCashHist } from '../../store/casino-cash-hist/reducer';
import { getCasinoCashHistRecords, getCasinoCashHistTypeOptions } from '../../store/selectors';
import { CasinoCashHistItemComponent } from './casino-cash-hist-item';

/**
 * casinoChoices goes in without brackets of its own because it already is a group of filters, the
 * same one the team's page uses.
 */
const screen: ListScreen<CasinoCashHistState> = {
  list: casinoCashHist,
  title: '个人真人账变记录',
  filters: [
    [{ kind: 'range' }],
    casinoChoices,
    [{ kind: 'choice', field: 'cashType', label: '账变类型：', options: getCasinoCashHistTypeOptions }],
  ],
};

/** The member's own movements of money on casino platforms. */
@Component({
  selector: 'page-casino-cash-hist',
  imports: [CasinoCashHistItemComponent, ListScreenComponent],
  template: `
    <cc-list-screen [screen]="screen">
      @for (record of records(); track record.cashID) {
        <casino-cash-hist-item [item]="record" [isTeam]="false" />
      }
    </cc-list-screen>
  `,
})
export class CasinoCashHistPage {
  private readonly store = inject(Store);
  /**
   * The records come from a selector, not from the screen, which is only given the list and its
   * filters.
   */
  protected readonly records = this.store.selectSignal(getCasinoCashHistRecords);
  protected readonly screen = screen;

  constructor() {
    // The cash type filter takes its options from the store, so they are asked for as soon as the
    // page is made.
    this.store.dispatch(CasinoCashHistActions.LoadTypes());
  }
}
