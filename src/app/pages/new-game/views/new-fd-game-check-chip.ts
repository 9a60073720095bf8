import { Component, input, output } from '@angular/core';
import type { Chip } from '../../../store/fd-game/actions';
import { PrizeModeComponent } from './prize-mode';

/** The pictures of the chips, by their places. */
const pictures = ['img_bg', 'img_bg_y', 'img_bg_p', 'img_bg_g', 'img_bg_b', 'img_bg_r'].map((name) => `assets/imgs/fd-game/${name}`);

/** How much is staked on whatever is tapped next, and for which odds. */
@Component({
  selector: 'new-fd-game-check-chip',
  imports: [PrizeModeComponent],
  templateUrl: './new-fd-game-check-chip.html',
  styleUrl: './new-fd-game-check-chip.scss',
})
export class NewFdGameCheckChipComponent {
  readonly betAmount = input<number | null>();
  readonly typing = input(false);
  readonly mode = input<number | null>();
  readonly minMode = input<number | null>();
  readonly maxMode = input<number | null>();
  readonly chips = input<readonly Chip[]>([]);
  readonly isDragMode = input<number>();
  readonly balanceAmount = input<number | null>(null);
  readonly addBetAmount = output<{ betAmount: number; index: number }>();
  readonly changeModel = output<number>();
  /** The amount is to be typed: on the page's keyboard. */
  readonly focus = output<string>();

  protected readonly pictures = pictures;
}
