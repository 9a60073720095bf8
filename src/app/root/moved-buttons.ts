import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { arrives } from '../core/before-change';
import { isDrawn } from '../core/helpers/drawn';
import { LoadingOverlay } from '../core/loading-overlay';
import { PageStack } from '../core/nav/page-stack';
import { BURST, READING } from '../core/to-read';

/** Where a button lay before something arrived. */
interface Lay {
  button: Element;
  /** Its place in the window. */
  place: DOMRect;
  /** Its place on the page, which scrolling doesn't change. */
  spot: string;
}

interface Arrival {
  /** When the change could be seen. */
  seen: number;
  /** The member was waiting for the change, and sees where it puts things: a tap means what lies there now. */
  awaited: boolean;
  lays: Lay[];
}

/** An answer or a push message may move the buttons while a finger is on its way. Such a tap means what lay there before. */
@Injectable({ providedIn: 'root' })
export class MovedButtons {
  private readonly overlay = inject(LoadingOverlay);
  private readonly stack = inject(PageStack);
  private arrivals: Arrival[] = [];
  /** What else arrives before the next frame is seen together with it. */
  private noted = false;

  constructor() {
    arrives.pipe(takeUntilDestroyed()).subscribe(() => this.note());
  }

  /**
   * How long it takes to notice that this button has come under the finger. 0: the tap means it. `isNext`: it looks like the
   * one that was tapped there before, and belongs to another row.
   */
  hides(button: Element, tap: MouseEvent, last?: MouseEvent, isNext = false): number {
    const { width } = button.getBoundingClientRect();
    for (const { seen, awaited, lays } of this.arrivals) {
      const own = lays.find((lay) => lay.button === button);
      // After another tap the member has seen the new places, or has moved the rows by that tap.
      if ((last && last.timeStamp > seen) || (own && contains(own.place, tap))) continue;
      if (isNext && tap.timeStamp - seen < READING) return READING;
      for (const lay of lays.filter((each) => contains(each.place, tap) && isOnPageOf(each.button, button) && !wasScrolled(each, tap))) {
        // The same button of another row looks as if nothing had moved, most of all where the finger still is. Different
        // buttons only count as rows of one list if they are equally wide.
        const same = button.isEqualNode(lay.button);
        const patience = same && last && contains(lay.place, last) ? READING : BURST;
        const another = same ? rowOf(button) !== rowOf(lay.button) : !awaited && lay.place.width === width && [lay, own].some(hasMoved);
        if (another && tap.timeStamp - seen < patience) return same ? READING : BURST;
      }
    }
    return 0;
  }

  private note(): void {
    // Nothing to note while the app is hidden, or while a page slides in that nobody has read yet.
    if (this.noted || document.hidden || this.stack.waiting > 0) return;
    this.noted = true;
    const now = performance.now();
    // Of long lists (`.far`), only the blocks in sight are searched: looking through hundreds of rows would take too long.
    const near = [...document.querySelectorAll('.far')].filter((rows) => isInSight(rows.getBoundingClientRect()));
    const buttons = [document.querySelectorAll('button:not(.far *)'), ...near.map((rows) => rows.querySelectorAll('button'))];
    const lays = buttons
      .flatMap((some) => [...some])
      .map((button) => ({ button, place: button.getBoundingClientRect(), spot: spotOf(button) }))
      .filter(({ place }) => place.width > 0 && isInSight(place));
    // Something that the member has just unfolded is still moving: that counts as awaited, too.
    const arrival = { seen: Infinity, awaited: this.overlay.seen || unfolds(), lays };
    this.arrivals = [...this.arrivals.filter(({ seen }) => now - seen < READING), arrival];
    // The change can be seen when the second frame begins. On a slow phone that is late, and taps made meanwhile are heard
    // only then.
    requestAnimationFrame(() => {
      this.noted = false;
      requestAnimationFrame((seen) => {
        arrival.seen = seen;
        arrival.awaited ||= unfolds();
      });
    });
  }
}

const contains = ({ left, right, top, bottom }: DOMRect, { clientX: x, clientY: y }: MouseEvent) =>
  left <= x && x < right && top <= y && y < bottom;

const isInSight = ({ top, bottom }: DOMRect) => bottom >= 0 && top <= innerHeight;

export const rowOf = (button: Element) => button.closest('.card')?.textContent;

const unfolds = () =>
  document.getAnimations?.().some((animation) => /height|grid/.test((animation as CSSTransition).transitionProperty)) ?? false;

/** What lies beneath a window doesn't stand for what lies in it. */
const isOnPageOf = (other: Element, button: Element) => other.closest('.ion-page')?.contains(button) ?? true;

const hasMoved = (lay?: Lay) => lay !== undefined && isDrawn(lay.button) && spotOf(lay.button) !== lay.spot;

/** The button has kept its place on the page, but not in the window: the member has scrolled it away. */
const wasScrolled = (lay: Lay, tap: MouseEvent) =>
  isDrawn(lay.button) && !hasMoved(lay) && !contains(lay.button.getBoundingClientRect(), tap);

function spotOf(button: Element): string {
  let [x, y] = [0, 0];
  for (let part = button as HTMLElement | null; part; part = part.offsetParent as HTMLElement | null) {
    x += part.offsetLeft;
    y += part.offsetTop;
  }
  return `${x} ${y}`;
}
