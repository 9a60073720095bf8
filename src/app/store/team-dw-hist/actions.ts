/*
 * Names the events of the team's deposit and withdrawal list. A first load and an append are
 * separate requests, yet both successes bring a `DwPage`, so a change of that type reaches both.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { DwPage } from '../dw-hist/actions';
import type { RelationType } from '../master/relation-type';

/**
 * The store tells actions apart by the type text alone, so each must stay unique: two alike would
 * set off each other's reducers and effects.
 */
export const TeamDwHistActions = {
  Load: createAction('[team-dw-hist] Load', payload()),
  LoadSuccess: createAction('[team-dw-hist] Load Success', payload<DwPage>()),
  ChangeSegment: createAction('[team-dw-hist] Change Segment', payload<number>()),
  UpdateDateFrom: createAction('[team-dw-hist] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[team-dw-hist] Update Date To', payload<string>()),
  UpdateRelationType: createAction('[team-dw-hist] Upadte Relation Type', payload<RelationType>()),
  SelectDwStatus: createAction('[team-dw-hist] Select Dw Status', payload<number>()),
  ChangeUserName: createAction('[team-dw-hist] Change User Name', payload<string>()),
  Search: createAction('[team-dw-hist] Search', payload()),
  AppendList: createAction('[team-dw-hist] Append list', payload()),
  AppendListSuccess: createAction('[team-dw-hist] Append list success', payload<DwPage>()),
  RevertPage: createAction('[team-dw-hist] Revert Page', payload()),
};
