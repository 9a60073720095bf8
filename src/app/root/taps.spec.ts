import { TestBed } from '@angular/core/testing';
import { beforeChange } from '../core/before-change';
import { LoadingOverlay } from '../core/loading-overlay';
import { PageStack } from '../core/nav/page-stack';
import { ViewProvider } from '../core/view.provider';
import { PageViews } from './nav/page-views';
import { Taps } from './taps';

describe('a tap', () => {
  let pressed: string;
  /** What lies at every spot. */
  let there: Element;
  let stops: () => void;

  beforeEach(() => {
    pressed = '';
    document.elementFromPoint = () => there;
    TestBed.configureTestingModule({ providers: [{ provide: PageViews, useValue: { awaited: false } }] });
    const listen = vi.spyOn(document, 'addEventListener');
    TestBed.inject(Taps).watch();
    const watching = [...listen.mock.calls];
    stops = () => watching.forEach(([type, listener, options]) => document.removeEventListener(type, listener as EventListener, options));
  });

  afterEach(() => {
    stops();
    document.body.replaceChildren();
    vi.restoreAllMocks();
  });

  const button = (name: string, within = 'div') => {
    const made = document.body.appendChild(document.createElement(within)).appendChild(document.createElement('button'));
    made.addEventListener('click', () => (pressed += name));
    return made;
  };
  const tap = (target: Element, at: number, clientX = 0) => {
    vi.spyOn(performance, 'now').mockReturnValue(at);
    const event = new MouseEvent('click', { bubbles: true, detail: 1, clientX });
    target.dispatchEvent(Object.defineProperty(event, 'timeStamp', { value: at }));
  };

  it('counts again on the same button and on its neighbour, however quick', () => {
    const [plus, next] = [button('+'), button('n')];
    there = plus;
    for (const at of [0, 80, 160]) tap(plus, at);
    tap(next, 240, 44);
    expect(pressed).toBe('+++n');
  });

  it.each([
    ['at once, until the finger rests', false, [200, 400, 600, 950], 'ab'],
    ['after a change, until it can have been seen', true, [900, 1800, 2850], 'ab'],
    ['when it has stood there for a while', false, [350], 'ab'],
  ])("doesn't count on what has come under the finger: %s", (_, changes, times, counted) => {
    const [a, b] = [button('a'), button('b')];
    there = a;
    tap(a, 0);
    if (changes) TestBed.inject(LoadingOverlay).hold()();
    there = b;
    for (const at of times) tap(b, at);
    expect(pressed).toBe(counted);
  });

  it("doesn't count on another row's button, wherever it lies, when the rows have only just moved", () => {
    const [a, b] = [button('a'), button('b')];
    there = a;
    tap(a, 0);
    const release = TestBed.inject(LoadingOverlay).hold();
    vi.spyOn(performance, 'now').mockReturnValue(2000);
    release();
    for (const at of [2150, 2400]) tap(b, at, 300);
    expect(pressed).toBe('a');
    tap(b, 3500, 300);
    expect(pressed).toBe('ab');
  });

  it("doesn't count on another row's button when a filter's answer has just put it under the finger", () => {
    const [a, b] = [button('a'), button('b')];
    for (const [index, row] of [a, b].entries()) {
      row.checkVisibility = () => true;
      row.getBoundingClientRect = () => new DOMRect(100 * index, 0, 50, 50);
    }
    vi.spyOn(performance, 'now').mockReturnValue(1000);
    beforeChange.next(null);
    tap(b, 1200, 10);
    expect(pressed).toBe('');
    tap(b, 1250, 110);
    tap(b, 1800, 10);
    expect(pressed).toBe('bb');
  });

  it("doesn't count on the same button in a burst that goes on as the change is over, however late it is heard", () => {
    const bet = button('b');
    there = bet;
    tap(bet, 0);
    const release = TestBed.inject(LoadingOverlay).hold();
    tap(bet, 200);
    vi.spyOn(performance, 'now').mockReturnValue(620);
    release();
    for (const at of [600, 640]) tap(bet, at);
    expect(pressed).toBe('b');
    tap(bet, 1000);
    expect(pressed).toBe('bb');
  });

  it('counts on the next page, though something was changed on the way and its button looks the same', () => {
    const [a, b] = [button('a'), button('b')];
    for (const back of [a, b]) back.parentElement!.className = 'ion-page';
    there = a;
    tap(a, 0);
    TestBed.inject(LoadingOverlay).hold()();
    there = b;
    for (const at of [500, 1000]) tap(b, at);
    expect(pressed).toBe('abb');
  });

  it('gives a dialog one answer', () => {
    const yes = button('y', 'ion-alert');
    const no = yes.parentElement!.appendChild(document.createElement('button'));
    no.addEventListener('click', () => (pressed += 'n'));
    tap(yes, 0);
    tap(no, 2000, 200);
    expect(pressed).toBe('y');
  });

  it('on a page that still slides in counts for what will lie there, unless it is the one that opened it', async () => {
    const nav = document.body.appendChild(document.createElement('ion-nav'));
    const [opens, coming] = [button('o'), button('c')];
    nav.append(opens, coming);
    const stack = TestBed.inject(PageStack);
    there = opens;
    tap(opens, 0);
    stack.waiting = 1;
    tap(opens, 200);
    tap(nav, 250, 100);
    expect(pressed).toBe('o');
    there = coming;
    stack.waiting = 0;
    await vi.waitFor(() => expect(pressed).toBe('oc'));
  });

  it('and a key are told before they change anything, and keys change nothing that is on its way', () => {
    const field = document.body.appendChild(document.createElement('input'));
    const touched: unknown[] = [];
    const told = beforeChange.subscribe((element) => touched.push(element));
    const type = () => field.dispatchEvent(new InputEvent('beforeinput', { bubbles: true, cancelable: true }));
    const typed = [type()];
    TestBed.inject(LoadingOverlay).hold();
    typed.push(type());
    told.unsubscribe();
    expect([typed, touched]).toEqual([
      [true, false],
      [field, field],
    ]);
  });

  it('lets no key into a form that a dialog is about to ask about, be it the one that sent it off', () => {
    const field = document.body.appendChild(document.createElement('input'));
    field.focus();
    const asks = beforeChange.subscribe(() => void TestBed.inject(ViewProvider).createConfirm('', '', () => undefined));
    const typed = field.dispatchEvent(new InputEvent('beforeinput', { bubbles: true, cancelable: true }));
    asks.unsubscribe();
    expect([typed, document.activeElement]).toEqual([false, document.body]);
  });

  it('closes no window by Escape while something is changed in it', () => {
    const heard = vi.fn();
    document.addEventListener('keydown', heard);
    const escape = () => document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
    const release = TestBed.inject(LoadingOverlay).hold();
    escape();
    expect(heard).not.toHaveBeenCalled();
    release();
    escape();
    expect(heard).toHaveBeenCalledOnce();
    document.removeEventListener('keydown', heard);
  });

  it('closes nothing by the Escape key while something is being changed', () => {
    const closes = vi.fn();
    document.body.addEventListener('keydown', closes, { once: true });
    const escape = () => document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
    const release = TestBed.inject(LoadingOverlay).hold();
    escape();
    expect(closes).not.toHaveBeenCalled();
    release();
    escape();
    expect(closes).toHaveBeenCalled();
  });

  it("doesn't count while something is being changed, nor in a burst that goes on afterwards", () => {
    const a = button('a');
    there = a;
    tap(a, 0);
    const release = TestBed.inject(LoadingOverlay).hold();
    tap(a, 200);
    release();
    tap(a, 400);
    expect(pressed).toBe('a');
    tap(a, 800);
    expect(pressed).toBe('aa');
    TestBed.inject(LoadingOverlay).hold()();
    tap(a, 1000);
    expect(pressed).toBe('aa');
  });
});
