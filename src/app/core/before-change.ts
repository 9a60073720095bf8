import { Injectable } from '@angular/core';
import { Action, ActionsSubject } from '@ngrx/store';
import { Subject, filter } from 'rxjs';

/**
 * Announces that the screen is about to change: through a finger or a key on this element, or through something that has
 * arrived (null). Taps that are still waiting (`app-debounce-click`) are sent now, with what stood there.
 */
export const beforeChange = new Subject<Element | null>();

/** Something arrives that nobody has tapped for. */
export const arrives = beforeChange.pipe(filter((touched) => touched === null));

/** What is dispatched by no event of the page, or by that of a request or a socket, has arrived, and announces itself. */
@Injectable()
export class AnnouncedActions extends ActionsSubject {
  override next(action: Action): void {
    const { event } = window;
    if (!event || event instanceof ProgressEvent || event instanceof MessageEvent) beforeChange.next(null);
    super.next(action);
  }
}
