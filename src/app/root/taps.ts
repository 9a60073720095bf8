import { ApplicationRef, Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { beforeChange } from '../core/before-change';
import { isDrawn } from '../core/helpers/drawn';
import { LoadingOverlay } from '../core/loading-overlay';
import { PageStack } from '../core/nav/page-stack';
import { openWindows, windows } from '../core/open-windows';
import { BURST, GLANCE, READING, ToRead, issueIsComing } from '../core/to-read';
import { PageViews } from './nav/page-views';
import { endSlide } from './nav/slide-page-transition';
import { press } from './press';

/** Buttons that place, pay or send something. */
const SENDS = '[app-reads], [app-debounce-click]';

/**
 * Decides whether a tap counts: only if the member could have read before it what the button does now. That takes time
 * after the overlay has lifted, after what the button reads has changed (`ToRead`), and after a tap that has put it under the
 * finger. Whoever taps too soon has to rest as long.
 *
 * Pages do nothing for this. Only a button that stays in its place and does something else from now on has to say so, and one
 * that pays or deletes a row, as rows may have moved. Whoever opens the wrong one goes back.
 */
@Injectable({ providedIn: 'root' })
export class Taps {
  private readonly app = inject(ApplicationRef);
  private readonly overlay = inject(LoadingOverlay);
  private readonly stack = inject(PageStack);
  private readonly store = inject(Store);
  private readonly toRead = inject(ToRead);
  private readonly views = inject(PageViews);
  /** The last tap that counted, and whether it followed soon on another one in the same place. */
  private last?: { tap: MouseEvent; button: Element; oneMore: boolean };
  /** The last one since then that came too soon. */
  private refused?: MouseEvent;
  /** When the finger came down. */
  private down = 0;
  /** The button that it came down on, unless a page was sliding. */
  private meant: Element | null = null;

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
      this.meant = this.stack.waiting === 0 ? (event.target as Element).closest('button') : null;
      return touched(event);
    });
    // No typing into a form that is being sent, or that a dialog asks about: it would show another amount than the one
    // sent.
    listen('beforeinput', (event) => {
      const { activeElement } = document;
      return touched(event) && !this.overlay.covers && document.activeElement === activeElement;
    });
    listen('keydown', ({ key, target }: KeyboardEvent) => {
      beforeChange.next(key === 'Escape' ? null : (target as Element));
      // Ionic closes windows on Escape, even while a change in them is running.
      return key !== 'Escape' || !this.overlay.blocks;
    });
    listen('click', (tap: MouseEvent) => this.counts(tap));
    // On a slow phone several taps come before the next redraw. Each must start from what the one before it has changed, so
    // the app is redrawn after each.
    for (const type of ['click', 'input', 'keydown']) document.addEventListener(type, () => this.app.tick());
  }

  private counts(tap: MouseEvent): boolean {
    const target = tap.target as Element;
    const button = target.closest('button') ?? target;
    const covered = tap.timeStamp < this.overlay.usableSince || (isKey(tap) && isCovered(target));
    const unread = button
      .closest('[app-reads]')
      ?.getAttribute('app-reads')
      ?.split(' ')
      .find((what) => this.toRead.tooSoon(what, isFinger(tap) ? this.down : tap.timeStamp));
    if (covered || unread || tap.timeStamp < this.restsUntil(tap, button)) {
      this.refused = tap;
      if (unread === 'issue' && !covered) this.store.dispatch(issueIsComing());
      return false;
    }
    const { last } = this;
    const again = last !== undefined && isNear(tap, last.tap);
    const slides = this.stack.waiting > 0;
    // The pressed button has gone, and no other has come there yet: this one still belongs to the burst.
    if (!slides && again && hasGone(last) && !target.closest('button, label')) {
      this.refused = tap;
      return true;
    }
    const before = this.refused ?? last?.tap;
    const oneMore = before !== undefined && isNear(tap, before) && tap.timeStamp - before.timeStamp < READING;
    this.last = { tap, button, oneMore };
    this.refused = undefined;
    if (!slides || !target.closest('ion-nav, ion-modal')) return true;
    // A tap on another button while a page's code is being loaded calls that page off: on a dead line the code may never
    // come.
    if (this.views.awaited) return button.matches('button') && this.views.giveUp();
    if (!isKey(tap)) void this.pass(tap, again);
    return false;
  }

  /** Until then this tap belongs to the burst before it, and what that has changed can't have been read. */
  private restsUntil(tap: MouseEvent, button: Element): number {
    const { last, refused } = this;
    const before = refused ?? last?.tap;
    if (!before) return 0;
    // A dialog takes one answer.
    if (last?.button.matches('button') && last.button.closest('ion-alert, ion-action-sheet')?.contains(button)) return Infinity;
    const question = button.closest('ion-alert');
    // Whoever goes on elsewhere, as to the next ball, doesn't expect to be asked there whether to pay again.
    const beside = question?.contains(last?.button ?? null);
    if (question && last && isFinger(tap) && button.matches(SENDS) && (beside || !isNear(tap, last.tap))) {
      const goesOn = beside || (refused && !isNear(refused, last.tap));
      return this.overlay.usableSince + (goesOn ? READING : BURST);
    }
    const near = isKey(tap) ? isKey(before) : isFinger(tap) && isFinger(before) && isNear(tap, before);
    if (this.stack.waiting > 0) {
      if (!near && button !== last?.button) return 0;
      // Only whoever goes back page after page knows what will lie there.
      return last?.button.matches('.back') && !this.views.awaited ? before.timeStamp + BURST : Infinity;
    }
    // The last tap has put this button in the place of the one it pressed, or has sent off a change that is over already.
    const another = last && (hasGone(last) || (button === last.button && this.overlay.usableSince >= last.tap.timeStamp));
    if (!near || !(refused || another)) return 0;
    // Whoever has tapped all through a wait would pay again as the answer comes.
    if (refused && button.matches(SENDS) && tap.timeStamp < this.overlay.usableSince + READING) return Infinity;
    // It takes longer to read the question whether to pay again, and what pays on a page or in a window that has just opened,
    // or in the next row.
    const opened = question ?? (button.matches(SENDS) ? button.closest('ion-modal, .ion-page') : null);
    if (isKey(tap) || !opened || opened.contains(last?.button ?? button)) return before.timeStamp + BURST;
    const isBurst = refused !== undefined || last?.oneMore;
    const patience = question ? (isBurst ? READING : BURST) : opened.closest('ion-modal') ? READING : GLANCE;
    return Math.max(before.timeStamp, this.overlay.usableSince) + patience;
  }

  /**
   * A tap while a page slides in means what will lie there. The slide is ended at once, and the tap passed on, unless it
   * lay on another button of that page (on a slow phone a slide stands still for a while), or on any before the slide began.
   */
  private async pass(tap: MouseEvent, again: boolean): Promise<void> {
    const { clientX, clientY } = tap;
    const meant = isFinger(tap) ? this.meant : null;
    const seen = meant ?? (tap.target as Element).closest('button');
    while (this.stack.waiting > 0) {
      endSlide();
      await new Promise(requestAnimationFrame);
    }
    const target = (isFinger(tap) ? document.elementFromPoint(clientX, clientY) : tap.target) as HTMLElement | null;
    // What pays there can't have been read.
    if (target?.closest('[app-reads]')) return void (this.refused = tap);
    this.last = this.refused = undefined;
    if (seen && !seen.contains(target) && (meant || target?.closest('.ion-page')?.contains(seen))) return;
    // Back once too often.
    if (again && !target?.closest('.back')) return;
    target?.focus();
    press(target, tap, tap.timeStamp);
  }
}

const isFinger = ({ detail }: MouseEvent) => detail > 0;
const isKey = (tap: MouseEvent) => tap.isTrusted && !isFinger(tap);
const isNear = (tap: MouseEvent, other: MouseEvent) => Math.hypot(tap.clientX - other.clientX, tap.clientY - other.clientY) < 40;

/** Another button lies now where this one was pressed, or none. */
const hasGone = ({ tap, button }: { tap: MouseEvent; button: Element }) =>
  isKey(tap) ? !isDrawn(button) : !button.contains(document.elementFromPoint(tap.clientX, tap.clientY));

/** The topmost window keeps fingers off what lies behind it, but not the keyboard. */
const isCovered = (target: Element) => (openWindows().at(-1) ?? null) !== target.closest(windows);
