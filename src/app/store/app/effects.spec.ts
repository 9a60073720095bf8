import { TestBed } from '@angular/core/testing';
import { ToastController } from '@ionic/angular/toast-controller';
import { Actions } from '@ngrx/effects';
import { NEVER } from 'rxjs';
import { PromptType } from '../../core/app-actions';
import { ShowMessageEffects } from './effects';

it('gives messages that are shown at once places of their own, at the top and in the middle', async () => {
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
  await Promise.all([show('a'), show('b'), show('b'), show('c', 'top')]);
  closed[0]();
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
