import { Injectable } from '@angular/core';
import { showPrompt } from './app-actions';

/** Taps that follow each other within this time are one burst. */
export const BURST = 300;
/** How long it takes to see what has come where one is looking. */
export const GLANCE = 600;
/** How long it takes to notice a change that nobody expects, and to read it. */
export const READING = 1000;

/** The answer to a tap that came before the issue could be read. */
export const issueIsComing = () => showPrompt('当前期号加载中，请稍候再试！');

/**
 * For buttons that stay in their place and do something else from now on: a bet goes to the next issue, or costs another
 * amount. Whoever taps before that can be read means what the button did before.
 *
 * So the code that makes the change says `changed('stake', GLANCE)`, and the button, or what lies around it, names what it
 * depends on: `<button app-reads="stake">`. Then taps that come too soon don't reach it.
 */
@Injectable({ providedIn: 'root' })
export class ToRead {
  private readonly changes = new Map<string, { readable: number }>();

  /** A change can be read some time after it is drawn, which a slow phone does late. */
  changed(what: string, patience = 0): void {
    const change = { readable: Infinity };
    this.changes.set(what, change);
    requestAnimationFrame(() => setTimeout(() => (change.readable = performance.now() + patience)));
  }

  tooSoon(what: string, tapped: number): boolean {
    return tapped < (this.changes.get(what)?.readable ?? 0);
  }
}
