import { inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { Observable, map } from 'rxjs';
import { showError } from './app/actions';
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
  rules: readonly FormRule<F>[];
  pass: (action: A) => Action;
}): () => Observable<Action> {
  const actions = inject(Actions);
  return () =>
    actions.pipe(
      ofTriggers(options.on),
      map((action) => {
        const fault = firstFault(options.form(action as A), options.rules);
        return fault === null ? options.pass(action as A) : showError(fault);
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
