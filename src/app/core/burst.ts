import { Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';

const NEAR = 40;
const READING = 1000;

/** What an impatient finger has touched on one spot, the first first: it hasn't read yet what has come there. */
@Injectable({ providedIn: 'root' })
export class Burst {
  touched: Element[] = [];
  private last?: PointerEvent;

  constructor() {
    fromEvent<PointerEvent>(document, 'pointerdown', { capture: true })
      .pipe(takeUntilDestroyed())
      .subscribe((touch) => {
        const { last } = this;
        const isNear = !!last && Math.hypot(touch.clientX - last.clientX, touch.clientY - last.clientY) < NEAR;
        const goesOn = isNear && touch.timeStamp - last.timeStamp < READING;
        this.touched = [...(goesOn ? this.touched : []), touch.target as Element];
        this.last = touch;
      });
  }
}
