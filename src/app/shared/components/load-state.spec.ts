/*
 * Follows the retry button through a failure, a retry and a second failure, watching where the
 * focus goes, then changes the line and expects a new request.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { BehaviorSubject } from 'rxjs';
import { Loads } from '../../core/loads';
import { LoadStateComponent } from './load-state';

it('keeps the focus while it is asked again, and gives it back to the button when that fails too; another line asks by itself', async () => {
  const asked = { type: 'Load' };
  const line = new BehaviorSubject('https://a');
  // Stands in for the real store: whatever is dispatched begins the load again, so a retry leaves
  // the failed state and the button disappears.
  const store = { dispatch: () => load.begin(asked, false), select: () => line };
  TestBed.configureTestingModule({ providers: [{ provide: Store, useValue: store }] });
  const load = TestBed.inject(Loads).of('draws');
  const fail = () => {
    load.begin(asked, false);
    load.end(asked);
  };
  fail();
  const fixture = TestBed.createComponent(LoadStateComponent);
  fixture.componentRef.setInput('of', 'draws');
  const element = fixture.nativeElement as HTMLElement;
  // Only an element within the document can take the focus.
  document.body.append(element);
  await fixture.whenStable();

  element.querySelector('button')!.focus();
  element.querySelector('button')!.click();
  await fixture.whenStable();
  expect([element.querySelector('button'), document.activeElement]).toEqual([null, element]);

  // The button is drawn anew, and takes the focus over from the host.
  fail();
  await fixture.whenStable();
  expect(document.activeElement).toBe(element.querySelector('button.failed'));

  line.next('https://b');
  await vi.waitFor(() => expect(load.state()).toBe('waiting'));
});
