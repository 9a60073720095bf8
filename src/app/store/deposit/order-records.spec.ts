/*
 * Tries isHandled on an order of 200.50 made at 20:00 of the present day, with records placed
 * minutes before or after it. One case goes through depositsAround as well, to show that its range
 * of days is wide enough.
 */
import dayjs from 'dayjs';
import type { DwRecord } from '../../services/dw.provider';
import { emptyDeposit } from './deposit-form';
import { depositsAround, isHandled } from './order-records';

const made = dayjs().hour(20).valueOf();
const numbered = { result: { orderID: 7 } };
const record = (dwStatus: number, requestAmount = 200.5, minutes = 0, orderID = '7') =>
  ({ dwStatus, requestAmount, orderID, createTime: dayjs(made + minutes * 60_000).format('YYYY-MM-DD HH:mm:ss') }) as DwRecord;

// Nine hours and 20 seconds apart leaves 20 seconds after whole quarters, under a minute, so it
// matches. Ten minutes is 5 from the nearest quarter and doesn't. An hour or 15 minutes matches
// too, and there the newest record decides.
it.each([
  ['has been paid', {}, [record(3)], true],
  ['has been paid, where the phone’s time zone is ahead of the servers’', {}, [record(3, 200.5, -9 * 60 - 1 / 3)], true],
  ['waits for its money', {}, [record(1)], false],
  ['waits, after an equal one that was paid before', {}, [record(1), record(3, 200.5, -10)], false],
  ['waits, an hour after an equal one that was paid', {}, [record(3, 200.5, -60), record(1)], false],
  ['has been paid, a quarter of an hour after an equal one was given up', {}, [record(3), record(1, 200.5, -15)], true],
  ['has no record yet, unlike others', {}, [record(3, 200), record(3, 200.5, -10)], false],
  ['has been paid, and is known by its number', numbered, [record(1, 200.5, 0, '8'), record(2, 200, -60)], true],
  ['waits, and is known by its number', numbered, [record(2, 200.5, 0, '8'), record(1)], false],
])('an order that %s', (_, result, records, handled) => {
  expect(isHandled({ form: { ...emptyDeposit, payType: '2', ranAmount: '200.50', ...result }, made }, records)).toBe(handled);
});

it('an order that waits is not taken for an equal one that was paid, where the servers have the next day already', () => {
  const order = { form: { ...emptyDeposit, payType: '2', ranAmount: '200.50' }, made };
  const { dateFrom, dateTo } = depositsAround(order);
  // The waiting record falls at 04:00 of the next day, the paid one at 23:00. Were the next day
  // not asked for, only the paid one would be listed and the order taken for handled.
  const all = [record(1, 200.5, 8 * 60), record(3, 200.5, 3 * 60)];
  const listed = all.filter(({ createTime }) => createTime >= dateFrom && createTime <= `${dateTo} 23:59:59`);
  expect(isHandled(order, listed)).toBe(false);
});
