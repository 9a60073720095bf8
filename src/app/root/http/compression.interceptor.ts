import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest, HttpResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { compressToBase64, decompressFromBase64 } from 'lz-string';
import { Observable, map, of, switchMap } from 'rxjs';
import { environment } from '../../../settings/settings';
import { packed } from '../../core/helpers/packing';

@Injectable()
export class CompressionInterceptor implements HttpInterceptor {
  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (!environment.encrypt) return next.handle(request);
    // The transport refuses a GET with a body; its headers still say how the answer shall travel.
    const body: Observable<unknown> =
      request.method === 'GET'
        ? of(null)
        : packed('base64', compressToBase64, JSON.stringify(request.body)).pipe(map((data) => ({ data })));
    const setHeaders = { encrypt: '1', 'Content-Type': 'application/json' };
    return body.pipe(
      switchMap((packedBody) => next.handle(request.clone({ body: packedBody, setHeaders }))),
      // What is asked for as text isn't read, and may be anything.
      map((event) =>
        event instanceof HttpResponse && request.responseType === 'json' ? event.clone({ body: decompressed(event.body) }) : event,
      ),
    );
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
