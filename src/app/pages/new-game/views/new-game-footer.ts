import { Component, computed, input, output } from '@angular/core';
import { formatNumber } from '../../../core/helpers/numbers';
import { IconComponent } from '../../../shared/components/icon';
import { UnitListComponent } from '../../../shared/components/unit-list';
import { DebounceClickDirective } from '../../../shared/directives/debounce-click';
import { OrderAddType } from '../../../store/order-requests/order-add-type';
import { MoneyPipe } from '../../../shared/pipes/money';

/** What the selection comes to, and what can be done with it. */
@Component({
  selector: 'new-game-footer',
  imports: [DebounceClickDirective, IconComponent, MoneyPipe, UnitListComponent],
  templateUrl: './new-game-footer.html',
  styleUrl: './new-game-footer.scss',
})
export class NewGameFooterComponent {
  readonly gameCheckResult = input<{ betCount: number; betAmount: number; bonusAmount: number } | null>();
  /** The member bets at once, without the cart. */
  readonly isFastOrders = input(false);
  /** Without an issue to bet on, bets can only wait in the cart. */
  readonly hasIssue = input(true);
  readonly orderCount = input(0);
  readonly game = input.required<{ activeGameID: string | null }>();
  readonly type = input<number>();
  readonly unit = input<number | null>();
  readonly selectUnit = output<number>();
  readonly checkAddOrder = output<{ type: OrderAddType; gameID: string | null }>();
  readonly toShoppingCartPage = output();

  protected readonly OrderAddType = OrderAddType;
  protected readonly bonus = computed(() => formatNumber(this.gameCheckResult()?.bonusAmount, 3, 3).replaceAll(',', ''));

  protected add(type: OrderAddType): void {
    this.checkAddOrder.emit({ type, gameID: this.game().activeGameID });
  }
}
