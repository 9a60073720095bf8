import { EnvironmentInjector, Injectable, InjectionToken, Type, createEnvironmentInjector, inject } from '@angular/core';
import { Actions, EffectSources, EffectsRunner } from '@ngrx/effects';
import { Action, ScannedActionsSubject } from '@ngrx/store';
import { Subject, queueScheduler } from 'rxjs';
import { startAnew } from '../core/helpers/code';

/** Fetches the effects classes, in the order in which they see an action. */
export const EFFECTS = new InjectionToken<() => Promise<readonly Type<unknown>[]>>('effects');

/**
 * Creates the effects, all at once and in their order, when the app asks for it: a browser shows its first page before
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

  async start(): Promise<void> {
    const classes = await this.load();
    if (!this.held) return;
    this.injector.get(EffectsRunner).start();
    this.add(classes);
    // On the store's own queue: what an effect dispatches waits until all have seen the action.
    for (const action of this.held) queueScheduler.schedule(() => this.heard.next(action));
    this.held = null;
  }

  /** Without them nothing works: when their code got lost on the way, the app starts anew as soon as it can. */
  private async load(): Promise<readonly Type<unknown>[]> {
    try {
      return await this.injector.get(EFFECTS)();
    } catch (error) {
      console.error('The code of the effects could not be loaded:', error);
      for (;;) {
        await new Promise((resolve) => setTimeout(resolve, 2000));
        await startAnew().catch(() => undefined);
      }
    }
  }

  /** Effects whose code comes later see every action after those that are there. */
  add(classes: readonly Type<unknown>[]): void {
    const sources = this.injector.get(EffectSources);
    const injector = createEnvironmentInjector([...classes], this.injector);
    for (const effects of classes) sources.addEffects(injector.get(effects));
  }
}
