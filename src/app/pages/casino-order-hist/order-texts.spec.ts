/*
 * Checks the texts that casino bets end up with, both in the rows of the history and in the blocks
 * of the detail pages. The figures are rendered through the real component, so a case covers the
 * field, the writer and the way the label and value are joined.
 */
import { TestBed } from '@angular/core/testing';
import { FiguresComponent } from '../../shared/components/figures';
import { hunter, round, sport } from './casino-order-details/casino-order-ag-details/order-blocks';
import { orderRows } from './order-rows';

/**
 * Gives the trimmed text of each figure drawn, in order. A figure that is left out has no place in
 * the result, so later ones move up.
 */
const shown = (order: object | null, figures: readonly unknown[]) => {
  const fixture = TestBed.createComponent(FiguresComponent);
  fixture.componentRef.setInput('of', order);
  fixture.componentRef.setInput('figures', figures);
  fixture.detectChanges();
  return [...(fixture.nativeElement as HTMLElement).children].map((figure) => figure.textContent.trim());
};

describe('a bet on a casino platform', () => {
  // The edge cases are a text added to a number without 0.30000000000000004 or '0.10.2' coming
  // out, a missing result, a balance that is given and not computed, and a text with no second
  // item.
  it.each([
    ['AG-ROUND', { beforeCredit: 100, netAmount: -20 }, '变后金额：80 元'],
    ['AG-SLOT', { srcAmount: '0.1', cusAccount: 0.2 }, '变后金额：0.3 元'],
    ['AG-SLOT', { srcAmount: 100 }, '变后金额： 元'],
    ['AG-YOPLAY', { srcAmount: 100, cusAccount: 5, dstAmount: 99 }, '变后金额：99 元'],
    ['AG-SPORT', { market: '让球' }, '投注项目：- -'],
    ['AG-HUNTER', { userCashPay: 12.5 }, '支出：12.5 元'],
  ])('of the kind %s with %j shows %s', (kind, order, text) => {
    expect(shown(order, orderRows[kind]!.figures)).toContain(text);
  });

  // Only the flag 1 lets the time through; 0 gives the dash, and other values or none give an
  // empty text.
  it.each([
    [0, '— —'],
    [1, '12:00'],
    [2, ''],
    [undefined, ''],
  ])('with the state %s was paid out at "%s"', (flag, time) => {
    // The time of paying out is the third of the facts.
    expect(shown({ flag, recalcuTime: '12:00' }, round.facts)[2]).toBe(`派彩时间${time}`);
  });

  it('keeps its labels while the order is on the way', () => {
    expect(shown(null, sport.summary)).toEqual(['游戏类型：', '联盟：- -', '倍率：- -']);
    expect(shown(null, hunter.summary)[2]).toBe('命中：/');
    // Without an order bombFish writes null and disappears, so only two of the line's three
    // figures are left.
    expect(shown(null, hunter.bet![1])).toEqual(['鱼生命：', '炮弹威力：']);
    expect(shown({ bombFish: 1 }, hunter.bet![1])[0]).toBe('炸弹鱼：是');
  });
});
