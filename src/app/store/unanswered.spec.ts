import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { NEVER, Observable, Subject, of, throwError } from 'rxjs';
import type { ApiResponse } from '../core/api-response';
import { CREDENTIALS } from '../core/token.provider';
import { useDatabase } from '../device/testing/use-database';
import { Unanswered } from './unanswered';

const answer = (success: boolean) => of({ success } as ApiResponse);

/** A window, or the app after a restart; what the member is asked, they decline. */
function open(username = 'anan') {
  TestBed.resetTestingModule().configureTestingModule({ providers: [{ provide: CREDENTIALS, useValue: { entries: { username } } }] });
  const unanswered = TestBed.inject(Unanswered);
  return async (what: string, answers: Observable<ApiResponse> = NEVER, sure = false, ended = new Subject<void>()) => {
    let became = 'nothing';
    const asked = () => of((became = sure ? 'sent' : 'asked') === 'sent');
    unanswered
      .once<ApiResponse, unknown>([what], ended, asked, (watched) => {
        became = 'sent';
        return watched(answers);
      })
      .subscribe({ error: () => undefined });
    await vi.waitFor(() => expect(became).not.toBe('nothing'));
    await new Promise((settled) => setTimeout(settled, 10));
    return became;
  };
}

useDatabase();

it.each<[what: string, first: Observable<ApiResponse>, second: string]>([
  ['was answered', answer(true), 'sent'],
  ['was refused', answer(false), 'sent'],
  ['was refused by the line', throwError(() => new HttpErrorResponse({ status: 403 })), 'sent'],
  ['got lost', throwError(() => new HttpErrorResponse({ status: 502 })), 'asked'],
  ['is still on its way from another window', NEVER, 'asked'],
])('what %s goes out again, or is asked about', async (_, first, second) => {
  expect(await open()('pay 300', first)).toBe('sent');
  expect(await open('bao')('pay 300')).toBe('sent');
  expect(await open()('pay 100')).toBe('sent');
  expect(await open()('pay 300')).toBe(second);
});

it('a success after the question settles all that was lost of the same, and nothing else is asked about', async () => {
  const lost = throwError(() => new Error('lost'));
  const send = open();
  await send('red', lost);
  await send('red', lost, true);
  expect(await send('blue', answer(true))).toBe('sent');
  expect(await send('red', answer(true))).toBe('asked');
  expect(await send('red', answer(true), true)).toBe('sent');
  expect(await send('red', answer(true))).toBe('sent');
});

it('what was answered while nobody looked is asked about until the member is back', async () => {
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  await open()('pay 300', answer(true));
  isHidden.mockRestore();
  expect(await open()('pay 300', answer(true))).toBe('asked');
  document.dispatchEvent(new Event('visibilitychange'));
  await new Promise((settled) => setTimeout(settled));
  expect(await open()('pay 300')).toBe('sent');
});

it('what is on its way stays in doubt, though the same has succeeded in another window meanwhile', async () => {
  const [one, two] = [open(), open()];
  const first = new Subject<ApiResponse>();
  await one('pay 300', first);
  expect(await two('pay 300', answer(true), true)).toBe('sent');
  first.error(new Error('lost'));
  expect(await one('pay 300')).toBe('asked');
});

it('what got lost is asked about, though local storage was cleared, or another window knew nothing of it', async () => {
  const lost = throwError(() => new Error('lost'));
  const [send, other] = [open(), open()];
  const late = { ...localStorage };
  expect(await send('pay 300', lost)).toBe('sent');
  localStorage.clear();
  Object.assign(localStorage, late);
  expect(await other('pay 100', lost)).toBe('sent');
  expect(await send('pay 300')).toBe('asked');
  localStorage.clear();
  expect(await other('pay 100')).toBe('asked');
});

it('the device tells nobody who has paid whom', async () => {
  await open()('transfer bao，100元');
  expect(JSON.stringify(localStorage)).not.toMatch(/anan|bao/);
});
