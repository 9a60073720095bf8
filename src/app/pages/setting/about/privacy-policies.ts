/*
 * Shows the privacy advice as numbered clauses on the shared text page.
 */
import { Component } from '@angular/core';
import { AboutTextComponent, numbered } from './about-text';

/**
 * Numbers follow from the position, 1 to 4 here, so moving a clause changes the number members
 * see.
 */
const clauses = [
  '请谨慎浏览陌生网站，不要打开来历不明的链接、邮件附件或文件；定期为您的电脑和手机查杀病毒，及时更新系统，避免账户资料被木马程序窃取。',
  '首次登录后，请立即修改初始登录密码，设置与登录密码不同的资金密码，并锁定用于提现的银行卡，防止他人更改提现账户。',
  '请尽快完善个人资料：设置密码保护问题，绑定常用的电子邮箱。忘记密码或账户出现异常时，这些资料能帮助您证明身份，找回账户。',
  '请妥善保管登录密码和资金密码，不要告诉任何人。Qorvane的工作人员不会以任何理由向您索要密码；凡是索要密码的，都是冒充者，请勿理会，并立即联系客服。',
];

@Component({
  selector: 'page-privacy-policies',
  imports: [AboutTextComponent],
  template: '<about-text title="隐私政策" [paragraphs]="paragraphs" />',
})
export class PrivacyPoliciesPage {
  protected readonly paragraphs = numbered(clauses);
}
