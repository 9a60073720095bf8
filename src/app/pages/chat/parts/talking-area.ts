import { AfterViewInit, Component, DestroyRef, ElementRef, afterRenderEffect, inject, input, linkedSignal, output } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { PHONE } from '../../../device/phone';
import { InfiniteScrollComponent } from '../../../shared/components/infinite-scroll';
import { PageComponent } from '../../../shared/components/page';

/** Milliseconds until the end is shown: after a new line, and after the keyboard or the emoji picker took some room. */
export interface FollowTimes {
  line: number;
  keyboard: number;
  picker?: number;
}

/** The lines of a chat, in the content of a page. The newest one stays in view, and older ones come without a jump. */
@Component({
  selector: 'talking-area',
  imports: [InfiniteScrollComponent, IonSpinner],
  template: `
    @if (enabled()) {
      <cc-infinite-scroll [rows]="oldest()" [enabled]="true" (appendPage)="comes.set(true); appendPage.emit()" />
      <div>
        @if (comes()) {
          <ion-spinner name="crescent" />
        }
      </div>
    }
    <ng-content />
  `,
  styles: `
    :host {
      display: block;
      padding: 4px 12px 12px;
    }
    div {
      display: flex;
      justify-content: center;
      height: 44px;
      padding: 8px;
      color: var(--text-2);
    }
  `,
})
export class TalkingAreaComponent implements AfterViewInit {
  /** What tells the newest and the oldest line from any other. */
  readonly newest = input<unknown>();
  readonly oldest = input<unknown>();
  /** There are older ones. */
  readonly enabled = input(false);
  readonly times = input.required<FollowTimes>();
  /** A member who scrolls is left in peace by keyboard and picker. */
  readonly letsGo = input(true);
  readonly appendPage = output();
  /** In px; 0 when it is gone. */
  readonly keyboardHeight = output<number>();

  private readonly frame = inject(PageComponent);
  private readonly destroyed = inject(DestroyRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly keyboard = inject(PHONE)?.keyboard;
  private area?: HTMLElement;
  /** How far the end lay below the upper edge when the member last looked. */
  private toEnd = 0;
  private top = 0;
  private atEnd = true;
  /** An older page is on its way. */
  protected readonly comes = linkedSignal({ source: this.oldest, computation: () => false });
  private shown: { newest?: unknown; oldest?: unknown } = {};
  private following?: ReturnType<typeof setTimeout>;

  constructor() {
    afterRenderEffect(() => this.rendered(this.newest(), this.oldest()));
  }

  async ngAfterViewInit(): Promise<void> {
    const area = (this.area = await this.frame.content().getScrollElement());
    if (this.destroyed.destroyed) return;
    area.style.overflowAnchor = 'none';
    const stops = new AbortController();
    const options = { passive: true, signal: stops.signal };
    const scrolled = () => {
      this.measure();
      if (!this.atEnd && this.letsGo()) clearTimeout(this.following);
    };
    area.addEventListener('scroll', scrolled, options);
    // A text of several lines makes the field higher, a lost connection the title bar, and on a slow phone lines get their height late.
    const resized = new ResizeObserver(() => this.atEnd && this.jump());
    resized.observe(area);
    resized.observe(this.host);
    const follow = (height: number) => {
      this.keyboardHeight.emit(height);
      // Whoever puts it away while reading further up wants to see more of that.
      if (height > 0 || this.atEnd || !this.letsGo()) this.follow('keyboard');
    };
    const quiet = [this.keyboard?.onShow(follow), this.keyboard?.onHide(() => follow(0))];
    this.destroyed.onDestroy(() => {
      stops.abort();
      resized.disconnect();
      clearTimeout(this.following);
      for (const stop of quiet) stop?.();
    });
    this.jump();
  }

  /** Something else takes or leaves room: the newest line comes back into view when that is done. */
  follow(what: 'keyboard' | 'picker'): void {
    clearTimeout(this.following);
    this.following = setTimeout(() => void this.frame.content().scrollToBottom(300), this.times()[what]);
  }

  private rendered(newest?: unknown, oldest?: unknown): void {
    const { shown } = this;
    this.shown = { newest, oldest };
    if (newest !== shown.newest) {
      this.jump();
      // Again when the field has shrunk, and whatever else follows a new line.
      if (newest) setTimeout(() => this.atEnd && this.jump(), this.times().line);
    } else if (oldest !== shown.oldest && this.area) {
      this.area.scrollTop = this.area.scrollHeight - this.toEnd;
    }
  }

  private jump(): void {
    if (!this.area) return;
    this.area.scrollTop = this.area.scrollHeight;
    this.measure();
  }

  private measure(): void {
    if (!this.area) return;
    const { clientHeight, scrollHeight, scrollTop } = this.area;
    this.toEnd = scrollHeight - scrollTop;
    // Only who scrolls up leaves the end: otherwise it has moved, because room or lines are changing.
    if (this.toEnd - clientHeight < 2) this.atEnd = true;
    else if (scrollTop < this.top) this.atEnd = false;
    this.top = scrollTop;
  }
}
