import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, first, map, switchMap } from 'rxjs';
import { getStoredDomain } from '../../core/stored-lines';
import { UtilProvider } from '../../core/util.provider';
import { getDomainHealthTarget } from '../../store/domain-health/selectors';

/** In the installed app, requests go to the chosen line, and wait until there is one. */
@Injectable()
export class BaseUrlInterceptor implements HttpInterceptor {
  private readonly native = inject(UtilProvider).isNative();
  private readonly line = inject(Store)
    .select(getDomainHealthTarget)
    .pipe(
      map((target) => target || getStoredDomain()),
      first((line) => !!line),
    );

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (!this.native || /\/health|https?:\/\//.test(request.url)) return next.handle(request);
    // Joined as it is: servers know the double slash of paths that begin with one.
    return this.line.pipe(switchMap((line) => next.handle(request.clone({ url: `${line}/${request.url}` }))));
  }
}
