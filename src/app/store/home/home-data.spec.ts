/*
 * Runs the real reducers, effects and selectors of banners, notices, rankings and winners together
 * against a fake HTTP backend. A test dispatches an action, answers the request that an effect
 * sends in response, and reads the outcome through a selector. Only `UtilProvider` is replaced, by
 * one that reports a working network and shows no loading indicator. Store, backend and the list
 * of seen actions are set up anew before each test.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { BannerEffects } from '../banner-list/effects';
import { bannerListReducer } from '../banner-list/reducer';
import { NoticeListEffects } from '../notice-list/effects';
import { noticeListReducer } from '../notice-list/reducer';
import { RankingActions } from '../rankings/actions';
import { RankingEffects } from '../rankings/effects';
import { rankingsReducer } from '../rankings/reducer';
import {
  getBannerListState,
  getBetRankingPodium,
  getBonusRankingOthers,
  getBonusRankingPodium,
  getNoticeListNoticeListTop,
  getWinAmountState,
} from '../selectors';
import { WinAmountEffects } from '../win-amount/effects';
import { winAmountReducer } from '../win-amount/reducer';
import { HomeActions } from './actions';

describe('the home page’s data', () => {
  let store: Store;
  let server: HttpTestingController;
  let seen: Action[];

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideStore({
          bannerList: bannerListReducer,
          noticeList: noticeListReducer,
          rankings: rankingsReducer,
          winAmount: winAmountReducer,
        }),
        provideEffects(BannerEffects, NoticeListEffects, RankingEffects, WinAmountEffects),
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined } },
      ],
    });
    store = TestBed.inject(Store);
    server = TestBed.inject(HttpTestingController);
    seen = [];
    // `Actions` doesn't replay what has passed, so the subscription has to stand before a test's
    // first dispatch.
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
  });

  // `expectOne` throws unless exactly one open request has this very URL, leading slash included.
  // `flush` delivers the answer synchronously, so a test can read the store on the next line.
  const answer = (url: string, items: unknown, success = true) => server.expectOne(url).flush({ success, items, errorMessage: '' });

  it('keeps its banners when they cannot be loaded anew, and complains of refusals alone', () => {
    const banners = () => store.selectSignal(getBannerListState)();
    store.dispatch(HomeActions.GetBanner());
    answer('app/banner/list', [{ imgURL: 'a.png' }]);
    store.dispatch(HomeActions.GetBanner());
    answer('app/banner/list', null, false);
    store.dispatch(HomeActions.GetBanner());
    // This is a failed connection, unlike the refusal before it, which was an answer with
    // `success` false.
    server.expectOne('app/banner/list').error(new ProgressEvent('error'));
    expect(banners()).toEqual([{ imgURL: 'a.png' }]);
    // Three loads leave one complaint, the refusal's. The page's own actions and `NoneAction` are
    // filtered out first.
    expect(seen.filter(({ type }) => !type.startsWith('[home]') && type !== AppActions.NoneAction.type)).toEqual([
      AppActions.LoadFailAndPop(),
    ]);

    // An empty list in a successful answer is a result like any other and replaces the banners;
    // only failures keep the old ones.
    store.dispatch(HomeActions.GetBanner());
    answer('app/banner/list', []);
    expect(banners()).toEqual([]);
  });

  it('lets the newest notices run five times over, also those of an answer that calls itself refused', () => {
    store.dispatch(HomeActions.Load());
    // The `false` is the answer's `success` flag, which doesn't keep these notices out of the
    // store.
    answer('app/notice/list', [{ noticeId: 1 }, { noticeId: 2 }], false);
    const ids = store
      .selectSignal(getNoticeListNoticeListTop)()
      .map(({ noticeId }) => noticeId);
    expect(ids).toEqual([1, 2, 1, 2, 1, 2, 1, 2, 1, 2]);
  });

  it('knows the last ten winners', () => {
    store.dispatch(HomeActions.GetWinAmount());
    answer('/app/order/bonus/ranking/10', ['first']);
    expect(store.selectSignal(getWinAmountState)()).toEqual({ size: 10, list: ['first'] });
  });

  // The podium is in the order it is drawn: second, first, third. So a to e become b, a, c, with d
  // and e beside it. Places nobody holds stay `undefined`, which keeps the podium at three
  // entries.
  it.each([
    [[], [undefined, undefined, undefined], []],
    [['a', 'b'], ['b', 'a', undefined], []],
    [
      ['a', 'b', 'c', 'd', 'e'],
      ['b', 'a', 'c'],
      ['d', 'e'],
    ],
  ])('stands %s on the podium as %s, with %s beside it', (rankings, podium, others) => {
    store.dispatch(RankingActions.LoadBonus());
    answer('app/order/bonus/ranking/realtime', { status: 2, rankings });
    expect(store.selectSignal(getBonusRankingPodium)()).toEqual(podium);
    expect(store.selectSignal(getBonusRankingOthers)()).toEqual(others);
    // Bonus and bet rankings are kept apart: loading the one leaves the other's podium empty.
    expect(store.selectSignal(getBetRankingPodium)()).toEqual([undefined, undefined, undefined]);
  });
});
