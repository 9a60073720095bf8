/*
 * Runs the real reducers and effects of the detail and trend slices against a provider whose
 * answers the tests give by hand. Each request is recorded with its own Subject, so a test can
 * leave it open, answer it late or let it fail while other actions come in between. Draws are
 * announced through the push provider, and the tests then compare the requests still running and
 * the rows held.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { PAGE_SIZE } from '../../core/constants';
import type { OpenCode, IssueInfo } from '../../core/issue-info';
import { UtilProvider } from '../../core/util.provider';
import { WsProvider } from '../../root/push/ws.provider';
import { OpenCodeProvider } from '../../services/open-code.provider';
import { OpenCodeTrendActions } from '../open-code-trend/actions';
import { OpenCodeTrendEffects } from '../open-code-trend/effects';
import { openCodeTrendReducer } from '../open-code-trend/reducer';
import { getOpenCodeDetailState, getOpenCodeTrendState } from '../slices';
import { OpenCodeDetailActions } from './actions';
import { OpenCodeDetailEffects } from './effects';
import { openCodeDetailReducer } from './reducer';

/**
 * The query as the provider receives it.
 */
interface Asked {
  lotteryID: string;
  page: number;
  pageSize: number;
}

describe('the draws of one lottery', () => {
  let store: Store;
  // In the order they were asked, finished and cancelled ones included; emptied before each test.
  let requests: { asked: Asked; answer: Subject<ApiResponse<OpenCode[]>> }[];
  const scrollToComplete = vi.fn();

  const detail = () => store.selectSignal(getOpenCodeDetailState)();
  const trend = () => store.selectSignal(getOpenCodeTrendState)();
  // Without a size the key is still there but undefined, and the reducer falls back to PAGE_SIZE.
  const load = (lotteryID: string, pageSize?: number) =>
    store.dispatch(OpenCodeDetailActions.Load({ lotteryID, lotteryName: `${lotteryID}彩`, pageSize }));
  const append = () => store.dispatch(OpenCodeDetailActions.AppendPage());
  const drawn = (lotteryID: string) => TestBed.inject(WsProvider).updateIssueInfo.next({ lottery: { lotteryID } } as IssueInfo);
  // A Subject is observed only while someone is subscribed, so requests that were answered or
  // cancelled drop out here.
  const running = () => requests.filter(({ answer }) => answer.observed).map(({ asked }) => asked);

  /** Answers the oldest running request for that lottery; a row says where it came from. */
  function answer(lotteryID: string, totalPage = 3): void {
    // Throws further down when no such request is running, so each call also checks that the
    // lottery was really asked for.
    const request = requests.find(({ asked, answer }) => answer.observed && asked.lotteryID === lotteryID);
    // Page 2 of lottery a gives the row a-2.
    const issueNO = `${lotteryID}-${request!.asked.page}`;
    request!.answer.next({ success: true, items: [{ issueNO, openCode: '1,2,3' } as OpenCode], errorMessage: '', totalPage });
    request!.answer.complete();
  }
  const rows = () => detail().openCodeDetail.map(({ issueNO }) => issueNO);

  beforeEach(() => {
    requests = [];
    scrollToComplete.mockClear();
    // Records the call at once, but answers nothing until the test does.
    const getOpenCodeHistList = (asked: Asked) => {
      const answer = new Subject<ApiResponse<OpenCode[]>>();
      requests.push({ asked, answer });
      return answer;
    };
    // Only the provider and the utilities are replaced: the network counts as present and the
    // loading indicator does nothing, while scrollToComplete is watched.
    TestBed.configureTestingModule({
      providers: [
        provideStore({ openCodeDetail: openCodeDetailReducer, openCodeTrend: openCodeTrendReducer }),
        provideEffects(OpenCodeDetailEffects, OpenCodeTrendEffects),
        { provide: OpenCodeProvider, useValue: { getOpenCodeHistList } },
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined, scrollToComplete } },
      ],
    });
    store = TestBed.inject(Store);
  });

  it('are refreshed by a draw of that lottery alone, with the page size last asked for', () => {
    // Nothing is held yet, so this draw asks for nothing, as the empty list below confirms.
    drawn('a');
    load('a', 30);
    answer('a');
    drawn('b');
    expect(running()).toEqual([]);
    drawn('a');
    expect(running()).toEqual([{ lotteryID: 'a', page: 1, pageSize: 30 }]);
    // Takes the place of the refresh still running: one request is left, and its size is the
    // default again because none was given.
    load('a');
    expect(running()).toEqual([{ lotteryID: 'a', page: 1, pageSize: PAGE_SIZE }]);
  });

  it('never stand under the name of the lottery chosen after it, not even when one is drawn meanwhile', () => {
    load('a');
    answer('a');
    load('b');
    // Lottery a is still held, so its draw sets off a refresh. That ends the load of b, but asks
    // for the wanted lottery, b, and takes its name from there too.
    drawn('a');
    answer('b');
    expect(running()).toEqual([]);
    expect(detail()).toMatchObject({ lotteryID: 'b', lotteryName: 'b彩', openCodeDetail: [{ issueNO: 'b-1' }] });
  });

  it('go on with the lottery that is held when the one chosen after it cannot be had', () => {
    load('a');
    answer('a');
    load('b');
    // The refusal clears what was wanted and leaves the state alone: a stays held with page 1 of
    // 3, so more can be loaded.
    requests.at(-1)!.answer.next({ success: false, errorMessage: '维护中' } as ApiResponse<OpenCode[]>);
    expect(detail()).toMatchObject({ lotteryID: 'a', totalPage: 3, enabled: true });
    // With nothing wanted any more, the refresh falls back to the lottery named in its own
    // payload.
    drawn('a');
    expect(running().at(-1)).toMatchObject({ lotteryID: 'a' });
  });

  it('do not reach the page that comes after theirs', () => {
    load('a');
    // Leaves while the first page is still on its way: the request is cancelled and the state goes
    // back to its start.
    store.dispatch(OpenCodeDetailActions.RevertPage());
    expect(running()).toEqual([]);
    expect(detail()).toMatchObject({ lotteryID: null, lotteryName: null, openCodeDetail: [], enabled: false });
  });

  it('grow page by page; one that failed is asked for again', () => {
    load('a');
    answer('a');
    append();
    // The failure ends the scroll indicator but must not use up the page number.
    requests.at(-1)!.answer.error(new Error('lost'));
    expect(scrollToComplete).toHaveBeenCalledOnce();
    append();
    // The row a-2 proves that page 2 was asked for again and not page 3.
    answer('a');
    expect(rows()).toEqual(['a-1', 'a-2']);
    expect(detail().enabled).toBe(true);
    append();
    answer('a');
    expect(rows()).toEqual(['a-1', 'a-2', 'a-3']);
    // Page 3 of 3 has arrived, so there is nothing more to load.
    expect(detail().enabled).toBe(false);
  });

  it('stay where they are when new ones come on top, and go on behind the last', () => {
    /** The server's, newest first. */
    const draws = ['5', '4', '3', '2', '1'];
    // Cuts the page out of the list as it stands when the answer is given: page 2 of size 2 is
    // slice(2, 4), which is 3 and 2 at first.
    const arrive = () => {
      const { asked, answer } = requests.at(-1)!;
      const items = draws.slice((asked.page - 1) * 2, asked.page * 2).map((issueNO) => ({ issueNO, openCode: '1,2,3' }) as OpenCode);
      answer.next({ success: true, items, errorMessage: '', totalPage: Math.ceil(draws.length / 2) });
      answer.complete();
    };
    load('a', 2);
    arrive();
    append();
    arrive();
    expect(rows().join('')).toBe('5432');
    // Shifts all pages by one: page 1 is now 6 and 5. The 5 is held already, so only the 6 is put
    // on top and the older rows stay.
    draws.unshift('6');
    drawn('a');
    arrive();
    expect(rows().join('')).toBe('65432');
    // Page 3 is now 2 and 1; the 2 is held already, so only the 1 is added.
    append();
    arrive();
    expect(rows().join('')).toBe('654321');
    expect(detail().enabled).toBe(false);

    // Without a connection so many were missed that there is a gap.
    draws.unshift('9', '8', '7');
    // Page 1 is now 9 and 8, and neither is held. The 7 between them and the 6 would be lacking,
    // so the list starts anew, and the next page brings 7 and 6.
    drawn('a');
    arrive();
    expect(rows().join('')).toBe('98');
    append();
    arrive();
    expect(rows().join('')).toBe('9876');
    // Another lottery's have the same numbers.
    load('b', 2);
    // The 9 and 8 of b match numbers held for a, yet they must not join those rows: the change of
    // lottery starts the list at page 1.
    arrive();
    expect(rows().join('')).toBe('98');
    expect(detail()).toMatchObject({ lotteryID: 'b', page: 1, enabled: true });
  });

  it('drop a next page that a new draw has moved', () => {
    load('a');
    answer('a');
    drawn('a');
    // Two requests are running now: the refresh for page 1 and this one for page 2.
    append();
    // Answers the older one, the refresh. Its LoadSuccess drops the next page, whose rows may have
    // shifted, and scrollToComplete is still called once.
    answer('a');
    expect(rows()).toEqual(['a-1']);
    expect(running()).toEqual([]);
    expect(scrollToComplete).toHaveBeenCalledOnce();
  });

  it('become trend tables that follow each draw and keep the chosen table', () => {
    // The detail slice holds no lottery in this test, so the requests seen here belong to the
    // trend alone.
    const query = { lotteryID: 'a', lotteryGroupID: 'dp3d', pageSize: 100 };
    store.dispatch(OpenCodeTrendActions.Load({ ...query, pageSize: 30 }));
    answer('a');
    store.dispatch(OpenCodeTrendActions.SelectTrendType(2));
    // Another size for the same lottery; it is still unanswered when the draw comes, and one
    // request with 100 remains.
    store.dispatch(OpenCodeTrendActions.Load(query));
    drawn('a');
    expect(running()).toEqual([{ lotteryID: 'a', page: 1, pageSize: 100 }]);
    answer('a');
    // The choice of table 2 outlasts both the new load and the refresh.
    expect(trend()).toMatchObject({ ...query, trendType: 2 });
    expect(trend().trendTypes).toHaveLength(3);
  });
});
