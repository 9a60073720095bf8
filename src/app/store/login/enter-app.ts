import { inject } from '@angular/core';
import type { Action } from '@ngrx/store';
import { Store } from '@ngrx/store';
import { Observable, from, map, race, timer } from 'rxjs';
import { AppActions } from '../../core/app-actions';
import { TokenProvider } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { getLoginState } from '../slices';

/** A device that doesn't say whether it has stored something keeps nobody out. */
const PATIENCE = 1000;

/** The end of every login: the device remembers the member, then the main page opens. It may be loaded anew at once. */
export function enterApp(): () => Observable<Action> {
  const login = inject(Store).selectSignal(getLoginState);
  const tokenProvider = inject(TokenProvider);
  const native = inject(UtilProvider).isNative();
  return () => {
    const { token, username, password } = login();
    tokenProvider.setToken(token);
    tokenProvider.setUsername(username);
    tokenProvider.setPwd(password);
    return race(from(tokenProvider.stored()), timer(PATIENCE)).pipe(
      map(() => AppActions.NavPush(native ? { page: 'TabsPage' } : { page: 'HomePage', param: { root: true } })),
    );
  };
}
