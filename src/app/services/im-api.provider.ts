import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';

/** Names the request that it answers. */
export type GroupAnswer = ApiResponse & { messageID: string };

interface GroupRequest {
  messageID: string;
  payload?: object;
}

/** Who belongs to a group is changed over HTTP, in the words of the messaging socket. */
@Injectable({ providedIn: 'root' })
export class ImApiProvider {
  private readonly http = inject(HttpClient);

  readonly createRoom = (request: GroupRequest) => this.http.post<GroupAnswer>('app/imapi/createRoom', inWords(request));
  readonly joinRoom = (request: GroupRequest) => this.http.post<GroupAnswer>('app/imapi/joinRoom', inWords(request));
  readonly leaveRoom = (request: GroupRequest) => this.http.post<GroupAnswer>('app/imapi/leaveRoom', inWords(request));
}

/** The payload travels as JSON text. */
function inWords({ payload, ...request }: GroupRequest) {
  return payload ? { ...request, payload: JSON.stringify(payload) } : request;
}
