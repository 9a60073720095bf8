/*
 * Tests the shared components through what a member sees and does: inputs are set, buttons
 * pressed, fields typed into, and then the text, the emitted values or the selected tab are
 * compared. Most cases go through show, which draws one component and hands out its element and a
 * way to press its buttons. Scrolling into view is played by watchers, which takes the place of
 * the browser's IntersectionObserver.
 */
import { SlicePipe } from '@angular/common';
import { Component, Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular/modal-controller';
import { Store } from '@ngrx/store';
import { NEVER } from 'rxjs';
import { toPositiveInt } from '../../core/helpers/text';
import { Loads, listLoads } from '../../core/loads';
import { PAGE_LOADERS } from '../../core/nav/page-code';
import { AdjustMultipleComponent } from './adjust-multiple';
import { DateWheelsComponent } from './date-wheels';
import { InfiniteScrollComponent } from './infinite-scroll';
import { MoreComponent } from './more';
import { OpenCodeComponent } from './open-code';
import { OrderHistItemComponent } from './order-hist-item';
import { OrderStatusComponent } from './order-status';
import { PageTabsComponent } from './page-tabs';
import { SliderComponent } from './slider';
import { TabStatusComponent } from './tab-status';
import { TextFieldComponent } from './text-field';

/**
 * Inputs are set before the first drawing, because a required input that is read without a value
 * throws. press finds a button by its trimmed text or its aria-label and draws again afterwards. A
 * button that isn't there makes the test fail with an error.
 */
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

// A day that the new month lacks falls back to its last one: 31 January turned to February 2024
// gives the 29th, and 29 February turned to 2023 gives the 28th. Turning the hour from 23 to 0
// stays on the same day.
it.each([
  ['YYYY-MM-DD', '2024-01-31', '2月', '2024-02-29'],
  ['YYYY-MM-DD', '2024-02-29', '2023年', '2023-02-28'],
  ['YYYY-MM-DD HH:00:00', '2024-03-01T23:00:00', '0时', '2024-03-01 00:00:00'],
  ['YYYY-MM-DD HH:00:00', '2024-03-01 07:00:00', '7时', '2024-03-01 07:00:00'],
  ['YYYY-MM', '2024-03-31', '2月', '2024-02'],
])('a picker of %s turns %s by "%s" to %s', (format, value, turnedTo, picked) => {
  // Only Date is replaced, so real timers go on running for the component.
  vi.useFakeTimers({ now: new Date('2024-06-01'), toFake: ['Date'] });
  const dismiss = vi.fn();
  TestBed.overrideProvider(ModalController, { useValue: { dismiss } });
  const { element, press } = show(DateWheelsComponent, { format, value });
  const row = [...element.querySelectorAll('.wheel button')].find((button) => button.textContent === turnedTo)!;
  const wheel = row.parentElement!;
  // Rows count as 40 pixels high, so the row at index 3 is chosen by scrolling to 120.
  wheel.scrollTop = [...wheel.children].indexOf(row) * 40;
  wheel.dispatchEvent(new Event('scroll'));
  press('确定');
  expect(dismiss).toHaveBeenCalledWith(picked);
  vi.useRealTimers();
});

it.each([
  [null, false, true],
  ['AG', false, false],
  [null, true, false],
])('a bet on the platform %s, of the team: %s, can be placed again: %s', (pfType, isTeam, again) => {
  const { element } = show(OrderHistItemComponent, { item: { pfType }, isTeam });
  expect(element.textContent.includes('再来一注')).toBe(again);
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

  // The segment that is already shown is pressed first. It must add nothing, so the list holds the
  // other one's value alone.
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

  // 99 is the last count written out, and with 0 there is no badge at all rather than an empty
  // one.
  it.each([
    [0, null],
    [99, '99'],
    [100, '...'],
  ])('count %s unread chats as "%s"', (unreadTotal, text) => {
    const { element } = show(TabStatusComponent, { type: 0, segments, unreadTotal });
    expect(element.querySelector('.badge')?.textContent ?? null).toBe(text);
  });
});

// The text '3' must become 4 and not '31', and an empty multiple starts at 1.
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

// The bar counts steps from min: position 3 means 1800 + 3 * 2 = 1806. Where the last step
// overshoots, max holds: 78 steps would give 1956, so 1955 is asked for. 3 * 0.1 is
// 0.30000000000000004 in floating point and has to come out as 0.3.
it.each([
  // min, max, step, position of the bar, value asked for
  [1800, 1955, 2, '3', 1806],
  [1800, 1955, 2, '78', 1955],
  [0, 7.2, 0.1, '3', 0.3],
  [0, 7.25, 0.1, '73', 7.25],
])('a slider from %s to %s by %s asks at step %s for %s, and stays where it was', async (min, max, step, position, wanted) => {
  const { element, component, fixture } = show(SliderComponent, { min, max, step, value: min });
  const asked: number[] = [];
  component.changeValue.subscribe((value) => asked.push(value));
  const bar = element.querySelector('input')!;
  bar.value = position;
  bar.dispatchEvent(new Event('input'));
  await fixture.whenStable();
  // The test never hands the new value back, so the bar must return to the position of the old
  // one.
  expect([asked, bar.value]).toEqual([[wanted], '0']);
});

// A null in the fourth column means that nothing was emitted, and the text from before is put
// back. A lone point is no number yet: a decimal field emits an empty text for it but leaves it
// standing, while a plain field passes it on.
it.each([
  [{ accepts: /^\d*\.?\d{0,2}$/ }, '0.004', '0.0041', null, '0.004'],
  [{ keyboard: 'decimal' }, 12, '12.5', '12.5', '12.5'],
  [{ keyboard: 'decimal' }, 12, '1e2', null, '12'],
  [{ keyboard: 'decimal' }, 12, '.', '', '.'],
  [{}, '', '.', '.', '.'],
])('a field of %j that shows %s takes "%s" for %j', (inputs, value, typed, told, shown) => {
  const { element, component, fixture } = show(TextFieldComponent, { ...inputs, value });
  let change: string | null = null;
  component.valueChange.subscribe((text) => (change = text));
  const field = element.querySelector('input')!;
  field.value = typed;
  field.dispatchEvent(new Event('input'));
  fixture.detectChanges();
  expect([change, field.value]).toEqual([told, shown]);
});

// The comma was typed behind the 1, which put the cursor at 2. With the comma gone it belongs at 1
// again; at the end of the text, the next digit would land in the wrong place.
it('a key that is refused moves no other one elsewhere', () => {
  const { element } = show(TextFieldComponent, { keyboard: 'decimal', value: '1000' });
  const field = element.querySelector('input')!;
  field.value = '1,000';
  field.setSelectionRange(2, 2);
  field.dispatchEvent(new Event('input'));
  expect([field.value, field.selectionStart, field.selectionEnd]).toEqual(['1000', 1, 1]);
});

it.each([
  [Number, ['12.5', '12.', '12.7']],
  [Number, ['1.05', '1.0', '1.07']],
  [Number, ['', '0', '0.', '0.5']],
  [Number, ['5', '.', '.5']],
  [String, ['5', '.', '.5']],
  [toPositiveInt, ['1', '1.', '1.5']],
])('what is typed over a number stays: %o, %j', (reads, typed) => {
  const { element, component, fixture } = show(TextFieldComponent, { keyboard: 'decimal', value: null, reads });
  // Plays a holder that keeps a number and hands it straight back. Number('12.') is 12, and
  // writing that into the field would swallow the point before the 7 could follow.
  component.valueChange.subscribe((text) => fixture.componentRef.setInput('value', text === '' ? null : reads(text)));
  const field = element.querySelector('input')!;
  for (const text of typed) {
    field.value = text;
    field.dispatchEvent(new Event('input'));
    fixture.detectChanges();
    expect(field.value).toBe(text);
  }
  // A value that doesn't come from the typing does replace the text.
  fixture.componentRef.setInput('value', 0);
  fixture.detectChanges();
  expect(field.value).toBe('0');
});

it('a field is not written to while it is typed into', () => {
  const { element, fixture } = show(TextFieldComponent, { keyboard: 'signed' });
  const field = element.querySelector('input')!;
  field.value = '1';
  // The spy is set after the test's own write, so it would catch only one made by the component.
  const written = vi.spyOn(field, 'value', 'set');
  field.dispatchEvent(new Event('input'));
  fixture.detectChanges();
  expect(written).not.toHaveBeenCalled();
});

// The last code stands behind the equals sign as it was given and isn't worked out, so 3 and 5
// read 3=5. White space is dropped, as it comes from the layout of the template.
it.each([
  [['3', '5', '9', '17'], '3+5+9=17'],
  [['3', '5'], '3=5'],
  [['3'], '3'],
])('the draw %j reads %s', (codes, text) => {
  expect(show(OpenCodeComponent, { codes, status: 2 }).element.textContent?.replace(/\s/g, '')).toBe(text);
});

/** Stands for the browser's: tells whoever watches whether the place is in view. */
function watchers() {
  type Tell = (entries: { isIntersecting: boolean }[]) => void;
  const watching = new Set<Tell>();
  // An observer counts as watching from observe until disconnect, so the size of the set also
  // shows whether a component has stopped looking.
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(private readonly tell: Tell) {}
      observe = () => watching.add(this.tell);
      disconnect = () => watching.delete(this.tell);
    },
  );
  return {
    watching,
    // Several looks arrive in one call, as a browser may deliver them. The set is copied first: a
    // watcher that disconnects and observes again while it is told would otherwise be visited
    // again in the same round.
    tell: (...looks: boolean[]) => [...watching].forEach((tell) => tell(looks.map((isIntersecting) => ({ isIntersecting })))),
  };
}

