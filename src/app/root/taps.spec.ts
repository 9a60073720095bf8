/*
 * Sends clicks, keys and pointer events to a watching `Taps` at times and places that each test
 * chooses, and reads from the letters gathered in `pressed` which clicks got through. The overlay,
 * the page stack and `ToRead` are the injected ones, while the store and `PageViews` are replaced
 * by small objects. A test makes its buttons, says through `there` what lies under the finger, and
 * has to change `there` itself when another button is to take that place. Refused taps are
 * remembered too, so the gaps between all taps of a test matter, not just those between the
 * counted ones.
 */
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

  beforeEach(() => {
    pressed = '';
    // Reads `there` at each call, so assigning it is enough to put another button under the
    // finger.
    document.elementFromPoint = () => there;
    told.mockClear();
    TestBed.configureTestingModule({
      providers: [
        { provide: PageViews, useValue: { awaited: false } },
        { provide: Store, useValue: { dispatch: told } },
      ],
    });
    // Has to be in place before `watch()`, as it is the only record of the listeners that `hear`
    // and `stops` need.
    const listen = vi.spyOn(document, 'addEventListener');
    TestBed.inject(Taps).watch();
    // A copy, so that listeners which a test adds to the document later aren't taken for those of
    // `Taps`.
    const watching = [...listen.mock.calls];
    hear = (event) => watching.forEach(([type, listener]) => type === 'click' && (listener as (event: object) => void)(event));
    // The options go along because a capturing listener is removed only if `capture` is given
    // again.
    stops = () => watching.forEach(([type, listener, options]) => document.removeEventListener(type, listener as EventListener, options));
  });

  afterEach(() => {
    // The document outlives the test: without this, the `Taps` of one test would go on judging the
    // taps of the next.
    stops();
    document.body.replaceChildren();
    vi.restoreAllMocks();
  });

  // Each button gets a parent of its own, `within`, which serves as its dialog, window or page.
  // What comes back is the button, not the parent.
  const button = (name: string, within = 'div') => {
    const made = document.body.appendChild(document.createElement(within)).appendChild(document.createElement('button'));
    // One rectangle while the button is attached and none afterwards, so that a removed button
    // counts as no longer drawn.
    made.getClientRects = () => (made.isConnected ? [new DOMRect()] : []) as unknown as DOMRectList;
    made.addEventListener('click', () => (pressed += name));
    return made;
  };
  const clock = (at: number) => vi.spyOn(performance, 'now').mockReturnValue(at);
  // `detail: 1` makes it a finger's. With `clientY` left at 0, the distance between two taps is
  // the difference of their `clientX`, and less than 40 is the same place. The time stamp is
  // read-only, so it is defined anew on the event, in step with the clock.
  const tap = (target: Element, at: number, clientX = 0) => {
    clock(at);
    const event = new MouseEvent('click', { bubbles: true, detail: 1, clientX });
    target.dispatchEvent(Object.defineProperty(event, 'timeStamp', { value: at }));
  };

  // Reports a change of `what` at the time `at`. Frames and timeouts run their callbacks at once,
  // so whatever waits for them is over when this returns.
  const drawn = (at: number, what: string, patience?: number) => {
    clock(at);
    vi.spyOn(window, 'requestAnimationFrame').mockImplementation((draw) => (draw(at), 0));
    vi.spyOn(window, 'setTimeout').mockImplementation(((then: () => void) => (then(), 0)) as never);
    TestBed.inject(ToRead).changed(what, patience);
  };

  /** Enter: such a click can't be made here, only told of. */
  const enter = (target: Element, at: number) => {
    // One spy for both ways of refusing: the key counts if neither was called. No button's own
    // listener runs here, so `pressed` stays as it is.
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
    // 44 away from the tap before, past the limit of 40, so it is no part of that burst.
    tap(next, 240, 44);
    expect(pressed).toBe('++++n');
  });

  it.each([
    ['at once, until the finger rests', false, [200, 400, 600, 950], 'ab'],
    ['when it has stood there for a while', false, [350], 'ab'],
    ['where it pays, until the finger rests longer', true, [350, 700, 1050, 1700], 'ab'],
    ['where it pays, for an agent who pays one after another', true, [900], 'ab'],
  ])("doesn't count on what has come under the finger: %s", (_, pays, times, counted) => {
    const [a, b] = [button('a'), button('b')];
    there = a;
    tap(a, 0);
    if (pays) {
      a.remove();
      b.parentElement!.className = 'ion-page';
      b.setAttribute('app-reads', 'rows');
    }
    there = b;
    // Each refused tap starts the wait anew. In the first case 400 is measured from 200 and 600
    // from 400, both too short, while 950 comes 350 after 600 and counts. Where it pays, 350 is
    // still too short, but the 650 from 1050 to 1700 will do.
    for (const at of times) tap(b, at);
    expect(pressed).toBe(counted);
  });

  it("doesn't pay the row that has come under the finger behind the question that it answered", () => {
    const [b, yes] = [button('b'), button('y', 'ion-alert')];
    b.parentElement!.className = 'ion-page';
    b.setAttribute('app-reads', 'rows');
    there = yes;
    tap(yes, 0, 10);
    yes.remove();
    there = b;
    // The answer at 0 was given in the same place, and 500 is too short for a button that pays on
    // a page. The wait starts again here, so 1200 comes 700 after it and counts.
    tap(b, 500, 10);
    expect(pressed).toBe('y');
    tap(b, 1200, 10);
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
    // The first is stamped 600, before the release at 620, and so is refused though it is heard
    // after it. The second follows 40 later and belongs to the same burst.
    for (const at of [600, 640]) tap(bet, at);
    expect(pressed).toBe('b');
    // 360 after the last refused tap, which is rest enough.
    tap(bet, 1000);
    expect(pressed).toBe('bb');
  });

  it('of whoever has tapped all through the wait pays again only when the answer can have been read', () => {
    const bet = button('b');
    bet.setAttribute('app-reads', 'issue');
    there = bet;
    const pay = (at: number, impatient: number[], answered: number) => {
      tap(bet, at);
      const release = TestBed.inject(LoadingOverlay).hold();
      for (const again of impatient) tap(bet, again);
      clock(answered);
      release();
    };
    // Nobody taps during this wait, so the tap at 1900 has nothing to make up for and pays.
    pay(0, [], 1500);
    pay(1900, [2500, 3100], 3400);
    // Two taps were refused during the wait, so the time now runs from the release at 3400: 300
    // and 900 are too short, and the 1500 at 4900 is enough.
    tap(bet, 3700);
    tap(bet, 4300);
    expect(pressed).toBe('bb');
    tap(bet, 4900);
    expect(pressed).toBe('bbb');
  });

  it('counts on the next page, though something was changed on the way and its button looks the same', () => {
    const [a, b] = [button('a'), button('b')];
    for (const back of [a, b]) back.parentElement!.className = 'ion-page';
    there = a;
    tap(a, 0);
    // Held and released at 0, before `b` is pressed. The tap at 1000 therefore finds no change
    // since the one at 500 and needn't rest.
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
    // Too late and too far away for a burst. It is refused only because the last counted tap was
    // on a button of the same dialog.
    tap(no, 2000, 200);
    expect(pressed).toBe('y');
  });

  it('by key counts in a dialog, but not behind it', () => {
    const [behind, yes] = [button('b'), button('y', 'ion-alert')];
    expect([enter(behind, 0), enter(yes, 1000)]).toEqual([false, true]);
    // With the dialog gone, nothing covers the button behind it any more.
    yes.parentElement!.remove();
    expect(enter(behind, 2000)).toBe(true);
  });

  it('by key counts right behind one of a finger, but in no burst that goes on where the pressed button has gone', () => {
    const [a, b, c] = [button('a'), button('b'), button('c')];
    there = a;
    tap(a, 0);
    there = b;
    // A finger's tap and a key make no burst together, so 100 is no obstacle.
    expect(enter(b, 100)).toBe(true);
    // For a key, the pressed button has gone when it is no longer drawn, whatever `there` says.
    b.getClientRects = () => [] as unknown as DOMRectList;
    // 200 is just 100 after the key that counted. 600 is measured from that refused key, and 400
    // is enough.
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
    // Only a pay button within a window or an `.ion-page` gets the longer wait of something newly
    // opened, so the plain `div` has to become a page.
    yes.parentElement!.classList.toggle('ion-page', above === 'div');
    there = pays;
    // Two taps 500 apart make a burst, after which a question needs the longer reading time
    // instead of the short rest.
    for (const at of first) tap(pays, at);
    there = yes;
    // Stops at the first tap that counts. After the burst, 900 and 1800 are refused, the latter
    // just 900 after the one before, and 2900 counts after 1100.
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
    // The overlay lifts at 500, and the wait runs from there, not from the tap at 0. A question
    // tapped first at 850 has stood for 350 and counts, but one tapped at 550 and 900 asks for the
    // long wait, which is over at 1950.
    clock(500);
    opened();
    there = yes;
    const taken = then.find((at) => {
      tap(yes, at);
      return pressed.endsWith('y');
    });
    expect(taken).toBe(counted);
  });

  it.each([
    ['beside it', 400],
    ['before it could be seen', 250],
  ])("of whoever has gone on elsewhere, %s, doesn't answer the question whether to pay again", (_, next) => {
    const [pays, ball, yes] = [button('p'), button('b'), button('y', 'ion-alert')];
    yes.setAttribute('app-reads', '');
    there = pays;
    tap(pays, 0);
    const opened = TestBed.inject(LoadingOverlay).hold('wait');
    // 350 is when the overlay lifts: a tap before it is refused, one after it counts, and both
    // show that the finger has gone on elsewhere.
    if (next < 350) tap(ball, next, 200);
    clock(350);
    opened();
    there = yes.parentElement!;
    if (next > 350) tap(there, next, 200);
    // 350 after the question appeared would do for somebody who had stayed on the pay button, but
    // not here. At 1400 it has stood for 1050.
    tap(yes, 700, 400);
    expect(pressed).toBe('p');
    tap(yes, 1400, 400);
    expect(pressed).toBe('py');
  });

  it('made on the last issue, or on none, places nothing in the next one and says so; nor does the rest of its burst', () => {
    const [ball, bet] = [button('b'), button('p')];
    bet.setAttribute('app-reads', 'issue');
    there = ball;
    tap(ball, 0);
    const down = (at: number) =>
      bet.dispatchEvent(Object.defineProperty(new Event('pointerdown', { bubbles: true }), 'timeStamp', { value: at }));
    // The finger comes down before the change at 950, so the click at 1000 was meant for the issue
    // before.
    down(900);
    drawn(950, 'issue');
    for (const at of [1000, 1100]) {
      tap(bet, at, 110);
      down(at + 50);
    }
    expect(pressed).toBe('b');
    // One message for two refused taps: the finger came down for the second at 1050, after the
    // change, and only the burst holds that one back.
    expect(told.mock.calls).toEqual([[showPrompt('当前期号加载中，请稍候再试！')]]);
    tap(bet, 1450, 110);
    expect(pressed).toBe('bp');
  });

  it('on a button that means something else by now counts when that can have been read, and the finger has stopped', () => {
    const pays = button('p');
    pays.setAttribute('app-reads', 'issue stake');
    there = pays;
    drawn(1000, 'stake', 700);
    // 1100 and 1600 fall within the 700 given to the change at 1000. 1750 lies past it, but just
    // 150 after a refused tap, so only 2250 counts. Nothing is dispatched, as it is the stake that
    // is unread, not the issue.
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
    // 30 from the tap that opened the page, so it belongs to that burst. The next is 50 further on
    // but hits the same button, and the third is neither near nor on that button, so it is passed
    // on.
    tap(coming, 200, 30);
    tap(opens, 220, 80);
    tap(nav, 250, 130);
    expect(pressed).toBe('o');
    there = coming;
    stack.waiting = 0;
    // Passing on waits for a frame while the page slides, so the press comes later than the tap.
    await vi.waitFor(() => expect(pressed).toBe('oc'));

    nav.className = 'ion-page';
    const besides = nav.appendChild(button('b'));
    const tapMeanwhile = async (target: Element, at: number) => {
      stack.waiting = 1;
      // A fifth of the time as the place keeps these taps 200 apart, so none is near another.
      tap(target, at, at / 5);
      stack.waiting = 0;
      await new Promise((passed) => setTimeout(passed, 50));
      return pressed;
    };
    // The tap lay on another button of the same page than the one that lies there in the end, so
    // it is dropped.
    expect(await tapMeanwhile(besides, 1000)).toBe('oc');
    coming.disabled = true;
    expect(await tapMeanwhile(nav, 2000)).toBe('oc');
    coming.disabled = false;
    // The finger had come down before.
    besides.dispatchEvent(new Event('pointerdown', { bubbles: true }));
    expect(await tapMeanwhile(nav, 3000)).toBe('oc');
  });

  it('on a sheet that still slides in places no bet: nobody has read it', async () => {
    const sheet = document.body.appendChild(document.createElement('ion-modal'));
    const bet = sheet.appendChild(button('p'));
    bet.setAttribute('app-reads', 'issue');
    there = bet;
    const stack = TestBed.inject(PageStack);
    stack.waiting = 1;
    tap(sheet, 0);
    stack.waiting = 0;
    await new Promise((passed) => setTimeout(passed, 50));
    // The tap on the sliding sheet wasn't passed on but kept as a refused one, so this one, 200
    // later, is still its burst. 800 is 600 after this and counts.
    tap(bet, 200);
    expect(pressed).toBe('');
    tap(bet, 800);
    expect(pressed).toBe('p');
  });

  it('back, again while the page still slides, leads on, but presses nothing where there is no way back', async () => {
    const nav = document.body.appendChild(document.createElement('ion-nav'));
    const stack = TestBed.inject(PageStack);
    const [first, next, other] = [button('f'), button('n'), button('o')];
    for (const back of [first, next]) back.className = 'back';
    there = first;
    tap(first, 0);
    // 150 is too soon after the first. 500 comes 350 after that refused one and is passed on to
    // the next back button. At 900 no back button lies there, so nothing is pressed.
    for (const [at, comes, leads] of [
      [150, next, 'f'],
      [500, next, 'fn'],
      [900, other, 'fn'],
    ] as const) {
      stack.waiting = 1;
      there = comes;
      tap(nav, at);
      stack.waiting = 0;
      await new Promise((passed) => setTimeout(passed, 50));
      expect(pressed).toBe(leads);
    }
  });

  it('and a key are told before they change anything, and keys change nothing that is on its way', () => {
    const field = document.body.appendChild(document.createElement('input'));
    const touched: unknown[] = [];
    const told = beforeChange.subscribe((element) => touched.push(element));
    // `dispatchEvent` returns false when a listener has prevented the default, that is, when the
    // key was refused.
    const type = () => field.dispatchEvent(new InputEvent('beforeinput', { bubbles: true, cancelable: true }));
    const typed = [type()];
    TestBed.inject(LoadingOverlay).hold();
    typed.push(type());
    told.unsubscribe();
    // The field is reported both times, also for the key that is then refused.
    expect([typed, touched]).toEqual([
      [true, false],
      [field, field],
    ]);
  });

  it('lets no key into a form that a dialog is about to ask about, be it the one that sent it off', () => {
    const field = document.body.appendChild(document.createElement('input'));
    field.focus();
    // Runs while the key is still being judged, so the dialog can take the focus from the field
    // before the decision. That loss of focus is what refuses the key.
    const asks = beforeChange.subscribe(() => void TestBed.inject(ViewProvider).createConfirm('', '', () => undefined));
    const typed = field.dispatchEvent(new InputEvent('beforeinput', { bubbles: true, cancelable: true }));
    asks.unsubscribe();
    expect([typed, document.activeElement]).toEqual([false, document.body]);
  });

  it('closes no window by Escape while something is changed in it', () => {
    const heard = vi.fn();
    // Listens in the bubbling phase, which an event stopped while capturing doesn't reach. The
    // test removes it itself, as `stops` doesn't know it.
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
    // Over at 800, the very time of the last counted tap, which is enough for the button to count
    // as changed. The tap at 1000 comes too soon after it.
    TestBed.inject(LoadingOverlay).hold()();
    tap(a, 1000);
    expect(pressed).toBe('aa');
  });
});
