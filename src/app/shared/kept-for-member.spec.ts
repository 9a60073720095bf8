/*
 * Checks that a value handed to `keptForMember` outlives the end of the app, and by whom and where
 * it is found again. `start` plays one run of the app: it builds a store over the device's
 * entries, logs a member in and creates the page. Setting the page's signal and running change
 * detection makes the helper write. The map `device` carries what was written from one run to the
 * next.
 */
import { Component, signal } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { AppActions } from '../core/app-actions';
import { removePage } from '../core/nav/page-life';
import { CREDENTIALS } from '../core/token.provider';
import { LoginActions } from '../store/login/actions';
import { loginReducer } from '../store/login/reducer';
import { keptForMember } from './kept-for-member';

const order = { account: '6226', amount: 300.21 };
let place: string;
let device: Map<string, string>;

@Component({ template: '' })
class TestPage {
  readonly order = signal<typeof order | null>(null);
  readonly find = keptForMember(
    () => place,
    () => this.order(),
  );
}

/** The app is started anew: what its last run would still have done is not done. */
function start(username: string, at = 'BANK') {
  // A copy, so that a write of the former run that is still under way lands in a map no later run
  // reads. The former session also ends before the reset, because `keep` does nothing without a
  // session. On the first start there is no Store yet, hence the optional inject.
  const entries = new Map(device);
  TestBed.inject(Store, null, { optional: true })?.dispatch(AppActions.SessionEnded());
  TestBed.resetTestingModule();
  place = at;
  device = entries;
  const store = {
    readAll: async () => Object.fromEntries(entries),
    // Encrypting takes a while, removing none.
    write: (name: string, text: string) => new Promise<void>((done) => setTimeout(() => done(void entries.set(name, text)), 5)),
    remove: async (name: string) => void entries.delete(name),
  };
  TestBed.configureTestingModule({
    providers: [
      provideStore({ login: loginReducer }),
      { provide: CREDENTIALS, useValue: { store, entries: { ...Object.fromEntries(device), username } } },
    ],
  });
  // Without a session `keep` returns early, and nothing would be written.
  TestBed.inject(Store).dispatch(LoginActions.LoadSuccess({ username, password: null, token: 'token' }));
  return TestBed.createComponent(TestPage);
}

type Page = ComponentFixture<TestPage>;
const leave = (page: Page) => removePage(page.nativeElement);
/**
 * The effect sees null at the next change detection and has the entry removed, though the page
 * itself stays.
 */
const done = (page: Page) => {
  page.componentInstance.order.set(null);
  page.detectChanges();
};
/** Every dialog closes, then the login page takes the place of all others. */
const endSession = (page: Page) => {
  // The session has to end first: when the null of `done` reaches `keep`, it then returns before
  // it removes anything. The other way round, closing the dialogs would delete what the next login
  // should find.
  TestBed.inject(Store).dispatch(AppActions.SessionEnded());
  done(page);
  leave(page);
};

beforeEach(() => (device = new Map()));

// `then` happens to the first page; member and place belong to the runs after it. Both go into the
// hashed name of the entry, so "bao" or "CARD" looks under another name and gets null.
it.each<[string, then: (page: Page) => void, member: string, place: string, found: typeof order | null]>([
  ['by its member, where it was shown', () => undefined, 'anan', 'BANK', order],
  ['by its member after the next login', endSession, 'anan', 'BANK', order],
  ['by nobody else', () => undefined, 'bao', 'BANK', null],
  ['nowhere else', () => undefined, 'anan', 'CARD', null],
  ['by nobody once its page has been left', leave, 'anan', 'BANK', null],
  ['by nobody once it is done', done, 'anan', 'BANK', null],
])('what no request brings again is found %s', async (_, then, member, at, found) => {
  const page = start('anan');
  expect(await page.componentInstance.find()).toBeNull();
  page.componentInstance.order.set(order);
  page.detectChanges();
  then(page);
  await new Promise((written) => setTimeout(written, 30));
  // Twice, since finding must not use the entry up: the next start ends the session before the
  // timer set in `find` fires, so that timer removes nothing.
  for (let time = 0; time < 2; time++) expect(await start(member, at).componentInstance.find()).toEqual(found);
});

it('what was found and is shown no more goes', async () => {
  const page = start('anan');
  page.componentInstance.order.set(order);
  page.detectChanges();
  await new Promise((written) => setTimeout(written, 30));
  expect([await start('anan').componentInstance.find(), device.size]).toEqual([order, 1]);
  // This timer is set after the one in `find` and so fires after it. By then the new page still
  // shows null, which differs from the text found, and `keep` removes the entry.
  await new Promise((forgotten) => setTimeout(forgotten));
  expect(device.size).toBe(0);
});

it('who wants something new gets that, though the disk is still busy with the former one', async () => {
  const page = start('anan');
  page.componentInstance.order.set(order);
  page.detectChanges();
  const { store } = TestBed.inject(CREDENTIALS);
  const { readAll } = store;
  store.remove = () => new Promise(() => undefined);
  leave(page);
  store.readAll = () => new Promise((read) => setTimeout(() => read(readAll()), 20));
  // No removal ever ends here, so the device can't tell that the page was left. The mark that
  // `keep` sets in the shared `entries` does, before the device is asked.
  expect(await TestBed.createComponent(TestPage).componentInstance.find()).toBeNull();
});

it('who has left it in one window finds a new form in the others', async () => {
  const page = start('anan');
  page.componentInstance.order.set(order);
  page.detectChanges();
  await new Promise((written) => setTimeout(written, 30));
  const other = start('anan');
  // Clears the map the other run reads from, while its `entries` still hold the order from the
  // start: the device's present answer has to win.
  device.clear();
  expect(await other.componentInstance.find()).toBeNull();
});

it('is found after a login, though the device told nothing at the start', async () => {
  const page = start('anan');
  page.componentInstance.order.set(order);
  page.detectChanges();
  await new Promise((written) => setTimeout(written, 30));
  const later = start('anan');
  const { entries } = TestBed.inject(CREDENTIALS);
  // Emptied in place, because the helper already holds this very object. It took the member's name
  // when the page was created, so losing `username` here doesn't change the name of the entry.
  Object.keys(entries).forEach((name) => delete entries[name]);
  expect(await later.componentInstance.find()).toEqual(order);
});

it('is found as the start has read it, when the device says nothing since', async () => {
  const page = start('anan');
  page.componentInstance.order.set(order);
  page.detectChanges();
  await new Promise((written) => setTimeout(written, 30));
  const later = start('anan');
  TestBed.inject(CREDENTIALS).store.readAll = () => new Promise(() => undefined);
  vi.useFakeTimers();
  const found = later.componentInstance.find();
  // Beyond the 3000 ms of `PATIENCE`, after which the answer comes from `entries`. The fake clock
  // has to be in place before `find` starts waiting.
  await vi.advanceTimersByTimeAsync(5000);
  vi.useRealTimers();
  expect(await found).toEqual(order);
});
