import type { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';

/** For members who want to go on without what their account still lacks. */
export const offerSettings = (store: Store, message: string) =>
  AppActions.CreateCustomAlert({ message, okFun: () => store.dispatch(AppActions.NavPush({ page: 'SettingsPage' })) });
