import { Subject } from 'rxjs';

/**
 * Something is about to change: by a finger or a key that comes down on this element, or by what has arrived (null). What
 * the member has asked for by then goes out first, as it stood.
 */
export const beforeChange = new Subject<Element | null>();
