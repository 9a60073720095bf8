/*
 * Names what can happen to the list of deposits and withdrawals: loading, appending, filtering and
 * resetting. The `dwHist` table in the reducer ties each action to its part.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { DwRecord } from '../../services/dw.provider';

/**
 * Brought by the first load and by each appended page alike; readers must cope with an undefined
 * `totalPage`.
 */
export interface DwPage {
  dwHists: DwRecord[];
  totalPage: number | undefined;
}

export const DwHistActions = {
  LoadDeposit: createAction('[dw-hist] Load Deposit', payload()),
  LoadSuccess: createAction('[dw-hist] Load Success', payload<DwPage>()),
  ChangeSegment: createAction('[dw-hist] Change Segment', payload<number>()),
  SelectDateFrom: createAction('[dw-hist] Select Date From', payload<string>()),
  SelectDateTo: createAction('[dw-hist] Select Date To', payload<string>()),
  SelectDwStatus: createAction('[dw-hist] Select Dw Status', payload<number>()),
  AppendList: createAction('[dw-hist] Append List', payload()),
  AppendListSuccess: createAction('[dw-hist] Append List Success', payload<DwPage>()),
  RevertPage: createAction('[dw-hist] Revert Page', payload()),
};
