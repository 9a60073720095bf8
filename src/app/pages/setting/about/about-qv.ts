/*
 * Fills the shared text page with three fixed paragraphs about the platform, the first built from
 * the operator settings.
 */
import { Component } from '@angular/core';
import { operator } from '../../../../settings/settings';
import { AboutTextComponent, Paragraph } from './about-text';

@Component({
  selector: 'page-about-qv',
  imports: [AboutTextComponent],
  template: '<about-text title="关于Qorvane" [paragraphs]="paragraphs" [indent]="6" />',
})
export class AboutQvPage {
  /**
   * Odd positions come out bold, so the licensor (index 1) and the laboratory (index 3) need plain
   * text around them. An extra piece before them would shift the bold onto the wrong words.
   */
  protected readonly paragraphs: Paragraph[] = [
    [
      `Qorvane由${operator.name}负责运营，总部设于${operator.seat}，持有`,
      operator.licensor,
      '颁发的博彩经营牌照，在牌照许可的范围内提供网上投注服务。平台的开奖、结算和派奖程序经',
      operator.laboratory,
      '独立检测认证，确保每一期开奖公平，每一笔奖金准确。',
    ],
    [
      '自创立以来，我们始终以诚信经营、公平公正、会员至上为原则，把资金安全和准时派奖放在第一位。凭着会员的信任和口碑，平台从最初的几个彩种起步，逐年扩充彩种和服务，会员人数稳步增长，已成为众多会员长期信赖的投注平台。',
    ],
    [
      '平台程序稳定，彩种丰富，玩法齐全；提供Android和iOS客户端以及手机网页版，随时随地都能投注；站内信和聊天工具让会员、代理与客服之间沟通无阻；充值支持网上银行和手机钱包扫码支付，提现由系统自动出款，快捷到账；我们还为大额会员提供一对一的VIP专属服务。',
    ],
  ];
}
