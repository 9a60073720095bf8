/*
 * Declares the actions of the agent's home and the one payload in which its three answers reach
 * the store.
 */
import { createAction } from '@ngrx/store';
import type { DateRange } from '../../core/helpers/date-util';
import { payload } from '../../core/payload';
import type { TeamChart, TeamDetail, TeamStats } from '../../services/agent.provider';
import type { Span } from '../list-table';

/**
 * The effects use these same keys for their requests and for the expected shapes, so the three
 * places must change together.
 */
export interface TeamFigures {
  teamDetail: TeamDetail;
  teamStats: TeamStats;
  teamChart: TeamChart;
}

export const AgentActions = {
  Load: createAction('[agent] Load', payload()),
  LoadSuccess: createAction('[agent] Load Success', payload<TeamFigures>()),
  SelectDateType: createAction('[agent] Select Date Type', payload<DateRange>()),
  UpdateDateRange: createAction('[agent] Update Date Range', payload<Span>()),
  RevertPage: createAction('[agent] Revert Page', payload()),
};
