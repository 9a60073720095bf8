import { Observable, of } from 'rxjs';
import { Packer, packers } from './packers';

/** The packing of longer texts would keep the screen of a cheap phone from moving. */
const short: Record<Packer, number> = { hex: 500, base64: 5000 };

/** Packs a short text at once, and lets a worker pack a long one. */
export function packed(packer: Packer, text: string): Observable<string> {
  if (text.length <= short[packer]) return of(packers[packer](text));
  return new Observable((result) => {
    const worker = new Worker(new URL('./packing.worker', import.meta.url), { type: 'module' });
    const done = (packedText: string) => {
      result.next(packedText);
      result.complete();
    };
    worker.onmessage = ({ data }: MessageEvent<string>) => done(data);
    // Its code may not be had on a bad line: then the screen stands still.
    worker.onerror = () => done(packers[packer](text));
    worker.postMessage({ packer, text });
    return () => worker.terminate();
  });
}
