import { ApplicationRef, DestroyRef, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { filter } from 'rxjs';
import { beforeChange } from '../core/before-change';
import { LoadingOverlay } from '../core/loading-overlay';
import { PageStack } from '../core/nav/page-stack';
import { openWindows, windows } from '../core/open-windows';
import { ToRead, issueIsComing } from '../core/to-read';
import { PageViews } from './nav/page-views';
import { endSlide } from './nav/slide-page-transition';
import { press } from './press';

const NEAR = 40;
const DOUBLE = 300;
/** Whoever still taps on where a page has been opened does so at least this often. */
const HURRY = 600;
/** How long a member needs to read what has come under the finger, or to see that the same button is another row's. */
const READING = 1000;
/** Buttons that send something off. */
const SENDS = '[app-reads], [app-debounce-click]';

/** Where the buttons lay before something arrived: for a while after that was seen, a finger there still means them. */
interface Arrival {
  seen: number;
  /** The member waits for it: they look where it puts things. */
  awaited: boolean;
  lays: Lay[];
}

interface Lay {
  button: Element;
  /** In the window. */
  place: DOMRect;
  /** On its page, however that is scrolled. */
  spot: string;
  patience: number;
}

/**
 * Decides whether a tap counts. A second one on the same spot is one too many when something else has come there, or is
 * on its way; any other counts. Nothing can be pressed under a running change, and nothing by key behind a dialog.
 *
 * Where the same button stays and only means something else now, it names what it depends on: `ToRead`.
 */
@Injectable({ providedIn: 'root' })
export class Taps {
  private readonly app = inject(ApplicationRef);
  private readonly overlay = inject(LoadingOverlay);
  private readonly stack = inject(PageStack);
  private readonly store = inject(Store);
  private readonly views = inject(PageViews);
  private readonly toRead = inject(ToRead);
  private readonly destroyRef = inject(DestroyRef);
  /** The last tap that counted, whether it was one more on its spot, and the last that was refused since. */
  private last?: { tap: MouseEvent; button: Element; oneMore: boolean; refused?: MouseEvent };
  private arrivals: Arrival[] = [];
  /** When the finger came down. */
  private down = 0;

  watch(): void {
    const listen = <T extends Event>(type: string, counts: (event: T) => boolean) =>
      document.addEventListener(
        type,
        (event) => {
          if (counts(event as T)) return;
          event.preventDefault();
          event.stopPropagation();
        },
        { capture: true },
      );
    const touched = ({ target }: Event) => {
      beforeChange.next(target as Element);
      return true;
    };
    listen('pointerdown', (event) => {
      this.down = event.timeStamp;
      return touched(event);
    });
    // An amount on its way, or in question, would be shown as another one.
    listen('beforeinput', (event) => {
      const { activeElement } = document;
      return touched(event) && !this.overlay.covers && document.activeElement === activeElement;
    });
    // Ionic closes windows by it, also while something is changed there.
    listen('keydown', ({ key }: KeyboardEvent) => key !== 'Escape' || !this.overlay.blocks);
    listen('click', (tap: MouseEvent) => this.counts(tap));
    // On a slow phone several come before the next redraw: each goes on from what the one before it has changed.
    for (const type of ['click', 'input', 'keydown']) document.addEventListener(type, () => this.app.tick());
    const arrives = beforeChange.pipe(filter((touched) => touched === null));
    arrives.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(() => {
      // Nobody taps there, and nothing is drawn; nor has anybody read a page that still slides in.
      if (document.hidden || this.stack.waiting > 0) return;
      const now = performance.now();
      // Of a list of hundreds only what is in sight can be meant, and only there it costs little to look.
      const near = [...document.querySelectorAll('.far')].filter((rows) => isInSight(rows.getBoundingClientRect()));
      const buttons = [document.querySelectorAll('button:not(.far *)'), ...near.map((rows) => rows.querySelectorAll('button'))];
      const shown = buttons.flatMap((some) => [...some]).filter((button) => button.checkVisibility());
      // What the member has just unfolded moves by itself.
      const awaited = this.overlay.shown || unfolds();
      const lays = shown.flatMap((button) => {
        const place = button.getBoundingClientRect();
        if (!isInSight(place)) return [];
        // The finger is still there, be it from a dialog that lay over it.
        const patience = this.last && contains(place, this.last.tap) ? READING : DOUBLE;
        return [{ button, place, spot: spotOf(button), patience }];
      });
      const arrival = { seen: Infinity, awaited, lays };
      this.arrivals = [...this.arrivals.filter(({ seen }) => now - seen < READING), arrival];
      // A slow phone draws late. The second frame begins when the first one can be seen, with what was tapped meanwhile.
      requestAnimationFrame(() =>
        requestAnimationFrame((seen) => {
          arrival.seen = seen;
          arrival.awaited ||= unfolds();
        }),
      );
    });
  }

  private counts(tap: MouseEvent): boolean {
    const target = tap.target as Element;
    const button = target.closest('button') ?? target;
    // A slow phone hears late what was tapped under the overlay.
    const covered = this.overlay.covers || tap.timeStamp < this.overlay.covered || (isKey(tap) && isCovered(target));
    const began = isFinger(tap) ? this.down : tap.timeStamp;
    const unread = target
      .closest('[app-reads]')
      ?.getAttribute('app-reads')
      ?.split(' ')
      .find((what) => this.toRead.tooSoon(what, began));
    if (covered || unread || this.meantAnother(tap, button) || this.isSecond(tap, button)) {
      if (this.last) this.last.refused = tap;
      if (unread === 'issue' && !covered) this.store.dispatch(issueIsComing());
      return false;
    }
    const before = this.last?.tap;
    const oneMore = before !== undefined && distance(tap, before) < NEAR && tap.timeStamp - before.timeStamp < READING;
    this.last = { tap, button, oneMore };
    if (this.stack.waiting === 0 || !target.closest('ion-nav, ion-modal')) return true;
    // Whoever taps another button while a page's code is on its way has changed their mind: on a dead line it may not come.
    if (this.views.awaited) return button.matches('button') && this.views.giveUp();
    if (!isKey(tap)) void this.pass(tap);
    return false;
  }

  private isSecond(tap: MouseEvent, button: Element): boolean {
    if (!this.last) return false;
    const { tap: first, button: pressed, oneMore, refused } = this.last;
    // A dialog gives one answer.
    if (pressed.matches('button') && pressed.closest('ion-alert, ion-action-sheet')?.contains(button)) return true;
    const before = refused ?? first;
    const near = isKey(tap) ? isKey(before) : isFinger(tap) && isFinger(before) && distance(tap, before) < NEAR;
    if (this.stack.waiting > 0) return near || button === pressed;
    // However soon the answer came, a burst asks for one change.
    const repeats = this.overlay.changed >= first.timeStamp && button === pressed;
    const patience = isFinger(tap) ? this.patience(button, pressed, oneMore) : DOUBLE;
    const goesOn = near && tap.timeStamp - before.timeStamp < patience;
    return goesOn && (refused !== undefined || repeats || hasGone(pressed, first));
  }

  /** A burst must not answer the question whether to pay again, nor a second tap pay in what has come under it. */
  private patience(button: Element, pressed: Element, burst: boolean): number {
    if (burst && button.closest('ion-alert')) return READING;
    const opened = [button.closest('ion-modal'), button.closest('.ion-page')].find((around) => around && !around.contains(pressed));
    if (!opened || !button.matches(SENDS)) return DOUBLE;
    return opened.matches('ion-modal') ? READING : HURRY;
  }

  /** The finger was on its way to what lay there before the rows moved. */
  private meantAnother(tap: MouseEvent, button: Element): boolean {
    if (!isFinger(tap)) return false;
    const { width } = button.getBoundingClientRect();
    return this.arrivals.some((arrival) => {
      const since = tap.timeStamp - arrival.seen;
      // Whoever has tapped since then may have moved the rows, and has seen them.
      if (this.last && this.last.tap.timeStamp > arrival.seen) return false;
      const own = arrival.lays.find((lay) => lay.button === button);
      if (own && contains(own.place, tap)) return false;
      const meant = arrival.lays.find((lay) => {
        if (!contains(lay.place, tap) || !isOnPageOf(lay.button, button) || wasScrolled(lay, tap)) return false;
        // The same button of another row looks as if nothing had moved, and may have been drawn anew. Else rows are equally wide.
        if (button.isEqualNode(lay.button)) return since < lay.patience && rowOf(button) !== rowOf(lay.button);
        return since < DOUBLE && !arrival.awaited && lay.place.width === width && [lay, own].some(hasMoved);
      });
      if (!meant) return false;
      // Whoever goes on tapping there hasn't seen it yet.
      arrival.seen = Math.max(arrival.seen, tap.timeStamp);
      meant.patience = READING;
      return true;
    });
  }

  /** Whoever taps on a page that still slides in knows what will lie there. */
  private async pass(tap: MouseEvent): Promise<void> {
    const { clientX, clientY } = tap;
    while (this.stack.waiting > 0) {
      endSlide();
      await new Promise(requestAnimationFrame);
    }
    const target = (isFinger(tap) ? document.elementFromPoint(clientX, clientY) : tap.target) as HTMLElement | null;
    this.last = undefined;
    target?.focus();
    press(target, tap);
  }
}

const isFinger = ({ detail }: MouseEvent) => detail > 0;
const isKey = (tap: MouseEvent) => tap.isTrusted && !isFinger(tap);
const distance = (tap: MouseEvent, other: MouseEvent) => Math.hypot(tap.clientX - other.clientX, tap.clientY - other.clientY);

const contains = ({ left, right, top, bottom }: DOMRect, { clientX: x, clientY: y }: MouseEvent) =>
  left <= x && x < right && top <= y && y < bottom;

const isInSight = ({ top, bottom }: DOMRect) => bottom >= 0 && top <= innerHeight;

const rowOf = (button: Element) => button.closest('.card')?.textContent;

function isOnPageOf(other: Element, button: Element): boolean {
  const page = other.closest('.ion-page');
  return !page || page.contains(button);
}

const hasMoved = (lay?: Lay) => lay !== undefined && lay.button.checkVisibility() && spotOf(lay.button) !== lay.spot;

/** Away from the finger, and by the member. */
const wasScrolled = ({ button, spot }: Lay, tap: MouseEvent) =>
  button.checkVisibility() && spotOf(button) === spot && !contains(button.getBoundingClientRect(), tap);

const unfolds = () =>
  document.getAnimations?.().some((animation) => /height|grid/.test((animation as CSSTransition).transitionProperty)) ?? false;

function spotOf(button: Element): string {
  let [x, y] = [0, 0];
  for (let part = button as HTMLElement | null; part; part = part.offsetParent as HTMLElement | null) {
    x += part.offsetLeft;
    y += part.offsetTop;
  }
  return `${x} ${y}`;
}

const hasGone = (pressed: Element, tap: MouseEvent) =>
  isKey(tap) ? !pressed.checkVisibility() : !pressed.contains(document.elementFromPoint(tap.clientX, tap.clientY));

/** What lies over everything else stops fingers by itself, but not the keyboard. */
const isCovered = (target: Element) => (openWindows().at(-1) ?? null) !== target.closest(windows);
