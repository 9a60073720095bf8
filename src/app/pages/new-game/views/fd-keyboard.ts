import { Directive, input, output } from '@angular/core';
import { isPale } from '../../../core/helpers/readable';
import type { FdKeyboardGroup, FdKeyboardItem } from '../../../rules/chip/fd-game';

/** What the keyboards of chip play have in common, however they are drawn. */
@Directive()
export abstract class FdKeyboard {
  readonly keyboards = input.required<FdKeyboardGroup>();
  readonly toggleClick = output<Pick<FdKeyboardItem, 'oddsCode' | 'gameID'>>();

  protected toggle({ oddsCode, gameID }: FdKeyboardItem): void {
    this.toggleClick.emit({ oddsCode, gameID });
  }

  /** What is written on its colour, or beside it, takes another one. */
  protected isPale({ color }: FdKeyboardItem): boolean {
    return !!color && isPale(color);
  }

  /** The numbers that an item stands for. */
  protected numbersOf({ oddsName }: FdKeyboardItem): string[] {
    return oddsName.split(',');
  }
}
