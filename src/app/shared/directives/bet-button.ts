import { Directive, ElementRef, inject } from '@angular/core';
import { ShownIssue } from '../../core/shown-issue';

const BURST = 300;

/** Bets on the issue shown: a finger that came down while another one stood there asks for nothing, nor does the rest of its burst. */
@Directive({ selector: '[app-bet]', host: { '(pointerdown)': 'down = $event.timeStamp' } })
export class BetButtonDirective {
  private readonly issue = inject(ShownIssue);
  protected down = Infinity;
  private burstUntil = -Infinity;

  constructor() {
    // Before anybody else hears of it.
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.addEventListener('click', (tap) => this.tapped(tap), { capture: true });
  }

  private tapped(tap: MouseEvent): void {
    const at = Math.min(this.down, tap.timeStamp);
    this.down = Infinity;
    const byFinger = tap.detail > 0;
    if (!byFinger || at >= Math.max(this.issue.since, this.burstUntil)) return;
    this.burstUntil = tap.timeStamp + BURST;
    tap.preventDefault();
    tap.stopImmediatePropagation();
  }
}
