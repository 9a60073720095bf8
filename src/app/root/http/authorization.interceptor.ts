import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, tap } from 'rxjs';
import { environment } from '../../../settings/settings';
import { isLoggedOut } from '../../core/api-response';
import { AppActions } from '../../core/app-actions';
import { LoadingOverlay } from '../../core/loading-overlay';
import { getLoginToken, getSession } from '../../store/login/selectors';

const withoutToken = ['app/login', 'update/app/info/', 'app/register', 'app/encrypt/key', 'app/health'];

@Injectable()
export class AuthorizationInterceptor implements HttpInterceptor {
  private readonly overlay = inject(LoadingOverlay);
  private readonly store = inject(Store);
  private readonly session = this.store.selectSignal(getSession);
  private readonly token = this.store.selectSignal(getLoginToken);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const token = this.token();
    const own = request.headers.has('Authorization');
    if (!token || own || withoutToken.some((text) => request.url.includes(text))) return next.handle(request);
    // The list of lines knows no sessions.
    const tells = (error: unknown) => isLoggedOut(error) && request.url !== environment.baseDomainUrl;
    // Whoever has asked hears it first.
    const hear = (error: unknown) => tells(error) && queueMicrotask(() => this.refused(token));
    return next.handle(request.clone({ setHeaders: { Authorization: token } })).pipe(tap({ error: hear }));
  }

  /** Also what nobody waits for tells that the session has ended, unless that is over, or just being ended by a new password. */
  private refused(token: string): void {
    if (token === this.session() && !this.overlay.blocks) this.store.dispatch(AppActions.GoLogin());
  }
}
