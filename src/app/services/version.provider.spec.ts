/*
 * Makes sure that a version check that hangs gives up after HTTP_TIMEOUT and leaves room for the
 * next one, whether it is the phone that never tells its version or the server that never answers.
 * A silent check is started and run out of time on fake timers. Then both sources answer, and a
 * check by hand has to get through.
 */
import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { NEVER, Observable, of } from 'rxjs';
import { showPrompt } from '../core/app-actions';
import { HTTP_TIMEOUT } from '../core/constants';
import { UtilProvider } from '../core/util.provider';
import { ViewProvider } from '../core/view.provider';
import { PHONE } from '../device/phone';
import { VersionProvider } from './version.provider';

const tells = async () => '1.0.0';

it.each([
  ['line', tells],
  ['phone', () => new Promise<string>(() => undefined)],
])('looks for a new version again after a %s that has said nothing', async (_, appVersion) => {
  vi.useFakeTimers();
  const phone = { platform: 'ios', appVersion };
  let answer: Observable<unknown> = NEVER;
  const dispatch = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: HttpClient, useValue: { get: () => answer } },
      { provide: PHONE, useValue: phone },
      { provide: Store, useValue: { dispatch } },
      ...[UtilProvider, ViewProvider].map((provide) => ({ provide, useValue: {} })),
    ],
  });
  const version = TestBed.inject(VersionProvider);
  version.init();
  await vi.advanceTimersByTimeAsync(HTTP_TIMEOUT);
  answer = of({ success: false });
  phone.appVersion = tells;
  // Were the first check still holding its place, this call would return at once and dispatch
  // nothing.
  await version.detectUpgrade(true);
  expect(dispatch.mock.calls).toEqual([[showPrompt('已是最新版本!')]]);
  vi.useRealTimers();
});
