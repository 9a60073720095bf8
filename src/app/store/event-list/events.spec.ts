/*
 * Tests the event effects, reducers and selectors together in a real store, with the provider
 * replaced by requests that the test answers by hand. A test dispatches an action, answers the
 * latest request, and then looks at the actions seen, the names of the requests made, or the
 * state. Since an answer comes when the test gives it, a request can be left open, refused or
 * lost.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject, TimeoutError } from 'rxjs';
import { AppActions, showError, showSuccess } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { EventProvider, EventRecord } from '../../services/event.provider';
import { EventBetActions } from '../event-bet/actions';
import { EventBetEffects } from '../event-bet/effects';
import { eventBetReducer } from '../event-bet/reducer';
import { EventSignDetailActions } from '../event-sign-detail/actions';
import { EventSignDetailEffects } from '../event-sign-detail/effects';
import { eventSignDetailReducer } from '../event-sign-detail/reducer';
import { getEventBetState, getEventListWithPages, getEventSignDetailState } from '../selectors';
import { EventListActions } from './actions';
import { eventListReducer } from './reducer';

describe('events', () => {
  let store: Store;
  let seen: Action[];
  let requests: { name: string; answer: Subject<unknown> }[];

  beforeEach(() => {
    // Renewed for each test, so that neither actions nor requests carry over.
    [seen, requests] = [[], []];
    // Makes a provider method that notes its name and returns a subject. The request stays open
    // until the test answers it.
    const ask = (name: string) => () => {
      const answer = new Subject();
      requests.push({ name, answer });
      return answer;
    };
    // Effects of the event list are not provided, so the list test dispatches LoadSuccess itself.
    TestBed.configureTestingModule({
      providers: [
        provideStore({ eventList: eventListReducer, eventBet: eventBetReducer, eventSignDetail: eventSignDetailReducer }),
        provideEffects(EventBetEffects, EventSignDetailEffects),
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined } },
        {
          provide: EventProvider,
          useValue: {
            doCheckin: ask('check in'),
            doCheckinDraw: ask('draw'),
            getEventCheckinStatus: ask('status'),
            doReceive: ask('receive'),
          },
        },
      ],
    });
    store = TestBed.inject(Store);
    // Subscribed before the test dispatches anything, so that `seen` also holds what the effects
    // dispatch in return.
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
  });

  // Answers the latest request with one value and completes it, as an HTTP call does.
  const answer = (answered: object) => {
    const { answer: last } = requests.at(-1)!;
    last.next(answered);
    last.complete();
  };
  // The requests in the order they were made, such as "draw, status"; an empty string means none.
  const asked = () => requests.map(({ name }) => name).join(', ');

  it('lists the kinds that have a page', () => {
    // The index serves as the ID: static is 0, wheel 1 and czs 2. No page is listed for wheel, so
    // 1 has to be missing below.
    const events = ['static', 'wheel', 'czs'].map((eventType, eventID) => ({ eventType, eventID }) as EventRecord);
    store.dispatch(EventListActions.LoadSuccess(events));
    const pages = store
      .selectSignal(getEventListWithPages)()
      .map(({ eventID, pageName }) => `${eventID} ${pageName}`);
    expect(pages).toEqual(['0 EventStaticPage', '2 RechangePage']);
  });

  const nothing = '您未中奖，再接再厉！';
  it.each<[unknown, string]>([
    [88, '恭喜您获得救济金88元！'],
    ['8,888.5', '恭喜您获得救济金8,888.5元！'],
    [0, nothing],
    ['0', nothing],
    ['', nothing],
    [null, nothing],
  ])('a draw that gives %o says "%s", and the status is loaded anew', (items, text) => {
    // Dispatched twice while the first request is still open, as by a double tap; the second must
    // not lead to another draw.
    store.dispatch(EventSignDetailActions.EventCheckinDraw());
    store.dispatch(EventSignDetailActions.EventCheckinDraw());
    answer({ success: true, items });
    expect(seen).toContainEqual(showSuccess(text));
    // One draw despite two dispatches. The status follows because EventCheckinDrawSuccess triggers
    // its load.
    expect(asked()).toBe('draw, status');
  });

  it('a refused check-in says why, and asks for the status; a new one replaces the whole of the old one', () => {
    store.dispatch(EventSignDetailActions.EventCheckin());
    // A refusal is an answer too: success is false, and errorMessage becomes the text of the error
    // shown.
    answer({ success: false, errorMessage: '今日消费不足' });
    expect(seen).toContainEqual(showError('今日消费不足'));
    expect(asked()).toBe('check in, status');

    store.dispatch(EventSignDetailActions.Load());
    answer({ success: true, items: { canCheckin: true, lastCheckinTime: '2026-01-01' } });
    store.dispatch(EventSignDetailActions.Load());
    answer({ success: true, items: { canCheckin: false } });
    // The second status has no lastCheckinTime, so a reducer that merged the two would leave the
    // old one behind and fail here.
    expect(store.selectSignal(getEventSignDetailState)()).toEqual({ canCheckin: false });
  });

  it('after an answer that got lost, the status tells whether the member has drawn; no win is claimed', () => {
    store.dispatch(EventSignDetailActions.EventCheckinDraw());
    // The request fails without an answer, so the draw may or may not have taken place on the
    // server.
    requests.at(-1)!.answer.error(new TimeoutError());
    expect(asked()).toBe('draw, status');
    expect(seen).toContainEqual(AppActions.MoneyMoved());
    // The success action is built with an empty text just to get its type; no message of that type
    // may appear, whatever it says.
    expect(seen.map(({ type }) => type)).not.toContain(showSuccess('').type);
  });

  it('asks for a reward only when its condition is met', () => {
    // Nothing is loaded yet, so this check meets a null event; the next one meets an event whose
    // enableStatus is 0. Each gives one error message.
    store.dispatch(EventBetActions.CheckReceive());
    store.dispatch(EventBetActions.LoadSuccess({ eventID: 7, enableStatus: 0 } as EventRecord));
    store.dispatch(EventBetActions.CheckReceive());
    expect(seen.filter(({ type }) => type === showError('').type)).toEqual([showError('未达到领取条件!'), showError('未达到领取条件!')]);
    // Neither check got as far as a request.
    expect(asked()).toBe('');
    store.dispatch(EventBetActions.LoadSuccess({ eventID: 7, enableStatus: 1 } as EventRecord));
    store.dispatch(EventBetActions.CheckReceive());
    answer({ success: true });
    expect(seen).toContainEqual(showSuccess('领取成功!'));
    // The answer had no items, so receiveStatus 1 was set by the reducer on the event already
    // stored.
    expect(store.selectSignal(getEventBetState)()).toMatchObject({ eventID: 7, receiveStatus: 1 });
  });
});
