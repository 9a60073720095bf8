import { Subject, filter } from 'rxjs';

/**
 * Announces that the screen is about to change: through a finger or a key on this element, or through something that has
 * arrived (null). Taps that are still waiting (`app-debounce-click`) are sent now, with what stood there.
 * Whatever lets something in from outside says so, as requests and sockets do: then features needn't.
 */
export const beforeChange = new Subject<Element | null>();

/** Something arrives that nobody has tapped for. */
export const arrives = beforeChange.pipe(filter((touched) => touched === null));
