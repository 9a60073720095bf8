import { Injectable, inject } from '@angular/core';
import { md5 } from 'js-md5';
import { Observable, ObservableInput, defer, filter, finalize, firstValueFrom, from, of, switchMap, takeUntil, tap } from 'rxjs';
import { ApiResponse, wasAnswered } from '../core/api-response';
import { TokenProvider } from '../core/token.provider';
import { back } from '../core/wakes';
import { memory } from '../device/memory';

/** Watches for the answer to what is sent. */
export type Watched<T> = (answers: Observable<ApiResponse<T>>) => Observable<ApiResponse<T>>;

/**
 * What must happen once is remembered from before it leaves until its own answer, however the app ends: whoever starts it
 * anew, has another window open or logs in again would send it again unasked.
 */
@Injectable({ providedIn: 'root' })
export class Unanswered {
  private readonly token = inject(TokenProvider);

  /**
   * Sends something once: as long as nobody knows what became of it or a part, the same again only when the member is `sure`. `send`
   * begins when it stands on the disk, and gets what watches for the answer. Until then, `ended` ends it.
   */
  once<T, A>(
    parts: readonly string[],
    ended: Observable<unknown>,
    sure: () => Observable<boolean>,
    send: (watched: Watched<A>) => Observable<T>,
  ): Observable<T> {
    return defer(() => {
      // The device knows it again, but nobody reads there who has paid whom.
      const same = parts.map((part) => `unanswered ${md5(`${this.token.getMember()} ${part}`)} `);
      const own = same.map((each) => each + Math.random());
      let lost: string[] = [];
      let over = own;
      const watched: Watched<A> = (answers) => {
        over = [];
        return answers.pipe(
          tap({
            // The member has looked before sending again, so a success settles what was lost. A refusal tells nothing of it.
            next: ({ success }) => (over = success ? [...own, ...lost] : own),
            complete: () => over.length || (over = own),
            error: (error) => wasAnswered(error) && (over = own),
          }),
        );
      };
      const settle = () => over.forEach((name) => void memory.set(name, null));
      const remember = () => Promise.all(own.map((name) => memory.set(name, true)));
      const written = remember();
      return from<ObservableInput<unknown>>(globalThis.indexedDB ? written : [null]).pipe(
        switchMap(() => {
          lost = same.flatMap((each) => memory.names(each)).filter((name) => !own.includes(name));
          return lost.length ? sure() : of(true);
        }),
        takeUntil(ended),
        filter((agreed) => agreed),
        switchMap(() => send(watched)),
        finalize(() => {
          // Where another window has sent the same meanwhile, that one has settled it.
          if (!over.length) void remember();
          // Nobody has read the answer yet, and a phone may end the app before the member is back.
          else if (document.hidden) void firstValueFrom(back).then(settle);
          else settle();
        }),
      );
    });
  }
}
