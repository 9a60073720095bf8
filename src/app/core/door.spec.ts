/*
 * Sends answers of a wrong form through `received` and compares what comes out. The table shares
 * one example, `rows`; the cases after it bring small ones of their own, or none.
 */
import { Shape, received } from './door';

interface Row {
  id: string | number;
  name: string;
  count?: number;
  next?: { no: string } | null;
  tags: string[];
}

/**
 * Only a missing `id` costs a record its place. The other fields are mended: an unreadable `count`
 * vanishes, a `next` that is no record becomes null.
 */
const rows: Shape<Row[]> = [{ id: true, name: '', count: Number, next: () => ({ no: '' }), tags: [''] }, 'id'];

describe('the door', () => {
  // `received` warns when it leaves something out; the mock keeps that out of the test output.
  beforeEach(() => vi.spyOn(console, 'warn').mockImplementation(() => undefined));

  // `more` isn't named in `rows`, so its null has to stay between 1 and 3.
  const whole = { id: 7, name: 'a', count: 2, next: { no: '01' }, tags: ['x'], more: { a: [1, null, 3] } };

  it.each<[what: string, sent: unknown, got: unknown]>([
    ['what is right, untouched', [whole], [whole]],
    ['no holes', [null, whole, 'x', 5], [whole]],
    ['no record without its key', [{ ...whole, id: null }, whole], [whole]],
    [
      'texts and numbers as code wants them',
      [{ id: 7, name: 12, count: '3', next: { no: 20261223 }, tags: [1] }],
      [{ id: 7, name: '12', count: 3, next: { no: '20261223' }, tags: ['1'] }],
    ],
    ['what must be there, and no more', [{ id: 7, count: {}, next: 'x' }], [{ id: 7, name: '', next: null, tags: [] }]],
  ])('lets through %s', (_, sent, got) => {
    expect(received<Row[]>(sent, rows)).toEqual(got);
  });

  it('keeps the places of a row whose values may be missing', () => {
    // 'x' makes no number and becomes null instead of being dropped, so 4 stays at index 3.
    expect(received<{ points: number[] }>({ points: ['1', null, 'x', 4] }, { points: [Number] })).toEqual({ points: [1, null, null, 4] });
    expect(received<{ points: number[] }>({ points: { 0: 1 } }, { points: [Number] })).toEqual({ points: [] });
  });

  it('takes records of which nothing is named as they are', () => {
    expect(received<{ rules: object[] }>({ rules: [{ a: 1 }, 'x'] }, { rules: [{}] })).toEqual({ rules: [{ a: 1 }] });
  });

  it('leaves out no record for a field that is only read', () => {
    expect(received<{ name: string }[]>([{ a: 1 }], [{ name: '' }])).toEqual([{ a: 1, name: '' }]);
  });

  it('takes holes out of lists that no example names, but keeps the places of plain values', () => {
    expect(received({ list: [null, { a: 1 }], chart: [1, null, 2] })).toEqual({ list: [{ a: 1 }], chart: [1, null, 2] });
  });
});
