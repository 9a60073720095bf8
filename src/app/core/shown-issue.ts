import { Injectable } from '@angular/core';

/** The issue that can be bet on, as the member sees it: a slow phone draws it late, and hears late what was tapped before. */
@Injectable({ providedIn: 'root' })
export class ShownIssue {
  since = -Infinity;

  drawn(): void {
    this.since = Infinity;
    requestAnimationFrame(() => setTimeout(() => (this.since = performance.now())));
  }
}
