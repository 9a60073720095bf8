/*
 * Shows one casino platform and reports through outputs what the member wants there, leaving it to
 * the parent to act. A transfer request already names the page it leads to, so the parent needs no
 * knowledge of the directions.
 */
import { Component, computed, input, output } from '@angular/core';
import type { PageName } from '../../core/nav/page-table';
import type { CasinoLobby, CasinoLobbyType } from '../../services/casino.provider';
import { BalanceComponent } from '../../shared/components/balance';
import { IconComponent } from '../../shared/components/icon';

export interface TransferRequest {
  page: PageName;
  transferType: 'IN' | 'OUT';
  casinoCode: string;
  casinoName: string;
}

export interface CategoryChoice {
  types: CasinoLobbyType;
  casinoTypeCode: string;
}

/** From how many characters on a category's button takes which share of the row. */
const widths = [
  [16, '100%'],
  [12, '65%'],
  [9, '50%'],
  [5, '33.33%'],
  [0, '25%'],
] as const;

/** A casino platform: the member's account there, and its games. */
@Component({
  selector: 'rec-hall',
  imports: [BalanceComponent, IconComponent],
  templateUrl: './rec-hall.html',
  styleUrl: './rec-hall.scss',
  host: { class: 'card' },
})
export class RecHallComponent {
  readonly item = input.required<CasinoLobby>();
  readonly openGame = output();
  readonly transferPage = output<TransferRequest>();
  readonly casinoPage = output<CategoryChoice>();

  /**
   * This and `opened` compare with exactly 1, so a missing status counts as no.
   */
  protected readonly available = computed(() => this.item().enableStatus === 1);
  protected readonly opened = computed(() => this.item().casinoStatus === 1);

  protected getGameColWidth(length: number): string {
    // The rows of `widths` fall from the highest bound to the lowest and the first that fits wins:
    // 11 characters miss 16 and 12, and get the 50% of 9. The last row, from 0, fits whatever is
    // left, which is what the `!` relies on.
    return widths.find(([from]) => length >= from)![1];
  }

  protected transfer(transferType: TransferRequest['transferType']): void {
    const { casinoPfCode: casinoCode, casinoPfName: casinoName } = this.item();
    const page = transferType === 'IN' ? 'TransferChangeIntoPage' : 'TransferRollOutPage';
    this.transferPage.emit({ page, transferType, casinoCode, casinoName });
  }
}
