/*
 * Types text step by step and feeds each emitted count back into the value input, as a parent with
 * a store does. A null that comes back must neither clear nor rewrite what stands in the field.
 */
import { TestBed } from '@angular/core/testing';
import { CountFieldComponent } from './count-field';

it.each([
  ['1', '1.', '1.5'],
  ['0', '05'],
])('a count that is typed as %s, then %s is none, and stays what was typed', (...typed) => {
  const fixture = TestBed.createComponent(CountFieldComponent);
  const field = (fixture.nativeElement as HTMLElement).querySelector('input')!;
  // Starts from a real count, so the null at the end can only come from the typing.
  fixture.componentRef.setInput('value', 12);
  fixture.componentInstance.changeValue.subscribe((count) => fixture.componentRef.setInput('value', count));
  for (const text of typed) {
    field.value = text;
    field.dispatchEvent(new Event('input'));
    fixture.detectChanges();
    expect(field.value).toBe(text);
  }
  expect(fixture.componentInstance.value()).toBeNull();
});
