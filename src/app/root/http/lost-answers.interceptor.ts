import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest, HttpResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Observable, catchError, switchMap, tap, throwError, timeout, timer } from 'rxjs';
import { serverTime } from '../../core/clock';
import { HTTP_TIMEOUT } from '../../core/constants';
import { inSteps } from '../../device/within';
import { ONCE } from '../../services/once';

/** By then the next page stands, or the browser has stayed, as for a download. */
const LEFT_WITHIN = 5000;

/** Most have given up by then: asking for them once more would burden a slow server for nothing. */
const LOST_AFTER = HTTP_TIMEOUT + 1000;

/** On a bad line answers get lost. What still waits for them must hold nothing else up once the line is back. */
@Injectable()
export class LostAnswersInterceptor implements HttpInterceptor {
  private left = -Infinity;

  constructor() {
    for (const leaves of ['beforeunload', 'pagehide']) addEventListener(leaves, () => (this.left = performance.now()));
  }

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    // For what may come from its cache, a browser lets the next request wait until the first is answered.
    const sent = next.handle(request.clone({ cache: 'no-store' })).pipe(
      tap((event) => event instanceof HttpResponse && serverTime(Date.parse(event.headers.get('Date') ?? ''))),
      catchError((error) => this.tell(error)),
    );
    // It also has few connections to a server, and each of them waits for one answer.
    const ask = (wait: number): Observable<HttpEvent<unknown>> =>
      sent.pipe(timeout({ each: wait, with: () => ask(2 * wait), scheduler: inSteps }));
    return request.method === 'GET' && !request.context.get(ONCE) ? ask(LOST_AFTER) : sent;
  }

  /** A page that is left breaks off what is on its way: whoever loads it anew isn't to read that the line has failed. */
  private tell(error: unknown): Observable<never> {
    const leaves = performance.now() - this.left < LEFT_WITHIN;
    const fail = throwError(() => error);
    return leaves ? timer(LEFT_WITHIN).pipe(switchMap(() => fail)) : fail;
  }
}
