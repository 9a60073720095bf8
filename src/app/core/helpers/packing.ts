import { Observable, of, timer } from 'rxjs';
import { inSteps } from '../../device/within';
import type { Packer } from './packers';

/** The packing of longer texts would keep the screen of a cheap phone from moving. */
const short: Record<Packer, number> = { hex: 500, base64: 5000 };

/** For the worker's code. What it then packs may take much longer. */
const BEGINS_WITHIN = 3000;

export const isPackedAtOnce = (packer: Packer, text: string): boolean => text.length <= short[packer];

/** Packs a short text at once, and lets a worker pack a long one. `pack` is the packer's code, which only its callers load. */
export function packed(packer: Packer, pack: (text: string) => string, text: string): Observable<string> {
  if (isPackedAtOnce(packer, text)) return of(pack(text));
  return new Observable((result) => {
    const worker = new Worker(new URL('./packing.worker', import.meta.url), { type: 'module' });
    const done = (packedText: string) => {
      result.next(packedText);
      result.complete();
    };
    // Its code may not be had on a bad line, or never come: then the screen stands still.
    const packHere = () => done(pack(text));
    const begins = timer(BEGINS_WITHIN, inSteps).subscribe(packHere);
    worker.onmessage = ({ data }: MessageEvent<string | null>) => (data === null ? begins.unsubscribe() : done(data));
    worker.onerror = packHere;
    worker.postMessage({ packer, text });
    return () => {
      begins.unsubscribe();
      worker.terminate();
    };
  });
}
