/*
 * The page of a member's own money records. A constant describes the title, the list and the
 * filters to the shared list screen, and the page itself only selects the records and draws an
 * item for each.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ListScreen, ListScreenComponent } from '../../shared/components/list-screen';
import { CashHistActions } from '../../store/cash-hist/actions';
import { CashHistState, cashHist } from '../../store/cash-hist/reducer';
import { getCashHistList, getCashHistTypeOptions } from '../../store/selectors';
import { CashHistItemComponent } from './cash-hist-item';

/**
 * Each inner array of filters is a group: the range stands alone, then the choice of type, which
 * names the state field it belongs to.
 */
const screen: ListScreen<CashHistState> = {
  list: cashHist,
  title: '个人账变记录',
  filters: [[{ kind: 'range' }], [{ kind: 'choice', field: 'cashType', label: '账变类型：', options: getCashHistTypeOptions }]],
};

/** The member's own movements of money. */
@Component({
  selector: 'page-cash-hist',
  imports: [CashHistItemComponent, ListScreenComponent],
  template: `
    <cc-list-screen [screen]="screen">
      @for (record of records(); track record.cashID) {
        <cash-hist-item [item]="record" [isTeam]="false" />
      }
    </cc-list-screen>
  `,
})
export class CashHistPage {
  private readonly store = inject(Store);
  protected readonly records = this.store.selectSignal(getCashHistList);
  protected readonly screen = screen;

  constructor() {
    // Asks for the types that the second filter offers; the records aren't requested here.
    this.store.dispatch(CashHistActions.LoadTypes());
  }
}
