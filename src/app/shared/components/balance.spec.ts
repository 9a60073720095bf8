import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Loads } from '../../core/loads';
import { BalanceComponent } from './balance';

it('a balance that isn’t known is no 0: it can be asked for again once that has failed', async () => {
  const asked = { type: 'Load' };
  const dispatch = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: Store, useValue: { dispatch } }] });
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
  expect(await shown(0)).toEqual(['0.00', 0]);
});
