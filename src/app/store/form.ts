import { inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import type { Action, ActionCreator } from '@ngrx/store';
import { Observable, map, mergeMap } from 'rxjs';
import { AppActions, showError, showSuccess } from '../core/app-actions';
import { Loads } from '../core/loads';
import { Trigger, ofTriggers } from './request';

/** What is wrong with a form, and the text that says so. */
export type FormRule<F> = readonly [wrong: (form: F) => boolean, text: string];

/** The text of the first rule that fails, or null. */
export function firstFault<F>(form: F, rules: readonly FormRule<F>[]): string | null {
  return rules.find(([wrong]) => wrong(form))?.[1] ?? null;
}

/** For `createEffect(formCheck({...}))`: shows the first fault, or goes on. */
export function formCheck<F, A extends Action = Action>(options: {
  on: Trigger;
  /** The form as the action left it. */
  form: (action: A) => F;
  /** A function where they depend on what is being filled in. */
  rules: readonly FormRule<F>[] | (() => readonly FormRule<F>[]);
  pass: (action: A) => Action;
}): () => Observable<Action> {
  const actions = inject(Actions);
  const { impatience } = inject(Loads);
  const { rules } = options;
  return () =>
    actions.pipe(
      ofTriggers(options.on),
      map((action) => {
        const fault = firstFault(options.form(action as A), typeof rules === 'function' ? rules() : rules);
        if (fault === null) return options.pass(action as A);
        // A payment empties its form: an impatient finger that goes on there must not hear that something is wrong.
        return impatience.goesOn() ? AppActions.NoneAction(null) : showError(fault);
      }),
    );
}

/** The same for a form that travels in its action, and on in the action that `pass` makes. */
export function payloadCheck<F>(on: Trigger, rules: readonly FormRule<F>[], pass: (form: F) => Action): () => Observable<Action> {
  return formCheck({
    on,
    form: ({ payload }: Action & { payload: F }) => payload,
    rules,
    pass: ({ payload }) => pass(payload),
  });
}

type Saved = ActionCreator<string, (text: string) => Action & { payload: string }>;

/** For `createEffect(formSaved(...))`: shows the text that comes with the success, and closes the form's page. */
export function formSaved(...on: Saved[]): () => Observable<Action> {
  const actions = inject(Actions);
  return () =>
    actions.pipe(
      ofType(...on),
      mergeMap(({ payload }) => [showSuccess(payload), AppActions.NavPop()]),
    );
}
