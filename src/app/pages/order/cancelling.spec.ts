/*
 * Checks which cancel buttons the order pages offer and which request a click on them leads to.
 * The real store, reducers and effects run, while HTTP, the credentials and the confirmation are
 * replaced, so a click travels through action and effect down to a recorded PUT. One table covers
 * who may cancel what, by owner and status; the other covers a bet or chase that is drawn between
 * being shown and being cancelled. Both build their data with the same record helper and read the
 * buttons through the function that open returns.
 */
import { HttpClient } from '@angular/common/http';
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { of } from 'rxjs';
import { PAGE_LOADERS } from '../../core/nav/page-code';
import { CREDENTIALS } from '../../core/token.provider';
import { ViewProvider } from '../../core/view.provider';
import { AddOrderDetailEffects } from '../../store/add-order-detail/effects';
import { AddOrderHistEffects } from '../../store/add-order-hist/effects';
import { OrderDetailEffects } from '../../store/order-detail/effects';
import { OrderHistEffects } from '../../store/order-hist/effects';
import * as slices from '../../store/reducers';
import { TeamAddOrderHistEffects } from '../../store/team-add-order-hist/effects';
import { TeamOrderHistEffects } from '../../store/team-order-hist/effects';
import { AddOrderDetailPage } from './add-order-detail/add-order-detail';
import { AddOrderHistPage } from './add-order-hist/add-order-hist';
import { OrderDetailPage } from './order-detail/order-detail';
import { OrderHistPage } from './order-hist/order-hist';
import { TeamAddOrderHistPage } from './team-order-hist/team-add-order-hist';
import { TeamOrderHistPage } from './team-order-hist/team-order-hist';

/** The page with its ways to cancel. */
function open(page: Type<unknown>, inputs: object, http: object): () => HTMLButtonElement[] {
  // The member signed in is 'demo', the name the records' userName is held against. The
  // confirmation says yes at once, so one click is enough to send the request.
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideStore({ ...slices }),
      provideEffects(
        AddOrderDetailEffects,
        AddOrderHistEffects,
        OrderDetailEffects,
        OrderHistEffects,
        TeamAddOrderHistEffects,
        TeamOrderHistEffects,
      ),
      { provide: CREDENTIALS, useValue: { entries: { username: 'demo' } } },
      { provide: HttpClient, useValue: http },
      { provide: ViewProvider, useValue: { createConfirm: (_title: string, _question: string, yes: () => void) => yes() } },
      { provide: PAGE_LOADERS, useValue: {} },
    ],
  });
  const fixture = TestBed.createComponent<unknown>(page);
  // Inputs are set before the first change detection, since ngOnInit already reads them, as the
  // order page does with its orderID.
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  // No Ionic outlet hosts the page here, so its enter hook has to be called by hand, after the
  // inputs are in place.
  if (fixture.componentInstance instanceof AddOrderDetailPage) fixture.componentInstance.ionViewWillEnter();
  return () => {
    // Rendering anew on each call lets a test look at the buttons again after a click. The first
    // call also runs ngOnInit.
    fixture.detectChanges();
    const buttons = [...(fixture.nativeElement as HTMLElement).querySelectorAll('button')];
    // The whole trimmed label has to match, so a button that merely contains these words isn't
    // counted.
    return buttons.filter(({ textContent }) => textContent.trim() === '撤单');
  };
}

/** One bet, and a chase with issues in these states. */
const record = (userName: string, orderStatus: number, states: number[]) => ({
  ...{ userName, orderID: 'A', addOrderID: 'Z', orderStatus, betNum: '1', openCode: null, subID: null },
  orders: states.map((orderStatus, index) => ({ orderID: `Z${index}`, orderStatus, openCode: null })),
});

