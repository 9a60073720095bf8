import type { ElementRef } from '@angular/core';

/** Tells at once whether a place is in view, or nearly, and again when that changes. */
export function whenNear({ nativeElement }: ElementRef<HTMLElement>, scrollMargin: string, tell: (near: boolean) => void): () => void {
  const observer = new IntersectionObserver(([{ isIntersecting }]) => tell(isIntersecting), { scrollMargin } as IntersectionObserverInit);
  observer.observe(nativeElement);
  return () => observer.disconnect();
}
