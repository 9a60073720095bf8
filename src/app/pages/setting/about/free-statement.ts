/*
 * Shows the disclaimer as numbered clauses on the shared text page.
 */
import { Component } from '@angular/core';
import { AboutTextComponent, numbered } from './about-text';

/**
 * The array order gives the numbers, so a clause inserted in the middle renumbers those after it.
 * The texts must not carry numbers of their own.
 */
const clauses = [
  '平台的收款账户会不定期更换。每次充值前，请务必先到充值页面查看最新的收款账户；款项存入已停用的账户或其他任何账户，损失由会员自行承担。',
  '平台唯一的客服，是平台聊天室里的在线客服人员。通过其他任何渠道自称平台客服的，均为冒充者，请勿相信，由此造成的损失与平台无关。',
  '对投注有任何疑问或投诉，请在开奖前提出。开奖之后提出的投诉，平台不再受理。',
  '优惠活动期间，如发现同一会员使用多个账户、合谋套取优惠等滥用行为，平台有权停止该会员登录，并取消其优惠及奖金。',
  '会员使用自动投注软件的，因软件故障、设置错误或与平台不兼容而造成的一切后果，由会员自行承担。',
  '参与网上投注前，请先了解您所在国家或地区的法律。因投注行为违反当地法律而产生的任何责任，由会员自行承担，平台概不负责。',
];

@Component({
  selector: 'page-free-statement',
  imports: [AboutTextComponent],
  template: '<about-text title="免责声明" [paragraphs]="paragraphs" />',
})
export class FreeStatementPage {
  protected readonly paragraphs = numbered(clauses);
}
