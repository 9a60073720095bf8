/*
 * Holds the user's preferences and answers each change with a new object, so that selectors and
 * signals notice it. A load replaces the whole state; the other actions touch one field, which
 * either takes the payload or flips what is held.
 */
import { createReducer, on } from '@ngrx/store';
import { SettingActions, SettingState } from './actions';

/**
 * Holds until LoadSuccess arrives, and stays when the device cannot read what it stored.
 */
const initial: SettingState = {
  autoLogin: true,
  fastOrder: false,
  version: null,
  mode: null,
  fdMode: null,
  multiCount: 1,
  unit: null,
  autoToggle: false,
  showSuspension: true,
  sound: true,
};

/**
 * LoadSuccess merges nothing: its payload must bring all the fields, or those left out become
 * undefined.
 */
export const settingReducer = createReducer(
  initial,
  on(SettingActions.LoadSuccess, (_, { payload }) => payload),
  on(SettingActions.ChangeMode, (state, { payload }) => ({ ...state, mode: payload })),
  on(SettingActions.ChangeFdMode, (state, { payload }) => ({ ...state, fdMode: payload })),
  on(SettingActions.ChangeMultiCount, (state, { payload }) => ({ ...state, multiCount: payload })),
  on(SettingActions.ChangeUnit, (state, { payload }) => ({ ...state, unit: payload })),
  on(SettingActions.ToggleAutoLogin, (state) => ({ ...state, autoLogin: !state.autoLogin })),
  on(SettingActions.ToggleFastOrder, (state) => ({ ...state, fastOrder: !state.fastOrder })),
  on(SettingActions.ToggleAutoToggle, (state) => ({ ...state, autoToggle: !state.autoToggle })),
  on(SettingActions.ToggleShowSuspension, (state) => ({ ...state, showSuspension: !state.showSuspension })),
  on(SettingActions.ToggleSound, (state) => ({ ...state, sound: !state.sound })),
);
