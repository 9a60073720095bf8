/*
 * Tests the trend and draw tabs opened on their own, where each makes a GameLottery for itself.
 * The reducers are real, but dispatch is replaced by a recorder, so a request changes no state
 * until the test answers it. `asked` gathers the recorded actions, and `open` empties it once it
 * has set aside those of the opening.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { Action, Store, provideStore } from '@ngrx/store';
import { CurrentLottery, getLotteryDatas, setLotteryDatas } from '../../../core/current-lottery';
import { strToHex } from '../../../core/helpers/text';
import type { OpenCode } from '../../../core/issue-info';
import { Loads } from '../../../core/loads';
import { UtilProvider } from '../../../core/util.provider';
import { domainHealthReducer } from '../../../store/domain-health/reducer';
import { lotteryReducer } from '../../../store/lottery/reducer';
import { OpenCodeDetailActions } from '../../../store/open-code-detail/actions';
import { openCodeDetailReducer } from '../../../store/open-code-detail/reducer';
import { OpenCodeTrendActions } from '../../../store/open-code-trend/actions';
import { openCodeTrendReducer } from '../../../store/open-code-trend/reducer';
import { GameLottery } from '../game-lottery';
import { NewOpenCodeDetailPage } from '../new-open-code-detail/new-open-code-detail';
import { NewOpenCodeTrendPage } from './new-open-code-trend';

const lottery = (lotteryID: string, lotteryGroupID: string) => ({ lotteryID, lotteryGroupID, lotteryName: lotteryID.toUpperCase() });
const cqssc = lottery('cqssc', 'ssc');
const jsk3 = lottery('jsk3', 'k3');
const hk6 = lottery('hk6', 'mark6');
const jsmark6 = lottery('jsmark6', 'mark6');
const xy28 = lottery('xy28', 'pcdd');

describe('the tabs of a game page', () => {
  let asked: Action[];
  let owner: GameLottery;

  // `stored` is the lottery already held when the tab opens, `address` the one its address names.
  // Without an address the tab has to take the stored one.
  function open(page: Type<{ ionViewWillEnter(): void }>, stored: CurrentLottery, address?: CurrentLottery) {
    setLotteryDatas(stored);
    TestBed.configureTestingModule({
      providers: [
        provideStore({
          domainHealth: domainHealthReducer,
          lottery: lotteryReducer,
          openCodeDetail: openCodeDetailReducer,
          openCodeTrend: openCodeTrendReducer,
        }),
        provideIonicAngular(),
        { provide: UtilProvider, useValue: {} },
      ],
    });
    const store = TestBed.inject(Store);
    // Bound before the spy takes the method's place, so `answer` still reaches the reducers.
    const answer = store.dispatch.bind(store);
    // Passes nothing on. Actions with another prefix, such as the order resets of `select`, aren't
    // even recorded.
    vi.spyOn(store, 'dispatch').mockImplementation(
      ((action: Action) => action.type.startsWith('[open-code') && asked.push(action)) as never,
    );
    const tab = TestBed.createComponent(page);
    // Set before the first change detection, because that runs `ngOnInit`, which opens the lottery
    // from these inputs.
    for (const [name, value] of Object.entries(address ?? {})) tab.componentRef.setInput(name, strToHex(value));
    owner = tab.debugElement.injector.get(GameLottery);
    tab.detectChanges();
    // Called by hand, since no Ionic outlet is there to do it, and a tab loads only on entering or
    // on a choice.
    tab.componentInstance.ionViewWillEnter();
    tab.detectChanges();
    // The spy reads the variable at each call, so later actions land in the new array and
    // `requests` keeps those of the opening.
    const requests = asked;
    asked = [];
    return {
      requests,
      answer,
      enter: () => tab.componentInstance.ionViewWillEnter(),
      close: () => tab.destroy(),
      tap: (text: string) => [...tab.nativeElement.querySelectorAll('button')].find((button) => button.textContent === text).click(),
      marked: () => tab.nativeElement.querySelector('button.on')?.textContent,
      // Renders before it reads, which `marked` doesn't. Tests that want both call `text` first
      // and rely on arrays being evaluated from left to right.
      text: () => (tab.detectChanges(), tab.nativeElement.textContent as string),
    };
  }
  // Acts on the owner of the tab opened last.
  const choose = (chosen: CurrentLottery, index: number) => owner.select(chosen, index);
  const trendsOf = ({ lotteryID, lotteryGroupID }: CurrentLottery, pageSize = 30) =>
    OpenCodeTrendActions.Load({ lotteryID, lotteryGroupID, pageSize });
  const drawsOf = ({ lotteryID, lotteryName }: CurrentLottery) => OpenCodeDetailActions.Load({ lotteryID, lotteryName, pageSize: 30 });

  beforeEach(() => {
    asked = [];
  });

  it('show the lottery that they were opened for, whatever another window has opened since', () => {
    // jsk3 is stored and cqssc is in the address; the address wins.
    const draws = open(NewOpenCodeDetailPage, jsk3, cqssc);
    expect(draws.requests).toEqual([drawsOf(cqssc)]);
  });

  it('load the lottery chosen while they are shown, and store it', () => {
    const trends = open(NewOpenCodeTrendPage, cqssc);
    expect(trends.requests).toEqual([trendsOf(cqssc)]);
    trends.tap('100期');
    choose(jsk3, 2);
    // The 100 tapped for cqssc is carried over to jsk3, though no answer to it has come, and the
    // selected table is set back to 0.
    expect(asked).toEqual([trendsOf(cqssc, 100), trendsOf(jsk3, 100), OpenCodeTrendActions.SelectTrendType(0)]);
    expect(getLotteryDatas()).toEqual(jsk3);
  });

  it('mark the number of draws that is shown, not one that was refused', () => {
    const trends = open(NewOpenCodeTrendPage, cqssc);
    // The tap is only recorded, which looks to the tab like a refusal, so the mark stays on 30
    // until an answer with 100 comes.
    trends.tap('100期');
    expect([trends.text(), trends.marked()]).toEqual([expect.anything(), '30期']);
    trends.answer(OpenCodeTrendActions.LoadSuccess({ ...cqssc, openCodes, pageSize: 100 }));
    expect([trends.text(), trends.marked()]).toEqual([expect.anything(), '100期']);
  });

  it('ask for another table where the lottery chosen on another tab lacks the last one', () => {
    const trends = open(NewOpenCodeTrendPage, cqssc);
    trends.answer(OpenCodeTrendActions.LoadSuccess({ ...cqssc, openCodes, pageSize: 30 }));
    trends.answer(OpenCodeTrendActions.SelectTrendType(20));
    // No effects are provided that could finish a load, so the arrival is reported by hand.
    TestBed.inject(Loads).of('openCodeTrend').arrive();
    expect(trends.text()).not.toContain('请选择走势');
    // Index 0 is the betting tab, so this one doesn't react, and table 20 is still selected when
    // the answer for jsk3 comes.
    choose(jsk3, 0);
    trends.answer(OpenCodeTrendActions.LoadSuccess({ ...jsk3, openCodes, pageSize: 30 }));
    expect(trends.text()).toContain('请选择走势');
  });

  it('leave the lottery chosen on another tab alone until they are shown', () => {
    const draws = open(NewOpenCodeDetailPage, cqssc);
    expect(draws.requests).toEqual([drawsOf(cqssc)]);
    // The choice is stored at once, but a tab with index 3 asks for it only on `enter`. Choosing
    // with index 3, as further down, makes it ask immediately.
    choose(jsk3, 0);
    expect([asked, getLotteryDatas()]).toEqual([[], jsk3]);
    draws.enter();
    expect(asked).toEqual([drawsOf(jsk3)]);
    choose(hk6, 3);
    expect(asked.at(-1)).toEqual(drawsOf(hk6));
    expect(getLotteryDatas()).toEqual(hk6);
  });

  // Tests above may use this because their bodies run after the whole `describe` has been set up.
  // The table below reads it straight away, so it must stay ahead of that.
  const openCodes = [{ issueNO: '20261222-0451', openCode: '1,2,3,4,5' } as OpenCode];
  it.each([
    [2, NewOpenCodeTrendPage, OpenCodeTrendActions.LoadSuccess({ ...cqssc, openCodes, pageSize: 30 })],
    [3, NewOpenCodeDetailPage, OpenCodeDetailActions.LoadSuccess({ ...cqssc, openCodeDetail: openCodes, totalPage: 1 })],
  ])('show no draws of the last lottery while they wait for those of the next: tab %i', (index, page, draws) => {
    const tab = open(page, cqssc);
    tab.answer(draws);
    expect(tab.text()).toContain('0451期');
    choose(jsk3, index);
    // The request for jsk3 is only recorded, so the state still holds the draws of cqssc: just the
    // wait that is meant here.
    expect(tab.text()).not.toContain('0451期');
  });

  it('show the thirty newest draws, however many come while somebody watches', () => {
    const draws = open(NewOpenCodeDetailPage, cqssc);
    const numbered = (newest: number) =>
      Array.from({ length: 30 }, (_, index) => ({ issueNO: `${newest - index}`, openCode: '1' }) as OpenCode);
    // The answers overlap: 130 to 101, 131 to 102 and 132 to 103. That makes 32 different draws,
    // of which only 132 to 103 may be shown.
    for (const newest of [130, 131, 132])
      draws.answer(OpenCodeDetailActions.LoadSuccess({ ...cqssc, openCodeDetail: numbered(newest), totalPage: 9 }));
    // The lookahead keeps only digits right before 期, which leaves out the drawn numbers.
    expect(draws.text().match(/\d+(?=期)/g)).toEqual(numbered(132).map(({ issueNO }) => issueNO));
  });

  it.each([hk6, jsmark6, xy28])('ask for no trends where there are none: $lotteryID', (without) => {
    const trends = open(NewOpenCodeTrendPage, without);
    expect(trends.requests).toEqual([]);
    expect(trends.text()).toContain('暂时没有走势数据!');
    expect(trends.text()).not.toContain('30期');
    choose(cqssc, 2);
    expect(trends.text()).toContain('30期');
    // Drops what choosing cqssc asked for, so the check below covers only the way back.
    asked = [];
    choose(without, 2);
    expect([asked, getLotteryDatas()]).toEqual([[], without]);
  });

  it('forget their own lottery when they close, not the one that follows', () => {
    open(NewOpenCodeTrendPage, cqssc).close();
    expect(getLotteryDatas()).toBeNull();
    // `open` configures the test module again, which isn't possible once a component has been
    // created from it.
    TestBed.resetTestingModule();
    const draws = open(NewOpenCodeDetailPage, cqssc);
    // Stands for another window that has stored its lottery meanwhile; closing this tab must not
    // clear that.
    setLotteryDatas(jsk3);
    draws.close();
    expect(getLotteryDatas()).toEqual(jsk3);
  });
});