it('the end of a list asks for the next page while it is in view and there is more, and says why none came', async () => {
  const { tell } = watchers();
  TestBed.overrideProvider(Store, { useValue: { select: () => NEVER } });
  const { element, component, fixture } = show(InfiniteScrollComponent, { of: 'orders', enabled: true, rows: [1] });
  const next = TestBed.inject(Loads).of(listLoads('orders')[1]);
  const action = { type: 'Next' };
  let asked = 0;
  // Begins the load as a real request would, so the component sees it running until the test ends
  // it.
  component.appendPage.subscribe(() => {
    asked++;
    next.begin(action, false);
  });
  const look = async (near: boolean) => {
    await fixture.whenStable();
    tell(near);
    await fixture.whenStable();
    return [asked, element.textContent.trim()];
  };
  expect(await look(false)).toEqual([0, '']);
  expect(await look(true)).toEqual([1, '加载中，请稍后...']);
  // Still in view, but the request is running: no second one may go out.
  expect(await look(true)).toEqual([1, '加载中，请稍后...']);
  next.refusal.set('查询过于频繁');
  next.end(action);
  // In view as before: another try is the member's.
  expect(await look(true)).toEqual([1, '查询过于频繁']);
  // Only leaving the view and coming back counts as another try after a refusal.
  await look(false);
  expect(await look(true)).toEqual([2, '加载中，请稍后...']);
  // All of it was shown already.
  next.arrive();
  next.end(action);
  // A new array with the same row: the page arrived but made the list no longer. The end never
  // left the view, and still the next page has to be asked for.
  fixture.componentRef.setInput('rows', [1]);
  expect((await look(true))[0]).toBe(3);
  next.arrive();
  next.end(action);
  fixture.componentRef.setInput('enabled', false);
  expect(await look(true)).toEqual([3, '']);
  vi.unstubAllGlobals();
});

