/*
 * Shows one member as a card with three ways on: down to the juniors, to a transfer or to the
 * details. They are outputs without a value, so the parent has to bind them per member. The two
 * small buttons stand beside the large one and not inside it, so a press on them doesn't lead down
 * as well.
 */
import { Component, input, output } from '@angular/core';
import type { Member } from '../../services/member.provider';
import { IconComponent } from '../../shared/components/icon';
import { DecimalsPipe } from '../../shared/pipes/decimals';
import { MoneyPipe } from '../../shared/pipes/money';

/** Somebody in the team. The whole card leads down, but for its two buttons. */
@Component({
  selector: 'member-list-item',
  imports: [DecimalsPipe, IconComponent, MoneyPipe],
  template: `
    <button type="button" class="down" (click)="toJuniorName.emit()">
      <span class="row who">
        <cc-icon class="muted" name="user" size="18" /><span class="cut h">{{ item().userName }}</span>
        <span class="s muted">{{ item().lastLoginTime ? '上次登录：' + item().lastLoginTime : '该用户暂未登录' }}</span>
      </span>
      <span class="row">
        <span class="grow"><span class="muted">返点：</span>{{ item().rebate | decimals: 1 : 3 }}</span>
        <span class="grow"><span class="muted">类型：</span>{{ item().userDesc }}</span>
      </span>
      <span><span class="muted">账户总余额：</span>{{ item().balanceAmount === null ? '--' : (item().balanceAmount | money) }} 元</span>
    </button>
    <div class="row acts">
      <button type="button" class="btn small quiet" (click)="toTransferPage.emit()"><cc-icon name="yen" size="14" />转账</button>
      <button type="button" class="btn small grey" (click)="toMemberDetailPage.emit()"><cc-icon name="contacts" size="14" />管理</button>
    </div>
  `,
  host: { class: 'card' },
  styleUrl: './member-list-item.scss',
})
export class MemberListItemComponent {
  /**
   * A balance of null is shown as -- while 0 goes through the money pipe, so that check must stay
   * a comparison with null and not a test for falsy. Without a last login a sentence takes the
   * place of the time.
   */
  readonly item = input.required<Member>();
  readonly toJuniorName = output();
  readonly toMemberDetailPage = output();
  readonly toTransferPage = output();
}
