/*
 * Runs the cart page on the real reducers with three bets, deletes the middle one and then clears
 * the rest. Rows and footer are reduced to their figures, so the checks don't depend on wording or
 * layout. The confirmation dialog is replaced by one that always agrees.
 */
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import type { OrderRequest } from '../../services/order.provider';
import { OrderRequestActions } from '../../store/order-requests/actions';
import * as slices from '../../store/reducers';
import { ShoppingCartPage } from './shopping-cart';

const bet = (originalBetNum: string, betAmount: number) =>
  ({ lotteryID: 'cqssc', gameName: '', originalBetNum, betCount: 1, betAmount, bonusAmount: 19 }) as OrderRequest;

it('The cart says what its bets cost, and loses those that are deleted, or all', () => {
  const asked: string[] = [];
  // Notes the first argument as the question and calls back at once, so a click takes effect
  // before the next rendering.
  const createConfirm = (question: string, _: string, yes: () => void) => (asked.push(question), yes());
  TestBed.configureTestingModule({
    providers: [
      provideStore({ ...slices }),
      { provide: UtilProvider, useValue: {} },
      { provide: ViewProvider, useValue: { createConfirm } },
    ],
  });
  TestBed.inject(Store).dispatch(OrderRequestActions.LoadSuccess([bet('1', 0.1), bet('2', 0.2), bet('3', 4)]));
  const fixture = TestBed.createComponent(ShoppingCartPage);
  const page = fixture.nativeElement as HTMLElement;
  const shown = (pressed?: Element | null) => {
    (pressed as HTMLElement | null)?.click();
    fixture.detectChanges();
    const texts = [...page.querySelectorAll('shopping-cart-item, .foot .grow')].map(({ textContent }) => textContent);
    // Everything but digits and points becomes a space. A row then reads as number, count and
    // amount, like '1 1 0.10', and texts without figures drop out.
    return texts.map((text) => text.replace(/[^\d.]+/g, ' ').trim()).filter(Boolean);
  };
  // The last entry is the footer: 3 bets, and 0.1 + 0.2 + 4 shown as 4.30.
  expect(shown()).toEqual(['1 1 0.10', '2 1 0.20', '3 1 4.00', '3 4.30']);
  // Index 1 is the second row, so 0.20 leaves the total and 4.10 remains.
  expect(shown(page.querySelectorAll('[aria-label="删除"]')[1])).toEqual(['1 1 0.10', '3 1 4.00', '2 4.10']);
  expect(shown([...page.querySelectorAll('button')].find(({ textContent }) => textContent.includes('清空列表')))).toEqual(['0 0.00']);
  // One question per action, in order: neither deletion may skip the dialog.
  expect(asked).toEqual(['确认要删除吗?', '确认要清空列表吗?']);
});
