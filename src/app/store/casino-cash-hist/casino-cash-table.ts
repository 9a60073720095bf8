import type { Action, ActionCreator } from '@ngrx/store';
import { ALL } from '../../core/constants';
import { DateRange } from '../../core/helpers/date-util';
import type { Option } from '../../core/option';
import type { CasinoCashQuery, CasinoCashRecord } from '../../services/cash.provider';
import { DatedSpan, ListTable, usual } from '../list-table';
import type { Paging } from '../paged-rows';
import type { RelationType } from '../master/relation-type';
import type { CasinoCashHistActions } from './actions';

export interface CasinoCashHistState extends Paging, DatedSpan {
  cashType: number;
  relationType: RelationType;
  /** A member of the team, as typed. */
  userName?: string;
  /** The empty text stands for all, here and in `gameType`. */
  pfType: string;
  gameType: string;
  /** What the server offers for `cashType`. */
  cashTypes: Option<number>[];
  cashHists: CasinoCashRecord[];
}

type Own = typeof CasinoCashHistActions;
/** The member's own, or the team's, which are named alike. */
type Actions = { [K in keyof Own]: Own[K] extends (payload: infer P) => unknown ? Creates<P> : never };
type Creates<P> = ActionCreator<string, (payload: P) => Action & { payload: P }>;

/** Fund records of the casino platforms. `whose` stands among the filters that are sent. */
export const casinoCashTable = (
  slice: string,
  actions: Actions,
  whose: Pick<CasinoCashHistState, 'relationType' | 'userName'>,
): ListTable<CasinoCashHistState, CasinoCashQuery> => ({
  slice,
  rows: 'cashHists',
  // Nothing more is expected of a record: one without a number tells of money all the same.
  id: 'cashID',
  time: 'createTime',
  start: { activeType: DateRange.TODAY, cashType: ALL, ...whose, pfType: '', gameType: '', cashTypes: [], cashHists: [] },
  ...usual(actions, { pfType: actions.UpdatePfType, gameType: actions.UpdateGameType, cashType: actions.UpdateCashType }),
});
