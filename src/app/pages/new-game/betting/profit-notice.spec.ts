/*
 * Tests the notice with a faked clock and a view that only keeps the buttons it is given, so that
 * an answer means calling a button's handler.
 */
import { TestBed } from '@angular/core/testing';
import type { AlertButton } from '@ionic/angular';
import { ViewProvider } from '../../../core/view.provider';
import { ProfitNotice } from './profit-notice';

it('a bet is taken over with either answer to what it can win at most; who wants it so is asked again tomorrow only', () => {
  vi.useFakeTimers({ now: new Date(2026, 11, 31) });
  let answers: AlertButton[] = [];
  const show = (_title: string, _message: string, buttons: AlertButton[]) => (answers = buttons);
  TestBed.configureTestingModule({ providers: [ProfitNotice, { provide: ViewProvider, useValue: { show } }] });
  // Returns how often `add` had run before the answer and after it: [1, 1] went through unasked,
  // [0, 1] waited for the answer, [0, 0] got none.
  const bet = (gameID: string, answer?: string) => {
    const add = vi.fn();
    answers = [];
    TestBed.inject(ProfitNotice).before('ssc', gameID, 400000, add);
    const before = add.mock.calls.length;
    answers.find(({ text }) => text === answer)?.handler?.({});
    return [before, add.mock.calls.length];
  };
  const [notice, none] = ['ssc4x01111ux24', 'ssc4'];
  expect([bet(none), bet(notice), bet(notice, '确定'), bet(notice, '今日不在提醒'), bet(notice)]).toEqual([
    [1, 1],
    [0, 0],
    [0, 1],
    [0, 1],
    [1, 1],
  ]);
  // The day is kept as a number that grows across the new year: 20261231 is below 20270101, so the
  // notice returns.
  expect(localStorage.getItem('maxBonusConfirm')).toBe('20261231');
  vi.setSystemTime(new Date(2027, 0, 1));
  expect(bet(notice)).toEqual([0, 0]);
  vi.useRealTimers();
});
