import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { EMPTY } from 'rxjs';
import { AppActions, showSuccess } from '../../core/app-actions';
import { BoxProvider, mailShape } from '../../services/box.provider';
import { follow } from '../follow';
import { MailListActions } from '../mail-list/actions';
import { orAsk, request } from '../request';
import { MailDetailActions } from './actions';
import { getMailDetailState } from './selectors';

@Injectable()
export class MailDetailEffects {
  private readonly boxProvider = inject(BoxProvider);
  private readonly state = inject(Store).selectSignal(getMailDetailState);

  readonly load$ = createEffect(
    request({
      on: MailDetailActions.Load,
      call: ({ payload: { segment, boxID } }) => (segment === 1 ? this.boxProvider.getInbox(boxID) : this.boxProvider.getOutbox(boxID)),
      expects: mailShape,
      done: (box, { payload: { segment, boxID } }) => MailDetailActions.LoadSuccess({ segment, box: { ...box, boxID } }),
      refused: () => AppActions.LoadFailAndPop(),
      fills: 'mailDetail',
      ownPage: true,
    }),
  );

  readonly deleteOutBox$ = createEffect(
    request({
      on: MailDetailActions.DeleteBox,
      call: () => {
        const { segment, box } = this.state();
        if (!box) return EMPTY;
        return segment === 1 ? this.boxProvider.deleteInbox(box.boxID) : this.boxProvider.deleteOutbox(box.boxID);
      },
      done: () => MailDetailActions.DeleteBoxSuccess({ segment: this.state().segment!, boxID: this.state().box!.boxID }),
      failed: orAsk(MailListActions.Load()),
      meet: 'first',
    }),
  );

  readonly sendMailSuccess$ = createEffect(
    follow(MailDetailActions.DeleteBoxSuccess, ({ payload }) => [
      showSuccess('删除成功!'),
      MailListActions.DeleteMailByBoxID(payload),
      AppActions.NavPop(),
    ]),
  );
}
