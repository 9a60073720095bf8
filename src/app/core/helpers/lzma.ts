import { LZMA } from 'lzma/src/lzma-c-min.js';
import { Observable, of } from 'rxjs';
import { bytesToHex } from './text';

/** Longer texts would keep the screen of a cheap phone from moving. */
const SHORT = 500;

/** LZMA at level 3 as the classic `.lzma` stream, written in lowercase hexadecimal. For long texts there is `packNumbers`. */
export function lzmaHex(text: string): string {
  return bytesToHex(LZMA.compress(text, 3));
}

/** How bet numbers travel: the same, at once for short texts and by a worker for long ones. */
export function packNumbers(text: string): Observable<string> {
  if (text.length <= SHORT) return of(lzmaHex(text));
  return new Observable((packed) => {
    const worker = new Worker(new URL('./lzma.worker', import.meta.url), { type: 'module' });
    const done = (hex: string) => {
      packed.next(hex);
      packed.complete();
    };
    worker.onmessage = ({ data }: MessageEvent<string>) => done(data);
    // Its code may not be had on a bad line: then the screen stands still.
    worker.onerror = () => done(lzmaHex(text));
    worker.postMessage(text);
    return () => worker.terminate();
  });
}
