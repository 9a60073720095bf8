import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { TokenProvider } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { getLoginState } from './selectors';

/** The end of every login: the device remembers the member, and the main page opens. */
export function enterApp() {
  const login = inject(Store).selectSignal(getLoginState);
  const tokenProvider = inject(TokenProvider);
  const native = inject(UtilProvider).isNative();
  return () => {
    const { token, username, password } = login();
    tokenProvider.setToken(token);
    tokenProvider.setUsername(username);
    tokenProvider.setPwd(password);
    return AppActions.NavPush(native ? { page: 'TabsPage' } : { page: 'HomePage', param: { root: true } });
  };
}
