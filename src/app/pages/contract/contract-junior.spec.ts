/*
 * Renders a junior's card for several contract types and checks three things: which button is
 * offered, how a condition is written out, and how a list of conditions unfolds. `show` builds the
 * card for each test from the type, the agent's own status and the fields of the junior that
 * matter there.
 */
import { TestBed } from '@angular/core/testing';
import { contractMenu } from '../../core/menu-tables';
import { ContractJuniorComponent } from './contract-junior';
import { kindOf } from './kinds';

/**
 * The condition that the cases below vary. With `bonusType` 2 the amount 0.015 reads as 1.5%, and
 * with '1' an amount of 50 stays 50.
 */
const rule = { maxAmount: 1000, betMemberCount: 1200, maxPlAmount: -100000, bonusType: 2, bonusAmount: 0.015 };

/**
 * The type picks its page from `contractMenu`, and one without an entry there falls back to
 * TimeSalaryPage. `offer` is a function, so the button is looked up when asked, and it gives
 * undefined when there is none.
 */
function show(type: number, status: number | string | undefined, junior: object) {
  const fixture = TestBed.createComponent(ContractJuniorComponent);
  const page = contractMenu.find(({ index }) => index === type)?.page ?? 'TimeSalaryPage';
  fixture.componentRef.setInput('kind', kindOf(page, type));
  fixture.componentRef.setInput('status', status);
  fixture.componentRef.setInput('item', { userName: 'anan', contractID: 'C7', ...junior });
  fixture.detectChanges();
  const row = fixture.nativeElement as HTMLElement;
  return { fixture, row, offer: () => row.querySelector('.btn')?.textContent?.trim() };
}

// The agent's own status comes first: with 0 or undefined there is no button, whatever the
// junior's status is. Codes count alike as text and as number. Type 21 offers nothing for LOTTERY,
// even to an unsigned junior, but does for CASINO.
it.each([
  [1, '1', 0, 'LOTTERY', '马上签约'],
  [1, 1, '1', 'LOTTERY', '添加条件'],
  [1, 0, 0, 'LOTTERY', undefined],
  [1, undefined, 1, 'LOTTERY', undefined],
  [1, 1, 2, 'LOTTERY', undefined],
  [5, 1, 0, 'LOTTERY', '马上签约'],
  [7, 1, 1, 'LOTTERY', undefined],
  [21, 1, 0, 'LOTTERY', undefined],
  [21, 1, 1, 'CASINO', '添加条件'],
])('type %d, own status %j, the junior’s %j for %s: %s', (type, own, contractStatus, gameType, offer) =>
  expect(show(type, own, { contractStatus, gameType }).offer()).toBe(offer),
);

// All white space is removed before comparing, so labels and values run together.
it.each([
  [1, rule, '工资比例：1.5%日量要求：1000活跃人数：1,200亏损要求：-100,000'],
  [13, { ...rule, bonusType: '1', bonusAmount: 50 }, '工资比例：50日量要求：1000活跃人数：1,200亏损要求：-100,000'],
  [4, { ...rule, bonusType: undefined }, '工资比例：日量要求：1000亏损要求：-100,000活跃人数：1,200抽水要求：'],
  [11, { ...rule, maxBcAmount: 9 }, '工资比例：1.5%日量要求：1000亏损要求：-100,000活跃人数：1,200'],
  [5, { ...rule, bonusAmount: 1234.5 }, '工资待遇：1,234.5元工资基数：1000'],
  [2, rule, '分红比例：1.5%累计投注：1000累计盈亏：-100000活跃人数：1200'],
])('a condition of type %d', (type, condition, text) =>
  expect(
    show(type, 1, { rules: [condition] })
      .row.querySelector('.rules')!
      .textContent!.replace(/\s/g, ''),
  ).toBe(text),
);

it('several conditions unfold and fold', () => {
  const { fixture, row } = show(1, 1, { rules: [rule, rule, rule] });
  const shown = () => row.querySelectorAll('.rules cc-figures').length;
  const tap = () => {
    row.querySelector<HTMLButtonElement>('.rules button')!.click();
    fixture.detectChanges();
    return shown();
  };
  expect([shown(), tap(), tap()]).toEqual([1, 3, 1]);
});
