/*
 * Runs the app's settings and both game slices twice over one fake device store, to show that a
 * member's choices survive a restart. The first run changes stakes, mode and games and then closes
 * the two menu pages; the second only loads. Since the test module is rebuilt in between, whatever
 * the second store knows beyond its defaults must have come through the device map.
 */
import { HttpClient } from '@angular/common/http';
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { NEVER, of } from 'rxjs';
import { strToHex } from '../../core/helpers/text';
import { removePage } from '../../core/nav/page-life';
import { CREDENTIALS } from '../../core/token.provider';
import { AppStorage } from '../../device/app-storage';
import { FdGameActions } from '../../store/fd-game/actions';
import { FdGameEffects } from '../../store/fd-game/effects';
import { GameActions } from '../../store/game/actions';
import { GameEffects } from '../../store/game/effects';
import * as slices from '../../store/reducers';
import { getFdGameState, getGameState } from '../../store/selectors';
import { SettingActions } from '../../store/setting/actions';
import { SettingEffects } from '../../store/setting/effects';
import { FdGameListPage } from '../fd-game-list/fd-game-list';
import { GameListPage } from '../game-list/game-list';

/**
 * The mode chosen later, 1850, lies between these two limits.
 */
const play = { gameName: '', minMode: 1800, maxMode: 1900, minBonus: 1.8, oddsList: [{ oddsCode: '1', oddsName: '1', odds: 9 }] };
/**
 * The keys double as the part of the request path by which the fake server picks its answer.
 */
const configs = {
  credit: { isDragMode: 1, lotteryName: '', games: { ssc1stdwd: play, ssc5douniu: play } },
  config: { isDragMode: 1, lotteryName: '', games: { ssc2rixfs: play, ssc3rixfs: play } },
};
const lottery = { lotteryID: 'cqssc', lotteryGroupID: 'ssc' };

it('a lottery is found after a restart as it was left', async () => {
  // Lives outside start(), so it outlasts the restart.
  const device = new Map<string, unknown>();
  const storage = {
    // A missing key reads as null, while a stored 0 or false comes back as it is.
    get: async (key: string) => device.get(key) ?? null,
    set: async (key: string, value: unknown) => device.set(key, value),
  };
  const get = (path: string) => {
    // The third piece of the path decides: 'a/b/credit' gives 'credit'. Any other kind gets a
    // request that neither answers nor fails.
    const kind = path.split('/')[2] as keyof typeof configs;
    return kind in configs ? of({ success: true, items: configs[kind] }) : NEVER;
  };

  /** The app starts, and the lottery is opened. */
  async function start(): Promise<Store> {
    // Discards the previous store and effects, so that no state is carried over in memory.
    TestBed.resetTestingModule().configureTestingModule({
      providers: [
        provideStore({ ...slices }),
        provideEffects(SettingEffects, GameEffects, FdGameEffects),
        { provide: CREDENTIALS, useValue: { entries: {} } },
        provideIonicAngular(),
        { provide: AppStorage, useValue: storage },
        { provide: HttpClient, useValue: { get } },
      ],
    });
    const store = TestBed.inject(Store);
    for (const action of [SettingActions.Load(), GameActions.Load(lottery), FdGameActions.Load(lottery)]) {
      store.dispatch(action);
      // A timer runs after the promises already waiting, which lets the fake storage answer before
      // the next action is sent.
      await new Promise((resolve) => setTimeout(resolve));
    }
    return store;
  }

  const store = await start();
  // Just one game is added here; 'ssc2rixfs', expected at the end as well, is never chosen by the
  // test.
  const left = [
    GameActions.UpdateUnit(0.1),
    GameActions.UpdateMultiCount(5),
    GameActions.UpdateMode(1850),
    GameActions.AddGame('ssc3rixfs'),
  ];
  const leftChips = [FdGameActions.ChangeBetAmount(50), FdGameActions.AddFdGame('ssc5douniu')];
  for (const action of [...left, ...leftChips]) store.dispatch(action);
  // Both menus are opened for the lottery, with its ID in hexadecimal, and then removed, so that
  // whatever they do on leaving happens before the restart.
  for (const menu of [GameListPage, FdGameListPage] as Type<unknown>[]) {
    const fixture = TestBed.createComponent(menu);
    fixture.componentRef.setInput('lotteryID', strToHex(lottery.lotteryID));
    removePage(fixture.nativeElement);
  }

  const again = await start();
  // Only the named fields are compared, but the list of games must match in full and in order.
  expect(again.selectSignal(getGameState)()).toMatchObject({ unit: 0.1, multiCount: 5, mode: 1850, myGameIDs: ['ssc2rixfs', 'ssc3rixfs'] });
  // The list holds 'sscdwd', although the configuration names that play 'ssc1stdwd'.
  expect(again.selectSignal(getFdGameState)()).toMatchObject({ betAmount: 50, myGameIDs: ['sscdwd', 'ssc5douniu'] });
});
