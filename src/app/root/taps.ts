import { ApplicationRef, DestroyRef, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { filter } from 'rxjs';
import { beforeChange } from '../core/before-change';
import { isDrawn } from '../core/helpers/drawn';
import { LoadingOverlay } from '../core/loading-overlay';
import { PageStack } from '../core/nav/page-stack';
import { openWindows, windows } from '../core/open-windows';
import { ToRead, issueIsComing } from '../core/to-read';
import { PageViews } from './nav/page-views';
import { endSlide } from './nav/slide-page-transition';
import { press } from './press';

const NEAR = 40;
const DOUBLE = 300;
/** A tap on a page that has just opened may still belong to the burst that opened it, if it follows within this time. */
const HURRY = 600;
/** How long a member needs to read what has come under the finger. */
const READING = 1000;
/** Buttons that place, pay or send something. */
const SENDS = '[app-reads], [app-debounce-click]';

/**
 * An answer or a push message may move the buttons while a finger is on its way. So their places are noted before each
 * change: a tap that follows too soon, and was meant for another button, doesn't count.
 */
interface Arrival {
  /** When the change could be seen, or when a tap was last refused because of it. */
  seen: number;
  /** The member was waiting for the change, and sees where it puts things: a tap means what lies there now. */
  awaited: boolean;
  lays: Lay[];
}

/** Where a button lay before the change. */
interface Lay {
  button: Element;
  /** Its place in the window. */
  place: DOMRect;
  /** Its place on the page, which scrolling doesn't change. */
  spot: string;
  /** For so many milliseconds, a tap on this place still means this button. */
  patience: number;
}

/**
 * Decides whether a tap counts. A second tap on the same spot is refused when another button has come there since, or is
 * about to. While something is being changed nothing can be pressed, and behind a dialog nothing by keyboard.
 *
 * This works without help from the pages. Only a button that stays in its place and does something else from now on has to
 * say so: see `ToRead`.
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
  /**
   * The last tap that counted. `oneMore`: it followed soon on another one in the same place. `refused`: the last one that
   * didn't count since.
   */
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
    // No typing into a form that is being sent, or that a dialog asks about: it would show another amount than the one
    // sent.
    listen('beforeinput', (event) => {
      const { activeElement } = document;
      return touched(event) && !this.overlay.covers && document.activeElement === activeElement;
    });
    // Ionic closes windows on Escape, even while a change in them is running.
    listen('keydown', ({ key }: KeyboardEvent) => key !== 'Escape' || !this.overlay.blocks);
    listen('click', (tap: MouseEvent) => this.counts(tap));
    // On a slow phone several taps come before the next redraw. Each must start from what the one before it has changed, so
    // the app is redrawn after each.
    for (const type of ['click', 'input', 'keydown']) document.addEventListener(type, () => this.app.tick());
    const arrives = beforeChange.pipe(filter((touched) => touched === null));
    arrives.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(() => {
      // Nothing to note while the app is hidden, or while a page slides in that nobody has read yet.
      if (document.hidden || this.stack.waiting > 0) return;
      const now = performance.now();
      // Of long lists (`.far`), only the blocks in sight are searched: looking through hundreds of rows would take too
      // long.
      const near = [...document.querySelectorAll('.far')].filter((rows) => isInSight(rows.getBoundingClientRect()));
      const buttons = [document.querySelectorAll('button:not(.far *)'), ...near.map((rows) => rows.querySelectorAll('button'))];
      // Something that the member has just unfolded is still moving: that counts as awaited, too.
      const awaited = this.overlay.shown || unfolds();
      const lays = buttons
        .flatMap((some) => [...some])
        .flatMap((button) => {
          const place = button.getBoundingClientRect();
          if (!place.width || !isInSight(place)) return [];
          // Where the last tap was, the finger still is: there a new button needs more time to be read.
          const patience = this.last && contains(place, this.last.tap) ? READING : DOUBLE;
          return [{ button, place, spot: spotOf(button), patience }];
        });
      const arrival = { seen: Infinity, awaited, lays };
      this.arrivals = [...this.arrivals.filter(({ seen }) => now - seen < READING), arrival];
      // The change can be seen when the second frame begins. On a slow phone that is late, and taps made meanwhile are
      // heard only then.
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
    // The time of the tap counts, not that of its event: a slow phone hears a tap on the overlay only after the overlay has
    // gone.
    const covered = this.overlay.covers || tap.timeStamp < this.overlay.covered || (isKey(tap) && isCovered(target));
    const began = isFinger(tap) ? this.down : tap.timeStamp;
    const unread = button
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
    // A tap on another button while a page's code is being loaded calls that page off: on a dead line the code may never
    // come.
    if (this.views.awaited) return button.matches('button') && this.views.giveUp();
    if (!isKey(tap)) void this.pass(tap);
    return false;
  }

  private isSecond(tap: MouseEvent, button: Element): boolean {
    if (!this.last) return false;
    const { tap: first, button: pressed, oneMore, refused } = this.last;
    // A dialog takes one answer: a second tap in it is refused.
    if (pressed.matches('button') && pressed.closest('ion-alert, ion-action-sheet')?.contains(button)) return true;
    const before = refused ?? first;
    const near = isKey(tap) ? isKey(before) : isFinger(tap) && isFinger(before) && distance(tap, before) < NEAR;
    if (this.stack.waiting > 0) return near || button === pressed;
    // The button has sent off a change, which is over already. Further taps of the same burst must not send it again.
    const repeats = this.overlay.changed >= first.timeStamp && button === pressed;
    const patience = isFinger(tap) ? this.patience(button, pressed, oneMore) : DOUBLE;
    const goesOn = near && tap.timeStamp - before.timeStamp < patience;
    return goesOn && (refused !== undefined || repeats || hasGone(pressed, first));
  }

  /**
   * How long after the last tap this one may still belong to it: longer where it would answer the question whether to pay
   * again, or pay on a page or in a window that has just opened.
   */
  private patience(button: Element, pressed: Element, burst: boolean): number {
    if (burst && button.closest('ion-alert')) return READING;
    const opened = [button.closest('ion-modal'), button.closest('.ion-page')].find((around) => around && !around.contains(pressed));
    if (!opened || !button.matches(SENDS)) return DOUBLE;
    return opened.matches('ion-modal') ? READING : HURRY;
  }

  /** True when the rows have moved so shortly before the tap that the finger was on its way to what lay there before. */
  private meantAnother(tap: MouseEvent, button: Element): boolean {
    if (!isFinger(tap)) return false;
    const { width } = button.getBoundingClientRect();
    return this.arrivals.some((arrival) => {
      const since = tap.timeStamp - arrival.seen;
      // After another tap the member has seen the new places, or has moved the rows by that tap.
      if (this.last && this.last.tap.timeStamp > arrival.seen) return false;
      const own = arrival.lays.find((lay) => lay.button === button);
      if (own && contains(own.place, tap)) return false;
      const meant = arrival.lays.find((lay) => {
        if (!contains(lay.place, tap) || !isOnPageOf(lay.button, button) || wasScrolled(lay, tap)) return false;
        // The same button of another row: it looks as if nothing had moved, so it takes longer to notice. Different buttons
        // only count as rows of one list if they are equally wide.
        if (button.isEqualNode(lay.button)) return since < lay.patience && rowOf(button) !== rowOf(lay.button);
        return since < DOUBLE && !arrival.awaited && lay.place.width === width && [lay, own].some(hasMoved);
      });
      if (!meant) return false;
      // The member goes on tapping, so hasn't seen the change yet: the time begins anew.
      arrival.seen = Math.max(arrival.seen, tap.timeStamp);
      meant.patience = READING;
      return true;
    });
  }

  /** A tap while a page slides in means what will lie there. The slide is ended at once, and the tap passed on. */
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

const hasMoved = (lay?: Lay) => lay !== undefined && isDrawn(lay.button) && spotOf(lay.button) !== lay.spot;

/** The button has kept its place on the page, but not in the window: the member has scrolled it away. */
const wasScrolled = ({ button, spot }: Lay, tap: MouseEvent) =>
  isDrawn(button) && spotOf(button) === spot && !contains(button.getBoundingClientRect(), tap);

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
  isKey(tap) ? !isDrawn(pressed) : !pressed.contains(document.elementFromPoint(tap.clientX, tap.clientY));

/** The topmost window keeps fingers off what lies behind it, but not the keyboard. */
const isCovered = (target: Element) => (openWindows().at(-1) ?? null) !== target.closest(windows);
