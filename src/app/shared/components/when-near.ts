import type { ElementRef } from '@angular/core';

/** Tells at once whether a place is in view, or nearly, and again when that changes. */
export function whenNear({ nativeElement }: ElementRef<HTMLElement>, scrollMargin: string, tell: (near: boolean) => void): () => void {
  // A busy phone tells of several looks at once: the last one holds.
  const observer = new IntersectionObserver((looks) => tell(looks.at(-1)!.isIntersecting), { scrollMargin } as IntersectionObserverInit);
  observer.observe(nativeElement);
  return () => observer.disconnect();
}
