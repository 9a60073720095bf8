/*
 * Runs the red packet effects and reducer in a real store against a fake provider. Counts are
 * answered at once from a variable, while opened packets wait for a Subject that the test settles
 * by hand. The tests then look at the actions that passed and at the packet in the store.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject, of } from 'rxjs';
import { AppActions, showError, showPrompt } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { HomeProvider } from '../../services/home.provider';
import { HomeActions } from '../home/actions';
import { getModalRedPacket } from '../selectors';
import { RedPacketEffects } from './effects';
import { redPacketReducer } from './reducer';

describe('red packets', () => {
  let store: Store;
  let seen: Action[];
  // Read when the count is requested, so a test must set it before dispatching.
  let counted: unknown;
  // One Subject for each packet requested, in order; its length also tells how many requests were
  // really sent.
  let answers: Subject<unknown>[];

  beforeEach(() => {
    [seen, answers] = [[], []];
    TestBed.configureTestingModule({
      providers: [
        provideStore({ redPacket: redPacketReducer }),
        provideEffects(RedPacketEffects),
        { provide: UtilProvider, useValue: { startLoading: () => () => undefined } },
        {
          provide: HomeProvider,
          useValue: { getRedPacketNumber: () => of(counted), getRedPacket: () => (answers.push(new Subject()), answers.at(-1)) },
        },
      ],
    });
    store = TestBed.inject(Store);
    // Records what the effects dispatch as well as what the test does.
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
  });

  const opens = (redPacketNumber: number) =>
    AppActions.NavModal({ page: 'RedPacketPage', param: { redPacketNumber }, opts: { cssClass: 'inset-modal-red-packet' } });

  // Only the count of 3 opens the page. 0, null and -1 share one prompt, and a refusal shows the
  // fixed text instead of the server's own message.
  it.each([
    [{ success: true, items: 3 }, opens(3)],
    [{ success: true, items: 0 }, showPrompt('您目前没有可以领取的红包')],
    [{ success: true, items: null }, showPrompt('您目前没有可以领取的红包')],
    [{ success: true, items: -1 }, showPrompt('您目前没有可以领取的红包')],
    [{ success: false, errorMessage: '活动已结束' }, showError('没有要领取的红包')],
  ])('a count of %o leads to %o', (answer, last) => {
    counted = answer;
    store.dispatch(HomeActions.GetRedPacketNumber());
    // The fake answers synchronously, so the whole chain has run by now. For a count of 3 the last
    // action is the modal, after the success action that triggered it.
    expect(seen.at(-1)).toEqual(last);
  });

  it('never shows the prize before as won again', () => {
    const shown = store.selectSignal(getModalRedPacket);
    store.dispatch(HomeActions.GetRedPacket());
    // The second tap comes while the first request is unanswered and must not send another.
    store.dispatch(HomeActions.GetRedPacket());
    expect(answers.length).toBe(1);
    answers[0].next({ success: true, items: { prizeAmount: 88 } });
    answers[0].complete();
    expect(shown()).toEqual({ prizeAmount: 88 });

    store.dispatch(HomeActions.GetRedPacket());
    // The 88 of the first packet has to be gone as soon as the second request starts, before its
    // answer.
    expect(shown()).toBeNull();
    answers[1].next({ success: false, errorMessage: '' });
    answers[1].complete();
    expect(seen).toContainEqual(showError('红包已领完'));
    // An empty object says that the packet was opened without a prize; null would say that it is
    // still being opened.
    expect(shown()).toEqual({});
  });

  it('says of a lost answer neither that there is a prize nor that there is none', () => {
    store.dispatch(HomeActions.GetRedPacket());
    // An error instead of an answer stands for a broken connection.
    answers[0].error(new Error('lost'));
    expect(store.selectSignal(getModalRedPacket)()).toEqual({ lost: true });
  });
});
