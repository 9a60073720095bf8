/*
 * Checks that a record without `orderID` passes `received` with `dwRecordsShape`: both rows come
 * out, in the order they went in.
 */
import { received } from '../core/door';
import { DwRecord, dwRecordsShape } from './dw.provider';

it('keeps a deposit or withdrawal that has no order number', () => {
  const movements = [
    { userName: 'demo', requestAmount: 100 },
    { userName: 'demo', requestAmount: 200, orderID: 7 },
  ];
  expect(received<DwRecord[]>(movements, dwRecordsShape).map(({ requestAmount }) => requestAmount)).toEqual([100, 200]);
});
