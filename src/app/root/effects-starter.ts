import { EnvironmentInjector, Injectable, Type, createEnvironmentInjector, inject } from '@angular/core';
import { Actions, EffectSources, EffectsRunner } from '@ngrx/effects';
import { Action, ScannedActionsSubject } from '@ngrx/store';
import { Subject, queueScheduler } from 'rxjs';

/**
 * Creates the effects, all at once and in their order, when their code is there: a browser shows its first page before
 * that. Actions dispatched until then are kept for them.
 */
@Injectable({ providedIn: 'root' })
export class EffectsStarter {
  private readonly injector = inject(EnvironmentInjector);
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

  start(classes: readonly Type<unknown>[]): void {
    if (!this.held) return;
    this.injector.get(EffectsRunner).start();
    this.add(classes);
    // On the store's own queue: what an effect dispatches waits until all have seen the action.
    for (const action of this.held) queueScheduler.schedule(() => this.heard.next(action));
    this.held = null;
  }

  /** Effects whose code comes later see every action after those that are there. */
  add(classes: readonly Type<unknown>[]): void {
    const sources = this.injector.get(EffectSources);
    const injector = createEnvironmentInjector([...classes], this.injector);
    for (const effects of classes) sources.addEffects(injector.get(effects));
  }
}
