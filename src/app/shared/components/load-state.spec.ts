import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Loads } from '../../core/loads';
import { LoadStateComponent } from './load-state';

it('keeps the focus while it is asked again, and gives it back to the button when that fails too', async () => {
  const asked = { type: 'Load' };
  TestBed.configureTestingModule({ providers: [{ provide: Store, useValue: { dispatch: () => load.begin(asked, false) } }] });
  const load = TestBed.inject(Loads).of('draws');
  const fail = () => {
    load.begin(asked, false);
    load.end(asked);
  };
  fail();
  const fixture = TestBed.createComponent(LoadStateComponent);
  fixture.componentRef.setInput('of', 'draws');
  const element = fixture.nativeElement as HTMLElement;
  document.body.append(element);
  await fixture.whenStable();

  element.querySelector('button')!.focus();
  element.querySelector('button')!.click();
  await fixture.whenStable();
  expect([element.querySelector('button'), document.activeElement]).toEqual([null, element]);

  fail();
  await fixture.whenStable();
  expect(document.activeElement).toBe(element.querySelector('button.failed'));
});
