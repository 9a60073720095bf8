import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, catchError, defer, map, of, switchMap, tap, timeout } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { HTTP_TIMEOUT } from '../../core/constants';
import { rsaEncrypt } from '../../core/helpers/rsa';
import { inSteps } from '../../device/within';
import { EncryptProvider } from '../../services/encrypt.provider';
import { ChangeOptions, Trigger, Triggered, change } from '../request';
import { getEncryptKeyState } from '../slices';
import { UserInfoActions } from '../user-info/actions';
import { EncryptKeyActions } from './actions';

/** The fields of a form that hold texts. */
type TextIn<F> = { [K in keyof F]: F[K] extends string ? K : never }[keyof F];

interface SecretChangeOptions<C extends Trigger, F> extends Pick<
  ChangeOptions<C, unknown, F>,
  'on' | 'done' | 'shows' | 'failed' | 'ends' | 'doubt' | 'money'
> {
  form: (action: Triggered<C>) => F;
  /** The fields of the form that only travel encrypted. */
  secrets: readonly TextIn<F>[];
  /** Gets the form with its secrets encrypted. */
  send: (form: F) => Observable<ApiResponse>;
}

/** Counts as refused, without a reason of the server's. */
const nothingSent: ApiResponse = { success: false, items: null, errorMessage: '' };

/**
 * For `createEffect(secretChange({...}))`: saves a form with passwords. Without a usable key it asks for one and waits;
 * what cannot be encrypted is not sent.
 */
export function secretChange<const C extends Trigger, F extends object>(options: SecretChangeOptions<C, F>) {
  const { form, secrets, send, shows = () => UserInfoActions.Load(), ...common } = options;
  const store = inject(Store);
  const held = store.selectSignal(getEncryptKeyState);
  const encryptProvider = inject(EncryptProvider);
  const newKey = () =>
    askForKey(encryptProvider).pipe(
      tap((key) => {
        if (key) store.dispatch(EncryptKeyActions.LoadSuccess(key));
      }),
    );

  return change<C, unknown, F>({
    ...common,
    // An account whose first password was saved, here or elsewhere, has one now, and asks for it. The server may have a new key.
    shows: (form) => [EncryptKeyActions.Load(), shows(form)].flat(),
    sends: form,
    call: (form) => {
      const seal = (key: string | null) => encrypted(form, secrets, key);
      return defer(() => seal(held())).pipe(
        switchMap((sealed) => (sealed ? of(sealed) : newKey().pipe(switchMap(seal)))),
        switchMap((sealed) => (sealed ? send(sealed).pipe(timeout(HTTP_TIMEOUT, inSteps)) : of(nothingSent))),
      );
    },
    // The key and the form have one each.
    timeout: false,
  });
}

/** Null when it cannot be had. */
export function askForKey(encryptProvider: EncryptProvider): Observable<string | null> {
  return encryptProvider.getEncryptKey().pipe(
    timeout(HTTP_TIMEOUT, inSteps),
    map(({ success, items }) => (success ? items : null)),
    catchError(() => of(null)),
  );
}

async function encrypted<F extends object>(form: F, secrets: readonly TextIn<F>[], key: string | null): Promise<F | null> {
  const sealed = { ...form };
  for (const field of secrets) {
    const text = await rsaEncrypt(form[field] as string, key);
    if (text === null) return null;
    sealed[field] = text as F[TextIn<F>];
  }
  return sealed;
}
