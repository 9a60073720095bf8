/*
 * Shows the terms of service as numbered clauses on the shared text page.
 */
import { Component } from '@angular/core';
import { AboutTextComponent, numbered } from './about-text';

/**
 * Position sets the number: the age limit stands eighth and shows as 8. Append new clauses at the
 * end if the present numbers have to hold.
 */
const clauses = [
  '投注以系统提示“投注成功”、并在投注记录里生成注单为准。未经确认成功的投注一律无效，本金不予扣除，已扣除的退回余额。',
  '投注成功后，即使您的设备断线、关机或退出登录，注单依然有效，并按正常开奖结果结算，不受影响。',
  '如遇官方未开奖、开奖中断，或开奖结果有误且无法更正，相关期数的注单全部撤销，本金退回会员账户。',
  '因不可抗力（包括但不限于自然灾害、网络攻击、通信或电力中断）造成数据丢失时，以平台的备份记录为准进行结算。',
  '严禁以作弊手段，或利用程序、系统漏洞进行投注。一经查实，平台有权取消相关注单及其奖金，并关闭该账户。',
  '会员对投注内容或结果有异议时，以平台数据库保存的投注记录为最终依据。请在每次投注后核对您的投注记录。',
  '每位会员、每个家庭、每一住址、每一电子邮箱、每一电话号码、每一支付账户、每一网络地址，以及每台共用的电脑或设备，只能拥有一个账户。重复注册的账户，平台有权收回其获得的优惠及由此产生的奖金。',
  '会员须年满十八周岁，并具有完全民事行为能力。未满十八周岁者不得注册、登录或投注。',
  '平台有权随时修改本条款及各项游戏规则，修改自公布之时起立即生效。对条款的理解或执行有任何争议，平台保留最终解释权和决定权。',
];

@Component({
  selector: 'page-term-service',
  imports: [AboutTextComponent],
  template: '<about-text title="服务条款" [paragraphs]="paragraphs" />',
})
export class TermServicePage {
  protected readonly paragraphs = numbered(clauses);
}
