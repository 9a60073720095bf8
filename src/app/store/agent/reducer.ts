/*
 * Keeps an agent's team figures together with the date span they belong to. agentHome ties the
 * slice to its actions, and filterChanges turns that table into the reducer's date and reset
 * handling. LoadSuccess then lays its payload over the state, so fields that the payload lacks
 * stay as they were.
 */
import { createReducer, on } from '@ngrx/store';
import { DateRange } from '../../core/helpers/date-util';
import { DatedSpan, FilterTable, filterChanges, startOf, today } from '../list-table';
import { AgentActions, TeamFigures } from './actions';

export interface AgentState extends DatedSpan {
  teamDetail: TeamFigures['teamDetail'] | null;
  teamStats: TeamFigures['teamStats'] | null;
  teamChart: TeamFigures['teamChart'] | null;
}

/** An agent's team at a glance. Its figures outlast the page, until newer ones have arrived. */
export const agentHome: FilterTable<AgentState> = {
  slice: 'agent',
  start: { activeType: DateRange.TODAY, teamDetail: null, teamStats: null, teamChart: null },
  // A function, so that today() is asked at each call: a value fixed at start-up would be
  // yesterday's after midnight.
  opens: () => ({ activeType: DateRange.TODAY, ...today() }),
  load: AgentActions.Load,
  reset: AgentActions.RevertPage,
  dateType: AgentActions.SelectDateType,
  dateRange: AgentActions.UpdateDateRange,
};

const initial = startOf(agentHome) as AgentState;

export const agentReducer = createReducer(
  initial,
  ...filterChanges(agentHome, initial),
  on(AgentActions.LoadSuccess, (state, { payload }) => ({ ...state, ...payload })),
);
