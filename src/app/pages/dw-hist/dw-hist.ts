import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { endDate, startDate } from '../../shared/components/list-filters';
import { ListScreen, ListScreenComponent } from '../../shared/components/list-screen';
import { TabStatusComponent } from '../../shared/components/tab-status';
import { DwHistActions } from '../../store/dw-hist/actions';
import { DwHistState, dwHist } from '../../store/dw-hist/reducer';
import { getDwHistState, getMasterDwStatus } from '../../store/selectors';
import { DwHistItemComponent } from './dw-hist-item';

const screen: ListScreen<DwHistState> = {
  list: dwHist,
  filters: [[startDate, endDate, { kind: 'choice', field: 'dwStatus', options: getMasterDwStatus }]],
  notice: '当前没有记录!',
};

/** The member's own deposits and withdrawals. */
@Component({
  selector: 'page-dw-hist',
  imports: [DwHistItemComponent, ListScreenComponent, TabStatusComponent],
  template: `
    <cc-list-screen [screen]="screen">
      <cc-tab-status bar [segments]="state().segments" [type]="state().segment" (change)="handleChangeSegment($event)" />
      @for (record of state().dwHists; track record.orderID) {
        <dw-hist-item [item]="record" />
      }
    </cc-list-screen>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DwHistPage {
  private readonly store = inject(Store);
  protected readonly state = this.store.selectSignal(getDwHistState);
  protected readonly screen = screen;

  protected handleChangeSegment(code: number): void {
    this.store.dispatch(DwHistActions.ChangeSegment(code));
  }
}
