/*
 * Runs the new mail form and its contact list in a real store, with the providers replaced by
 * stubs. The stubs write down what is sent and asked, and the tests decide when a sent mail is
 * answered. The two slices are tested together because the chosen contacts end up as recipients in
 * the form.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject, defer, of } from 'rxjs';
import { AppActions, showError, showPrompt, showSuccess } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { BoxProvider } from '../../services/box.provider';
import { MailRecipientType } from '../../services/mail-recipient';
import { MailContactsActions } from '../mail-contacts/actions';
import { MailContactsEffects } from '../mail-contacts/effects';
import { mailContactsReducer } from '../mail-contacts/reducer';
import { MailListActions } from '../mail-list/actions';
import { getMailContactGroups, getMailContactsState, getMailNewState } from '../selectors';
import { MailNewActions } from './actions';
import { MailNewEffects } from './effects';
import { mailNewReducer } from './reducer';

describe('a new mail', () => {
  let store: Store;
  let seen: Action[];
  let juniors: string[];
  let sent: unknown[];
  // Stays silent until a test calls next or error, so a mail can be kept on its way.
  let answer: Subject<unknown>;
  let questions: string[];

  beforeEach(() => {
    [seen, sent, answer, questions] = [[], [], new Subject(), []];
    // Mixed on purpose: both cases, a digit, Chinese and an accented letter, for the grouping by
    // first letters.
    juniors = ['bing', 'Anna', '7star', '小龙女', 'Éric', 'amy'];
    TestBed.configureTestingModule({
      providers: [
        provideStore({ mailNew: mailNewReducer, mailContacts: mailContactsReducer }),
        provideEffects(MailNewEffects, MailContactsEffects),
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined } },
        { provide: ViewProvider, useValue: { confirms: (_: string, text: string) => (questions.push(text), Promise.resolve(false)) } },
        {
          provide: BoxProvider,
          useValue: {
            // With defer a mail counts as sent when the call is subscribed to, and the current
            // answer is picked up at that moment, so a test can replace it in between.
            createMail: (mail: unknown) => defer(() => (sent.push(mail), answer)),
            getContacts: () => of({ success: true, items: juniors }),
          },
        },
      ],
    });
    store = TestBed.inject(Store);
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
  });

  const form = () => store.selectSignal(getMailNewState)();
  const contacts = () => store.selectSignal(getMailContactsState)();

  it('tells what is missing, names first; blanks are enough', () => {
    const fault = () => {
      store.dispatch(MailNewActions.CheckSendMail());
      return seen.at(-1);
    };
    store.dispatch(MailNewActions.SelectBoxType(MailRecipientType.JUNIOR));
    expect(fault()).toEqual(showError('请选择下级人员！'));
    // The list of names is still empty, but this kind doesn't need any, so the next rule speaks.
    store.dispatch(MailNewActions.SelectBoxType(MailRecipientType.AGENT));
    expect(fault()).toEqual(showError('邮件主题不能为空！'));
    // A blank is a non-empty string and passes the check.
    store.dispatch(MailNewActions.ChangeSubject(' '));
    expect(fault()).toEqual(showError('邮件内容不能为空！'));
    store.dispatch(MailNewActions.ChangeBody(' '));
    // Nothing is missing any more, so this call sends the mail.
    fault();
    expect(sent).toEqual([{ boxType: 0, subject: ' ', body: ' ', recipient: '' }]);
  });

  it('goes out once, takes the names along whatever its kind, and then shows the boxes anew', () => {
    // The double name is deliberate: deleting 'amy' removes both and leaves bing and Anna.
    store.dispatch(MailNewActions.ChangeRecipient(['amy', 'bing', 'amy', 'Anna']));
    store.dispatch(MailNewActions.DeleteRecipient('amy'));
    store.dispatch(MailNewActions.ChangeSubject('您好'));
    store.dispatch(MailNewActions.ChangeBody('谢谢'));
    store.dispatch(MailNewActions.CheckSendMail());
    // The first mail is still unanswered, so this one must not go out.
    store.dispatch(MailNewActions.CheckSendMail());
    // The kind is still the initial one, and the names are sent along all the same.
    expect(sent).toEqual([{ boxType: 2, subject: '您好', body: '谢谢', recipient: 'bing,Anna' }]);
    answer.next({ success: true });
    expect(seen.slice(-3)).toEqual([showSuccess('发送成功!'), AppActions.NavPop(), MailListActions.Load()]);
    expect(form()).toEqual({ boxType: 2, subject: '', body: '', recipient: [] });
  });

  it('whose answer got lost can be looked for, and asks before it goes out again; another one does not', async () => {
    store.dispatch(MailNewActions.ChangeSubject('您好'));
    // Skips the check, which is why the empty body doesn't matter here.
    store.dispatch(MailNewActions.SendMail());
    // A plain Error holds no answer from the server, so the mail counts as lost, not as refused.
    answer.error(new Error('lost'));
    expect(seen.at(-1)).toEqual(MailListActions.Load());
    // The way to the outbox leads off the page.
    store.dispatch(MailNewActions.RevertPage());
    // The form is kept this once, and the lost flag is gone from it: another RevertPage would
    // clear it.
    expect(form()).toEqual({ boxType: 2, subject: '您好', body: '', recipient: [] });
    // A Subject that has failed can't deliver anything more, so the next sending needs a new one.
    answer = new Subject();
    store.dispatch(MailNewActions.SendMail());
    // The same mail raises a question that names its subject and the outbox, and nothing is sent
    // meanwhile.
    expect([sent.length, questions]).toEqual([1, [expect.stringMatching(/您好.*发件箱/)]]);
    // Lets the promise of the stub settle; it answers false, so the mail stays unsent.
    await new Promise((answered) => setTimeout(answered));
    store.dispatch(MailNewActions.ChangeRecipient(['amy']));
    store.dispatch(MailNewActions.SendMail());
    // With another recipient it is another mail: it goes out at once, and the number of questions
    // stays at 1.
    expect([sent.length, questions.length]).toEqual([2, 1]);
  });

  it('finds its juniors by their first letters, those chosen before already marked', () => {
    store.dispatch(MailNewActions.ChangeRecipient(['amy', 'gone']));
    store.dispatch(MailContactsActions.Load());
    const groups = store.selectSignal(getMailContactGroups);
    const names = groups()?.map(({ index, contacts }) => `${index}: ${contacts.map(({ name }) => name).join(' ')}`);
    // Upper and lower case share a group; the digit, the Chinese name and É all go under '#'.
    expect(names).toEqual(['A: Anna amy', 'B: bing', '#: 7star 小龙女 Éric']);

    store.dispatch(MailContactsActions.ToggleSelect('bing'));
    store.dispatch(MailContactsActions.SaveCheck());
    // 'gone' is not among the juniors and drops out. The order is that of the contact list, not of
    // the choosing, as amy was chosen first.
    expect(form().recipient).toEqual(['bing', 'amy']);

    // Two of six are chosen, so the first toggle marks all, and the second clears them.
    store.dispatch(MailContactsActions.ToggleSelectAll());
    expect(contacts().every(({ isChecked }) => isChecked)).toBe(true);
    store.dispatch(MailContactsActions.ToggleSelectAll());
    store.dispatch(MailContactsActions.SaveCheck());
    expect(seen.at(-1)).toEqual(showPrompt('至少要选择一个联系人!'));
    // Saving an empty choice is refused, and the form keeps the names it had.
    expect(form().recipient).toEqual(['bing', 'amy']);

    juniors = [];
    store.dispatch(MailContactsActions.Load());
    // No juniors at all gives null, not an empty list of groups.
    expect(groups()).toBeNull();
  });
});
