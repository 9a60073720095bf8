/*
 * Shows a member's user name, rebate and balance as a card, with pipes for the two numbers and
 * nothing to press.
 */
import { Component, input } from '@angular/core';
import type { Member } from '../../services/member.provider';
import { DecimalsPipe } from '../../shared/pipes/decimals';
import { MoneyPipe } from '../../shared/pipes/money';

@Component({
  selector: 'member-detail-common-infos',
  imports: [DecimalsPipe, MoneyPipe],
  template: `
    <p><span class="muted">用户名：</span>{{ memberInfo().userName }}</p>
    <p><span class="muted">当前返点数：</span>{{ memberInfo().rebate | decimals: 1 : 3 }}</p>
    <p><span class="muted">余    额：</span>{{ memberInfo().balanceAmount | money }}</p>
  `,
  host: { class: 'card' },
  styles: 'p { margin: 0; line-height: 2; overflow-wrap: anywhere; }',
})
export class MemberDetailCommonInfosComponent {
  /**
   * The template reads its fields without a null check, so the parent should draw this card once
   * the member is there.
   */
  readonly memberInfo = input.required<Member>();
}
