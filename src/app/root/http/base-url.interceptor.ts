import { HttpErrorResponse, HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, throwError } from 'rxjs';
import { getStoredDomain } from '../../core/stored-lines';
import { UtilProvider } from '../../core/util.provider';
import { getDomainHealthTarget } from '../../store/domain-health/selectors';

/** In the installed app, requests go to the chosen line. */
@Injectable()
export class BaseUrlInterceptor implements HttpInterceptor {
  private readonly native = inject(UtilProvider).isNative();
  private readonly target = inject(Store).selectSignal(getDomainHealthTarget);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (!this.native || /\/health|https?:\/\//.test(request.url)) return next.handle(request);
    const line = this.target() || getStoredDomain();
    if (!line) return throwError(() => new HttpErrorResponse({ status: 0, statusText: 'No line', url: request.url }));
    // Joined as it is: servers know the double slash of paths that begin with one.
    return next.handle(request.clone({ url: `${line}/${request.url}` }));
  }
}
