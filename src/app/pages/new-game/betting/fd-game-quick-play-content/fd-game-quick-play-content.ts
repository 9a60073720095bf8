/*
 * Offers ready-made sets for one play and selects the chosen one on the chip game's keyboard. The
 * play's name, decoded from the address, decides which list of the store fills `entries`. A tap
 * only notes an index in `active`; finishing sends the codes of that entry and closes, so a later
 * tap replaces an earlier one.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { hexToStr } from '../../../../core/helpers/text';
import { IconComponent } from '../../../../shared/components/icon';
import { leaving } from '../../../../shared/components/page';
import { FdGameActions } from '../../../../store/fd-game/actions';
import { getMasterMantissaList, getMasterOrdersList, getMasterZodiacList, getNumberGroups } from '../../../../store/selectors';

/** The first of the number groups are sides; the others are the animals of the years. */
const SIDES = 4;

/** Numbers, colours or animals of Mark Six that are picked together. */
@Component({
  selector: 'page-fd-game-quick-play-content',
  imports: [IconComponent],
  templateUrl: './fd-game-quick-play-content.html',
  styleUrl: './fd-game-quick-play-content.scss',
})
export class FdGameQuickPlayContentPage {
  /** In hexadecimal. */
  readonly gameID = input('');

  private readonly store = inject(Store);
  private readonly numberGroups = this.store.selectSignal(getNumberGroups);
  private readonly ordersList = this.store.selectSignal(getMasterOrdersList);
  private readonly zodiacList = this.store.selectSignal(getMasterZodiacList);
  private readonly mantissaList = this.store.selectSignal(getMasterMantissaList);

  private readonly play = computed(() => hexToStr(this.gameID()));
  /**
   * Anchored at both ends: `zhengma6` matches, `zhengma7` or a longer name that begins with `tema`
   * doesn't.
   */
  protected readonly ofNumbers = computed(() => /^(tema|zhengma[1-6])$/.test(this.play()));
  protected readonly ofZodiacs = computed(() => ['texiao', 'yixiao', 'liuxiao'].includes(this.play()));
  /**
   * For a play that fits none of these the list is empty, and finishing just closes.
   */
  protected readonly entries = computed(() => {
    if (this.ofNumbers()) return this.numberGroups();
    if (this.ofZodiacs()) return this.zodiacList();
    if (this.play() === 'banbo') return this.ordersList();
    return this.play() === 'weishu' ? this.mantissaList() : [];
  });
  protected readonly active = signal<number | null>(null);
  protected readonly close = leaving();

  /**
   * Counted from 0, so index 3 is the last side and gets null, and index 4 is the first with a
   * picture.
   */
  protected pictureOf(name: string, index: number): string | null {
    return this.ofNumbers() && index >= SIDES ? `/assets/imgs/game/${name}.svg` : null;
  }

  protected handleSelectPlayType(index: number): void {
    this.active.set(index);
  }

  /**
   * Compared with null because index 0 is a valid choice that a plain truth test would drop.
   */
  protected handleFinsh(): void {
    const active = this.active();
    if (active !== null) this.store.dispatch(FdGameActions.SelectKeyboardByNums({ index: 0, nums: this.entries()[active].codes }));
    this.close();
  }
}
