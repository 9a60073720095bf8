import { Injectable } from '@angular/core';
import { showPrompt } from './app-actions';

/** What who bets on an issue is told that doesn't stand there yet. */
export const issueIsComing = () => showPrompt('当前期号加载中，请稍候再试！');

/**
 * What a button does has changed, and whoever taps too soon means what it did before. Whoever makes the change says so:
 * `changed('stake', 700)`. The button names what it depends on: `<button app-reads="stake">`; then such taps don't reach
 * it. An effect that the tap has reached all the same asks `tooSoon('stake')`.
 */
@Injectable({ providedIn: 'root' })
export class ToRead {
  private readonly changes = new Map<string, { readable: number; patience: number }>();

  /** It can be seen when it is drawn, which a slow phone does late; some things take a moment to read, too. */
  changed(what: string, patience = 0): void {
    const change = { readable: Infinity, patience };
    this.changes.set(what, change);
    requestAnimationFrame(() => setTimeout(() => (change.readable = performance.now() + patience)));
  }

  /** Whoever goes on tapping hasn't read it yet. */
  tooSoon(what: string, tapped = performance.now()): boolean {
    const change = this.changes.get(what);
    if (!change || tapped >= change.readable) return false;
    change.readable = Math.max(change.readable, tapped + change.patience);
    return true;
  }
}
