/*
 * Tests `secretChange` through the login password effects, with a real RSA key pair. What the
 * stubbed account service receives in `sent` is decrypted with the private key. The key comes from
 * the state or from the queue `keys`, the answer to the saving from `saved`. Encrypting is
 * asynchronous, so the tests wait before they look at what was sent.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto';
import { NEVER, Observable, Subject, of, throwError } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { showError } from '../../core/app-actions';
import { HTTP_TIMEOUT } from '../../core/constants';
import { rsaEncrypt } from '../../core/helpers/rsa';
import { UtilProvider } from '../../core/util.provider';
import { AccountProvider, PasswordChange } from '../../services/account.provider';
import { EncryptProvider } from '../../services/encrypt.provider';
import { LoginPasswordActions } from '../login-password/actions';
import { LoginPasswordEffects } from '../login-password/effects';
import { UserInfoActions } from '../user-info/actions';
import { EncryptKeyActions } from './actions';
import { encryptKeyReducer } from './reducer';

describe('forms with passwords', () => {
  const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 1024 });
  const key = publicKey.export({ type: 'spki', format: 'pem' }).toString();
  // Padding and base64 must match what `rsaEncrypt` puts out, or the texts don't come back.
  const opened = (sealed: string) =>
    privateDecrypt({ key: privateKey, padding: constants.RSA_PKCS1_PADDING }, Buffer.from(sealed, 'base64')).toString();
  const answer = (items: string | null, success = true) => of({ success, items, errorMessage: '服务器忙' } as ApiResponse<string>);

  let store: Store;
  let seen: Action[];
  let sent: PasswordChange[];
  let saved: Subject<unknown>;
  // Each request for a key takes the next answer from the front.
  let keys: Observable<ApiResponse<string>>[];
  const save = (newPwd = 'new') => store.dispatch(LoginPasswordActions.Update({ oldPwd: '', newPwd, againNewPwd: newPwd }));

  // Its code comes when it is first needed, on a busy machine later than the tests wait.
  beforeAll(() => rsaEncrypt('', key));

  beforeEach(() => {
    [seen, sent, saved, keys] = [[], [], new Subject(), []];
    TestBed.configureTestingModule({
      providers: [
        provideStore({ encryptKey: encryptKeyReducer }),
        provideEffects(LoginPasswordEffects),
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined } },
        { provide: EncryptProvider, useValue: { getEncryptKey: () => keys.shift() } },
        { provide: AccountProvider, useValue: { updateUserPwd: (body: PasswordChange) => (sent.push(body), saved) } },
      ],
    });
    store = TestBed.inject(Store);
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
  });

  it('encrypt each secret on its own, the empty one too, and ignore a second tap', async () => {
    store.dispatch(EncryptKeyActions.LoadSuccess(key));
    save();
    // The first saving is still open, as `saved` hasn't answered, so this one must be dropped.
    save('other');
    await vi.waitFor(() => expect(sent).toHaveLength(1), 4000);
    const [{ oldPwd, newPwd, ...rest }] = sent;
    // `rest` holds only the mark `encrypt`: the repeated password of the form isn't sent.
    expect([opened(oldPwd), opened(newPwd), rest]).toEqual(['', 'new', { encrypt: 1 }]);
  });

  it('ask for a missing key, wait for it and keep it', async () => {
    // The state holds no usable key, so sealing fails at first and this one is fetched. The form
    // then goes out without a second tap.
    keys = [answer(key)];
    save();
    await vi.waitFor(() => expect(sent).toHaveLength(1), 4000);
    expect(opened(sent[0].newPwd)).toBe('new');
    expect(seen).toContainEqual(EncryptKeyActions.LoadSuccess(key));
  });

  it('ask what has become of the account when no answer came', async () => {
    store.dispatch(EncryptKeyActions.LoadSuccess(key));
    save();
    await vi.waitFor(() => expect(sent).toHaveLength(1), 4000);
    // The form has left by now, so an error doesn't tell whether the password was saved; the
    // account is loaded again to find out.
    saved.error(new Error('lost'));
    expect(seen).toContainEqual(UserInfoActions.Load());
  });

  it.each([
    ['is refused', answer(null, false)],
    ['is lost', throwError(() => new Error())],
    ['never comes', NEVER],
    ['cannot be used', answer('no key')],
  ])('send nothing when the key %s', async (_, lost) => {
    // Only intervals and the clock are faked, so the wait for the key that never comes can be
    // skipped while `setTimeout` stays real.
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] });
    keys = [lost];
    save();
    await vi.advanceTimersByTimeAsync(HTTP_TIMEOUT);
    vi.useRealTimers();
    // All four end in the same message. `askForKey` turns refusal, loss and silence into null, and
    // an unusable key seals nothing; the server's own text from the refusal isn't shown.
    await vi.waitFor(() => expect(seen.at(-1)).toEqual(showError('获取数据失败,请稍后再试！')));
    // Looked at after the message, when the attempt is over and nothing more can go out.
    expect(sent).toEqual([]);
  });
});
