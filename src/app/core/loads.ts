import { Injectable, Signal, computed, inject, signal } from '@angular/core';
import type { Action } from '@ngrx/store';
import { HTTP_TIMEOUT } from './constants';

/**
 * What became of something that a page shows: it is on the way, couldn't be had, or the server has answered. Requests
 * tell it (`fills`), and pages show it (`cc-load-state`); the answer itself stands in its slice.
 */
export class Load {
  readonly state = signal<'waiting' | 'failed' | 'there'>('waiting');
  /** It is being asked for, also where an older answer still stands. */
  readonly running = signal(false);
  /** The action that asked last: sent once more, it asks again. */
  readonly asked = signal<Action | null>(null);
  private readonly answered = signal<Action | null>(null);
  /** What stands in the slice answers the last question, though it may have been asked again since. */
  readonly own = computed(() => this.answered() !== null && JSON.stringify(this.answered()) === JSON.stringify(this.asked()));

  private patience?: ReturnType<typeof setTimeout>;

  /** A refresh leaves what is there, should it fail. */
  begin(action: Action, refresh: boolean): void {
    this.asked.set(action);
    this.running.set(true);
    if (!refresh || this.state() === 'failed') this.state.set('waiting');
    // A dead line says nothing for minutes. Where a request has no limit, its late answer still counts.
    clearTimeout(this.patience);
    this.patience = setTimeout(() => this.end(action), HTTP_TIMEOUT + 1000);
  }

  arrive(): void {
    this.answered.set(this.asked());
    this.state.set('there');
  }

  /** However it went: what hasn't arrived by now has failed. Another may have begun since. */
  end(action: Action): void {
    if (this.asked() !== action) return;
    this.running.set(false);
    this.fail();
  }

  /** What was there has gone with its page. */
  forget(): void {
    clearTimeout(this.patience);
    this.state.set('waiting');
  }

  private fail(): void {
    if (this.state() === 'waiting') this.state.set('failed');
  }
}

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

/** What a detail page may show: nothing of another record while its own is on the way or couldn't be had. */
export function ownRecord<T>(fills: string, record: Signal<T>): Signal<T | null> {
  const load = inject(Loads).of(fills);
  return computed(() => (load.own() ? record() : null));
}
