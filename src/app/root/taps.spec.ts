import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { showPrompt } from '../core/app-actions';
import { beforeChange } from '../core/before-change';
import { LoadingOverlay } from '../core/loading-overlay';
import { PageStack } from '../core/nav/page-stack';
import { ToRead } from '../core/to-read';
import { ViewProvider } from '../core/view.provider';
import { PageViews } from './nav/page-views';
import { Taps } from './taps';

describe('a tap', () => {
  let pressed: string;
  /** What lies at every spot. */
  let there: Element;
  let stops: () => void;
  let hear: (event: object) => void;
  const told = vi.fn();
  /** How far the page is, in px. */
  let scrolled: number;

  beforeEach(() => {
    pressed = '';
    scrolled = 0;
    document.elementFromPoint = () => there;
    told.mockClear();
    TestBed.configureTestingModule({
      providers: [
        { provide: PageViews, useValue: { awaited: false } },
        { provide: Store, useValue: { dispatch: told } },
      ],
    });
    const listen = vi.spyOn(document, 'addEventListener');
    TestBed.inject(Taps).watch();
    const watching = [...listen.mock.calls];
    hear = (event) => watching.forEach(([type, listener]) => type === 'click' && (listener as (event: object) => void)(event));
    stops = () => watching.forEach(([type, listener, options]) => document.removeEventListener(type, listener as EventListener, options));
  });

  afterEach(() => {
    document.getAnimations = () => [];
    stops();
    document.body.replaceChildren();
    vi.restoreAllMocks();
  });

  /** They lie beside each other, 100 px apart. */
  const button = (name: string, within = 'div') => {
    const x = 100 * document.querySelectorAll('button').length;
    const row = document.body.appendChild(document.createElement(within));
    row.className = 'card';
    row.append(name);
    const made = row.appendChild(document.createElement('button'));
    made.getClientRects = () => (made.isConnected ? [made.getBoundingClientRect()] : []) as unknown as DOMRectList;
    made.getBoundingClientRect = () => new DOMRect(made.offsetLeft - scrolled, 0, 50, 50);
    lie(made, x);
    made.addEventListener('click', () => (pressed += name));
    return made;
  };
  const lie = (made: HTMLElement, offsetLeft: number) =>
    Object.defineProperty(made, 'offsetLeft', { value: offsetLeft, configurable: true });
  const clock = (at: number) => vi.spyOn(performance, 'now').mockReturnValue(at);
  /** Something arrives, and is drawn when the result is called. */
  const arrives = () => {
    const frames: FrameRequestCallback[] = [];
    vi.spyOn(window, 'requestAnimationFrame').mockImplementation((draw) => frames.push(draw));
    beforeChange.next(null);
    return () => [1, 2].forEach(() => frames.shift()!(performance.now()));
  };
  const tap = (target: Element, at: number, clientX = 0) => {
    clock(at);
    const event = new MouseEvent('click', { bubbles: true, detail: 1, clientX });
    target.dispatchEvent(Object.defineProperty(event, 'timeStamp', { value: at }));
  };

  const drawn = (at: number, what: string, patience?: number) => {
    clock(at);
    vi.spyOn(window, 'requestAnimationFrame').mockImplementation((draw) => (draw(at), 0));
    vi.spyOn(window, 'setTimeout').mockImplementation(((then: () => void) => (then(), 0)) as never);
    TestBed.inject(ToRead).changed(what, patience);
  };

  /** Enter: such a click can't be made here, only told of. */
  const enter = (target: Element, at: number) => {
    const refused = vi.fn();
    clock(at);
    hear({ target, timeStamp: at, detail: 0, isTrusted: true, clientX: 0, clientY: 0, preventDefault: refused, stopPropagation: refused });
    return refused.mock.calls.length === 0;
  };

  it('counts again on the same button and on its neighbour, however quick', () => {
    const [plus, next] = [button('+'), button('n')];
    there = plus;
    for (const at of [0, 80, 160]) tap(plus, at);
    // One that misses it takes none of the others with it.
    tap(plus.parentElement!, 200, 20);
    tap(plus, 220);
    tap(next, 240, 44);
    expect(pressed).toBe('++++n');
  });

  it.each([
    ['at once, until the finger rests', false, [200, 400, 600, 950], 'ab'],
    ['after a change, until it can have been seen', true, [900, 1800, 2850], 'ab'],
    ['after a change, however long the burst goes on', true, [900, 1300, 1700, 2750], 'ab'],
    ['when it has stood there for a while', false, [350], 'ab'],
  ])("doesn't count on what has come under the finger: %s", (_, changes, times, counted) => {
    const [a, b] = [button('a'), button('b')];
    there = a;
    tap(a, 0);
    if (changes) arrives()();
    there = b;
    for (const at of times) tap(b, at);
    expect(pressed).toBe(counted);
  });

  it("doesn't count on a row's button that an answer has just put in another's place, until it can have been seen", () => {
    const [a, b, c] = [button('a'), button('b'), button('c')];
    there = a;
    tap(a, 0);
    clock(1000);
    const drawn = arrives();
    a.remove();
    tap(c, 1900, 110);
    clock(2000);
    drawn();
    for (const at of [2250, 2950]) tap(c, at, 110);
    tap(b, 2960, 10);
    expect(pressed).toBe('a');
    tap(c, 3000, 210);
    tap(c, 4000, 110);
    expect(pressed).toBe('acc');
  });

  it('counts on a row that has only been drawn anew', () => {
    const a = button('a');
    arrives()();
    a.parentElement!.remove();
    tap(button('a'), 100, 10);
    expect(pressed).toBe('a');
  });

  it.each<[string, boolean, (a: HTMLElement, b: HTMLElement) => HTMLElement]>([
    [
      'from further down',
      false,
      (a, b) => {
        lie(a, 100);
        return lie(b, 0);
      },
    ],
    [
      'that is new',
      false,
      (a) => {
        lie(a, 100);
        return lie(button('n'), 0);
      },
    ],
    [
      'behind one that has gone',
      false,
      (a, b) => {
        a.remove();
        return lie(b, 0);
      },
    ],
    [
      'in the place of another list',
      true,
      (a, b) => {
        for (const gone of [a, b]) gone.remove();
        return button('n');
      },
    ],
    [
      'of another kind',
      true,
      (a) => {
        lie(a, 100);
        const bar = lie(button('n'), 0);
        bar.getBoundingClientRect = () => new DOMRect(0, 0, 300, 50);
        return bar;
      },
    ],
    [
      'by scrolling',
      true,
      (_, b) => {
        scrolled = 100;
        return b;
      },
    ],
  ])('made as something arrives counts on a row %s: %s', (_, counts, moves) => {
    const [a, b] = [button('a'), button('b')];
    for (const row of [a, b]) row.append(row.parentElement!.textContent!);
    clock(1000);
    const drawn = arrives();
    there = moves(a, b);
    drawn();
    tap(there, 1250, 10);
    expect(pressed !== '').toBe(counts);
    tap(there, 1600, 10);
    expect(pressed).not.toBe('');
  });

  it('counts on a button that was scrolled under the finger, though each row has the same one', () => {
    button('a');
    there = button('b');
    clock(1000);
    const drawn = arrives();
    scrolled = 100;
    drawn();
    tap(there, 1050, 10);
    expect(pressed).toBe('b');
  });

  it.each([
    ['while', 0],
    ['before the app had drawn what', 1010],
    ['just after', 1050],
  ])('counts on a row that has moved as the member unfolded another, %s something arrived', (_, unfolded) => {
    const [a, b, group] = [button('a'), button('b'), button('g')];
    for (const row of [a, b]) row.append(row.parentElement!.textContent!);
    const unfolding = [{ transitionProperty: 'height' }] as unknown as Animation[];
    document.getAnimations = () => (performance.now() > unfolded ? unfolding : []);
    const unfold = (from: number, to: number) => {
      there = group;
      if (from <= unfolded && unfolded < to) tap(group, unfolded, 210);
      clock(to);
    };
    unfold(0, 1000);
    const drawn = arrives();
    unfold(1000, 1020);
    drawn();
    unfold(1020, 1100);
    lie(a, 100);
    there = lie(b, 0);
    tap(b, 1250, 10);
    expect(pressed).toBe('gb');
  });

  it("doesn't count on the row that has come under the finger behind the question that it answered", () => {
    const [a, b, yes] = [button('a'), button('b'), button('y', 'ion-alert')];
    there = yes;
    tap(yes, 0, 10);
    clock(100);
    const drawn = arrives();
    for (const gone of [yes, a]) gone.remove();
    there = b;
    clock(200);
    drawn();
    tap(b, 700, 10);
    expect(pressed).toBe('y');
    tap(b, 1800, 10);
    expect(pressed).toBe('yb');
  });

  it("doesn't count on the same button in a burst that goes on as the change is over, however late it is heard", () => {
    const bet = button('b');
    there = bet;
    tap(bet, 0);
    const release = TestBed.inject(LoadingOverlay).hold();
    tap(bet, 200);
    clock(620);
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

  it('by key counts in a dialog, but not behind it', () => {
    const [behind, yes] = [button('b'), button('y', 'ion-alert')];
    expect([enter(behind, 0), enter(yes, 1000)]).toEqual([false, true]);
    yes.parentElement!.remove();
    expect(enter(behind, 2000)).toBe(true);
  });

  it('by key counts right behind one of a finger, but in no burst that goes on where the pressed button has gone', () => {
    const [a, b, c] = [button('a'), button('b'), button('c')];
    there = a;
    tap(a, 0);
    there = b;
    expect(enter(b, 100)).toBe(true);
    b.getClientRects = () => [] as unknown as DOMRectList;
    expect([enter(c, 200), enter(c, 600)]).toEqual([false, true]);
  });

  it.each([
    ['a burst answers the question', 'ion-alert', [0, 500], [900, 1800, 2900], 2900],
    ['a single one answers the question', 'ion-alert', [0], [400], 400],
    ['a single one pays in the window', 'ion-modal', [0], [400, 1300, 2400], 2400],
    ['a single one pays on the page', 'div', [0], [400, 900, 1600], 1600],
  ])('of %s that has come under it when it can have been read', (_, above, first, then, answered) => {
    const [pays, yes] = [button('p'), button('y', above)];
    yes.setAttribute('app-reads', 'issue');
    yes.parentElement!.classList.toggle('ion-page', above === 'div');
    there = pays;
    for (const at of first) tap(pays, at);
    there = yes;
    const counted = then.find((at) => {
      tap(yes, at);
      return pressed.endsWith('y');
    });
    expect(counted).toBe(answered);
  });

  it.each([
    ['a question, by a burst', 'ion-alert', [550, 900, 1950], 1950],
    ['a question', 'ion-alert', [850], 850],
    ['a page that pays', 'div', [700, 1700], 1700],
  ])('on %s that has come late under the finger counts when it can have been read since', (_, above, then, counted) => {
    const [pays, yes] = [button('p'), button('y', above)];
    yes.setAttribute('app-reads', '');
    yes.parentElement!.classList.toggle('ion-page', above === 'div');
    there = pays;
    tap(pays, 0);
    const opened = TestBed.inject(LoadingOverlay).hold('wait');
    clock(500);
    opened();
    there = yes;
    const taken = then.find((at) => {
      tap(yes, at);
      return pressed.endsWith('y');
    });
    expect(taken).toBe(counted);
  });

  it('made on the last issue, or on none, places nothing in the next one and says so; nor does the rest of its burst', () => {
    const [ball, bet] = [button('b'), button('p')];
    bet.setAttribute('app-reads', 'issue');
    there = ball;
    tap(ball, 0);
    const down = (at: number) =>
      bet.dispatchEvent(Object.defineProperty(new Event('pointerdown', { bubbles: true }), 'timeStamp', { value: at }));
    down(900);
    drawn(950, 'issue');
    for (const at of [1000, 1100]) {
      tap(bet, at, 110);
      down(at + 50);
    }
    expect(pressed).toBe('b');
    expect(told.mock.calls).toEqual([[showPrompt('当前期号加载中，请稍候再试！')]]);
    tap(bet, 1450, 110);
    expect(pressed).toBe('bp');
  });

  it('on a button that means something else by now counts when that can have been read, and the finger has stopped', () => {
    const pays = button('p');
    pays.setAttribute('app-reads', 'issue stake');
    there = pays;
    drawn(1000, 'stake', 700);
    const counted = [1100, 1600, 1750, 2250].filter((at) => {
      pays.dispatchEvent(Object.defineProperty(new Event('pointerdown', { bubbles: true }), 'timeStamp', { value: at }));
      tap(pays, at);
      return pressed !== '';
    });
    expect([counted, told.mock.calls]).toEqual([[2250], []]);
  });

  it('on a page that still slides in counts for what will lie there, but neither the rest of the burst that opened it nor another on the same button', async () => {
    const nav = document.body.appendChild(document.createElement('ion-nav'));
    const [opens, coming] = [button('o'), button('c')];
    nav.append(opens, coming);
    const stack = TestBed.inject(PageStack);
    there = opens;
    tap(opens, 0);
    stack.waiting = 1;
    tap(coming, 200, 30);
    tap(opens, 220, 80);
    tap(nav, 250, 130);
    expect(pressed).toBe('o');
    there = coming;
    stack.waiting = 0;
    await vi.waitFor(() => expect(pressed).toBe('oc'));

    nav.className = 'ion-page';
    const besides = nav.appendChild(button('b'));
    const tapMeanwhile = async (target: Element, at: number) => {
      stack.waiting = 1;
      tap(target, at, at / 5);
      stack.waiting = 0;
      await new Promise((passed) => setTimeout(passed, 50));
      return pressed;
    };
    expect(await tapMeanwhile(besides, 1000)).toBe('oc');
    coming.disabled = true;
    expect(await tapMeanwhile(nav, 2000)).toBe('oc');
    coming.disabled = false;
    // The finger had come down before.
    besides.dispatchEvent(new Event('pointerdown', { bubbles: true }));
    expect(await tapMeanwhile(nav, 3000)).toBe('oc');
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
