import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

/** What is to outlive the app's run needs a `keep(...)` in the effects, too. */
export interface SettingState {
  /** Opens the installed app on the tabs while a token is stored. */
  autoLogin: boolean;
  fastOrder: boolean;
  version: string | number | null;
  mode: number | null;
  fdMode: number | null;
  /** Null while the field is empty. */
  multiCount: number | null;
  unit: number | null;
  autoToggle: boolean;
  /** The floating line button. */
  showSuspension: boolean;
  sound: boolean;
}

export const SettingActions = {
  Load: createAction('[setting] Load', payload()),
  LoadSuccess: createAction('[setting] Load Success', payload<SettingState>()),
  LoadError: createAction('[setting] Load Error', payload<string>()),
  ChangeMode: createAction('[setting] Change Mode', payload<number>()),
  ChangeFdMode: createAction('[setting] Change Fd Mode', payload<number>()),
  ChangeMultiCount: createAction('[setting] Change Multi Count', payload<number | null>()),
  ChangeUnit: createAction('[setting] Change Unit', payload<number>()),
  ToggleAutoLogin: createAction('[setting] Toggle Auto Login', payload()),
  ToggleFastOrder: createAction('[setting] Toggle Fast Order', payload()),
  ToggleAutoToggle: createAction('[setting] Toggel Auto Toggle', payload()),
  ToggleShowSuspension: createAction('[setting] Toggel Show Suspension', payload()),
  ToggleSound: createAction('[setting] Toggel Sound', payload()),
};
