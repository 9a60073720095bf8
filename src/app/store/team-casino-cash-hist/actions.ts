/*
 * Names what can happen to the list of a team's casino money movements. Beside the dates, the cash
 * type and the relation, it can be narrowed by two texts, those of UpdatePfType and
 * UpdateGameType. The cash types are asked for apart from the rows, which arrive in pages.
 */
import { createAction } from '@ngrx/store';
import type { DateRange } from '../../core/helpers/date-util';
import type { Option } from '../../core/option';
import { payload } from '../../core/payload';
import type { CasinoCashRecord } from '../../services/cash.provider';
import type { PageOf, Span } from '../list-table';
import type { RelationType } from '../master/relation-type';

/**
 * The rows are called `cashHists` here, not `teamHists` as in the team's other cash list, and the
 * selector reads them by that name.
 */
type CashPage = PageOf<'cashHists', CasinoCashRecord>;

/**
 * The reducer hands this whole object to `casinoCashTable` and `cashReducer`, and itself names
 * only UpdateRelationType, ChangeUserName and Search. A renamed member may therefore matter there
 * too, though a search in this folder does not show it.
 */
export const TeamCasinoCashHistActions = {
  Load: createAction('[team-casion-cash-hist] Load', payload()),
  LoadSuccess: createAction('[team-casion-cash-hist] Load Success', payload<CashPage>()),
  LoadTypes: createAction('[team-casion-cash-hist] Load Team Casino Cash Type', payload()),
  LoadTypesSuccess: createAction('[team-casion-cash-hist] Load Team Casino Cash Type Success', payload<Option<number>[]>()),
  UpdateDateType: createAction('[team-casion-cash-hist] Update Date Type', payload<DateRange>()),
  UpdateDateFrom: createAction('[team-casion-cash-hist] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[team-casion-cash-hist] Update Date To', payload<string>()),
  UpdateDateRange: createAction('[team-casion-cash-hist] Update Date Range', payload<Span>()),
  UpdatePfType: createAction('[team-casion-cash-hist] Update PF Type', payload<string>()),
  UpdateGameType: createAction('[team-casion-cash-hist] Update Game Type', payload<string>()),
  UpdateCashType: createAction('[team-casion-cash-hist] Update Cash Type', payload<number>()),
  UpdateRelationType: createAction('[team-casion-cash-hist] Upadte Relation Type', payload<RelationType>()),
  ChangeUserName: createAction('[team-casion-cash-hist] Change User Name', payload<string>()),
  Search: createAction('[team-casion-cash-hist] Search', payload()),
  AppendList: createAction('[team-casion-cash-hist] Append list', payload()),
  AppendListSuccess: createAction('[team-casion-cash-hist] Append list success', payload<CashPage>()),
  RevertPage: createAction('[team-casion-cash-hist] Revert Page', payload()),
};
