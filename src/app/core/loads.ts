import { Injectable, Signal, computed, inject, signal } from '@angular/core';
import type { Action } from '@ngrx/store';
import { Subscription, timer } from 'rxjs';
import { inSteps } from '../device/within';
import { HTTP_TIMEOUT } from './constants';
import { Impatience } from './impatience';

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
  /** The server's own words, where it refused. */
  readonly refusal = signal('');
  private readonly question = signal('');
  private readonly answered = signal<string | null>(null);
  /** What stands in the slice answers the last question, also while that is being asked once more. */
  readonly own = computed(() => this.answered() === this.question());
  /**
   * The last question, such as a new filter, couldn't be answered. What stands in the slice answers an earlier one, and
   * would pass for its answer.
   */
  readonly outdated = computed(() => this.state() === 'failed' && !this.own());
  /** The same, also while the answer to the last question is on its way. */
  readonly former = computed(() => !this.own() && (this.running() || this.outdated()));

  private patience?: Subscription;

  /** A refresh leaves what is there, should it fail. The query tells one question from another where the action doesn't. */
  begin(action: Action, refresh: boolean, query: unknown = action): void {
    this.asked.set(action);
    this.question.set(JSON.stringify(query));
    this.refusal.set('');
    if (!refresh) this.state.set('waiting');
    this.wait();
  }

  /** Begins the wait, and begins it anew when the request has gone out again on another line. */
  wait(): void {
    const asked = this.asked()!;
    this.running.set(true);
    if (this.state() === 'failed') this.state.set('waiting');
    // On a dead line a request without a limit hears nothing for minutes. So it counts as failed by now, until its answer
    // arrives after all.
    this.patience?.unsubscribe();
    this.patience = timer(HTTP_TIMEOUT + 1000, inSteps).subscribe(() => this.end(asked));
  }

  arrive(): void {
    this.answered.set(this.question());
    this.state.set('there');
  }

  /** The request is over: what hasn't arrived by now has failed. Nothing happens if another one has begun since. */
  end(action: Action): void {
    if (this.asked() !== action) return;
    this.running.set(false);
    if (this.state() === 'waiting') this.state.set('failed');
  }

  /** What was there has gone with its page, and nobody misses what was still on its way. */
  forget(): void {
    this.patience?.unsubscribe();
    this.asked.set(null);
    this.running.set(false);
    this.state.set('waiting');
  }
}

/** How long a success stands on the screen. */
const SUCCESS = 2000;

/** What pages read after a payment begins within this time: the balance may be as long on its way. */
const AFTER_PAYMENT = HTTP_TIMEOUT;

/** The loads that pages wait for, by the names of what they fill: mostly a slice's. */
@Injectable({ providedIn: 'root' })
export class Loads {
  private readonly loads = new Map<string, Load>();
  /** Somebody who hasn't seen yet that money has been moved. */
  readonly impatience = new Impatience(SUCCESS);
  /** How many there have been: what was asked for before one may be old. */
  changes = 0;
  /** When money was last moved with success. */
  paid = -Infinity;

  /** What is asked for now is mostly what the payment has changed. */
  get justPaid(): boolean {
    return performance.now() - this.paid < AFTER_PAYMENT;
  }

  hasPaid(): void {
    this.paid = performance.now();
    this.impatience.begins();
  }

  of(name: string): Load {
    const load = this.loads.get(name) ?? new Load();
    this.loads.set(name, load);
    return load;
  }
}

/** The names of a list's loads: that of its first pages, and that of the next ones. Lists of one kind have names of their own. */
export function listLoads(list: string, name: string | null = null): readonly [first: string, next: string] {
  const first = name === null ? list : `${list}/${name}`;
  return [first, `${first}.next`];
}

/** What a detail page may show: nothing of another record while its own is on the way or couldn't be had. */
export function ownRecord<T>(fills: string, record: Signal<T>): Signal<T | null> {
  const load = inject(Loads).of(fills);
  return computed(() => (load.own() ? record() : null));
}
