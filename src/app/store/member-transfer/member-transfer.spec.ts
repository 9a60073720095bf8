/*
 * Sends transfers through the real effects and reducers, with the provider, the loading sign and
 * the confirm dialog faked. The test itself decides when a request is answered and when a question
 * is confirmed. The form is filled in beforehand except for receiver and amount. Sending takes
 * asynchronous steps, so a test has to wait until the request is in sent before it can answer.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { generateKeyPairSync } from 'node:crypto';
import { Subject } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { showError } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { DwProvider, TransferRequest } from '../../services/dw.provider';
import type { Member } from '../../services/member.provider';
import { EncryptKeyActions } from '../encrypt-key/actions';
import { encryptKeyReducer } from '../encrypt-key/reducer';
import { MemberListActions } from '../member-list/actions';
import { memberListReducer } from '../member-list/reducer';
import { getMemberListByKey } from '../member-list/selectors';
import { MemberTransferActions as A } from './actions';
import { MemberTransferEffects } from './effects';
import { memberTransferReducer } from './reducer';

describe('a transfer to a junior', () => {
  // Made once for all the tests, since generating an RSA pair takes time; only the public half
  // goes into the store.
  const { publicKey } = generateKeyPairSync('rsa', { modulusLength: 1024 });
  let store: Store;
  let seen: Action[];
  let sent: TransferRequest[];
  // Belongs to the latest request, as each createTransfer call puts a new Subject here.
  let answer: Subject<ApiResponse>;
  let questions: string[];
  let sure: (yes: boolean) => void;

  beforeEach(() => {
    [seen, sent, questions] = [[], [], []];
    // Notes the question's text and keeps the promise open until the test calls sure.
    const confirms = (_: string, text: string) => (questions.push(text), new Promise<boolean>((resolve) => (sure = resolve)));
    TestBed.configureTestingModule({
      providers: [
        provideStore({ memberTransfer: memberTransferReducer, memberList: memberListReducer, encryptKey: encryptKeyReducer }),
        provideEffects(MemberTransferEffects),
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined } },
        { provide: DwProvider, useValue: { createTransfer: (body: TransferRequest) => (sent.push(body), (answer = new Subject())) } },
        { provide: ViewProvider, useValue: { confirms } },
      ],
    });
    store = TestBed.inject(Store);
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
    store.dispatch(EncryptKeyActions.LoadSuccess(publicKey.export({ type: 'spki', format: 'pem' }).toString()));
    store.dispatch(A.ChangeCashPwd('888888'));
    store.dispatch(A.SelectPwdQuestion(1));
    store.dispatch(A.ChangeAnswer('成都'));
  });

  const transfer = (amount: number) => {
    store.dispatch(A.ChangeRequestAmount(amount));
    store.dispatch(A.CheckTransfer());
  };
  // Polls for up to 4 seconds, because a request isn't there yet when the dispatch returns.
  const arrived = (count: number) => vi.waitFor(() => expect(sent).toHaveLength(count), 4000);

  it('is sent as the kind that was chosen, and only above 0', async () => {
    store.dispatch(A.SelectTransferType(2));
    // Stops at the check, so the single request that arrives below is the one for 0.5.
    transfer(-5);
    expect(seen.at(-1)).toEqual(showError('转账金额必须大于0元!'));
    transfer(0.5);
    await arrived(1);
    expect(sent[0]).toMatchObject({ requestAmount: 0.5, transferType: 2, encrypt: 1 });
  });

  it('asks after a lost answer before the same goes to the same junior, and then sends what was asked for', async () => {
    const load = (name: string) => store.dispatch(A.Load(name));
    load('anan');
    transfer(100);
    await arrived(1);
    // An error in place of an answer leaves it open whether anan got the 100.
    answer.error(new Error('lost'));
    // The same amount to another junior is a different transfer and goes out without a question.
    load('bobo');
    transfer(100);
    await arrived(2);
    answer.next({ success: true, items: null, errorMessage: '' });
    answer.complete();
    expect(questions).toEqual([]);

    load('anan');
    transfer(100);
    expect(questions).toEqual([expect.stringContaining('anan，100元')]);
    // The form changes while the question is open. What was confirmed is 100, so 100 must be sent
    // and not 999.
    store.dispatch(A.ChangeRequestAmount(999));
    sure(true);
    await arrived(3);
    expect(sent.map(({ userName, requestAmount }) => [userName, requestAmount])).toEqual([
      ['anan', 100],
      ['bobo', 100],
      ['anan', 100],
    ]);
  });

  it.each([true, false])('leaves no old balance beside the junior’s name (answered: %s)', async (answered) => {
    const juniorMembers = ['anan', 'bobo'].map((userName) => ({ userName, balanceAmount: 5 }) as Member);
    // Load would fetch the agent's own list, so a change in this one, below 'li', has to come from
    // the Changed action.
    store.dispatch(MemberListActions.UpdateJuniorNameSuccess({ key: 'li', juniorMembers, totalPage: 1 }));
    store.dispatch(A.Load('anan'));
    transfer(100);
    await arrived(1);
    if (answered) answer.next({ success: true, items: null, errorMessage: '' });
    else answer.error(new Error('lost'));
    const list = store.selectSignal(getMemberListByKey('li'))();
    // bobo keeps the 5, which shows that the receiver's row alone is touched.
    expect(list?.juniorMembers.map(({ balanceAmount }) => balanceAmount)).toEqual([null, 5]);
    expect(seen).toContainEqual(MemberListActions.Load());
  });
});
