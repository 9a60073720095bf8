/*
 * Keeps the view state of the referral promotion in two signals that its template can read:
 * whether the rule details are open, and the last scroll offset reported to scrollHandler. Neither
 * outlives the page.
 */
import { Component, signal } from '@angular/core';
import { IconComponent } from '../../../shared/components/icon';
import { PageComponent } from '../../../shared/components/page';

/** The referral promotion. */
@Component({
  selector: 'page-groom',
  imports: [IconComponent, PageComponent],
  templateUrl: './groom.html',
  styleUrl: './groom.scss',
})
export class GroomPage {
  protected readonly isOpenRuleDetail = signal(false);
  protected readonly scrollTop = signal(0);

  protected openRuleDetail(): void {
    this.isOpenRuleDetail.set(true);
  }

  protected closeRuleDetail(): void {
    this.isOpenRuleDetail.set(false);
  }

  protected scrollHandler(offset: number): void {
    this.scrollTop.set(offset);
  }
}
