/*
 * Tests the casino bet history. The first test runs the effects and the reducer in a store, with
 * answers that the test itself releases, and checks that nothing is asked before both filters are
 * chosen and that rows go when the kind changes. The second needs the reducer alone and checks how
 * overlapping pages are joined.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import { UtilProvider } from '../../core/util.provider';
import { CasinoProvider } from '../../services/casino.provider';
import { masterReducer } from '../master/reducer';
import { CasinoOrderHistActions as Actions } from './actions';
import { CasinoOrderHistEffects } from './effects';
import { casinoOrderHistReducer } from './reducer';
import { getCasinoOrderHistGameTypes } from './selectors';
import { MasterActions } from '../master/actions';
import { getCasinoOrderHistState } from '../slices';

describe('the history of casino bets', () => {
  it('asks only for a chosen kind, and never shows its rows as those of another', () => {
    // One subject for each request, so the test decides when and how it is answered.
    const answers: Subject<unknown>[] = [];
    // `push` returns the new length: the first call gets 1 and returns `answers[0]`, the subject
    // just added.
    const getCasinoOrderHist = vi.fn((_query: object) => answers[answers.push(new Subject()) - 1]);
    const util = { doCheckNetwork: () => true, startLoading: () => () => undefined, scrollToTop: () => undefined };
    TestBed.configureTestingModule({
      providers: [
        provideStore({ casinoOrderHist: casinoOrderHistReducer, master: masterReducer }),
        provideEffects(CasinoOrderHistEffects),
        { provide: UtilProvider, useValue: util },
        { provide: CasinoProvider, useValue: { getCasinoOrderHist } },
      ],
    });
    const store = TestBed.inject(Store);
    const state = store.selectSignal(getCasinoOrderHistState);
    const kinds = store.selectSignal(getCasinoOrderHistGameTypes);
    const option = (value: string) => ({ name: `${value}!`, value });
    // The kinds need both lists: the platform must be found in the first, and the names come from
    // the second.
    store.dispatch(MasterActions.LoadPfSuccess([option('PT'), option('AG')]));
    store.dispatch(MasterActions.LoadGameTypeSuccess([option('SPORT'), option('ROUND')]));
    store.dispatch(Actions.CheckLoad());
    store.dispatch(Actions.UpdatePfType('AG'));
    // The kinds stand in the platform's order, not in the one they were loaded in, and a platform
    // alone sends no request.
    expect([kinds(), getCasinoOrderHist.mock.calls.length]).toEqual([[option('ROUND'), option('SPORT')], 0]);

    store.dispatch(Actions.UpdateGameType('ROUND'));
    expect(getCasinoOrderHist.mock.calls[0][0]).toMatchObject({ pfType: 'AG', gameType: 'ROUND', page: 1 });
    answers[0].next({ success: true, items: [{ billNO: '1' }], totalPage: 1 });
    expect(state().list).toHaveLength(1);
    // This sends the second request, which fails below. The `ROUND` row that had arrived must be
    // gone all the same.
    store.dispatch(Actions.UpdateGameType('SPORT'));
    answers[1].error(new Error());
    expect(state().list).toEqual([]);
    // Choosing a platform empties the game type, even if it is the same platform. The table isn't
    // ready then, so the number of requests stays at two.
    store.dispatch(Actions.UpdatePfType('AG'));
    expect([state().gameType, answers.length]).toEqual(['', 2]);
  });

  it('shows a bet once that newer ones have pushed onto the next page', () => {
    const bets = (...ids: string[]) => ids.map((billID) => ({ billID }));
    const pages = [
      Actions.LoadSuccess({ list: bets('3', '2'), totalPage: 2 }),
      Actions.AppendList(),
      Actions.AppendListSuccess({ list: [...bets('2', '1'), {}, {}], totalPage: 2 }),
    ];
    // Bet 2 is on both pages and is kept once, where it first stood. The two rows without a number
    // can't be matched with others, so both stay.
    expect(pages.reduce(casinoOrderHistReducer, undefined)!.list).toEqual([...bets('3', '2', '1'), {}, {}]);
  });
});
