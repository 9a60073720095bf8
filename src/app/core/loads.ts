import { Injectable, computed, signal } from '@angular/core';
import type { Action } from '@ngrx/store';

/**
 * What became of something that a page shows: it is on the way, couldn't be had, or the server has answered. Requests
 * tell it (`fills`), and pages show it; the answer itself stands in its slice.
 */
export class Load {
  readonly state = signal<'waiting' | 'failed' | 'there'>('waiting');
  /** The action that asked last: sent once more, it asks again. */
  asked: Action | null = null;
  private readonly answered = signal<Action | null>(null);
  /** What stands in the slice answers the last question, though it may have been asked again since. */
  readonly own = computed(() => this.state() === 'there' || (this.answered() !== null && same(this.answered(), this.asked)));

  begin(action: Action): void {
    this.asked = action;
    this.state.set('waiting');
  }

  arrive(): void {
    this.answered.set(this.asked);
    this.state.set('there');
  }

  /** However it went: what hasn't arrived by now has failed. */
  end(): void {
    if (this.state() === 'waiting') this.state.set('failed');
  }
}

const same = (one: Action | null, other: Action | null) => JSON.stringify(one) === JSON.stringify(other);

/** The loads that pages wait for, by the names of what they fill: mostly a slice's. */
@Injectable({ providedIn: 'root' })
export class Loads {
  private readonly loads = new Map<string, Load>();

  of(name: string): Load {
    const load = this.loads.get(name) ?? new Load();
    this.loads.set(name, load);
    return load;
  }
}
