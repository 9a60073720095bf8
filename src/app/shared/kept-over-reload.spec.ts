/*
 * Checks that a value is found again when the page is loaded anew, by the same session at the same
 * address and not otherwise. `load` renews the test bed but hands `history.state` on, as a browser
 * does on a reload, and that state carries the sealed value.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { removePage } from '../core/nav/page-life';
import { PageStack } from '../core/nav/page-stack';
import { LoginActions } from '../store/login/actions';
import { loginReducer } from '../store/login/reducer';
import { keptOverReload } from './kept-over-reload';

const order = { account: '6226', amount: 300.21 };

@Component({ template: '' })
class TestPage {
  readonly order = signal<typeof order | null>(null);
  readonly former = firstValueFrom(keptOverReload(() => this.order()));
}

/** Loads the app anew with a page on top, where the browser has kept the entry. */
function load(token: string, noticeID: string) {
  const { state } = history;
  TestBed.resetTestingModule();
  history.replaceState(state, '', `#/notice-detail/${noticeID}`);
  TestBed.configureTestingModule({ providers: [provideStore({ login: loginReducer })] });
  TestBed.inject(Store).dispatch(LoginActions.LoadSuccess({ username: 'demo', password: null, token }));
  // The helper takes its address from the page on top, so the stack is filled before the component
  // is created.
  TestBed.inject(PageStack).pages = [{ page: 'NoticeDetailPage', params: { noticeID } }];
  return TestBed.createComponent(TestPage);
}

const leave = (page: ReturnType<typeof load>) => removePage(page.nativeElement);

it.each([
  ['the same member at the same page', 'token', '1', () => undefined, order],
  ['whoever has logged in since', 'another', '1', () => undefined, null],
  ['another page whose address the browser has written over the entry', 'token', '2', () => undefined, null],
  ['nobody once the page has been left', 'token', '1', leave, null],
])('what no request brings again is found after a reload by %s', async (_, token, noticeID, then, found) => {
  // The state must not be null, or `stands()` is false and nothing is written to the entry. This
  // one also drops what the row before has left there.
  history.replaceState({ number: 1, way: [] }, '');
  const page = load('token', '1');
  expect(await page.componentInstance.former).toBeNull();
  page.componentInstance.order.set(order);
  page.detectChanges();
  // Encrypting is asynchronous, so the entry gets its value some time after change detection.
  await vi.waitFor(() => expect(history.state.kept).toBeDefined());
  expect(JSON.stringify(history.state)).not.toContain('6226');
  then(page);
  // Whoever is quick loads it anew twice.
  for (let time = 0; time < 2; time++) expect(await load(token, noticeID).componentInstance.former).toEqual(found);
});
