import { TestBed } from '@angular/core/testing';
import { Actions, ofType, provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import type { IssueInfo } from '../../../core/issue-info';
import type { OrderRecord } from '../../../services/order.provider';
import { AddOrderAgainActions } from '../../../store/add-order-again/actions';
import { addOrderAgainReducer } from '../../../store/add-order-again/reducer';
import { IssueInfoActions } from '../../../store/issue-info/actions';
import { issueInfoReducer } from '../../../store/issue-info/reducer';
import { AddOrderAgainPage } from './add-order-again';

/** An order of one bet, on its sheet. */
function open() {
  TestBed.configureTestingModule({
    providers: [provideStore({ addOrderAgain: addOrderAgainReducer, issueInfo: issueInfoReducer }), provideEffects()],
  });
  const store = TestBed.inject(Store);
  TestBed.inject(Actions)
    .pipe(ofType(AddOrderAgainActions.UpdateMultiCount))
    .subscribe(({ payload: multiCount }) => store.dispatch(AddOrderAgainActions.UpdateMultiCountSuccess({ multiCount, betAmount: 0 })));
  store.dispatch(AddOrderAgainActions.Load({ orderID: 'A1', lotteryID: 'pl3', betAmount: 1, multiCount: 1, unit: 1 } as OrderRecord));
  const fixture = TestBed.createComponent(AddOrderAgainPage);
  const page = fixture.nativeElement as HTMLElement;
  fixture.detectChanges();
  const press = (key: string) => {
    if (key === '+') page.querySelector<HTMLElement>('[aria-label="+"]')!.click();
    else page.querySelector('cc-keyboard')!.dispatchEvent(new KeyboardEvent('keydown', { key: key === '<' ? 'Backspace' : key }));
    fixture.detectChanges();
  };
  return { page, fixture, press, store };
}

it.each([
  ['30', '30'],
  // What was typed before "+" would make it 35.
  ['3+5', '5'],
  ['05', '5'],
  ['12<', '1'],
])('the multiple 1, on which %s is pressed, becomes %s', (keys, shown) => {
  const { page, press } = open();
  for (const key of keys) press(key);
  expect(page.querySelector('input')!.value).toBe(shown);
});

it('marks the multiple for as long as the next digit replaces it', () => {
  const { page, fixture, press } = open();
  page.querySelector('cc-keyboard')!.animate = () => ({}) as Animation;
  const isMarked = () => !!page.querySelector('.marked');
  expect(isMarked()).toBe(false);
  page.querySelector<HTMLElement>('cc-adjust-multiple [role=button]')!.click();
  fixture.detectChanges();
  const marks = [isMarked()];
  for (const key of '3+5<') {
    press(key);
    marks.push(isMarked());
  }
  expect(marks).toEqual([true, false, true, false, false]);
});

it('asks for its own issue when that of the game page beneath arrives late', () => {
  const { fixture, store } = open();
  const asked: string[] = [];
  TestBed.inject(Actions)
    .pipe(ofType(IssueInfoActions.Load))
    .subscribe(({ payload }) => asked.push(payload));
  for (const lotteryID of ['pl3', 'cqssc']) {
    store.dispatch(IssueInfoActions.LoadSuccess({ lottery: { lotteryID }, openCodes: [] } as unknown as IssueInfo));
    fixture.detectChanges();
  }
  expect(asked).toEqual(['pl3']);
});
