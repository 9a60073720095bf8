import { HttpContext, HttpContextToken } from '@angular/common/http';

export const ONCE = new HttpContextToken(() => false);

/** For a GET that changes something: it is never sent again by itself. */
export const once = { context: new HttpContext().set(ONCE, true) };
