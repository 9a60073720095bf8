/*
 * Names what can happen to the list of a team's money movements and to the cash types it can be
 * filtered by. The types have a request and a success of their own, apart from those of the list.
 * Rows arrive in pages, through LoadSuccess or AppendListSuccess.
 */
import { createAction } from '@ngrx/store';
import type { DateRange } from '../../core/helpers/date-util';
import type { Option } from '../../core/option';
import { payload } from '../../core/payload';
import type { CashRecord } from '../../services/cash.provider';
import type { PageOf, Span } from '../list-table';
import type { RelationType } from '../master/relation-type';

type CashPage = PageOf<'teamHists', CashRecord>;

/**
 * UpdateDateType carries a DateRange, a named choice such as TODAY, while UpdateDateRange carries
 * a Span; the names suggest the reverse. LoadTypes and its success bear the prefix [cash-hist], so
 * an action of that feature must not repeat their texts.
 */
export const TeamCashHistActions = {
  Load: createAction('[team-cash-hist] Load', payload()),
  LoadSuccess: createAction('[team-cash-hist] Load Success', payload<CashPage>()),
  LoadTypes: createAction('[cash-hist] Load Team Cash Type', payload()),
  LoadTypesSuccess: createAction('[cash-hist] Load Team Cash Type Success', payload<Option<number>[]>()),
  UpdateDateType: createAction('[team-cash-hist]  Update Date Type', payload<DateRange>()),
  UpdateDateFrom: createAction('[team-cash-hist]  Update Date From', payload<string>()),
  UpdateDateTo: createAction('[team-cash-hist]  Update Date To', payload<string>()),
  UpdateDateRange: createAction('[team-cash-hist]  Update Date Range', payload<Span>()),
  UpdateRelationType: createAction('[team-cash-hist] Update Relation Type', payload<RelationType>()),
  UpdateCashType: createAction('[team-cash-hist] Update Cash Type', payload<number>()),
  ChangeUserName: createAction('[team-cash-hist] Change User Name', payload<string>()),
  Search: createAction('[team-cash-hist] Search', payload()),
  AppendList: createAction('[team-cash-hist] Append list', payload()),
  AppendListSuccess: createAction('[team-cash-hist] Append list success', payload<CashPage>()),
  RevertPage: createAction('[team-cash-hist] Revert Page', payload()),
};
