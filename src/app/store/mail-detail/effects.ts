/*
 * Loads one mail from either box and deletes the one on show. The deletion takes its target from
 * the loaded state, and its success then updates the mail list and closes the page.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions, showSuccess } from '../../core/app-actions';
import { BoxProvider, mailShape } from '../../services/box.provider';
import { follow } from '../follow';
import { MailListActions } from '../mail-list/actions';
import { change, read } from '../request';
import { getMailDetailState } from '../slices';
import { MailDetailActions } from './actions';

@Injectable()
export class MailDetailEffects {
  private readonly boxProvider = inject(BoxProvider);
  private readonly state = inject(Store).selectSignal(getMailDetailState);

  readonly load$ = createEffect(
    read({
      on: MailDetailActions.Load,
      // Segment 1 is the inbox; any other number means the outbox.
      call: ({ payload: { segment, boxID } }) => (segment === 1 ? this.boxProvider.getInbox(boxID) : this.boxProvider.getOutbox(boxID)),
      expects: mailShape,
      // The number comes from the request and overrides whatever the answer has, so a later
      // deletion names the mail that was opened.
      done: (box, { payload: { segment, boxID } }) => MailDetailActions.LoadSuccess({ segment, box: { ...box, boxID } }),
      refused: () => AppActions.LoadFailAndPop(),
      fills: 'mailDetail',
      ownPage: true,
    }),
  );

  readonly deleteOutBox$ = createEffect(
    change({
      on: MailDetailActions.DeleteBox,
      sends: () => {
        // Gives null while no mail is loaded. The segment can be asserted because the reducer sets
        // it together with the box.
        const { segment, box } = this.state();
        return box && { segment: segment!, boxID: box.boxID };
      },
      call: ({ segment, boxID }) => (segment === 1 ? this.boxProvider.deleteInbox(boxID) : this.boxProvider.deleteOutbox(boxID)),
      done: (_, deleted) => MailDetailActions.DeleteBoxSuccess(deleted),
      shows: () => MailListActions.Load(),
    }),
  );

  /**
   * Reports the success, takes the mail out of the list by its key, and goes back to the page
   * before.
   */
  readonly sendMailSuccess$ = createEffect(
    follow(MailDetailActions.DeleteBoxSuccess, ({ payload }) => [
      showSuccess('删除成功!'),
      MailListActions.DeleteMailByBoxID(payload),
      AppActions.NavPop(),
    ]),
  );
}
