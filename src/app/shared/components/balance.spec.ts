import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { BehaviorSubject } from 'rxjs';
import { Loads } from '../../core/loads';
import { BalanceComponent } from './balance';

it('a balance that isn’t known is no 0: it can be asked for again once that has failed, and is on another line', async () => {
  const asked = { type: 'Load' };
  const dispatch = vi.fn();
  const line = new BehaviorSubject('https://a');
  TestBed.configureTestingModule({ providers: [{ provide: Store, useValue: { dispatch, select: () => line } }] });
  const load = TestBed.inject(Loads).of('userInfo');
  const fixture = TestBed.createComponent(BalanceComponent);
  const element = fixture.nativeElement as HTMLElement;
  const shown = async (amount: number | null) => {
    fixture.componentRef.setInput('amount', amount);
    await fixture.whenStable();
    return [element.textContent.trim(), element.querySelectorAll('button').length];
  };
  load.begin(asked, true);
  expect(await shown(null)).toEqual(['--', 0]);
  load.end(asked);
  expect(await shown(null)).toEqual(['--', 1]);
  element.querySelector('button')!.click();
  expect(dispatch).toHaveBeenCalledExactlyOnceWith(asked);
  line.next('https://b');
  await vi.waitFor(() => expect(dispatch).toHaveBeenCalledTimes(2));
  expect(await shown(0)).toEqual(['0.00', 0]);
});
