/*
 * Lists the member's casino bets and leads from each to its detail page. The screen object tells
 * the shared list component which list and filters to use; the chosen platform and kind of game
 * land in the store. Together they pick an entry of orderRows, which decides the title, status,
 * figures and target page of every row. A row itself is not asked what kind it is.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import type { CasinoOrderRow } from '../../services/casino-orders';
import { FiguresComponent } from '../../shared/components/figures';
import { ListScreen, ListScreenComponent } from '../../shared/components/list-screen';
import { CasinoOrderHistState, casinoOrderHist } from '../../store/casino-order-hist/reducer';
import { getCasinoOrderHistGameTypes, getCasinoOrderHistState, getSubTypePfTypes } from '../../store/selectors';
import { CasinoOrderHistStatusComponent } from './casino-order-hist-status';
import { OrderRows, orderRows } from './order-rows';

/**
 * The filters stand in lines, the dates in one and both choices in the next. The kind of game
 * names pfType in its after field, which keeps it closed until a platform is chosen.
 */
const screen: ListScreen<CasinoOrderHistState> = {
  list: casinoOrderHist,
  title: '真人投注记录',
  filters: [
    [{ kind: 'range' }],
    [
      { kind: 'choice', field: 'pfType', label: '平台类型：', placeholder: '请选择平台', options: getSubTypePfTypes },
      {
        kind: 'choice',
        field: 'gameType',
        after: 'pfType',
        label: '游戏类型：',
        placeholder: '请选择游戏',
        options: getCasinoOrderHistGameTypes,
      },
    ],
  ],
  notice: '亲，还没有投注记录哦，赶紧去投注吧！',
};

/** The member's bets on casino platforms. */
@Component({
  selector: 'page-casino-order-hist',
  imports: [CasinoOrderHistStatusComponent, FiguresComponent, ListScreenComponent],
  template: `
    <cc-list-screen [screen]="screen">
      @if (kind(); as kind) {
        @for (order of state().list; track idOf(order)) {
          <button type="button" class="card" (click)="handleToCasinoOrderDetailPage(kind, order)">
            <span class="row">
              <b class="h grow">{{ kind.title(order) }}</b>
              <casino-order-hist-status [status]="$any(order)[kind.status]" [hunterSign]="kind.hunterSign ?? false" />
            </span>
            <cc-figures [of]="$any(order)" [figures]="kind.figures" />
          </button>
        }
      }
    </cc-list-screen>
  `,
  styles: 'button { text-align: left; }',
})
export class CasinoOrderHistPage {
  private readonly store = inject(Store);
  protected readonly state = this.store.selectSignal(getCasinoOrderHistState);
  /**
   * A platform AG with the kind SLOT looks up 'AG-SLOT'. A pair without an entry, such as one with
   * nothing chosen yet, gives undefined, and the template then draws no rows at all.
   */
  protected readonly kind = computed(() => orderRows[`${this.state().pfType}-${this.state().gameType}`]);
  protected readonly screen = screen;

  /**
   * The field that holds the number differs by kind, so it is looked up. The kind must exist here:
   * both uses, the tracking of rows and the tap on one, lie inside the template's check for it.
   */
  protected idOf(order: CasinoOrderRow): unknown {
    return (order as Record<string, unknown>)[this.kind()!.id as string];
  }

  /**
   * The detail page loads its order from these three values alone, so nothing else of the row is
   * passed on.
   */
  protected handleToCasinoOrderDetailPage({ page }: OrderRows<any>, order: CasinoOrderRow): void {
    const { pfType, gameType } = this.state();
    this.store.dispatch(AppActions.NavPush({ page, param: { pfType, gameType, orderID: this.idOf(order) } }));
  }
}
