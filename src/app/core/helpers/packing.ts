import { Observable, of } from 'rxjs';
import type { Packer } from './packers';

/** The packing of longer texts would keep the screen of a cheap phone from moving. */
const short: Record<Packer, number> = { hex: 500, base64: 5000 };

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
    worker.onmessage = ({ data }: MessageEvent<string>) => done(data);
    // Its code may not be had on a bad line: then the screen stands still.
    worker.onerror = () => done(pack(text));
    worker.postMessage({ packer, text });
    return () => worker.terminate();
  });
}
