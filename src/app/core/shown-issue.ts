import { Injectable } from '@angular/core';
import { showPrompt } from './app-actions';

/** What who bets on an issue is told that doesn't stand there yet. */
export const issueIsComing = () => showPrompt('当前期号加载中，请稍候再试！');

/** The issue that can be bet on, as the member sees it: a slow phone draws it late, and hears late what was tapped before. */
@Injectable({ providedIn: 'root' })
export class ShownIssue {
  since = -Infinity;

  drawn(): void {
    this.since = Infinity;
    requestAnimationFrame(() => setTimeout(() => (this.since = performance.now())));
  }
}
