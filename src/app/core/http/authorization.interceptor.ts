/*
 * Adds the login token to outgoing requests, and ends those still under way when the session they
 * were sent in is over. Requests that bring their own Authorization header, or whose address
 * contains one of the listed texts, go on unchanged and aren't ended.
 */
import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ActionsSubject, Store } from '@ngrx/store';
import { Observable, filter, merge, takeUntil } from 'rxjs';
import { AppActions } from '../../store/app/actions';
import { getLoginToken } from '../../store/login/selectors';

/**
 * Looked for anywhere in the address, so a longer path that contains one of these goes without the
 * token too.
 */
const withoutToken = ['app/login', 'update/app/info/', 'app/register', 'app/encrypt/key', 'app/health'];

@Injectable()
export class AuthorizationInterceptor implements HttpInterceptor {
  private readonly actions = inject(ActionsSubject);
  private readonly store = inject(Store);
  private readonly token = this.store.selectSignal(getLoginToken);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (request.headers.has('Authorization') || withoutToken.some((text) => request.url.includes(text))) return next.handle(request);
    // Read once, so that the header and the end of the request go by the same token. With null the
    // request goes out bare, and ends as soon as a token is set.
    const token = this.token();
    const sent = token ? request.clone({ setHeaders: { Authorization: token } }) : request;
    return next.handle(sent).pipe(takeUntil(this.endOf(token)));
  }

  /** What a session still waits for ends with it: late answers would fill the next member's screens, or close them. */
  private endOf(token: string | null): Observable<unknown> {
    // The store gives its present token on subscribing, and the filter drops it while it is still
    // the same. `GoLogin` ends requests even where the token hasn't changed. `takeUntil` completes
    // them, so callers get no error and perhaps no response.
    return merge(
      this.store.select(getLoginToken).pipe(filter((present) => present !== token)),
      this.actions.pipe(filter((action) => action.type === AppActions.GoLogin.type)),
    );
  }
}
