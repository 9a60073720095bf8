/*
 * Runs ComingIssue against the real issue-info effects and reducers, with a lottery provider whose
 * answers the test gives by hand.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { UtilProvider } from '../../core/util.provider';
import { LotteryProvider } from '../../services/lottery.provider';
import { addOrdersReducer } from '../add-orders/reducer';
import { IssueInfoActions } from '../issue-info/actions';
import { IssueInfoEffects } from '../issue-info/effects';
import { issueInfoReducer } from '../issue-info/reducer';
import { ComingIssue } from './coming-issue';

it('is asked for again by the member who waits for it, but not while it is on its way', () => {
  // One Subject per request. The length of this list is the number of requests so far, and
  // asked[0] and asked[1] are the first and second of them, to be failed or answered when the test
  // chooses.
  const asked: Subject<ApiResponse>[] = [];
  TestBed.configureTestingModule({
    providers: [
      provideStore({ addOrders: addOrdersReducer, issueInfo: issueInfoReducer }),
      provideEffects(IssueInfoEffects),
      { provide: UtilProvider, useValue: {} },
      { provide: LotteryProvider, useValue: { getIssueInfo: () => asked[asked.push(new Subject()) - 1] } },
    ],
  });
  const issue = TestBed.inject(ComingIssue);
  TestBed.inject(Store).dispatch(IssueInfoActions.Load('cqssc'));
  expect([issue.toBetOn('cqssc'), asked.length]).toEqual([null, 1]);

  asked[0].error(new Error('lost'));
  expect([issue.toBetOn('cqssc'), asked.length]).toEqual([null, 2]);

  const items = { lottery: { lotteryID: 'cqssc' }, nextIssue: { issueNO: '7', countDownSeconds: -1 } };
  asked[1].next({ success: true, items, errorMessage: '' } as ApiResponse);
  expect([issue.toBetOn('cqssc'), asked.length]).toEqual(['7', 2]);
});
