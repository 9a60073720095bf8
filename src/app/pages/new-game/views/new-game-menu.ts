/*
 * Lays out a bar with a rules button, an optional balance, the projected plays and a button that
 * asks for the list of plays. The buttons only emit, which leaves the navigation to the parent.
 */
import { Component, input, output } from '@angular/core';
import { BalanceComponent } from '../../../shared/components/balance';
import { IconComponent } from '../../../shared/components/icon';
import { DecimalsPipe } from '../../../shared/pipes/decimals';

/** The bar of official plays; it holds the member's own. */
@Component({
  selector: 'new-game-menu',
  imports: [BalanceComponent, DecimalsPipe, IconComponent],
  template: `
    <button type="button" class="btn quiet small" (click)="playRule.emit()">玩法<wbr />说明</button>
    @if (isDragMode()) {
      <span class="balance muted"
        >余额(元)
        <b
          ><cc-balance [amount]="balanceAmount()">￥{{ balanceAmount() | decimals: 0 : 0 }}</cc-balance></b
        ></span
      >
    }
    <div class="plays"><ng-content /></div>
    <button type="button" class="tap" aria-label="选择玩法" (click)="toGameListPage.emit()"><cc-icon name="forward" /></button>
  `,
  styleUrl: './menu-bar.scss',
  styles: `
    .btn {
      flex: none;
      padding: 0 10px;
    }
    .balance {
      margin-left: 8px;
    }
    /* The name of a play needs the room. */
    @media (max-width: 359px) {
      .btn {
        width: min-content;
        word-break: keep-all;
        border-radius: var(--r-s);
        font-size: 12px;
        line-height: 14px;
      }
      .balance {
        min-width: 66px;
      }
    }
  `,
})
export class NewGameMenuComponent {
  /**
   * Used twice, as the amount of cc-balance and as text put into its content through the decimals
   * pipe. It appears only for a truthy isDragMode, so an absent value hides it just as 0 does.
   */
  readonly balanceAmount = input<number | null>(null);
  /** 0 where the lottery fixes the prize mode; the balance then stands beside it. */
  readonly isDragMode = input<number>();
  readonly playRule = output();
  readonly toGameListPage = output();
}
