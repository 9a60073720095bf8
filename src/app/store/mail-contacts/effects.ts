/*
 * Loads the contacts and carries the ticked ones back to the mail form. The form's recipients
 * decide which contacts start ticked; SaveCheck then collects the ticked names, and its success
 * writes them to the form and leaves the page.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions, showPrompt } from '../../core/app-actions';
import { BoxProvider } from '../../services/box.provider';
import { follow } from '../follow';
import { MailNewActions } from '../mail-new/actions';
import { read } from '../request';
import { getMailContactsState, getMailNewState } from '../slices';
import { MailContactsActions } from './actions';

@Injectable()
export class MailContactsEffects {
  private readonly boxProvider = inject(BoxProvider);
  private readonly store = inject(Store);
  private readonly contacts = this.store.selectSignal(getMailContactsState);
  private readonly form = this.store.selectSignal(getMailNewState);

  readonly load$ = createEffect(
    read({
      on: MailContactsActions.Load,
      call: () => this.boxProvider.getContacts(),
      expects: [''],
      done: (names) => {
        // Read when the answer arrives. With recipients ["a"] and names "a" and "b", just "a"
        // starts ticked.
        const chosen = new Set(this.form().recipient);
        return MailContactsActions.LoadSuccess(names.map((name) => ({ name, isChecked: chosen.has(name) })));
      },
      refused: () => AppActions.LoadFailAndPop(),
      fills: 'mailContacts',
      ownPage: true,
    }),
  );

  /**
   * With nobody ticked the member gets a prompt and stays on the page, so the form is never handed
   * an empty list from here.
   */
  readonly checkLoad$ = createEffect(
    follow(MailContactsActions.SaveCheck, () => {
      const names = this.contacts().flatMap(({ name, isChecked }) => (isChecked ? [name] : []));
      return names.length > 0 ? MailContactsActions.SaveCheckSuccess(names) : showPrompt('至少要选择一个联系人!');
    }),
  );

  /**
   * The names replace the form's recipients before the page is popped.
   */
  readonly sendMailSuccess$ = createEffect(
    follow(MailContactsActions.SaveCheckSuccess, ({ payload }) => [MailNewActions.ChangeRecipient(payload), AppActions.NavPop()]),
  );
}
