/*
 * Two cards of figures for the agent page, one for the make-up of a team and one for its amounts
 * in a period. Both only hand an input and a fixed table of rows to the shared figures component.
 */
import { Component, input } from '@angular/core';
import { formatMoney } from '../../core/helpers/numbers';
import type { TeamDetail, TeamStats } from '../../services/agent.provider';
import { Figure, FiguresComponent, plain } from '../../shared/components/figures';

/** Who is in the team, and what they have together. */
@Component({
  selector: 'agent-detail',
  imports: [FiguresComponent],
  template: '<cc-figures above [of]="teamDetail()" [figures]="figures" />',
  host: { class: 'card' },
})
export class AgentDetailComponent {
  readonly teamDetail = input<TeamDetail | null>(null);
  /**
   * Each row holds a label, the field of TeamDetail it reads and the function that makes its text:
   * plain for head counts, formatMoney for the balance.
   */
  protected readonly figures: Figure<TeamDetail>[] = [
    ['团队人数', 'teamCount', plain],
    ['代理人数', 'agentCount', plain],
    ['玩家人数', 'memberCount', plain],
    ['团队余额', 'balanceAmount', formatMoney],
  ];
}

/** What the team moved in the days that were chosen. */
@Component({
  selector: 'agent-status',
  imports: [FiguresComponent],
  template: '<cc-figures above style="--columns: 3" [of]="teamStats()" [figures]="figures" />',
  host: { class: 'card' },
})
export class AgentStatusComponent {
  readonly teamStats = input<TeamStats | null>(null);
  /**
   * Six rows divide evenly by the template's --columns: 3; a seventh would not.
   */
  protected readonly figures: Figure<TeamStats>[] = [
    ['充值量', 'depositAmount', formatMoney],
    ['提现量', 'withdrawAmount', formatMoney],
    ['代购量', 'actualBetAmount', formatMoney],
    ['派奖量', 'bonusAmount', formatMoney],
    ['返点', 'rebateAmount', formatMoney],
    ['盈亏', 'plAmount', formatMoney],
  ];
}
