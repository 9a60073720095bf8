import { Component, input } from '@angular/core';
import type { AddOrderRecord } from '../../../services/order.provider';
import { MoneyPipe } from '../../../shared/pipes/money';
import { BetNumbersComponent } from '../bet-numbers';

@Component({
  selector: 'add-order-detail-info',
  imports: [BetNumbersComponent, MoneyPipe],
  template: `
    @let chase = order();
    <section class="card summary">
      <img class="lottery" [src]="chase.imgURL" alt="" />
      <div class="grow">
        <h2 class="h">{{ chase.lotteryName }}</h2>
        <p>玩法: {{ chase.gameName }}</p>
        <p>投注金额：{{ chase.totalBetAmount | money }} 元</p>
      </div>
    </section>
    <section class="card rows">
      <div class="fact">
        <span class="muted">累计中奖金额</span><b class="money">{{ chase.totalBonusAmount | money }} 元</b>
      </div>
      <div class="fact">
        <span class="muted">追单号</span><span>{{ chase.addOrderID }}</span>
      </div>
      <div class="fact">
        <span class="muted">下单时间</span><span>{{ chase.createTime }}</span>
      </div>
      <div class="fact">
        <span class="muted">期号</span><span>{{ chase.beginIssueNO }} ({{ chase.overIssueCount }}/{{ chase.totalIssueCount }})</span>
      </div>
      <div class="fact long"><span class="muted">投注号码</span><bet-numbers [text]="chase.betNum" /></div>
    </section>
  `,
  styleUrl: '../detail.scss',
  styles: ':host { display: contents; }',
})
export class AddOrderDetailInfoComponent {
  readonly order = input.required<AddOrderRecord>();
}
