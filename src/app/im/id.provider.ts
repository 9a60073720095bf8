import { Injectable } from '@angular/core';

/**
 * Makes ids for requests, messages and new groups. None has a "_" in it: by that, private conversations are told from
 * groups.
 */
@Injectable({ providedIn: 'root' })
export class IdProvider {
  readonly CHARS = 'ABCDEFGHIJKLMNabcdefghijklmn1234567890';
  readonly YEAR = 2016;
  readonly RANDOM_MIN = 0;
  readonly RANDOM_MAX = 999999;
  readonly RANDOM_SIZE = 6;
  readonly PAD = '0';

  /** Year, month, weekday, the millisecond of the second, and chance. */
  id(): string {
    const now = new Date();
    const random = this.RANDOM_MIN + Math.floor(Math.random() * (this.RANDOM_MAX - this.RANDOM_MIN + 1));
    return [
      this.charOf(now.getFullYear() - this.YEAR),
      this.charOf(now.getMonth()),
      this.charOf(now.getDay()),
      this.dataLeftCompleting(8, this.PAD, now.getMilliseconds()),
      this.dataLeftCompleting(this.RANDOM_SIZE, this.PAD, random),
    ].join('');
  }

  dataLeftCompleting(width: number, pad: string, value: number): string {
    return String(value).padStart(width, pad).slice(-width);
  }

  /** The phone's clock may be years off: behind the last character it begins anew, so that there always is one. */
  private charOf(index: number): string {
    const { length } = this.CHARS;
    return this.CHARS[((index % length) + length) % length];
  }
}
