/*
 * Runs the real reducers and effects of the mail list and the mail detail in one store, with the
 * HTTP backend replaced by a controller that the tests answer by hand. A dispatched action leads
 * to a request, a helper answers it, and the test then looks at the state or at the recorded
 * actions. The variable inbox plays the server's data: the page answers are cut from it, so a test
 * has to change it itself where the server would have deleted something. A request stays open
 * until it is answered, which lets a test put other steps between the two.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { AppActions, showError, showSuccess } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { MailDetailActions } from '../mail-detail/actions';
import { MailDetailEffects } from '../mail-detail/effects';
import { mailDetailReducer } from '../mail-detail/reducer';
import {
  getMailDetailState,
  getMailListHasChecked,
  getMailListIsAllChecked,
  getMailListIsEmpty,
  getMailListNoneRead,
  getMailListState,
} from '../selectors';
import { quietly } from '../request';
import { MailListActions } from './actions';
import { MailListEffects } from './effects';
import { mailListReducer } from './reducer';

describe('mail boxes', () => {
  let store: Store;
  let server: HttpTestingController;
  // Actions in the order they went through the store, for tests that check messages, navigation or
  // the last step of a chain.
  let seen: Action[];
  /** What the server holds, newest first. */
  let inbox: number[];

  beforeEach(() => {
    // The ids run from 100 down to 56. With pages of 20 that makes two full pages and a last one
    // of 5.
    inbox = Array.from({ length: 45 }, (_, index) => 100 - index);
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideStore({ mailList: mailListReducer, mailDetail: mailDetailReducer }),
        provideEffects(MailListEffects, MailDetailEffects),
        {
          provide: UtilProvider,
          useValue: {
            doCheckNetwork: () => true,
            // The caller gets a function back to end the loading with, so the stub has to return
            // one too.
            startLoading: () => () => undefined,
            scrollToComplete: () => undefined,
            scrollToTop: () => undefined,
          },
        },
      ],
    });
    store = TestBed.inject(Store);
    server = TestBed.inject(HttpTestingController);
    seen = [];
    // Effects' Actions stream emits after the reducers have run, so a recorded action has already
    // changed the state.
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
  });

  const state = () => store.selectSignal(getMailListState)();
  const shown = () => state().inBox.mails.map(({ boxID }) => boxID);

  // Page and size are taken from the request itself, so a wrong page number shows up as wrong
  // rows. Page 2 of size 20 gives slice(20, 40), the ids 80 to 61, and 45 mails make a totalPage
  // of 3.
  function answerInbox(): void {
    const { request, flush } = open('app/inbox/list');
    const { page, pageSize } = request.body as { page: number; pageSize: number };
    const items = inbox.slice((page - 1) * pageSize, page * pageSize).map((boxID) => ({ boxID }));
    flush({ success: true, items, totalPage: Math.ceil(inbox.length / pageSize) });
  }
  // expectOne throws unless exactly one open request matches, so this also proves that nothing was
  // sent twice. The answer is left to the caller, who may want to read the request first.
  function open(url: string) {
    const one = server.expectOne(url);
    return { request: one.request, flush: (body: object) => one.flush(body) };
  }
  // One Load asks for both boxes, and both answers are needed before rows appear. The outbox gets
  // a single page made of the given ids.
  function load(sent: number[] = [7, 8]): void {
    store.dispatch(MailListActions.Load());
    answerInbox();
    open('app/outbox/list').flush({ success: true, items: sent.map((boxID) => ({ boxID })), totalPage: 1 });
  }
  function next(): void {
    store.dispatch(MailListActions.AppendInBoxPage());
    answerInbox();
  }
  // Takes places in the shown list, not ids. The server's copy shrinks as well, so the rows behind
  // the deleted ones move up before the next page is asked for.
  function remove(...places: number[]): void {
    store.dispatch(MailListActions.EditMail());
    for (const place of places) store.dispatch(MailListActions.SingleSelectMail(place));
    // Read before the delete is answered, because success takes these rows out and the places
    // would then point to other mails.
    const ids = places.map((place) => shown()[place] as number);
    store.dispatch(MailListActions.DeleteMail());
    // The second tap comes while the first request is still open, and must not send another.
    store.dispatch(MailListActions.DeleteMail());
    open(`app/inbox/${ids.join(',')}`).flush({ success: true });
    inbox = inbox.filter((id) => !ids.includes(id));
  }

  // Two pages show 40 mails; places 0, 3 and 25 are the ids 100, 97 and 75, which leaves 37 shown
  // and 42 on the server. A plain page 3 would now begin at the 41st mail and skip three, so the
  // paging has to close that gap without showing a row twice.
  it('show every mail once, whatever is deleted on the way', () => {
    load();
    next();
    remove(0, 3, 25);
    expect(seen).toContainEqual(showSuccess('删除成功！'));
    expect([state().isEdit, shown().length]).toEqual([false, 37]);
    next();
    next();
    expect(shown()).toEqual(inbox);
    // With the last page in, there is nothing more to scroll for.
    expect(state().inBox.enabled).toBe(false);
  });

  it('load again when what is left may not fill the screen and there is more', () => {
    load();
    store.dispatch(MailListActions.EditMail());
    store.dispatch(MailListActions.AllSelectMail());
    store.dispatch(MailListActions.DeleteMail());
    // The 20 mails on show are gone from the server, and 25 are left for the load that follows the
    // delete.
    inbox = inbox.slice(20);
    // The address is built while the rows are still shown; the answer then empties the box and
    // sets off the new load.
    open(`app/inbox/${shown().join(',')}`).flush({ success: true });
    answerInbox();
    open('app/outbox/list').flush({ success: true, items: [], totalPage: 0 });
    expect(shown()).toEqual(inbox.slice(0, 20));
  });

  it('show what is left after a delete whose answer got lost, and what of it is still chosen', () => {
    inbox = [3, 2, 1];
    load();
    store.dispatch(MailListActions.EditMail());
    for (const place of [0, 1]) store.dispatch(MailListActions.SingleSelectMail(place));
    store.dispatch(MailListActions.DeleteMail());
    // An error event instead of a body is how HttpClient sees a broken connection: no answer from
    // the server, so the delete may or may not have happened.
    server.expectOne('app/inbox/3,2').error(new ProgressEvent('error'));
    // Here the server had removed mail 3 but not 2. Both were chosen, so 2 has to come back still
    // checked.
    inbox = [2, 1];
    answerInbox();
    expect(seen.map(({ type }) => type)).toContain(AppActions.HandleError.type);
    open('app/outbox/list').flush({ success: true, items: [], totalPage: 0 });
    // A row that was not chosen may have no isChecked at all, hence the conversion to a boolean.
    expect(state().inBox.mails.map(({ boxID, isChecked }) => [boxID, !!isChecked])).toEqual([
      [2, true],
      [1, false],
    ]);
  });

  it('close their page when one of them is refused, but not where nobody has tapped for them', () => {
    // The inbox is answered well and only the outbox is refused, yet no mail may appear: half a
    // result is not shown.
    const refuse = (load: Action) => {
      store.dispatch(load);
      answerInbox();
      open('app/outbox/list').flush({ success: false, errorMessage: '系统繁忙' });
      expect(state().inBox.mails).toEqual([]);
      return seen.at(-1)?.type;
    };
    expect(refuse(MailListActions.Load())).toBe(AppActions.LoadFailAndPop.type);
    // The same load wrapped in quietly ends in NoneAction, so no page is closed.
    expect(refuse(quietly(MailListActions.Load()))).toBe(AppActions.NoneAction.type);
  });

  it('choose mails in the box on show, and send no delete without any', () => {
    inbox = [3, 2, 1];
    load();
    const isAllChecked = store.selectSignal(getMailListIsAllChecked);
    const hasChecked = store.selectSignal(getMailListHasChecked);
    const chosen = () => [isAllChecked(), hasChecked()];
    store.dispatch(MailListActions.EditMail());
    expect(chosen()).toEqual([false, false]);
    store.dispatch(MailListActions.SingleSelectMail(0));
    expect(chosen()).toEqual([false, true]);
    // A choice that was given up isn't the next one's beginning.
    store.dispatch(MailListActions.CancelEdit());
    // CancelEdit leaves the marks on the rows; it is EditMail that clears them, which is why the
    // next line finds nothing chosen.
    store.dispatch(MailListActions.EditMail());
    expect(chosen()).toEqual([false, false]);
    store.dispatch(MailListActions.SingleSelectMail(1));
    // One of three is chosen, so this completes the choice instead of clearing it.
    store.dispatch(MailListActions.AllSelectMail());
    expect(chosen()).toEqual([true, true]);
    expect(state().outBox.mails.some(({ isChecked }) => isChecked)).toBe(false);

    // Under the open question the list is loaded anew: another device has deleted them.
    inbox = [];
    load();
    store.dispatch(MailListActions.DeleteMail());
    // The new load took the chosen rows away and, with the box empty, ended the editing.
    // DeleteMail then has no ids to send.
    server.expectNone(({ method }) => method === 'DELETE');
    expect(state().isEdit).toBe(false);

    inbox = [3, 2, 1];
    load();
    store.dispatch(MailListActions.EditMail());
    store.dispatch(MailListActions.AllSelectMail());
    store.dispatch(MailListActions.DeleteMail());
    open('app/inbox/3,2,1').flush({ success: false, errorMessage: '系统繁忙' });
    expect(seen).toContainEqual(showError('系统繁忙'));
    // A refused delete keeps both the editing and the choice, so it can be tried again.
    expect([state().isEdit, ...chosen()]).toEqual([true, true, true]);
    store.dispatch(MailListActions.ChangeSegment(2));
    // The same selectors now read the outbox, where nothing is checked.
    expect([state().isEdit, ...chosen()]).toEqual([false, false, false]);
    store.dispatch(MailListActions.SingleSelectMail(1));
    store.dispatch(MailListActions.DeleteMail());
    // The address follows the box on show: place 1 of the outbox [7, 8] is mail 8.
    open('app/outbox/8').flush({ success: false, errorMessage: '' });
    store.dispatch(MailListActions.RevertPage());
    // After the reset the box is empty, and every() is true for an empty list, so all checked and
    // none checked hold together.
    expect([chosen(), store.selectSignal(getMailListIsEmpty)()]).toEqual([[true, false], true]);
  });

  it.each([
    [1, 'inbox', 'inBox', 'outBox'],
    [2, 'outbox', 'outBox', 'inBox'],
  ] as const)(
    'know a mail that was opened by its address: it counts as read, and goes when it is deleted there (%s)',
    (segment, path, own, other) => {
      inbox = [3, 2, 1];
      // Both boxes get the same ids, so a change that lands in the wrong box is noticed.
      load(inbox);
      // The id is text here, as it comes from an address, while the lists hold numbers. The two
      // must still be taken for the same mail.
      store.dispatch(MailDetailActions.Load({ segment, boxID: '2' }));
      open(`app/${path}/2`).flush({ success: true, items: { boxID: 2, subject: '您好', body: '<b>' } });
      // Opening a mail also asks for the unread count anew.
      open('/app/inbox/unread_count').flush({ success: true, items: 4 });
      expect(store.selectSignal(getMailDetailState)()).toMatchObject({ segment, box: { boxID: '2', subject: '您好' } });
      expect(state()[own].mails.map(({ receiveStatus }) => receiveStatus)).toEqual([undefined, 1, undefined]);

      store.dispatch(MailDetailActions.DeleteBox());
      store.dispatch(MailDetailActions.DeleteBox());
      open(`app/${path}/2`).flush({ success: true });
      // The row leaves the list before the page closes, so the member comes back to a list without
      // it.
      expect(seen.slice(-3)).toEqual([
        showSuccess('删除成功!'),
        MailListActions.DeleteMailByBoxID({ segment, boxID: '2' }),
        AppActions.NavPop(),
      ]);
      expect([own, other].map((box) => state()[box].mails.map(({ boxID }) => boxID))).toEqual([
        [3, 1],
        [3, 2, 1],
      ]);
      store.dispatch(MailListActions.RevertPage());
      // The unread count outlives the reset of the list page.
      expect(store.selectSignal(getMailListNoneRead)()).toBe(4);
    },
  );
});
