import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { getLoginToken } from '../../store/login/selectors';

const withoutToken = ['app/login', 'update/app/info/', 'app/register', 'app/encrypt/key', 'app/health'];

@Injectable()
export class AuthorizationInterceptor implements HttpInterceptor {
  private readonly token = inject(Store).selectSignal(getLoginToken);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const token = this.token();
    const own = request.headers.has('Authorization');
    if (!token || own || withoutToken.some((text) => request.url.includes(text))) return next.handle(request);
    return next.handle(request.clone({ setHeaders: { Authorization: token } }));
  }
}
