import { Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Subject } from 'rxjs';
import { back } from '../core/wakes';

/** Of several windows only one can have the database and the socket: the one that was opened or shown last. */
@Injectable({ providedIn: 'root' })
export class ImWindowService {
  private readonly lost = new Subject<void>();
  private readonly regained = new Subject<void>();
  private state: 'idle' | 'chosen' | 'lost' = 'idle';

  /** Another window has taken over. */
  readonly lost$ = this.lost.asObservable();
  /** The member has come back to this one, which had lost. */
  readonly regained$ = this.regained.asObservable();

  constructor() {
    back.pipe(takeUntilDestroyed()).subscribe(() => {
      if (this.state !== 'lost') return;
      this.take();
      this.regained.next();
    });
  }

  take(): void {
    if (this.state === 'chosen') return;
    this.state = 'chosen';
    const held = navigator.locks?.request('chats', { steal: true }, () => new Promise(() => undefined));
    held?.catch(() => {
      this.state = 'lost';
      this.lost.next();
    });
  }
}
