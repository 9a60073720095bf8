/*
 * Loads the settings from device storage and writes changes back. Once the platform is ready, Load
 * is dispatched, and what storage holds goes into LoadSuccess together with the app version.
 * Changes run the other way: a betting page's action is turned into a setting action, and the
 * effect listening to that one stores what the slice holds by then. Storage is thus written from
 * state, not from payloads.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Observable, catchError, combineLatest, from, map, of, startWith, switchMap } from 'rxjs';
import * as keys from '../../core/constants';
import { AppStorage } from '../../device/app-storage';
import { PHONE, platformReady } from '../../device/phone';
import { FdGameActions } from '../fd-game/actions';
import { follow, perform } from '../follow';
import { GameActions } from '../game/actions';
import { Trigger } from '../request';
import { getSettingState } from '../slices';
import { SettingActions, SettingState } from './actions';

/** The slice of chip play; it may be missing. */
interface ChipPlay {
  fdGame?: { betAmount: number };
}

/** Settings outlive the app's run, and so does what the betting pages were last set to. */
@Injectable()
export class SettingEffects {
  private readonly actions = inject(Actions);
  private readonly phone = inject(PHONE);
  private readonly storage = inject(AppStorage);
  private readonly store = inject(Store);
  private readonly setting = this.store.selectSignal(getSettingState);
  /**
   * Read through a cast, since the slice may not be there; until it is, the value is undefined.
   */
  private readonly betAmount = this.store.selectSignal((state: object) => (state as ChipPlay).fdGame?.betAmount);

  readonly start$ = createEffect(() => platformReady().pipe(map(() => SettingActions.Load())));

  /**
   * The first LoadSuccess needs only storage, and has version null if the phone hasn't answered
   * yet. When the version follows, nth is 1 and the current settings are taken instead of the
   * stored ones, or a toggle made in between would be undone. The catchError sits inside
   * switchMap, so a later Load still works after a failed read.
   */
  readonly load$ = createEffect(() =>
    this.actions.pipe(
      ofType(SettingActions.Load),
      switchMap(() =>
        combineLatest([this.stored(), this.version()]).pipe(
          map(([stored, version], nth) => SettingActions.LoadSuccess({ ...(nth ? this.setting() : stored), version })),
          catchError(() => of(SettingActions.LoadError('加载数据失败,请退出app重试!'))),
        ),
      ),
    ),
  );

  // A betting page's change becomes the setting for the next visit.
  readonly changeModel$ = createEffect(follow(GameActions.UpdateModeSuccess, ({ payload }) => SettingActions.ChangeMode(payload.mode)));
  readonly changeFdModel$ = createEffect(follow(FdGameActions.UpdateMode, ({ payload }) => SettingActions.ChangeFdMode(payload)));
  readonly changeMultiCount$ = createEffect(
    follow(GameActions.UpdateMultiCountSuccess, ({ payload }) => SettingActions.ChangeMultiCount(payload.multiCount)),
  );
  readonly changeUnit$ = createEffect(follow(GameActions.UpdateUnitSuccess, ({ payload }) => SettingActions.ChangeUnit(payload.unit)));

  /**
   * A unit of 2 from a betting page becomes ChangeUnit(2), and only that action leads to the write
   * under UNIT_KEY.
   */
  readonly changeModelSuccess$ = this.keep(SettingActions.ChangeMode, keys.MODE_KEY, 'mode');
  readonly changeFdModelSuccess$ = this.keep(SettingActions.ChangeFdMode, keys.FD_MODE_KEY, 'fdMode');
  readonly changeMulitCountSuccess$ = this.keep(SettingActions.ChangeMultiCount, keys.MULTI_COUNT_KEY, 'multiCount');
  readonly changeUnitSuccess$ = this.keep(SettingActions.ChangeUnit, keys.UNIT_KEY, 'unit');
  readonly toggleAutoLogin$ = this.keep(SettingActions.ToggleAutoLogin, keys.AUTO_LOGIN_KEY, 'autoLogin');
  readonly toggleFastOrder$ = this.keep(SettingActions.ToggleFastOrder, keys.FAST_ORDER_KEY, 'fastOrder');
  readonly toggelAutoToggleActionSuccess$ = this.keep(SettingActions.ToggleAutoToggle, keys.AUTO_TOGGLE_KEY, 'autoToggle');
  readonly toggelShowSuspensionSuccess$ = this.keep(SettingActions.ToggleShowSuspension, keys.SHOW_SUSPENSION_KEY, 'showSuspension');
  readonly toggleSound$ = this.keep(SettingActions.ToggleSound, keys.SOUND_KEY, 'sound');

  readonly changeBetAmountSuccess$ = this.write([FdGameActions.ChangeBetAmount, FdGameActions.AddBetAmount], keys.FD_BET_AMOUNT_KEY, () =>
    this.betAmount(),
  );

  /**
   * Toggles carry no value, so the field is read from the slice, which NgRx has updated before
   * effects see the action.
   */
  private keep(on: Trigger, key: string, field: keyof SettingState): Observable<unknown> {
    return this.write(on, key, () => this.setting()[field]);
  }

  /**
   * The result must be assigned to a field: NgRx collects effects from the instance's properties.
   */
  private write(on: Trigger | Trigger[], key: string, value: () => unknown): Observable<unknown> {
    return createEffect(perform(on, () => void this.storage.set(key, value())));
  }

  /** A phone may tell late, or never, and the settings don't wait for it. */
  private version(): Observable<SettingState['version']> {
    // Without a phone, or when it fails to tell, the version is 0, so this doesn't end in
    // LoadError. The leading null lets combineLatest emit without the phone's answer.
    return from(this.phone?.appVersion() ?? [0]).pipe(
      catchError(() => of(0)),
      startWith(null),
    );
  }

  private async stored(): Promise<Omit<SettingState, 'version'>> {
    // A stored false stays false; only an absent flag becomes true.
    const flag = async (key: string) => (await this.storage.get<boolean>(key)) ?? true;
    // A stored "3" comes out as 3. A multiCount that reads back as null, as after an emptied
    // field, becomes 1.
    const number = async <D>(key: string, absent: D) => {
      const value = await this.storage.get<number | string>(key);
      return value === null ? absent : Number(value);
    };
    // Names and reads are matched by position alone, and two swapped flags would still compile.
    const [autoLogin, fastOrder, autoToggle, showSuspension, sound, mode, fdMode, multiCount, unit] = await Promise.all([
      flag(keys.AUTO_LOGIN_KEY),
      flag(keys.FAST_ORDER_KEY),
      flag(keys.AUTO_TOGGLE_KEY),
      flag(keys.SHOW_SUSPENSION_KEY),
      flag(keys.SOUND_KEY),
      number(keys.MODE_KEY, null),
      number(keys.FD_MODE_KEY, null),
      number(keys.MULTI_COUNT_KEY, 1),
      number(keys.UNIT_KEY, 1),
    ]);
    return { autoLogin, fastOrder, autoToggle, showSuspension, sound, mode, fdMode, multiCount, unit };
  }
}
