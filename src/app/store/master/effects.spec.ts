/*
 * Checks when the master effects ask the server for a list and when they make do with the one in
 * the store. Actions are dispatched by their bare type strings, so no page's own slice is needed.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { of, throwError } from 'rxjs';
import { UtilProvider } from '../../core/util.provider';
import { CasinoProvider } from '../../services/casino.provider';
import { PayProvider } from '../../services/pay.provider';
import { MasterEffects } from './effects';
import { masterReducer } from './reducer';
import { getMasterBankGroups, getMasterPfTypes } from './selectors';

describe('lists that only the server knows', () => {
  const items = (items: unknown) => of({ success: true, items, errorMessage: '' });
  const pfTypes = [{ name: 'AG真人', value: 'AG' }];
  const getPfTypes = vi.fn();
  const getBankGroupList = vi.fn(() => items({}));
  let store: Store;

  beforeEach(() => {
    // Clears the recorded calls but leaves the bank group stub its answer; the counts below begin
    // at zero for each test.
    vi.clearAllMocks();
    TestBed.configureTestingModule({
      providers: [
        provideStore({ master: masterReducer }),
        provideEffects(MasterEffects),
        { provide: UtilProvider, useValue: {} },
        { provide: CasinoProvider, useValue: { getPfTypes, getGameTypes: () => items([]) } },
        { provide: PayProvider, useValue: { getBankGroupList } },
      ],
    });
    store = TestBed.inject(Store);
  });

  it('are asked for until they have come, and then kept', () => {
    const answers = [throwError(() => new Error('lost')), of({ success: false, items: null, errorMessage: 'no' }), items(pfTypes)];
    // The running call is already counted, hence the minus one: the first call gets answers[0].
    getPfTypes.mockImplementation(() => answers[getPfTypes.mock.calls.length - 1]);
    for (const page of ['casino-report', 'team-casion-cash-hist', 'casion-cash-hist', 'casino-report']) {
      store.dispatch({ type: `[${page}] Load` });
    }
    // The first answer is lost, the second refused, the third brings the list, and the fourth page
    // finds it there.
    expect(getPfTypes).toHaveBeenCalledTimes(3);
    expect(store.selectSignal(getMasterPfTypes)()).toEqual(pfTypes);
  });

  it('come anew with every list of deposit methods, but an empty set of bank groups counts as loaded', () => {
    for (const type of ['[pay-card] Load', '[pay-card] Load', '[pay-list] Load Success', '[pay-list] Load Success'])
      store.dispatch({ type });
    // The first card page asks and the second is content with the empty set; each of the two
    // arrived pay lists then asks again, which makes three.
    expect(getBankGroupList).toHaveBeenCalledTimes(3);
    expect(store.selectSignal(getMasterBankGroups)()).toEqual({});
  });
});
