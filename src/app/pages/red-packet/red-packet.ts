import {
  Component,
  DestroyRef,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  input,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { Store } from '@ngrx/store';
import { showPrompt } from '../../core/app-actions';
import { leaving } from '../../shared/components/page';
import { HomeActions } from '../../store/home/actions';
import { getModalRedPacket } from '../../store/selectors';

/** How long the closed packet is still seen after the tap. */
const OPENING = 300;

/** Red packets to open, as a window over another page or opened by its address. */
@Component({
  selector: 'page-red-packet',
  templateUrl: './red-packet.html',
  styleUrl: './red-packet.scss',
})
export class RedPacketPage {
  /** A text when the page is opened by its address. */
  readonly redPacketNumber = input<number | string>(0);

  private readonly store = inject(Store);
  protected readonly redPacket = this.store.selectSignal(getModalRedPacket);
  protected readonly won = computed(() => Number(this.redPacket()?.prizeAmount || 0) !== 0);

  /** Packets still to open: the page counts for itself. */
  protected readonly left = linkedSignal(() => Math.max(0, Math.floor(Number(this.redPacketNumber())) || 0));
  protected readonly isShow = signal(false);
  protected readonly isTwoRedPacket = signal(false);
  protected readonly isRule = signal(false);
  private readonly rules = viewChild<ElementRef<HTMLElement>>('rules');
  private isClick = true;
  private opening?: ReturnType<typeof setTimeout>;

  protected readonly thresholds = [588, 1688, 5888, 16888, 28888];
  protected readonly close = leaving();

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.opening));
    // On small phones they open below the screen's edge.
    afterRenderEffect(() => this.rules()?.nativeElement.scrollIntoView({ block: 'nearest', behavior: 'smooth' }));
  }

  protected handleOpenRedPacket(): void {
    if (!this.isClick) return;
    if (this.left() === 0) return this.tellNoneLeft();
    this.isClick = false;
    this.opening = setTimeout(() => this.isShow.update((shown) => !shown), OPENING);
    this.store.dispatch(HomeActions.GetRedPacket());
    this.left.update((count) => count - 1);
    this.store.dispatch(HomeActions.ChangeModalRedPacketNumber(this.left()));
  }

  protected handleGetRedPacket(): void {
    this.isTwoRedPacket.update((shown) => !shown);
    if (this.left() === 0) this.tellNoneLeft();
  }

  protected handleAgainClose(): void {
    this.isClick = true;
    this.isShow.update((shown) => !shown);
    this.isTwoRedPacket.set(false);
  }

  protected handleOpenRule(): void {
    this.isRule.update((shown) => !shown);
  }

  private tellNoneLeft(): void {
    this.store.dispatch(showPrompt('红包已经全部领取'));
  }
}
