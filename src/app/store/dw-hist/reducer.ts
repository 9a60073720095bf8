import { on } from '@ngrx/store';
import { ALL } from '../../core/constants';
import { DwQuery, DwRecord, dwRecordsShape } from '../../services/dw.provider';
import { ListTable, Span, listReducer } from '../list-table';
import type { Paging } from '../paged-rows';
import type { Segment } from '../master/option-tables';
import { RelationType } from '../master/relation-type';
import { DwHistActions } from './actions';

export interface DwHistState extends Paging, Span {
  segments: Segment[];
  /** The kind shown: deposits or withdrawals. */
  segment: number;
  /** The same in the query. */
  dwType: number;
  dwStatus: number;
  relationType: RelationType;
  dwHists: DwRecord[];
}

/** What the member's own records and the team's begin with. */
export const dwSegments = {
  segments: [
    { displayName: '存款记录', code: 1 },
    { displayName: '取款记录', code: 2 },
  ],
  segment: 1,
  dwType: 1,
  dwStatus: ALL,
};

/** Unpaid, or in review: what is still open leaves these by itself. */
export const dwPassing = ({ dwStatus }: Pick<DwHistState, 'dwStatus'>) => dwStatus === 1 || dwStatus === 4;

/** The member's own deposits and withdrawals. */
export const dwHist: ListTable<DwHistState, DwQuery> = {
  slice: 'dwHist',
  rows: 'dwHists',
  id: 'orderID',
  time: 'createTime',
  passing: dwPassing,
  expects: dwRecordsShape,
  start: { ...dwSegments, relationType: RelationType.SELF, dwHists: [] },
  load: DwHistActions.LoadDeposit,
  arrived: DwHistActions.LoadSuccess,
  next: DwHistActions.AppendList,
  nextArrived: DwHistActions.AppendListSuccess,
  reset: DwHistActions.RevertPage,
  filters: {
    dwType: DwHistActions.ChangeSegment,
    dateFrom: DwHistActions.SelectDateFrom,
    dateTo: DwHistActions.SelectDateTo,
    dwStatus: DwHistActions.SelectDwStatus,
  },
  anew: [DwHistActions.ChangeSegment],
};

export const dwHistReducer = listReducer(
  dwHist,
  on(DwHistActions.ChangeSegment, (state: DwHistState, { payload: segment }) => ({ ...state, segment })),
);
