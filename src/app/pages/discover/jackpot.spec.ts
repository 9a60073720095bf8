/*
 * Drives the jackpot component on a fake clock and reads back the digits it shows and whether its
 * sound plays. show creates the component and returns helpers that share it: set changes an input,
 * after moves the clock, and both then let Angular render, so that the next look at the page sees
 * the result. A test has to call after to see a digit move, since even a roll without delay waits
 * for a timer.
 */
import { TestBed } from '@angular/core/testing';
import { JackpotComponent } from './jackpot';

describe('the jackpot', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  function show(amount?: string) {
    const jackpot = TestBed.createComponent(JackpotComponent);
    const element: HTMLElement = jackpot.nativeElement;
    const set = (name: string, value: unknown) => {
      jackpot.componentRef.setInput(name, value);
      TestBed.tick();
    };
    const after = (milliseconds: number) => {
      vi.advanceTimersByTime(milliseconds);
      TestBed.tick();
    };
    /** What the windows show, with the strips where they are going. */
    const shown = () =>
      [...element.querySelectorAll('span')]
        .map((column) => {
          // A strip's offset is -5% for a cell, and its digits stand there twice: translateY(-60%)
          // gives -60 / -5 = 12, and 12 % 10 = 2. A column without a strip is a comma.
          const offset = /-?\d+/.exec(column.querySelector('i')?.style.transform ?? '');
          return offset ? (Number(offset[0]) / -5) % 10 : ',';
        })
        .join('');
    const plays = () => element.querySelector('audio') !== null;
    if (amount) set('amount', amount);
    TestBed.tick();
    return { set, after, shown, plays };
  }

  it('rolls the digits that changed, one after the other, and plays until the last one stands', () => {
    const { set, after, shown, plays } = show();
    expect([shown(), plays()]).toEqual(['00,000,000,000', false]);
    set('amount', '12,345,678,912');
    after(0);
    expect([shown(), plays()]).toEqual(['10,000,000,000', true]);
    after(500);
    expect(shown()).toBe('12,345,678,912');
    // Eleven digits change, so the last starts at 10 * 50 = 500 ms and the sound ends at 2000 + 50
    // * 13 = 2650 ms. 500 + 2149 = 2649 is the last millisecond with sound.
    after(2149);
    expect(plays()).toBe(true);
    after(1);
    expect(plays()).toBe(false);

    set('amount', '12,345,678,913');
    after(0);
    expect([shown(), plays()]).toEqual(['12,345,678,913', true]);
  });

  it.each([undefined, '99,999'])('shows the whole of an amount that follows a shorter one, also after %s at the start', (first) => {
    const { set, after, shown } = show(first);
    set('amount', '345,678');
    after(3000);
    expect(shown()).toBe('00,000,345,678');
    set('amount', '32,345,678,912');
    after(3000);
    expect(shown()).toBe('32,345,678,912');
  });

  it('ends at the newest amount when one arrives during a roll', () => {
    const { set, after, shown } = show('12,345,678,912');
    after(20);
    // At 20 ms the last two digits still wait for their turns at 450 and 500 ms. The new amount
    // has to replace those timers, or the older 1 and 2 would come in after the 5s.
    set('amount', '12,345,678,955');
    after(3000);
    expect(shown()).toBe('12,345,678,955');
  });

  it('stays still for the same amount, and silent with the sound off', () => {
    const { set, after, shown, plays } = show('12,345,678,912');
    after(3000);
    // An empty amount is passed over, so the one that follows it still equals the one shown and
    // starts nothing.
    set('amount', '');
    set('amount', '12,345,678,912');
    expect(plays()).toBe(false);
    set('sound', false);
    set('amount', '92,345,678,912');
    after(0);
    expect([shown(), plays()]).toEqual(['92,345,678,912', false]);
  });
});
