/*
 * Reads single fields of the settings, so that a reader is told only of its own: flipping `sound`
 * leaves those who watch `unit` in peace.
 */
import { createSelector } from '@ngrx/store';
import { getSettingState } from '../slices';

export const getSettingAutoLogin = createSelector(getSettingState, (setting) => setting.autoLogin);
export const getSettingFastOrder = createSelector(getSettingState, (setting) => setting.fastOrder);
/**
 * Null before the load, 0 when the phone cannot tell its version, else a text such as 1.0.0.
 */
export const getSettingVersion = createSelector(getSettingState, (setting) => setting.version);
/**
 * 0 is a valid mode, so compare with null to learn whether there is one.
 */
export const getSettingMode = createSelector(getSettingState, (setting) => setting.mode);
export const getSettingFdMode = createSelector(getSettingState, (setting) => setting.fdMode);
export const getSettingMultiCount = createSelector(getSettingState, (setting) => setting.multiCount);
export const getSettingUnit = createSelector(getSettingState, (setting) => setting.unit);
export const getSettingAutoToggle = createSelector(getSettingState, (setting) => setting.autoToggle);
export const getSettingShowSuspension = createSelector(getSettingState, (setting) => setting.showSuspension);
export const getSettingSound = createSelector(getSettingState, (setting) => setting.sound);