// The last column holds the shortened paths of the expected PUTs, in the order of the buttons.
// Rows named "the address of" leave isTeam out, so the owner has to be told from the record's
// userName.
it.each<[what: string, page: Type<unknown>, inputs: object, userName: string, orderStatus: number, states: number[], ways: string[]]>([
  ['an open bet', OrderHistPage, {}, 'demo', 1, [], ['A']],
  ['a drawn bet', OrderHistPage, {}, 'demo', 2, [], []],
  ['the page of an open bet', OrderDetailPage, { orderID: 'A', isTeam: false }, 'demo', 1, [], ['A']],
  ['the address of an open bet', OrderDetailPage, { orderID: 'A' }, 'demo', 1, [], ['A']],
  ['the page of a junior’s', OrderDetailPage, { orderID: 'A', isTeam: true }, 'anan', 1, [], []],
  ['the address of a junior’s', OrderDetailPage, { orderID: 'A' }, 'anan', 1, [], []],
  ['a junior’s', TeamOrderHistPage, {}, 'anan', 1, [], []],
  ['a chase that waits', AddOrderHistPage, {}, 'demo', 1, [], ['add/Z']],
  ['a chase that has begun', AddOrderHistPage, {}, 'demo', 2, [], ['add/Z']],
  ['a chase that is over', AddOrderHistPage, {}, 'demo', 3, [], []],
  // As a whole, and each issue that isn't drawn; one whose order isn't placed yet has a path of its own.
  ['the page of a chase', AddOrderDetailPage, { addOrderID: 'Z', isTeam: false }, 'demo', 2, [2, 1, 0], ['add/Z', 'Z1', 'add/info/Z2']],
  ['the address of a chase', AddOrderDetailPage, { addOrderID: 'Z' }, 'demo', 2, [2, 1, 0], ['add/Z', 'Z1', 'add/info/Z2']],
  ['the page of a chase that is over', AddOrderDetailPage, { addOrderID: 'Z' }, 'demo', 3, [2, 3, 4], []],
  ['the page of a junior’s chase', AddOrderDetailPage, { addOrderID: 'Z', isTeam: true }, 'anan', 2, [2, 1, 0], []],
  ['the address of a junior’s chase', AddOrderDetailPage, { addOrderID: 'Z' }, 'anan', 2, [2, 1, 0], []],
  ['a junior’s chase', TeamAddOrderHistPage, {}, 'anan', 2, [], []],
])('only its own member can cancel %s, and none that is drawn', (_, page, inputs, userName, orderStatus, states, ways) => {
  const bet = record(userName, orderStatus, states);
  const answer = (items: unknown) => () => of({ success: true, items, totalPage: 1 });
  const cancelled: string[] = [];
  // Cuts the path down to what tells the ways apart: app/order/revoke/Z1 becomes Z1, and
  // app/order/add/revoke/Z becomes add/Z. A path of another form stays whole and fails the
  // comparison.
  const put = (path: string) => (cancelled.push(path.replace(/^app.order.(add.)?revoke./, '$1')), answer(null)());
  // The buttons are collected once before the first click, so a page that changes after one
  // cancelling doesn't shorten the loop.
  for (const button of open(page, inputs, { get: answer(bet), post: answer([bet]), put })()) button.click();
  expect(cancelled).toEqual(ways);
});

it.each<[what: string, page: Type<unknown>, inputs: object, over: number]>([
  ['a bet', OrderHistPage, {}, 2],
  ['the page of a bet', OrderDetailPage, { orderID: 'A' }, 2],
  ['a chase', AddOrderHistPage, {}, 3],
  ['the page of a chase', AddOrderDetailPage, { addOrderID: 'Z' }, 3],
])('%s that was drawn meanwhile says so once it can’t be cancelled any more', (_, page, inputs, over) => {
  // Reassigned by put below; get and post read it at the time of the request, so a reload sees the
  // new status.
  let bet = record('demo', 1, [1]);
  // Null items make the answer a failure with a message, which is how put refuses.
  const answer = (items: unknown) => of({ success: items !== null, items, errorMessage: '无法撤单！', totalPage: 1 });
  // The record turns drawn first and the refusal follows, as if the draw had happened while the
  // page was open.
  const put = () => ((bet = record('demo', over, [2])), answer(null));
  const ways = open(page, inputs, { get: () => answer(bet), post: () => answer([bet]), put });
  // Fails if there is no button yet, so the test also proves that cancelling was offered before.
  ways()[0].click();
  expect(ways()).toHaveLength(0);
});
