import { Injectable } from '@angular/core';
import { showPrompt } from './app-actions';

/** The answer to a tap that came before the issue could be read. */
export const issueIsComing = () => showPrompt('当前期号加载中，请稍候再试！');

/** Taps that follow each other more slowly aren't one burst: the member looks in between. */
const BURST = 450;

/**
 * For buttons that stay in their place and do something else from now on: a bet goes to the next issue, or costs another
 * amount. Whoever taps before that can be read means what the button did before.
 *
 * So the code that makes the change says `changed('stake', 700)`, and the button, or what lies around it, names what it
 * depends on: `<button app-reads="stake">`. Then taps that come too soon don't reach it. An effect that is asked in other
 * ways, too, asks `goesOn('deposit')`.
 */
@Injectable({ providedIn: 'root' })
export class ToRead {
  private readonly changes = new Map<string, { asked: number; patience: number; readable: number }>();

  /**
   * The change can be read once it is drawn, which a slow phone does late. `patience` adds milliseconds for what takes a
   * moment to read.
   */
  changed(what: string, patience = 0): void {
    const change = { asked: performance.now(), patience, readable: Infinity };
    this.changes.set(what, change);
    requestAnimationFrame(() => setTimeout(() => (change.readable = performance.now() + patience)));
  }

  /** A tap that comes too soon holds up the rest of its burst. */
  tooSoon(what: string, tapped: number): boolean {
    const change = this.changes.get(what);
    if (!change || tapped >= change.readable) return false;
    change.readable = Math.max(change.readable, tapped + Math.min(change.patience, BURST));
    return true;
  }

  /**
   * Whether the same is asked for again and again since the change. Counts from the change itself: while another app lies
   * over this one nothing is drawn, but time passes.
   */
  goesOn(what: string): boolean {
    const change = this.changes.get(what);
    const now = performance.now();
    if (!change || now - change.asked >= change.patience) return false;
    change.asked = now;
    return true;
  }
}
