/*
 * Puts the agent's home page together from the store: team details, a choice of period, and the
 * figures and chart of that period. The constructor asks for the data, the template hands parts of
 * one state to the child components, and a choice of period goes back to the store as an action.
 * The children never touch the store themselves.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { dispatches } from '../../core/dispatches';
import { Loads } from '../../core/loads';
import { renewOnceOver } from '../../core/nav/page-life';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { SelectComponent } from '../../shared/components/select';
import { AgentActions } from '../../store/agent/actions';
import { agentHome } from '../../store/agent/reducer';
import { isOver } from '../../store/list-table';
import { getAgentState, getMasterDateTypes } from '../../store/selectors';
import { AgentChartComponent } from './agent-chart';
import { AgentDetailComponent, AgentStatusComponent } from './agent-figures';

/** An agent's team at a glance. */
@Component({
  selector: 'page-agent',
  imports: [AgentChartComponent, AgentDetailComponent, AgentStatusComponent, LoadStateComponent, PageComponent, SelectComponent],
  template: `
    <cc-page title="代理首页">
      <cc-load-state of="agent" [rows]="[state()]" />
      <div class="stack">
        <h2 class="h">代理详情</h2>
        <agent-detail [teamDetail]="state().teamDetail" />
        <cc-select label="时间" [options]="dateTypes()" [value]="state().activeType" (choose)="handelSelectDateType($event)" />
        <agent-status [class.former]="former()" [teamStats]="state().teamStats" />
        <agent-chart [class.former]="former()" [teamChart]="state().teamChart" />
      </div>
    </cc-page>
  `,
  styles: `
    cc-select {
      align-self: flex-start;
    }
    .former {
      animation: go 0.2s 0.3s forwards;
    }
    @keyframes go {
      to {
        opacity: 0;
        visibility: hidden;
      }
    }
  `,
})
export class AgentPage {
  private readonly store = inject(Store);
  /** The figures of other days don't pass for those that are on their way, or couldn't be had. */
  protected readonly former = inject(Loads).of('agent').former;
  /**
   * One slice feeds the load state, both figure cards, the select and the chart, so they can't
   * show different states.
   */
  protected readonly state = this.store.selectSignal(getAgentState);
  protected readonly dateTypes = this.store.selectSignal(getMasterDateTypes);

  /**
   * Serves both the select in the template and the renewal in the constructor, so a renewal takes
   * the same way as a choice by hand.
   */
  protected readonly handelSelectDateType = dispatches(AgentActions.SelectDateType);

  constructor() {
    this.store.dispatch(AgentActions.Load());
    // Choosing the active period once more is what renews the page, which keeps the member's
    // choice. Both arrows read the state when they are called, not as it was at construction.
    renewOnceOver(
      () => isOver(agentHome, this.state()),
      () => this.handelSelectDateType(this.state().activeType),
    );
  }
}