it('on a busy phone the end of a list comes into view before anybody was told that it was out of it', () => {
  const { tell } = watchers();
  TestBed.overrideProvider(Store, { useValue: { select: () => NEVER } });
  const { component } = show(InfiniteScrollComponent, { of: 'orders', enabled: true, rows: [1] });
  const asked = vi.fn();
  component.appendPage.subscribe(asked);
  // The newest entry comes last and is the one that counts. Going by the first, the list would
  // take its end for out of view and never ask.
  tell(false, true);
  expect(asked).toHaveBeenCalledOnce();
  vi.unstubAllGlobals();
});

it('a list that came in one piece is drawn as far as the member has scrolled', async () => {
  @Component({
    imports: [MoreComponent, SlicePipe],
    template: '@for (row of rows | slice: 0 : more.drawn(); track row) {<b></b>}<cc-more #more [of]="rows" />',
  })
  class ListComponent {
    readonly rows = Array.from({ length: 250 }, (_, index) => index);
  }
  const { watching, tell } = watchers();
  const { element, fixture } = show(ListComponent, {});
  const seen: [number, number][] = [];
  // Each round notes the state before it tells the next look. So the first look, out of view,
  // leaves 100 rows standing, and the two after it bring 200 and then 250. With all rows drawn
  // nobody watches any more.
  for (const isIntersecting of [false, true, true, true]) {
    await fixture.whenStable();
    seen.push([element.querySelectorAll('b').length, watching.size]);
    tell(isIntersecting);
  }
  expect(seen).toEqual([
    [100, 1],
    [100, 1],
    [200, 1],
    [250, 0],
  ]);
  vi.unstubAllGlobals();
});

