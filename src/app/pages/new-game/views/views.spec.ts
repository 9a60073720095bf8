/*
 * Tests the views through their rendered text and buttons, using show() to create a component, set
 * its inputs and get helpers for pressing and reading. The tests play the parent: they subscribe
 * to outputs and, where a round trip matters, set the input again with the answer. Tests that
 * depend on time install fake timers before the component is made. The countdown needs a store, so
 * its providers are configured before show() is called.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { AppEvents, ISSUE_COUNTDOWN_EVENT } from '../../../core/app-events';
import { gameReducer } from '../../../store/game/reducer';
import { getGameAutoPlay } from '../../../store/selectors';
import { typedNumbers } from '../../../store/game/typed-numbers';
import { OrderAddType } from '../../../store/order-requests/order-add-type';
import { NewGameBettingAmountComponent } from './new-game-betting-amount';
import { NewGameFooterComponent } from './new-game-footer';
import { NewGameIssueTimeComponent } from './new-game-issue-time';
import { NewGameKeyboardInputComponent } from './new-game-keyboard-input';
import { NewGameKeyboardNormalComponent } from './new-game-keyboard-normal';
import { NewOpenCordComponent } from './new-open-cord';

function show<T>(component: Type<T>, inputs: Record<string, unknown>) {
  const fixture = TestBed.createComponent(component);
  const set = (changes: Record<string, unknown>) => {
    // All changes are set before the single detectChanges below, so the component's effects see
    // them together.
    for (const [name, value] of Object.entries(changes)) fixture.componentRef.setInput(name, value);
    fixture.detectChanges();
  };
  set(inputs);
  const element = fixture.nativeElement as HTMLElement;
  // Queried anew on each call, because change detection can add or remove buttons.
  const buttons = () => [...element.querySelectorAll('button')];
  // Matches the exact trimmed text or the aria-label, and nth picks among equals, such as the same
  // tool in the second row. Without a match the click throws, so a missing button fails the test.
  const press = (text: string, nth = 0) => {
    buttons()
      .filter((button) => [button.textContent?.trim(), button.ariaLabel].includes(text))
      [nth].click();
    fixture.detectChanges();
  };
  const text = () => element.textContent!.replace(/\s+/g, ' ').trim();
  return { element, press, set, text, buttons, component: fixture.componentInstance };
}

describe('the rows of codes', () => {
  const row = { title: '', keyboards: [...'0123456'].map((code) => ({ code, status: false })) };
  const marked = (element: HTMLElement) => element.querySelector('.marked')?.textContent?.trim();

  it('mark the tool pressed last, in its row, until a code is tapped', () => {
    const { press, element, component } = show(NewGameKeyboardNormalComponent, { keyboardGroups: [row, row] });
    const rows: number[] = [];
    component.selectBig.subscribe((gIndex) => rows.push(gIndex));
    press('大', 1);
    press('大', 0);
    // The rows are reported as pressed, 1 and then 0, while the mark moves: the key '大1' was
    // replaced by '大0'.
    expect([rows, element.querySelectorAll('.marked').length, marked(element)]).toEqual([[1, 0], 1, '大']);
    // This is the 3 of the second row: a code clears the mark even when the mark is in another
    // row.
    press('3', 1);
    expect(marked(element)).toBeUndefined();
  });

  it('only take back where a row holds one code at most', () => {
    const { press, element, component } = show(NewGameKeyboardNormalComponent, { keyboardGroups: [row], mutex: true });
    const asked: string[] = [];
    component.selectAll.subscribe(() => asked.push('全'));
    component.selectClear.subscribe(() => asked.push('清'));
    // A disabled button fires no click, so neither the output nor the mark reacts.
    press('全');
    press('清');
    expect([asked, marked(element)]).toEqual([['清'], '清']);
  });
});

it('typed numbers stay as they are written while they mean what is stored', () => {
  const { element, set } = show(NewGameKeyboardInputComponent, { betNum: '' });
  // The caret is put back only while the textarea is document.activeElement, which requires it to
  // be in the document and focused.
  document.body.append(element);
  const area = element.querySelector('textarea')!;
  area.focus();
  area.value = '12 34';
  area.setSelectionRange(2, 2);
  set({ betNum: '12 34' });
  expect(area.selectionStart).toBe(2);
  // No input event has come, so typing is still false and the stored text replaces the written
  // one; the caret, read beforehand, returns to 2.
  set({ betNum: '12,34' });
  expect([area.value, area.selectionStart]).toEqual(['12,34', 2]);
  element.remove();
});

describe('what is being typed', () => {
  const typing = (family: string) => {
    const { element, set, component } = show(NewGameKeyboardInputComponent, { betNum: '', lotteryGroupID: family });
    const area = element.querySelector('textarea')!;
    // Plays the store: each emitted text comes back as typedNumbers writes it, the form that the
    // component compares with.
    component.changeBetNum.subscribe((text) => set({ betNum: typedNumbers(family, text) }));
    // Output, input and change detection all run within dispatchEvent, so the value returned is
    // what stands after the round trip.
    const enter = (text: string, inputType = 'insertText') => {
      area.value = text;
      area.dispatchEvent(new InputEvent('input', { inputType }));
      return area.value;
    };
    return { area, enter, set };
  };

  it('a bet whose numbers are parted by blanks can be typed to its end', () => {
    const { area, enter, set } = typing('syxw');
    for (const text of ['01 0', '01 02 03', '01 02 03;', '01 02 03;04 0']) expect(enter(text)).toBe(text);
    // 'insertFromPaste' does not count as typing, so the stored form takes the place of the pasted
    // text.
    expect(enter('01 02 03;04 05 06', 'insertFromPaste')).toBe('010203,040506');
    enter('01 02');
    // The last input still counts as typing, but '01 02' does not read as the stored empty text,
    // so the field is cleared.
    set({ betNum: '' });
    expect(area.value).toBe('');
  });

  it('a number that is taken back leaves the sign before it, and the next one stands apart', () => {
    const { area, enter, set } = typing('ssc');
    // The blank stands between two numbers and leaves nothing open in this family, so the stored
    // form replaces it at once.
    expect(enter('123 4')).toBe('123,4');
    // A sign at the end, or two in a row as in '123,,5' below, leaves the text open, and it stays
    // while it still means what is stored.
    expect(enter('123,', 'deleteContentBackward')).toBe('123,');
    expect(enter('123,5')).toBe('123,5');
    enter('123,4,5');
    expect(enter('123,,5', 'deleteContentBackward')).toBe('123,,5');
    enter('123,5 ');
    set({ betNum: '' });
    expect(area.value).toBe('');
  });
});

// The percentage is the member's mode less the chosen one, times 0.05: 60 gives 3, 1 gives 0.05,
// and a mode 2 above the member's gives -0.1. Without a member's mode it reads '--'.
it.each([
  [1900, 1960, '1900 / 3%'],
  [1959, 1960, '1959 / 0.05%'],
  [1962, 1960, '1962 / -0.1%'],
  [1900, null, '1900 / --%'],
])('a mode of %s of %s reads %s', (mode, userMode, label) => {
  // With isDragMode 1 the slider carries the label; 0 would bring the bare mode and the balance
  // instead.
  const inputs = { game: { mode }, minMode: 1800, maxMode: 1962, userMode, isDragMode: 1 };
  expect(show(NewGameBettingAmountComponent, inputs).text()).toBe(label);
});

describe('the footer', () => {
  const inputs = { game: { activeGameID: 'play' }, type: 1, unit: 0.1, orderCount: 0 };
  const result = (betCount: number, betAmount: number, bonusAmount = 0) => ({ betCount, betAmount, bonusAmount });

  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it('says what the selection comes to', () => {
    // The bonus gets three decimals and loses its grouping commas, while the amount keeps its
    // comma.
    const { text } = show(NewGameFooterComponent, { ...inputs, gameCheckResult: result(3000, 1234.006, 19500.5) });
    expect(text()).toContain('3000 注，共 1,234.006 元玩法奖金:19500.500元');
  });

  // The fourth column holds the enabled buttons in order, the fifth what pressing them asks for.
  // In the row (false, 0, 0) the cart is enabled, yet pressing it with no orders emits nothing.
  it.each([
    [true, 0, 0, [], []],
    [true, 1, 0, ['追号', '投注'], [OrderAddType.ADDS, OrderAddType.FAST]],
    [true, 1, 2, ['购物车', '追号', '投注'], ['cart', OrderAddType.ADDS, OrderAddType.FAST]],
    [false, 0, 0, ['购物车', '确定'], [OrderAddType.ADD]],
    [false, 1, 2, ['购物车', '确定'], ['cart', OrderAddType.ADD]],
  ])('with fast orders %s, %s bets and %s orders in the cart offers %j', (isFastOrders, bets, orderCount, offered, asked) => {
    const { buttons, press, component } = show(NewGameFooterComponent, {
      ...inputs,
      isFastOrders,
      orderCount,
      gameCheckResult: result(bets, 2),
    });
    const seen: unknown[] = [];
    component.checkAddOrder.subscribe(({ type }) => seen.push(type));
    component.toShoppingCartPage.subscribe(() => seen.push('cart'));
    const actions = buttons().slice(4);
    expect(actions.filter(({ disabled }) => !disabled).map((button) => button.ariaLabel ?? button.textContent?.trim())).toEqual(offered);
    for (const name of offered) {
      // Pressed twice before the timers run, each name may be reported only once.
      press(name);
      press(name);
      vi.runAllTimers();
    }
    expect(seen).toEqual(asked);
  });
});

describe('the countdown', () => {
  // The game slice uses the real reducer because the component sets the flag by an action; the
  // setting slice is fixed and holds just the field needed here.
  const inSlices = (sound: boolean) => ({ game: gameReducer, setting: () => ({ sound }) }) as Parameters<typeof provideStore>[0];

  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  // Only the exact text '00:00:01' sounds: '100:00:01' ends alike but is still a hundred hours
  // off.
  it.each([
    [true, ['00:00:02', '00:00:01'], true],
    [true, ['100:00:01'], false],
    [false, ['00:00:01'], false],
  ])('with the sound on: %s, after %j it is heard: %s', (sound, times, heard) => {
    TestBed.configureTestingModule({ providers: [provideStore(inSlices(sound))] });
    const { element, set } = show(NewGameIssueTimeComponent, {});
    const audio = () => {
      // Changes no input; it only runs change detection, so that the template follows the signals.
      set({});
      return !!element.querySelector('audio');
    };
    for (const displayTime of times) TestBed.inject(AppEvents).publish(ISSUE_COUNTDOWN_EVENT, { timeWidth: '', displayTime });
    expect([audio(), element.querySelector('b')!.textContent]).toEqual([heard, times[0].split(':')[0]]);
    vi.advanceTimersByTime(5000);
    expect(audio()).toBe(false);
  });

  it('neither shows nor sounds the end of the lottery before', () => {
    TestBed.configureTestingModule({ providers: [provideStore(inSlices(true))] });
    const { element, set } = show(NewGameIssueTimeComponent, { isOwn: false });
    TestBed.inject(AppEvents).publish(ISSUE_COUNTDOWN_EVENT, { timeWidth: '', displayTime: '00:00:01' });
    set({});
    // Three empty boxes leave the two colons between them as the only text.
    expect([element.querySelector('audio'), element.textContent]).toEqual([null, '::']);
  });

  it('falls silent with its page', () => {
    TestBed.configureTestingModule({ providers: [provideStore(inSlices(true))] });
    const playing = TestBed.inject(Store).selectSignal(getGameAutoPlay);
    show(NewGameIssueTimeComponent, {});
    TestBed.inject(AppEvents).publish(ISSUE_COUNTDOWN_EVENT, { timeWidth: '', displayTime: '00:00:01' });
    expect(playing()).toBe(true);
    // This destroys the fixture. The five seconds have not been run through, so only the
    // component's clean-up can have cleared the flag.
    TestBed.resetTestingModule();
    expect(playing()).toBe(false);
  });
});

describe('the last draw', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it('stands there at first; later ones roll in, and one that comes meanwhile adds nothing to the roll', () => {
    const { element, set } = show(NewOpenCordComponent, { lotteryGroupID: 'ssc', issueNO: '1', codes: { codes: ['4'] } });
    const layers = () => {
      set({});
      return [...element.querySelectorAll('cc-drawn-codes')].map(({ textContent }) => textContent!.trim());
    };
    const wait = (time: number) => {
      vi.advanceTimersByTime(time);
      return layers();
    };
    expect(layers()).toEqual(['4']);
    // Ends the first roll, which is not shown; from here on '4' is the earlier draw and later
    // rolls are visible.
    expect(wait(1500)).toEqual(['4']);
    set({ issueNO: null, codes: { codes: [] } });
    expect(layers()).toEqual([]);
    set({ issueNO: '1', codes: { codes: ['4'] } });
    // The issue went through null, so the same '1' starts a roll again. No time has passed since
    // the codes were emptied, so the earlier draw is still '4'.
    expect(layers()).toEqual(['4', '4', '4']);
    wait(1500);

    set({ issueNO: '2', codes: { codes: ['5'] } });
    expect(wait(1000)).toEqual(['5', '4', '5']);
    set({ issueNO: '3', codes: { codes: ['6'] } });
    // The new codes enter the running roll at once, while '4' stays the earlier draw.
    expect(layers()).toEqual(['6', '4', '6']);
    // 1000 and 500 make up the 1500 ms of issue 2, whose timer ends the roll although issue 3 came
    // only 500 ms ago.
    expect(wait(500)).toEqual(['6']);
  });
});
