import { Component, input, output } from '@angular/core';
import { BalanceComponent } from '../../../shared/components/balance';
import { IconComponent } from '../../../shared/components/icon';

/** The bar of chip plays; it holds the member's own. */
@Component({
  selector: 'new-fd-game-menu',
  imports: [BalanceComponent, IconComponent],
  template: `
    @if (isDragMode()) {
      <span class="balance muted"
        >余额(元)<b><cc-balance sign="￥" [amount]="balanceAmount()" /></b
      ></span>
    }
    <div class="plays"><ng-content /></div>
    <button type="button" class="tap" aria-label="选择玩法" (click)="toFdGameListPage.emit()"><cc-icon name="forward" /></button>
  `,
  styleUrl: './menu-bar.scss',
})
export class NewFdGameMenuComponent {
  readonly balanceAmount = input<number | null>(null);
  /** 0 where the lottery fixes the prize mode; the balance then stands beside it. */
  readonly isDragMode = input<number>();
  readonly toFdGameListPage = output();
}
