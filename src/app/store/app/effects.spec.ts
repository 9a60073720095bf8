/*
 * Checks how messages reach the member: two toasts must not cover each other, and a failure must
 * end in the text that fits its kind. The first test calls showMessage directly with a toast
 * controller of its own. The second sends errors through a real store and AppEffects and looks at
 * the last action that comes out.
 */
import { TestBed } from '@angular/core/testing';
import { ToastController } from '@ionic/angular/toast-controller';
import { HttpErrorResponse } from '@angular/common/http';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { NEVER, TimeoutError } from 'rxjs';
import { AppActions, PromptType, showError } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { AppEffects, ShowMessageEffects } from './effects';

it('gives messages that are shown at once places of their own, at the top and in the middle', async () => {
  // One resolver per toast, in the order of creation, so closed[0] dismisses 'a'.
  const closed: (() => void)[] = [];
  const toasts: { message: string; style: { translate?: string } }[] = [];
  const create = async ({ message }: { message: string }) => {
    const gone = new Promise<void>((resolve) => closed.push(resolve));
    const toast = { message, style: {}, onDidDismiss: () => gone, present: async () => undefined };
    toasts.push(toast);
    return toast;
  };
  TestBed.configureTestingModule({
    providers: [ShowMessageEffects, { provide: Actions, useValue: NEVER }, { provide: ToastController, useValue: { create } }],
  });
  const effects = TestBed.inject(ShowMessageEffects);
  const show = (content: string, position?: 'top') => effects.showMessage({ content, type: PromptType.PROMPT, position });
  // All four calls start before any toast has been created, so this holds only if a row is taken
  // before the first await. The second 'b' shares row 1, and 'c' starts at row 0 because each
  // position counts its own rows.
  await Promise.all([show('a'), show('b'), show('b'), show('c', 'top')]);
  closed[0]();
  // Lets the dismissal handler run, which frees row 0 for 'd'.
  await Promise.resolve();
  await show('d');
  expect(toasts.map(({ message, style }) => `${message} ${style.translate}`)).toEqual([
    'a 0 0px',
    'b 0 64px',
    'b 0 64px',
    'c 0 0px',
    'd 0 0px',
  ]);
});

it.each([
  [new TimeoutError(), '您的网络不太稳定，请切换路线试试！'],
  [new HttpErrorResponse({ status: 503 }), '您的网络不稳定，请重试！(503)'],
  [new TypeError(), '未知错误,请联系客服！'],
])('%s is called what it is: %s', (error, text) => {
  // Each failure is also logged, which would clutter the test's output.
  vi.spyOn(console, 'error').mockReturnValue();
  const seen: Action[] = [];
  TestBed.configureTestingModule({
    providers: [
      provideStore({}),
      provideEffects(AppEffects),
      ...[UtilProvider, ViewProvider].map((provide) => ({ provide, useValue: {} })),
    ],
  });
  // Subscribed before the dispatch, so the whole chain is recorded: the error, the action for its
  // kind, and last the message.
  TestBed.inject(Actions).subscribe((action) => seen.push(action));
  TestBed.inject(Store).dispatch(AppActions.HandleError(error));
  expect(seen.at(-1)).toEqual(showError(text));
});
