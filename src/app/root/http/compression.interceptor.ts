import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest, HttpResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { compressToBase64, decompressFromBase64 } from 'lz-string';
import { Observable, map } from 'rxjs';
import { environment } from '../../../settings/settings';

@Injectable()
export class CompressionInterceptor implements HttpInterceptor {
  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (!environment.encrypt) return next.handle(request);
    const compressed = request.clone({
      // The transport refuses a GET with a body; its headers still say how the answer shall travel.
      body: request.method === 'GET' ? null : { data: compressToBase64(JSON.stringify(request.body)) },
      setHeaders: { encrypt: '1', 'Content-Type': 'application/json' },
    });
    return next
      .handle(compressed)
      .pipe(map((event) => (event instanceof HttpResponse ? event.clone({ body: decompressed(event.body) }) : event)));
  }
}

/** A body that isn't compressed passes as it is. */
function decompressed(body: unknown): unknown {
  try {
    const text = decompressFromBase64(body as string);
    // An empty or foreign text decompresses without an error, to nothing.
    if (!text) throw new Error('nothing in it');
    return JSON.parse(text);
  } catch (error) {
    console.error('An answer could not be decompressed:', error);
    return body;
  }
}
