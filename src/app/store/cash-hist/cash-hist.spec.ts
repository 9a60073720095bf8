/*
 * Checks that the cash types are asked for again after a failed request, and no more once they are
 * there. Store, reducer and effects are real; the provider and the utilities are replaced.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { of, throwError } from 'rxjs';
import { UtilProvider } from '../../core/util.provider';
import { CashProvider } from '../../services/cash.provider';
import { MasterActions } from '../master/actions';
import { CashHistActions } from './actions';
import { CashHistEffects } from './effects';
import { cashHistReducer } from './reducer';
import { getCashHistTypeOptions } from './selectors';

it('movements of money can be filtered by their types as soon as there is a line and somebody looks for them', () => {
  const answer = (items: object[]) => of({ success: true, items, totalPage: 1, errorMessage: '' });
  const getCashTypes = vi.fn(() => answer([{ name: '提现', value: 2 }]));
  // Holds for the first call alone: that request fails, and later ones get the answer above.
  getCashTypes.mockReturnValueOnce(throwError(() => new Error('lost')) as never);
  const nothing = () => undefined;
  TestBed.configureTestingModule({
    providers: [
      provideStore({ cashHist: cashHistReducer }),
      provideEffects(CashHistEffects),
      { provide: CashProvider, useValue: { getCashTypes } },
      {
        provide: UtilProvider,
        useValue: { doCheckNetwork: () => true, startLoading: () => nothing, scrollToTop: nothing },
      },
    ],
  });
  const store = TestBed.inject(Store);
  // LoadTypes meets the failure, and OpenChoice brings the second request. Both outcomes arrive
  // synchronously, so the options can be read at once.
  for (const action of [CashHistActions.LoadTypes(), MasterActions.OpenChoice()]) store.dispatch(action);
  // The answer holds just '提现'; '全部' is put before it on the client.
  expect(
    store
      .selectSignal(getCashHistTypeOptions)()
      .map(({ name }) => name),
  ).toEqual(['全部', '提现']);
  // Opening the choice once more must leave the count at two: the lost request and the one that
  // succeeded.
  store.dispatch(MasterActions.OpenChoice());
  expect(getCashTypes).toHaveBeenCalledTimes(2);
});
