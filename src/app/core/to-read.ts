import { Injectable } from '@angular/core';
import { showPrompt } from './app-actions';

/** What who bets on an issue is told that doesn't stand there yet. */
export const issueIsComing = () => showPrompt('当前期号加载中，请稍候再试！');

/** Whoever taps on more slowly looks meanwhile. */
const BURST = 450;

/**
 * What a button does has changed, and whoever taps too soon means what it did before. Whoever makes the change says so:
 * `changed('stake', 700)`. The button, or what lies around it, names what it depends on: `<button app-reads="stake">`; then
 * such taps don't reach it. An effect that other taps reach asks `goesOn('deposit')`.
 */
@Injectable({ providedIn: 'root' })
export class ToRead {
  private readonly changes = new Map<string, { asked: number; patience: number; readable: number }>();

  changed(what: string, patience = 0): void {
    const change = { asked: performance.now(), patience, readable: Infinity };
    this.changes.set(what, change);
    // It can be seen when it is drawn, which a slow phone does late; some things take a moment to read, too.
    requestAnimationFrame(() => setTimeout(() => (change.readable = performance.now() + patience)));
  }

  tooSoon(what: string, tapped: number): boolean {
    const change = this.changes.get(what);
    if (!change || tapped >= change.readable) return false;
    change.readable = Math.max(change.readable, tapped + Math.min(change.patience, BURST));
    return true;
  }

  /** Whoever asks again and again hasn't looked yet. While another app lies over this one nothing is drawn, but time passes. */
  goesOn(what: string): boolean {
    const change = this.changes.get(what);
    const now = performance.now();
    if (!change || now - change.asked >= change.patience) return false;
    change.asked = now;
    return true;
  }
}
