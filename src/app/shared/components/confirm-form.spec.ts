/*
 * Drives the load named 'withdraw' by hand and reads the host's `inert` property after each step.
 * The form and the test get the same load from `Loads`, so each call shows up at the next
 * `detectChanges()`.
 */
import { TestBed } from '@angular/core/testing';
import { Loads } from '../../core/loads';
import { ConfirmFormComponent } from './confirm-form';

it('a form takes nothing before its first choices have arrived, and does when it is sent anew', () => {
  const form = TestBed.createComponent(ConfirmFormComponent);
  form.componentRef.setInput('of', 'withdraw');
  const load = TestBed.inject(Loads).of('withdraw');
  const takes = () => {
    form.detectChanges();
    return !(form.nativeElement as HTMLElement).inert;
  };
  const first = { type: 'first' };
  load.begin(first, false);
  expect(takes()).toBe(false);
  // Ended without an `arrive()`: the form stays inert although the request is over.
  load.end(first);
  expect(takes()).toBe(false);
  const again = { type: 'again' };
  load.begin(again, false);
  load.arrive();
  load.end(again);
  expect(takes()).toBe(true);
  load.forget();
  expect(takes()).toBe(true);
});
