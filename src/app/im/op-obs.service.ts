import { Injectable } from '@angular/core';
import { Observable, Subject, filter, map } from 'rxjs';
import { Shape, received } from '../core/door';
import type { ImOp } from './im-op';
import { ServerMessages, serverShapes } from './server-messages';

export interface ImRequest {
  messageID: string;
  payload?: object;
}

/**
 * Carries what the client asks to the socket, and what the server says to whoever needs it. Everybody hears it at once, in
 * the order in which they subscribed; who subscribes later has missed it.
 */
@Injectable({ providedIn: 'root' })
export class OpObsService {
  private readonly cop = new Subject<{ key: ImOp; data: ImRequest }>();
  private readonly sop = new Subject<{ key: ImOp; data: unknown }>();

  /** What the client asks for. */
  readonly cop$ = this.cop.asObservable();
  /** What the server says. */
  readonly sop$ = this.sop.asObservable();

  cnext(key: ImOp, data: ImRequest): void {
    this.cop.next({ key, data });
  }

  snext(key: ImOp, data: unknown): void {
    const shape = serverShapes[key as keyof typeof serverShapes] as Shape<unknown> | undefined;
    this.sop.next({ key, data: shape ? received(data, shape) : data });
  }

  sfilter<Op extends keyof ServerMessages>(op1: Op, op2: Op = op1): Observable<ServerMessages[Op]> {
    return this.sop.pipe(
      filter(({ key }) => key === op1 || key === op2),
      map(({ data }) => data as ServerMessages[Op]),
    );
  }
}