describe('tabs of pages', () => {
  @Component({ template: '' })
  class SomePage {}
  const dispatch = vi.fn();

  // Leaving out the second loader stands for a page that isn't built.
  function tabs(first: () => Promise<Type<unknown>>, second?: () => Promise<Type<unknown>>) {
    TestBed.configureTestingModule({
      providers: [
        { provide: Store, useValue: { dispatch } },
        { provide: PAGE_LOADERS, useValue: { HomePage: first, ProfilePage: second } },
      ],
    });
    return show(PageTabsComponent, { pages: ['HomePage', 'ProfilePage'], swipeable: true });
  }

  it('turn with a swipe, unless it begins on what slides sideways, or scrolls something inside the page', () => {
    // The pages never arrive, since these swipes are judged by the selected index alone.
    const load = () => new Promise<never>(() => undefined);
    const { element, component } = tabs(load, load);
    const table = element.appendChild(document.createElement('div'));
    const touch = (type: string, clientX: number) => {
      const fingers = [{ clientX, clientY: 0 }];
      // The events start at the inner element and bubble, so the tabs can tell by the target what
      // lies under the finger.
      table.dispatchEvent(Object.assign(new Event(type, { bubbles: true }), { touches: fingers, changedTouches: fingers }));
    };
    touch('touchstart', 300);
    // Something scrolled between touch and release, so this movement must not turn the tabs too.
    table.dispatchEvent(new Event('scroll'));
    touch('touchend', 100);
    // The content gets a width greater than its box, which together with overflow-x: auto makes it
    // slide sideways. Under hidden the same finger path, from 300 to 100, turns to the next tab.
    Object.defineProperty(table, 'scrollWidth', { value: 500 });
    table.style.overflowX = 'auto';
    touch('touchstart', 300);
    touch('touchend', 100);
    expect(component.selected()).toBe(0);
    table.style.overflowX = 'hidden';
    touch('touchstart', 300);
    touch('touchend', 100);
    expect(component.selected()).toBe(1);
    // A row that can only be pushed to the left.
    table.style.overflowX = 'auto';
    touch('touchstart', 100);
    touch('touchend', 300);
    expect(component.selected()).toBe(1);
    // With scroll snapping the same swipe to the right does turn back to the first tab, while the
    // row without it kept the swipe to itself.
    table.style.scrollSnapType = 'x mandatory';
    touch('touchstart', 100);
    touch('touchend', 300);
    expect(component.selected()).toBe(0);
  });

  it.each([
    ["isn't built", undefined, '此功能暂未开放!'],
    ["can't be loaded", () => Promise.reject(new Error('offline')), '获取数据失败,请稍后再试！'],
  ])('stay where they are when the page of the chosen one %s', async (_, second, message) => {
    vi.spyOn(console, 'error').mockReturnValue();
    const { component, fixture } = tabs(async () => SomePage, second);
    await fixture.whenStable();
    component.selected.set(1);
    // The choice is taken back only once loading has failed, so the message is waited for before
    // the index is compared.
    await vi.waitFor(() =>
      expect(dispatch).toHaveBeenLastCalledWith(expect.objectContaining({ payload: expect.objectContaining({ content: message }) })),
    );
    expect(component.selected()).toBe(0);
    vi.restoreAllMocks();
  });

  it('go back to the first one, though it is still on its way', async () => {
    // Keeps the first page's resolve at hand, so that the page can arrive after the second tab was
    // chosen and found missing.
    let arrive!: (page: Type<unknown>) => void;
    const { component, element, fixture } = tabs(() => new Promise((resolve) => (arrive = resolve)));
    component.selected.set(1);
    await fixture.whenStable();
    arrive(SomePage);
    await vi.waitFor(() => expect(element.querySelector('.ion-page:not(.ion-page-hidden)')).not.toBeNull());
    expect(component.selected()).toBe(0);
  });

  it('take a tap on the first one when its page could not be had before', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    let online = false;
    const { component, element, fixture } = tabs(async () => (online ? SomePage : Promise.reject(new Error('offline'))));
    // The logged error shows that the first attempt is over. Going online earlier could let that
    // attempt succeed, and the second tap would prove nothing.
    await vi.waitFor(() => expect(console.error).toHaveBeenCalled());
    await fixture.whenStable();
    online = true;
    // A plain signal tells nobody when it is set to the value it already holds. The tab whose page
    // failed must still be open to choice, or this tap would load nothing.
    component.selected.set(0);
    await fixture.whenStable();
    await vi.waitFor(() => expect(element.querySelector('.ion-page:not(.ion-page-hidden)')).not.toBeNull());
    vi.restoreAllMocks();
  });
});
