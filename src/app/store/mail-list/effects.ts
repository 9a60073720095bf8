/*
 * Talks to the server for the mail list and the count of unread mails. Load fetches the first page
 * of both boxes at once, and each box then asks for its next pages on its own. Deletions and
 * opened mails are carried over into the list and the count. Requests read the state's signal at
 * the moment they are made, so they go by the current page, box and ticks.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Observable, map } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { AppActions, showSuccess } from '../../core/app-actions';
import { BoxProvider, MailRecord, mailShape } from '../../services/box.provider';
import { follow } from '../follow';
import { MailDetailActions } from '../mail-detail/actions';
import { pagedList } from '../paged-list';
import { ProfileActions } from '../profile/actions';
import { change, quietly, read, together, unnoticed } from '../request';
import { getMailListState } from '../slices';
import { MailListActions } from './actions';
import { MailBoxList, boxOf } from './reducer';

/** Whatever replaces or shortens the rows: next pages go on behind those that are left. */
const begun = [MailListActions.LoadSuccess, MailListActions.DeleteMailSuccess, MailListActions.DeleteMailByBoxID];

@Injectable()
export class MailListEffects {
  private readonly boxProvider = inject(BoxProvider);
  private readonly state = inject(Store).selectSignal(getMailListState);

  /**
   * Comes with the profile page's load; a refusal ends in NoneAction instead of leaving the page.
   */
  readonly loadNoneRead$ = createEffect(
    read({
      on: ProfileActions.Load,
      call: () => this.boxProvider.noneReadCount(),
      done: (count) => MailListActions.LoadNoneReadSuccess(count),
      fills: 'noneRead',
      refused: () => AppActions.NoneAction(null),
      overlay: false,
      timeout: false,
    }),
  );

  /**
   * Opening a mail can change how many are unread, so the count is asked for again after each
   * loaded mail.
   */
  readonly updateNoneRead$ = createEffect(
    read({
      ...unnoticed,
      on: [MailListActions.LoadNoneRead, MailDetailActions.LoadSuccess],
      call: () => this.boxProvider.noneReadCount(),
      done: (count) => MailListActions.LoadNoneReadSuccess(count),
    }),
  );

  readonly load$ = createEffect(
    read({
      on: MailListActions.Load,
      // Both boxes start at page 1 with their own page size, whichever is on show. `together`
      // joins them, so they arrive in one LoadSuccess.
      call: () =>
        together({
          inBox: firstPage(this.boxProvider.getInboxList(firstOf(this.state().inBox))),
          outBox: firstPage(this.boxProvider.getOutboxList(firstOf(this.state().outBox))),
        }),
      expects: { inBox: { mails: [mailShape, 'boxID'], totalPage: 0 }, outBox: { mails: [mailShape, 'boxID'], totalPage: 0 } },
      done: (boxes) => MailListActions.LoadSuccess(boxes),
      refused: () => AppActions.LoadFailAndPop(),
      fills: 'mailList',
      ends: [MailListActions.RevertPage],
    }),
  );

  /**
   * Passes the page's wish on to the action that the paged list below listens to.
   */
  readonly appendInBoxPage$ = createEffect(follow(MailListActions.AppendInBoxPage, () => MailListActions.AppendInBoxList()));

  readonly appendInBoxList$ = createEffect(
    pagedList({
      fills: 'inBox',
      begun,
      next: [MailListActions.AppendInBoxList],
      // Read anew for each request, so it follows the page the box has reached, also after a
      // deletion.
      query: () => queryOf(this.state().inBox),
      call: (query) => this.boxProvider.getInboxList(query),
      expects: [mailShape, 'boxID'],
      nextArrived: (box, totalPage) => MailListActions.AppendInBoxListSuccess({ box, totalPage }),
      ends: [MailListActions.RevertPage],
    }),
  );

  readonly appendOutBoxPage$ = createEffect(follow(MailListActions.AppendOutBoxPage, () => MailListActions.AppendOutBoxList()));

  readonly appendOutBoxList$ = createEffect(
    pagedList({
      fills: 'outBox',
      begun,
      next: [MailListActions.AppendOutBoxList],
      query: () => queryOf(this.state().outBox),
      call: (query) => this.boxProvider.getOutboxList(query),
      expects: [mailShape, 'boxID'],
      nextArrived: (box, totalPage) => MailListActions.AppendOutBoxListSuccess({ box, totalPage }),
      ends: [MailListActions.RevertPage],
    }),
  );

  /**
   * Deletes the ticked mails of the box on show; ticks in the other box are left alone.
   */
  readonly deletMail$ = createEffect(
    change({
      on: MailListActions.DeleteMail,
      sends: () => {
        const { segment } = this.state();
        // Collects the numbers of the ticked rows. With mails 5, 6 and 7, of which 5 and 7 are
        // ticked, this gives [5, 7].
        const ids = this.state()[boxOf(segment)].mails.flatMap(({ boxID, isChecked }) => (isChecked ? [boxID] : []));
        // The list may have been loaded anew while the member was being asked.
        return ids.length ? { segment, ids } : null;
      },
      // Uses the segment that was read along with the numbers, so a switch of box in between can't
      // send them to the wrong one.
      call: ({ segment, ids }) => (segment === 1 ? this.boxProvider.deleteInMail(ids) : this.boxProvider.deleteOutMail(ids)),
      done: () => MailListActions.DeleteMailSuccess(),
      shows: () => MailListActions.Load(),
    }),
  );

  readonly deleteMailSuccessAction$ = createEffect(follow(MailListActions.DeleteMailSuccess, () => showSuccess('删除成功！')));

  /** What is left may not fill the screen: who can't scroll can't ask for more. */
  readonly refill$ = createEffect(
    follow([MailListActions.DeleteMailSuccess, MailListActions.DeleteMailByBoxID], () =>
      [this.state().inBox, this.state().outBox].some(({ enabled, mails, pageSize }) => enabled && mails.length < pageSize)
        ? quietly(MailListActions.Load())
        : [],
    ),
  );

  /**
   * Hands the key of the mail just loaded to the list, so that its row there can be updated.
   */
  readonly updateRectiveStatusAction$ = createEffect(
    follow(MailDetailActions.LoadSuccess, ({ payload: { segment, box } }) =>
      MailListActions.UpdateReceiveStatus({ segment, boxID: box.boxID }),
    ),
  );
}

const queryOf = ({ page, pageSize }: MailBoxList) => ({ page, pageSize });
/**
 * Keeps the box's page size but starts from page 1, whatever page it had reached.
 */
const firstOf = ({ pageSize }: MailBoxList) => ({ page: 1, pageSize });

/**
 * Moves the page count, which stands beside the items in an answer, in among them, as only the
 * items reach LoadSuccess. A missing count becomes 0; the answer's other fields pass through
 * unchanged.
 */
const firstPage = (answers: Observable<ApiResponse<MailRecord[]>>) =>
  answers.pipe(map((answer) => ({ ...answer, items: { mails: answer.items, totalPage: answer.totalPage ?? 0 } })));
