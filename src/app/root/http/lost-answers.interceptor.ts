import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Observable, timeout } from 'rxjs';
import { HTTP_TIMEOUT } from '../../core/constants';
import { ONCE } from '../../services/once';

/** On a bad line answers get lost. What still waits for them must hold nothing else up once the line is back. */
@Injectable()
export class LostAnswersInterceptor implements HttpInterceptor {
  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    // For what may come from its cache, a browser lets the next request wait until the first is answered.
    const sent = next.handle(request.clone({ cache: 'no-store' }));
    // It also has few connections to a server, and each of them waits for one answer.
    const ask = (wait: number): Observable<HttpEvent<unknown>> => sent.pipe(timeout({ each: wait, with: () => ask(2 * wait) }));
    return request.method === 'GET' && !request.context.get(ONCE) ? ask(HTTP_TIMEOUT) : sent;
  }
}
