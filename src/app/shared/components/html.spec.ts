/*
 * Clicks a link inside rendered text and checks which way it goes: to the phone's browser, to a
 * page of the app by an action, or, off the phone, nowhere but the browser's own handling.
 * `UtilProvider` and `Store` are replaced by spies, so nothing really opens.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { setStoredDomain } from '../../core/stored-lines';
import { UtilProvider } from '../../core/util.provider';
import { HtmlComponent } from './html';

/**
 * What the address '#/event-static/3' must be read as: the page and its parameter by name.
 */
const event = AppActions.NavPush({ page: 'EventStaticPage', param: { eventID: '3' } });

it.each([
  ['https://a/b', { phone: true, browser: 'https://a/b' }],
  ['#/event-static/3', { phone: true, action: event }],
  ['/promo/1', { phone: true, browser: 'https://line/promo/1' }],
  // Nobody who is logged in finds a way on from there.
  ['#/login', { phone: true, action: AppActions.NavSetPages([{ page: 'HomePage' }]) }],
  ['#/profile', { phone: true, action: AppActions.NavSetPages([{ page: 'ProfilePage', params: {} }]) }],
  // As any link.
  ['https://a/b', { phone: false }],
  ['#/event-static/3', { phone: false }],
])('a link to %s in a text opens as %o', (address, { phone, browser, action }: { phone: boolean; browser?: string; action?: object }) => {
  const [toBrowser, dispatch] = [vi.fn(), vi.fn()];
  setStoredDomain('https://line');
  TestBed.configureTestingModule({
    providers: [
      { provide: UtilProvider, useValue: { isNative: () => phone, toBrowser } },
      { provide: Store, useValue: { dispatch } },
    ],
  });
  const fixture = TestBed.createComponent(HtmlComponent);
  // The tap lands on the <b>, not on the link itself, so the component has to look upwards for the
  // <a>.
  fixture.componentRef.setInput('of', `<a href="${address}"><b>看</b></a>`);
  fixture.detectChanges();
  // Without `cancelable`, `defaultPrevented` would stay false whatever the component does.
  const tap = new MouseEvent('click', { bubbles: true, cancelable: true });
  (fixture.nativeElement as HTMLElement).querySelector('b')!.dispatchEvent(tap);
  expect(tap.defaultPrevented).toBe(phone);
  // Both spies are checked in every row, so a link that went both ways would fail too.
  expect(toBrowser.mock.calls).toEqual(browser ? [[browser]] : []);
  expect(dispatch.mock.calls).toEqual(action ? [[action]] : []);
});
