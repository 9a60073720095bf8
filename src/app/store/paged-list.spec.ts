/*
 * Runs reducers built from pagedRows over short series of actions, without a store or effects, and
 * looks at the rows and paging that result. inPart and byName put the lists into a slice, by field
 * or by name. withoutRows is called directly on a list that is already filled.
 */
import { createAction, createReducer } from '@ngrx/store';
import { payload } from '../core/payload';
import { Paging, byName, inPart, pagedRows, startPaging, withoutRows } from './paged-rows';

interface Mail {
  id: number | string;
}
type Box = Paging & { mails: Mail[] };
const box: Box = { ...startPaging, pageSize: 2, mails: [] };
const mails = (...ids: (number | string)[]) => ids.map((id) => ({ id }));
const ids = (list: Box | undefined) => list?.mails.map(({ id }) => id);

describe('a paged list', () => {
  it('stands with others in one slice, filled by parts of one answer', () => {
    const Loaded = createAction('Loaded', payload<Record<'inbox' | 'outbox', { mails: Mail[]; totalPage: number }>>());
    const Next = createAction('Next', payload());
    const More = createAction('More', payload<{ box: Mail[]; totalPage: number }>());
    // Never dispatched: it fills the options that pagedRows requires but the outbox doesn't use.
    const None = createAction('None', payload());
    type State = Record<'inbox' | 'outbox', Box>;
    const read = createReducer<State>(
      { inbox: box, outbox: box },
      ...inPart<State, 'inbox'>(
        'inbox',
        pagedRows<Box>('mails', {
          arrived: [Loaded, ({ inbox }) => inbox],
          next: Next,
          nextArrived: [More, ({ box: mails, totalPage }) => ({ mails, totalPage })],
          id: 'id',
        }),
      ),
      ...inPart<State, 'outbox'>(
        'outbox',
        pagedRows<Box>('mails', { arrived: [Loaded, ({ outbox }) => outbox], next: None, nextArrived: None, id: 'id' }),
      ),
    );
    const answer = { inbox: { mails: mails(5, 4), totalPage: 2 }, outbox: { mails: mails(9), totalPage: 1 } };
    // Loaded sets loadedPage to 1, so Next asks for page 2. Names are compared as text, so '4'
    // counts as the 4 already shown and only 3 is added. Page 2 of 2 then turns `enabled` off.
    const state = [Loaded(answer), Next(), More({ box: mails('4', 3), totalPage: 2 })].reduce(read, undefined);
    expect([ids(state!.inbox), ids(state!.outbox)]).toEqual([[5, 4, 3], [9]]);
    expect([state!.inbox.enabled, state!.outbox.page]).toEqual([false, 1]);
  });

  it('is kept under each name, whatever the name', () => {
    const Down = createAction('Down', payload<string | null>());
    const Loaded = createAction('Loaded', payload<{ key: string | null; mails: Mail[]; totalPage: number }>());
    const None = createAction('None', payload());
    interface State {
      levels: ReadonlyMap<string | null, Box>;
    }
    const read = createReducer<State>(
      { levels: new Map() },
      ...byName<State, 'levels', Box>(
        'levels',
        box,
        ({ payload }) => (payload instanceof Object ? payload.key : payload),
        pagedRows<Box>('mails', { first: [Down], anew: [Down], arrived: Loaded, next: None, nextArrived: None, id: 'id' }),
      ),
    );
    const loaded = (key: string | null, id: number) => Loaded({ key, mails: mails(id), totalPage: 1 });
    // Down carries the bare name, Loaded carries it as `key`. Down('null') empties the list under
    // that text and leaves the top one, under null, with its row 1. A plain object would mix up
    // these two keys.
    const { levels } = [loaded(null, 1), loaded('null', 2), loaded('constructor', 3), Down('null')].reduce(read, undefined)!;
    expect([null, 'null', 'constructor'].map((name) => ids(levels.get(name)))).toEqual([[1], [], [3]]);
  });

  it('goes on where the rows end after some were removed', () => {
    const full: Box = { ...box, mails: mails(1, 2, 3, 4, 5, 6), page: 3, loadedPage: 3, totalPage: 9, enabled: true };
    // Five rows at two a page fill two whole pages, floor(5 / 2) = 2, so page 3 is asked for again
    // and the row that moved up onto it isn't missed.
    expect(withoutRows(full, 'mails', ({ id }) => id === 2).loadedPage).toBe(2);
    expect(withoutRows(full, 'mails', () => true)).toMatchObject({ mails: [], loadedPage: 0, enabled: true });
    // Identity counts here: when no row goes, the same list comes back, not a copy.
    expect(withoutRows(full, 'mails', () => false)).toBe(full);
  });
});
