/*
 * Shows an issue number beside a countdown. The number is an input from the parent, while the time
 * arrives as finished text in ISSUE_COUNTDOWN_EVENT, so the two change independently of each
 * other.
 */
import { Component, input, signal } from '@angular/core';
import { ISSUE_COUNTDOWN_EVENT, listen } from '../../core/app-events';

/** The issue that the chase begins with, and how long it is on sale. */
@Component({
  selector: 'add-order-header',
  template: `
    <span>当前期号: {{ issueNO() }}</span>
    <span
      >投注截止时间: <b>{{ displayTime() }}</b></span
    >
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      gap: 0 8px;
      padding: 10px 16px;
      font-size: 13px;
      white-space: nowrap;
      color: var(--text-2);
    }
    b {
      color: var(--brand-text);
    }
  `,
})
export class AddOrderHeaderComponent {
  readonly issueNO = input<string | null>();
  /**
   * Stays empty until the first countdown event after creation.
   */
  protected readonly displayTime = signal('');

  constructor() {
    listen(ISSUE_COUNTDOWN_EVENT, ({ displayTime }) => this.displayTime.set(displayTime));
  }
}
