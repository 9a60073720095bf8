/*
 * Draws a detail page whose texts are all written here, so nothing is loaded and no input is read.
 * It uses the same frame as real orders by giving it null for the order and figures that ignore
 * what they are passed.
 */
import { Component } from '@angular/core';
import type { Figure } from '../../../../shared/components/figures';
import { CasinoOrderFrameComponent, OrderBlocks } from '../casino-order-frame';

/**
 * The field is a function, so the frame calls it with an empty order instead of looking up a name,
 * and the text comes back unchanged.
 */
const fixed = (label: string, text: string): Figure<object> => [label, () => text, String];

/** How an order on the platform SB will look: one sample, always the same. */
const sample: OrderBlocks<object> = {
  title: () => '沙巴体育',
  summary: [fixed('游戏类型：', '真人视讯'), fixed('桌台：', 'NA86'), fixed('玩法：', '国际玩法')],
  amounts: [
    [fixed('投注金额：', '50元'), fixed('盈利：', '47.5元')],
    [fixed('操作前金额：', '1954.7元'), fixed('操作后金额：', '2002.2元')],
  ],
  facts: [fixed('订单号', '180702052450592'), fixed('投注时间', '2018-07-02  17：29：37'), fixed('派彩时间', '2018-07-02  17：36：10')],
};

@Component({
  selector: 'page-casino-order-sb-sport-detail',
  imports: [CasinoOrderFrameComponent],
  template: `
    <casino-order-frame pfType="AG" [order]="null" [blocks]="blocks">
      <section below class="card muted">备注</section>
    </casino-order-frame>
  `,
})
export class CasinoOrderSbSportDetailPage {
  protected readonly blocks = sample;
}
