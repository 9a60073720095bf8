/*
 * Fetches the three sets of figures on the agent's home as a single load for the days in the
 * state. Load and a changed range both start it, and the figures enter the store together or not
 * at all.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { AgentProvider, chartShape } from '../../services/agent.provider';
import { withRange } from '../list-requests';
import { read, together } from '../request';
import { getAgentState } from '../slices';
import { AgentActions, TeamFigures } from './actions';
import { agentHome } from './reducer';

@Injectable()
export class AgentEffects {
  private readonly agentProvider = inject(AgentProvider);
  private readonly state = inject(Store).selectSignal(getAgentState);

  readonly load$ = createEffect(
    withRange(
      agentHome,
      read({
        on: [AgentActions.Load, AgentActions.UpdateDateRange],
        fills: 'agent',
        // Tells which days the figures belong to, so that those of another range can be known as
        // outdated.
        query: () => this.days(),
        call: () =>
          together<TeamFigures>({
            teamDetail: this.agentProvider.getTeamDetail(),
            teamStats: this.agentProvider.getTeamStats(this.days()),
            teamChart: this.agentProvider.getTeamChart(this.days()),
          }),
        expects: { teamDetail: {}, teamStats: {}, teamChart: chartShape },
        done: (figures) => AgentActions.LoadSuccess(figures),
        // Takes no argument, so the text of the refusal is left behind.
        refused: () => AppActions.LoadFailAndPop(),
        ownPage: true,
      }),
    ),
  );

  /**
   * Reads the state at the time of the call, so a request gets the range that the reducer has just
   * stored.
   */
  private days() {
    const { dateFrom, dateTo } = this.state();
    return { dateFrom, dateTo };
  }
}
