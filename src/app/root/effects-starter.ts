import { Injectable, InjectionToken, Injector, Type, inject } from '@angular/core';
import { Actions, EffectSources, EffectsRunner } from '@ngrx/effects';
import { Action, ScannedActionsSubject } from '@ngrx/store';
import { Subject, queueScheduler } from 'rxjs';

/** The effects classes, in the order in which they see an action. */
export const EFFECTS = new InjectionToken<readonly Type<unknown>[]>('effects');

/**
 * Creates the effects, all at once and in their order, when the app asks for it: a browser shows its first page before
 * that. Actions dispatched until then are kept for them.
 */
@Injectable({ providedIn: 'root' })
export class EffectsStarter {
  private readonly injector = inject(Injector);
  private readonly heard = new Subject<Action>();
  private held: Action[] | null = [];
  /** What the effects listen to. */
  readonly actions = new Actions(this.heard);

  constructor() {
    inject(ScannedActionsSubject).subscribe((action) => {
      if (this.held) this.held.push(action);
      else this.heard.next(action);
    });
  }

  start(): void {
    if (!this.held) return;
    this.injector.get(EffectsRunner).start();
    this.add(this.injector.get(EFFECTS));
    // On the store's own queue: what an effect dispatches waits until all have seen the action.
    for (const action of this.held) queueScheduler.schedule(() => this.heard.next(action));
    this.held = null;
  }

  /** Effects whose code comes later see every action after those that are there. */
  add(classes: readonly Type<unknown>[]): void {
    const sources = this.injector.get(EffectSources);
    for (const effects of classes) sources.addEffects(this.injector.get(effects));
  }
}
