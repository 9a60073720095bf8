/*
 * Runs the real setting reducer and effects against a Map that stands for the device's storage.
 * The map outlives a call of `start`, so a second call within a test is a restart: the new store
 * knows only what the effects of the first one wrote. Tests dispatch no load, as the settings
 * arrive by themselves once the store is up.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { FD_BET_AMOUNT_KEY } from '../../core/constants';
import { AppStorage } from '../../device/app-storage';
import { PHONE } from '../../device/phone';
import type { CheckResult } from '../../rules/check-result';
import { FdGameActions } from '../fd-game/actions';
import { fdGameReducer } from '../fd-game/reducer';
import { GameActions } from '../game/actions';
import { getSettingState } from '../slices';
import { SettingActions } from './actions';
import { SettingEffects } from './effects';
import { settingReducer } from './reducer';

describe('settings', () => {
  // The fake storage looks this variable up at each call, so a test may assign another map before
  // it starts.
  let device: Map<string, unknown>;

  /** The app with what the device has kept. */
  async function start(storage: object = {}, appVersion = () => Promise.reject<string>(new Error('unknown'))) {
    // Without the reset a second `start` in the same test would throw, since a TestBed that has
    // already injected something cannot be configured again.
    TestBed.resetTestingModule().configureTestingModule({
      providers: [
        provideStore({ setting: settingReducer, fdGame: fdGameReducer }),
        provideEffects(SettingEffects),
        { provide: PHONE, useValue: { ready: Promise.resolve(), appVersion } },
        {
          provide: AppStorage,
          useValue: {
            // `??` replaces only what is missing, so a stored false or 0 comes back as it is.
            get: async (key: string) => device.get(key) ?? null,
            set: async (key: string, value: unknown) => device.set(key, value),
            ...storage,
          },
        },
      ],
    });
    const store = TestBed.inject(Store);
    // A timer fires after the promise callbacks already waiting, so the reads from the map are
    // done by then. A version still untold is not waited for.
    await new Promise((resolve) => setTimeout(resolve));
    return { store, setting: store.selectSignal(getSettingState) };
  }

  beforeEach(() => (device = new Map()));

  it('start with everything on when nothing is stored', async () => {
    // `fastOrder` and `autoToggle` true and `unit` 1 prove that the load ran: the reducer begins
    // with false, false and null. The version is 0 because `appVersion` rejects by default.
    const { setting } = await start();
    expect(setting()).toEqual({
      autoLogin: true,
      fastOrder: true,
      version: 0,
      mode: null,
      fdMode: null,
      multiCount: 1,
      unit: 1,
      autoToggle: true,
      showSuspension: true,
      sound: true,
    });
  });

  it('take a stored false and a stored 0 for what they are, numbers from texts, and all from the names that devices hold', async () => {
    // The keys are spelled out, not imported, so renaming one in the code fails here instead of
    // losing what devices hold.
    const flags = { 'auto-login': false, 'fast-order': false, 'auto-toggle': false, 'show-suspension': false, sound: false };
    device = new Map<string, unknown>(Object.entries({ ...flags, mode: 0, 'fd-mode': 1900, 'multi-count': '2', unit: 0.1 }));
    const { setting } = await start();
    expect(setting()).toEqual({
      ...{ autoLogin: false, fastOrder: false, autoToggle: false, showSuspension: false, sound: false },
      ...{ mode: 0, fdMode: 1900, multiCount: 2, unit: 0.1, version: 0 },
    });
  });

  // Whatever is added to SettingActions is tested too, unless its name begins with Load.
  const changes = Object.entries(SettingActions).filter(([name]) => !name.startsWith('Load'));
  it.each(changes)('%s changes one, which alone comes back after a restart', async (_, change) => {
    const { store, setting } = await start();
    const before = setting();
    // 7 differs from the null or 1 that the changed fields hold, so a change shows. The toggles
    // read no payload and ignore it.
    store.dispatch(change(7 as never));
    const changed = setting();
    expect(changed).not.toEqual(before);
    // Compares the whole state, so a value written under the key of another setting would fail as
    // well.
    expect((await start()).setting()).toEqual(changed);
  });

  it('come back after a restart, also those that the betting page made', async () => {
    const { store } = await start();
    store.dispatch(SettingActions.ToggleSound());
    store.dispatch(SettingActions.ToggleAutoLogin());
    // The second toggle takes `autoLogin` from false back to true, so the last value must be the
    // one stored.
    store.dispatch(SettingActions.ToggleAutoLogin());
    // The setting reducer does not know this action or the next two. Their values come back only
    // because the effects store them as well.
    store.dispatch(GameActions.UpdateMultiCountSuccess({ multiCount: 5, checkResult: {} as CheckResult }));
    store.dispatch(FdGameActions.UpdateMode(1900));
    store.dispatch(FdGameActions.AddBetAmount({ betAmount: 50, index: 0 }));
    const { setting } = await start();
    expect(setting()).toMatchObject({ sound: false, autoLogin: true, multiCount: 5, fdMode: 1900 });
    // The amount has no field in the settings, hence the look into the map itself.
    expect(device.get(FD_BET_AMOUNT_KEY)).toBe(50);
  });

  it('are there before the phone tells its version, and stay as they are when it does', async () => {
    device = new Map([['unit', 0.1]]);
    // Gets replaced by the promise's own `resolve` as soon as `appVersion` is called, which lets
    // the test choose when the phone answers.
    let tell = (_: string) => {};
    const { store, setting } = await start({}, () => new Promise((resolve) => (tell = resolve)));
    expect(setting().unit).toBe(0.1);
    // Must come before `tell`: a late version that brought along the unit read at the start would
    // set 0.01 back to 0.1.
    store.dispatch(SettingActions.ChangeUnit(0.01));
    tell('1.0.0');
    await vi.waitFor(() => expect(setting()).toMatchObject({ unit: 0.01, version: '1.0.0' }));
  });

  it('keep their first values when the device cannot read', async () => {
    const { store, setting } = await start({ get: () => Promise.reject(new Error('broken')) });
    // `fastOrder` false tells a failed read from an empty one, after which it would be true.
    expect(setting()).toMatchObject({ autoLogin: true, fastOrder: false });
    store.dispatch(SettingActions.ToggleSound());
    expect(setting().sound).toBe(false);
  });
});
