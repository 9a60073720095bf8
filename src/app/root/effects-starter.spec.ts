/*
 * Checks that EffectsStarter keeps early actions and plays them to the effects in order. First
 * answers each Asked, and Second logs each action with the count it reads from the store at that
 * moment, so the log shows both the order and the state.
 */
import { Injectable, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Actions, createEffect, ofType, provideEffects } from '@ngrx/effects';
import { Store, createAction, createReducer, on, provideStore } from '@ngrx/store';
import { map, tap } from 'rxjs';
import { EffectsStarter } from './effects-starter';

const Asked = createAction('Asked');
const Answered = createAction('Answered');
const log: string[] = [];

@Injectable()
class First {
  private readonly actions = inject(Actions);
  readonly answer$ = createEffect(() =>
    this.actions.pipe(
      ofType(Asked),
      map(() => Answered()),
    ),
  );
}

@Injectable()
class Second {
  private readonly actions = inject(Actions);
  private readonly answers = inject(Store).selectSignal((state: object) => (state as { answers: number }).answers);
  readonly log$ = createEffect(
    () =>
      this.actions.pipe(
        ofType(Asked, Answered),
        tap(({ type }) => log.push(`${type} at ${this.answers()}`)),
      ),
    { dispatch: false },
  );
}

it('gives the effects what was dispatched before them, one action after the other', () => {
  TestBed.configureTestingModule({
    providers: [
      provideStore({
        answers: createReducer(
          0,
          on(Answered, (answers) => answers + 1),
        ),
      }),
      provideEffects(),
      { provide: Actions, useFactory: () => inject(EffectsStarter).actions },
    ],
  });
  const store = TestBed.inject(Store);
  const starter = TestBed.inject(EffectsStarter);
  store.dispatch(Asked());
  store.dispatch(Asked());
  expect(log).toEqual([]);
  // First stands before Second on purpose: its answer is dispatched before Second has seen the
  // Asked, yet must reach it later.
  starter.start([First, Second]);
  store.dispatch(Asked());
  // Answers given during start() join the end of the held list, behind both Asked, when the
  // reducer has already counted to 2. The last Asked is no longer held, so its answer follows at
  // 3.
  expect(log).toEqual(['Asked at 0', 'Asked at 1', 'Answered at 2', 'Answered at 2', 'Asked at 2', 'Answered at 3']);
});
