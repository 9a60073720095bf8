import { Component, ElementRef, Injectable, inject } from '@angular/core';
import { pageRemoved } from './nav/page-life';

/**
 * "read": taps go through, so that whoever waits on a bad line can leave, or choose another line. "change": nothing can be
 * tapped, and the page can't be left. "wait": nothing can be tapped, but the page can be left.
 */
export type LoadingPurpose = 'read' | 'change' | 'wait';

type Window = Pick<HTMLIonModalElement, 'addEventListener' | 'present'>;

/** The one loading overlay: up while anybody holds it. */
@Injectable({ providedIn: 'root' })
export class LoadingOverlay {
  /** Each hold with what it is for. */
  private readonly holders = new Map<symbol, LoadingPurpose>();
  private element?: HTMLElement;
  private lifted = -Infinity;

  /** When no window is on its way any more. */
  opened: Promise<unknown> = Promise.resolve();

  constructor() {
    pageRemoved.subscribe(() => this.leavePage());
  }

  get shown(): boolean {
    return this.holders.size > 0;
  }

  /** The page must not be left. */
  get blocks(): boolean {
    return [...this.holders.values()].includes('change');
  }

  /** Nothing beneath it can be used. */
  get covers(): boolean {
    return [...this.holders.values()].some((purpose) => purpose !== 'read');
  }

  /** Since when what lies beneath it can be used. A slow phone hears a tap on the overlay only after that has gone. */
  get usableSince(): number {
    return this.covers ? Infinity : this.lifted;
  }

  /** Returns what lets go of it; letting go twice is harmless. */
  hold(purpose: LoadingPurpose = 'change'): () => void {
    const holder = Symbol();
    this.holders.set(holder, purpose);
    this.update();
    return () => {
      if (!this.holders.delete(holder)) return;
      if (purpose !== 'read') this.lifted = performance.now();
      this.update();
    };
  }

  /**
   * Opens a window, and resolves when it can be seen: a tap that comes before would lead on beneath it, and the way back
   * would leave it behind.
   */
  opens<W extends Window>(creating: Promise<W>): Promise<W> {
    const opening = creating.then(async (window) => {
      const seen = new Promise((resolve) => window.addEventListener('willPresent', resolve, { once: true }));
      await Promise.race([seen, window.present()]);
      return window;
    });
    const opened = opening.finally(this.hold('wait'));
    // Without its value: that would hold on to every window, and by its buttons to pages that were left.
    this.opened = Promise.allSettled([this.opened, opened]).then(() => undefined);
    return opened;
  }

  /** What is still being read was for the page that is left. The next one asks for its own afterwards. */
  leavePage(): void {
    for (const [holder, purpose] of this.holders) if (purpose === 'read') this.holders.delete(holder);
    this.update();
  }

  clear(): void {
    this.holders.clear();
    this.update();
  }

  showOn(element: HTMLElement): void {
    this.element = element;
    this.update();
  }

  /** At once, not with the next redraw: a second tap must not find the button. */
  private update(): void {
    if (!this.element) return;
    this.element.hidden = !this.shown;
    this.element.classList.toggle('reads', !this.covers);
  }
}

@Component({
  selector: 'cc-loading',
  template: '<div><i></i></div>',
  host: { role: 'status', 'aria-label': '加载中' },
  styles: `
    :host {
      position: fixed;
      inset: 0;
      z-index: 50000;
      display: grid;
      place-items: center;
      touch-action: none;
    }
    :host(.reads) {
      pointer-events: none;
    }
    :host([hidden]) {
      display: none;
    }
    /* Messages stand in the middle. */
    div {
      translate: 0 -72px;
      padding: 18px;
      border-radius: 14px;
      background: var(--toast);
      animation: cc-loading-in 0.2s 0.25s both;
    }
    i {
      display: block;
      width: 40px;
      height: 40px;
      box-sizing: border-box;
      border: 4px solid #fff;
      border-left-color: transparent;
      border-radius: 50%;
      animation: cc-loading-turn 0.75s linear infinite;
    }
    @keyframes cc-loading-turn {
      to {
        transform: rotate(1turn);
      }
    }
    @keyframes cc-loading-in {
      from {
        opacity: 0;
      }
    }
  `,
})
export class LoadingComponent {
  constructor() {
    inject(LoadingOverlay).showOn(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement);
  }
}
