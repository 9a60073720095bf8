import { locks } from 'node:worker_threads';
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { NEVER, Observable, Subject, of, throwError } from 'rxjs';
import type { ApiResponse } from '../core/api-response';
import { CREDENTIALS } from '../core/token.provider';
import { memory } from '../device/memory';
import { useDatabase } from '../device/testing/use-database';
import { Unanswered } from './unanswered';

const answer = (success: boolean) => of({ success } as ApiResponse);

/** A window, or the app after a restart; what the member is asked, they decline. */
function open(username = 'anan') {
  TestBed.resetTestingModule().configureTestingModule({ providers: [{ provide: CREDENTIALS, useValue: { entries: { username } } }] });
  const unanswered = TestBed.inject(Unanswered);
  return async (name: string, answers: Observable<ApiResponse> = NEVER, what = '', sure = false, ended = new Subject<void>()) => {
    let became = 'nothing';
    const asked = () => of((became = sure ? 'sent' : 'asked') === 'sent');
    unanswered
      .once<ApiResponse, unknown>({ name, what }, ended, asked, (watched) => {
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

it('a success after the question settles what was lost; something else is asked about once', async () => {
  const lost = throwError(() => new Error('lost'));
  const send = open();
  await send('bet', lost, 'red');
  expect(await send('bet', answer(true), 'blue')).toBe('asked');
  expect(await send('bet', answer(true), 'blue', true)).toBe('sent');
  expect(await send('bet', answer(true), 'green')).toBe('sent');
  expect(await send('bet', answer(true), 'red')).toBe('asked');
  await send('bet', answer(true), 'red', true);
  expect(await send('bet', answer(true), 'red')).toBe('sent');
});

describe('beside another window', () => {
  beforeEach(() => vi.stubGlobal('navigator', Object.create(navigator, { locks: { value: locks } })));

  it.each<[what: string, first: Observable<ApiResponse>, hidden: boolean, other: string]>([
    ['is on its way', NEVER, false, 'sent'],
    ['was answered while nobody looked', answer(true), true, 'sent'],
    ['got lost while nobody looked', throwError(() => new Error('lost')), true, 'asked'],
  ])('of a bet that %s, only the same is asked about', async (_, first, hidden, other) => {
    const [one, two] = [open(), open()];
    const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(hidden);
    expect(await one('bet', first, 'red')).toBe('sent');
    isHidden.mockRestore();
    expect(await two('bet', NEVER, 'red')).toBe('asked');
    expect(await two('bet', NEVER, 'blue')).toBe(other);
  });

  it.each([
    [0, 'waits for its answer'],
    [40_000, 'goes on: its window sleeps'],
  ])('whoever opens the cart %s ms after a bet left there %s', async (later, what) => {
    await open()(`${later}`, NEVER);
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + later });
    const waits = new Promise((resolve) => setTimeout(resolve, 300, 'waits for its answer'));
    const answered = TestBed.inject(Unanswered).elsewhere(`${later}`);
    const became = await Promise.race([answered.then(() => 'goes on: its window sleeps'), waits]);
    vi.useRealTimers();
    expect(became).toBe(what);
  });

  it('whoever waits in the cart goes on when the window that bets has fallen asleep', async () => {
    await open()('bet', NEVER);
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
    let waits = true;
    void TestBed.inject(Unanswered)
      .elsewhere('bet')
      .then(() => (waits = false));
    await vi.waitFor(() => expect((vi.advanceTimersByTime(60_000), waits)).toBe(false)).finally(() => vi.useRealTimers());
  });

  it('what is on its way stays in doubt, though the same has succeeded there meanwhile', async () => {
    const [one, two] = [open(), open()];
    const first = new Subject<ApiResponse>();
    await one('pay 300', first);
    expect(await two('pay 300', answer(true), '', true)).toBe('sent');
    first.error(new Error('lost'));
    expect(await one('pay 300')).toBe('asked');
  });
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
  expect(await other('pay 100')).toBe('asked');
});

it.each([
  [29, 'asked'],
  [31, 'sent'],
])('what got lost %s days ago is %s, though the phone has cleared its local storage since', async (days, became) => {
  await open()(
    'pay 300',
    throwError(() => new Error('lost')),
  );
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + days * 24 * 60 * 60 * 1000 });
  await memory.set('line', 'a');
  localStorage.clear();
  const again = await open()('pay 300');
  vi.useRealTimers();
  expect(again).toBe(became);
});

it('the device tells nobody who has paid whom', async () => {
  await open()('transfer bao，100元');
  expect(JSON.stringify(localStorage)).not.toMatch(/anan|bao/);
});
