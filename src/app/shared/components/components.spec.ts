import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AppEvents, SCROLL_COMPLETE_EVENT } from '../../core/app-events';
import { AdjustMultipleComponent } from './adjust-multiple';
import { DatePickerComponent } from './date-picker';
import { InfiniteScrollComponent } from './infinite-scroll';
import { OpenCodeComponent } from './open-code';
import { OrderStatusComponent } from './order-status';
import { TabStatusComponent } from './tab-status';

function show<T>(component: Type<T>, inputs: Record<string, unknown>) {
  const fixture = TestBed.createComponent(component);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  fixture.detectChanges();
  const element = fixture.nativeElement as HTMLElement;
  const press = (text: string) => {
    const buttons = [...element.querySelectorAll('button')];
    buttons.find((button) => [button.textContent?.trim(), button.ariaLabel].includes(text))!.click();
    fixture.detectChanges();
  };
  return { element, fixture, press, component: fixture.componentInstance };
}

afterEach(() => vi.useRealTimers());

describe('a date picker', () => {
  // jsdom has neither.
  HTMLDialogElement.prototype.showModal = function () {};
  HTMLDialogElement.prototype.close = function (value = '') {
    this.returnValue = value;
    this.dispatchEvent(new Event('close'));
  };

  it.each([
    ['YYYY-MM-DD', '2024-01-31', { 月: 1 }, '2024-02-29'],
    ['YYYY-MM-DD', '2024-02-29', { 年: -1 }, '2023-02-28'],
    ['YYYY-MM-DD HH:00:00', '2024-03-01T23:00:00', { 时: -23 }, '2024-03-01 00:00:00'],
    ['YYYY-MM-DD HH:00:00', '2024-03-01 07:00:00', {}, '2024-03-01 07:00:00'],
    ['YYYY-MM', '2024-03-31', { 月: -1 }, '2024-02'],
  ])('in %s turns %s by %o to %s', (format, value, turns, picked) => {
    const { element, press, component } = show(DatePickerComponent, { format, value, label: '日期' });
    const picks: string[] = [];
    component.pick.subscribe((date) => picks.push(date));
    element.querySelector('button')!.click();
    TestBed.tick();
    for (const [unit, steps] of Object.entries(turns)) {
      const wheel = element.querySelector(`[aria-label="${unit}"]`)!;
      wheel.scrollTop += steps * 40;
      wheel.dispatchEvent(new Event('scroll'));
    }
    press('确定');
    expect(picks).toEqual([picked]);
    expect(element.querySelector('dialog')).toBeNull();
  });

  it('reports nothing when it is cancelled', () => {
    const { element, press, component } = show(DatePickerComponent, { value: '2024-01-31' });
    component.pick.subscribe(() => expect.unreachable());
    element.querySelector('button')!.click();
    TestBed.tick();
    press('取消');
    expect(element.querySelector('dialog')).toBeNull();
  });
});

describe('segments', () => {
  const orderStatusList = [
    { name: '全部', value: -1 },
    { name: '已中奖', value: 3 },
  ];
  const segments = [
    { displayName: '彩种聊天室', code: 0 },
    { displayName: '聊天', code: 1 },
  ];

  it.each([
    ['order status', () => show(OrderStatusComponent, { orderStatus: -1, orderStatusList }), '全部', '已中奖', 3],
    ['tab', () => show(TabStatusComponent, { type: 0, segments }), '彩种聊天室', '聊天', 1],
  ] as const)('report another %s, not the one that is shown', (_, make, shown, other, value) => {
    const { press, component } = make();
    const changes: number[] = [];
    component.change.subscribe((change) => changes.push(change));
    press(shown);
    press(other);
    expect(changes).toEqual([value]);
  });

  it.each([
    [0, null],
    [99, '99'],
    [100, '...'],
  ])('count %s unread chats as "%s"', (unreadTotal, text) => {
    const { element } = show(TabStatusComponent, { type: 0, segments, unreadTotal });
    expect(element.querySelector('.badge')?.textContent ?? null).toBe(text);
  });
});

it.each([
  [1, '-', 1],
  [1, '+', 2],
  ['3', '+', 4],
  [null, '+', 1],
])('a multiple of %j becomes with "%s" %s', (multiCount, button, wanted) => {
  const { press, component } = show(AdjustMultipleComponent, { multiCount });
  const changes: unknown[] = [];
  component.changeMultiCount.subscribe((change) => changes.push(change));
  press(button);
  expect(changes).toEqual([wanted]);
});

it.each([
  [['3', '5', '9', '17'], '3+5+9=17'],
  [['3', '5'], '3=5'],
  [['3'], '3'],
])('the draw %j reads %s', (codes, text) => {
  expect(show(OpenCodeComponent, { codes, status: 2 }).element.textContent?.replace(/\s/g, '')).toBe(text);
});

it('the end of a list asks for more after half a second, and stops turning when told', () => {
  vi.useFakeTimers();
  const { element, component } = show(InfiniteScrollComponent, { enabled: true });
  const asked = vi.fn();
  component.appendPage.subscribe(asked);
  const scroll = element.querySelector('ion-infinite-scroll')!;
  scroll.complete = vi.fn();
  const complete = () => TestBed.inject(AppEvents).publish(SCROLL_COMPLETE_EVENT, undefined);

  complete();
  scroll.dispatchEvent(new CustomEvent('ionInfinite'));
  vi.advanceTimersByTime(499);
  expect([asked, scroll.complete].map((spy) => vi.mocked(spy).mock.calls.length)).toEqual([0, 0]);
  vi.advanceTimersByTime(1);
  complete();
  complete();
  expect([asked, scroll.complete].map((spy) => vi.mocked(spy).mock.calls.length)).toEqual([1, 1]);
});
