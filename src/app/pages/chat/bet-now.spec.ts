/*
 * Renders the bar for a draw of 4,3,5 in the group pcdd and expects the sum 12 behind the numbers.
 * Spaces are removed first, so the template's layout does not matter.
 */
import { TestBed } from '@angular/core/testing';
import { BetNowComponent } from './bet-now';

it('shows the sum of a sum game behind its numbers', () => {
  const bar = TestBed.createComponent(BetNowComponent);
  bar.componentRef.setInput('issueInfo', {
    lottery: { lotteryID: 'xy28', lotteryGroupID: 'pcdd', lotteryName: '幸运28' },
    issue: { issueNO: '1', openCode: '4,3,5', lotteryID: 'xy28' },
    openCodes: [],
  });
  bar.detectChanges();
  expect(bar.nativeElement.querySelector('cc-drawn-codes').textContent.replace(/\s/g, '')).toBe('4+3+5=12');
});
