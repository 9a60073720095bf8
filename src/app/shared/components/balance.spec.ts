import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { BehaviorSubject } from 'rxjs';
import { Loads } from '../../core/loads';
import { NetworkWatcher } from '../../core/network-watcher';
import { BalanceComponent } from './balance';

it('a balance that isn’t known is no 0: it can be asked for again once that has failed, and is on another line, with a network again and when its page is shown again', async () => {
  const asked = { type: 'Load' };
  const dispatch = vi.fn();
  // A BehaviorSubject gives its first value on subscription. That one is skipped as the line
  // already in use, so only the change further down asks again.
  const line = new BehaviorSubject('https://a');
  TestBed.configureTestingModule({ providers: [{ provide: Store, useValue: { dispatch, select: () => line } }] });
  TestBed.inject(NetworkWatcher).init();
  const load = TestBed.inject(Loads).of('userInfo');
  const fixture = TestBed.createComponent(BalanceComponent);
  const element = fixture.nativeElement as HTMLElement;
  // The listeners sit on the document and take only events whose target contains the balance, so
  // it has to stand inside a page that is itself in the document.
  const page = document.createElement('div');
  page.className = 'ion-page';
  page.append(element);
  document.body.append(page);
  const shown = async (amount: number | null) => {
    fixture.componentRef.setInput('amount', amount);
    await fixture.whenStable();
    return [element.textContent.trim(), element.querySelectorAll('button').length];
  };
  load.begin(asked, true);
  expect(await shown(null)).toEqual(['--', 0]);
  // Nothing begins this load again, as dispatch is only a mock. From here on it isn't running, and
  // each later moment is free to ask.
  load.end(asked);
  expect(await shown(null)).toEqual(['--', 1]);
  element.querySelector('button')!.click();
  expect(dispatch).toHaveBeenCalledExactlyOnceWith(asked);
  line.next('https://b');
  await vi.waitFor(() => expect(dispatch).toHaveBeenCalledTimes(2));
  dispatchEvent(new Event('online'));
  await vi.waitFor(() => expect(dispatch).toHaveBeenCalledTimes(3));
  // A page that comes in for the first time has just asked.
  page.dispatchEvent(new Event('ionViewWillEnter'));
  // Requests are put off to a later turn, so a count that must not rise is checked only after a
  // timer has passed.
  await new Promise((resolve) => setTimeout(resolve));
  expect(dispatch).toHaveBeenCalledTimes(3);
  page.dispatchEvent(new Event('ionViewWillLeave'));
  page.dispatchEvent(new Event('ionViewWillEnter'));
  await vi.waitFor(() => expect(dispatch).toHaveBeenCalledTimes(4));
  // 0 is a known amount: it is shown as money without a button, and the network's return no longer
  // asks.
  expect(await shown(0)).toEqual(['0.00', 0]);
  page.dispatchEvent(new Event('ionViewWillEnter'));
  dispatchEvent(new Event('online'));
  await new Promise((resolve) => setTimeout(resolve));
  expect(dispatch).toHaveBeenCalledTimes(4);
});

it('a balance whose page is shown before it knows its amount asks for nothing', async () => {
  // RxJS throws an error that no subscriber handles from a timer, where no try around the test
  // could catch it. It would turn up here, on the window.
  const failed = vi.fn((event: Event) => event.preventDefault());
  addEventListener('error', failed);
  TestBed.configureTestingModule({ providers: [{ provide: Store, useValue: { select: () => new BehaviorSubject('https://a') } }] });
  TestBed.inject(NetworkWatcher).init();
  const fixture = TestBed.createComponent(BalanceComponent);
  dispatchEvent(new Event('online'));
  // Lets work that was put off to microtasks run while the required amount is still unset, since
  // reading it then would throw.
  for (let turn = 0; turn < 5; turn++) await Promise.resolve();
  fixture.componentRef.setInput('amount', 1);
  await fixture.whenStable();
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect(failed).not.toHaveBeenCalled();
  removeEventListener('error', failed);
});
