import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { AgentProvider, chartShape } from '../../services/agent.provider';
import { withRange } from '../list-requests';
import { request, together } from '../request';
import { AgentActions, TeamFigures } from './actions';
import { agentHome } from './reducer';
import { getAgentState } from './selectors';

@Injectable()
export class AgentEffects {
  private readonly agentProvider = inject(AgentProvider);
  private readonly state = inject(Store).selectSignal(getAgentState);

  readonly load$ = createEffect(
    withRange(
      agentHome,
      request({
        on: [AgentActions.Load, AgentActions.UpdateDateRange],
        fills: 'agent',
        call: () => {
          const { dateFrom, dateTo } = this.state();
          return together<TeamFigures>({
            teamDetail: this.agentProvider.getTeamDetail(),
            teamStats: this.agentProvider.getTeamStats({ dateFrom, dateTo }),
            teamChart: this.agentProvider.getTeamChart({ dateFrom, dateTo }),
          });
        },
        expects: { teamDetail: {}, teamStats: {}, teamChart: chartShape },
        done: (figures) => AgentActions.LoadSuccess(figures),
        refused: () => AppActions.LoadFailAndPop(),
      }),
    ),
  );
}
