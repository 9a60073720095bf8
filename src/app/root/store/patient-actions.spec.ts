/*
 * Checks that `beforeChange` fires while the store still holds what the member sees.
 * PatientActions takes the place of ActionsSubject, and a listener copies the state at the moment
 * it is told.
 */
import { TestBed } from '@angular/core/testing';
import { ActionsSubject, Store, provideStore } from '@ngrx/store';
import { beforeChange } from '../../core/before-change';
import type { IssueInfo } from '../../core/issue-info';
import { AddOrdersActions } from '../../store/add-orders/actions';
import { addOrdersReducer } from '../../store/add-orders/reducer';
import { IssueInfoActions } from '../../store/issue-info/actions';
import { issueInfoReducer } from '../../store/issue-info/reducer';
import { PatientActions } from './patient-actions';

it.each([
  ['an issue', IssueInfoActions.LoadSuccess({ openCodes: [] } as unknown as IssueInfo)],
  ['issues to chase', AddOrdersActions.LoadSuccess([{ issueNO: '1', endTime: '' }])],
])('What was tapped goes out before %s can change it', (_, arrived) => {
  TestBed.configureTestingModule({
    providers: [
      provideStore({ addOrders: addOrdersReducer, issueInfo: issueInfoReducer }),
      { provide: ActionsSubject, useClass: PatientActions },
    ],
  });
  const state = TestBed.inject(Store).selectSignal((all) => all);
  const shown = state();
  const sent: unknown[] = [];
  // Reads the state when told, not afterwards; a reducer that had already run would show here.
  const told = beforeChange.subscribe(() => sent.push(state()));
  TestBed.inject(Store).dispatch(arrived);
  told.unsubscribe();
  // One entry also means that it was told exactly once.
  expect(sent).toEqual([shown]);
  // Without a real change the check above would prove nothing.
  expect(state()).not.toEqual(shown);
});
