import { Subject } from 'rxjs';

/**
 * Something is about to change: what a finger or a key comes down on, or anything by what has arrived (null). What the member has asked for
 * by then goes out first, as it stood.
 */
export const beforeChange = new Subject<Element | null>();
