/*
 * Shows one junior with name, contract state, rebate and conditions, and offers at most one
 * button, which leads to the page for rules. What may be offered depends on the agent's own
 * status, the junior's status and the `kind` of contract, which also supplies the figures for each
 * condition. The only state kept here is whether the conditions are unfolded.
 */
import { Component, computed, input, output, signal } from '@angular/core';
import { sameCode } from '../../core/helpers/numbers';
import { type Figure, FiguresComponent, plain } from '../../shared/components/figures';
import { IconComponent } from '../../shared/components/icon';
import type { JuniorContract } from '../../services/contract.provider';
import type { ContractKind } from './kinds';

/** A junior's contract. Of several conditions the first shows, until it is unfolded. */
@Component({
  selector: 'contract-junior',
  imports: [FiguresComponent, IconComponent],
  template: `
    <div class="row">
      <cc-icon class="muted" name="user" size="18" /><span class="h name grow">{{ item().userName }}</span>
      @if (signed()) {
        <span class="tag ok">· 已签约</span>
      } @else if (unsigned()) {
        <span class="tag">· 未签约</span>
      }
    </div>
    <div class="row">
      <cc-figures class="grow" [of]="item()" [figures]="about" />
      @if (offer(); as offer) {
        <button type="button" class="btn outline small" (click)="toRulePage.emit()">{{ offer }}</button>
      }
    </div>
    @if (item().rules?.length) {
      <div class="rules">
        @for (rule of shown(); track $index) {
          <cc-figures [of]="rule" [figures]="kind().junior" />
        }
        @if (item().rules!.length > 1) {
          <button
            type="button"
            class="tap"
            [attr.aria-label]="isShowDetail() ? '收起' : '展开'"
            [attr.aria-expanded]="isShowDetail()"
            (click)="isShowDetail.set(!isShowDetail())"
          >
            <cc-icon [name]="isShowDetail() ? 'up' : 'down'" />
          </button>
        }
      </div>
    }
  `,
  styleUrl: './contract-junior.scss',
  host: { class: 'card' },
})
export class ContractJuniorComponent {
  readonly item = input.required<JuniorContract>();
  readonly kind = input.required<ContractKind>();
  /** The agent's own: without a contract from above there is none to give. */
  readonly status = input<number | string>();
  readonly toRulePage = output();

  protected readonly isShowDetail = signal(false);
  protected readonly about: readonly Figure<JuniorContract>[] = [
    ['返点：', 'rebate', plain],
    ['类型：', 'userDesc', plain],
  ];

  /**
   * Codes may come as number or text, so `sameCode` compares them. A status that is neither 1 nor
   * 0, such as 2, gets no tag and no button.
   */
  protected readonly signed = computed(() => sameCode(this.item().contractStatus, 1));
  protected readonly unsigned = computed(() => sameCode(this.item().contractStatus, 0));
  /**
   * An `end` of undefined makes `slice` run to the last item: of three conditions, one shows when
   * folded and three when unfolded.
   */
  protected readonly shown = computed(() => this.item().rules?.slice(0, this.isShowDetail() ? undefined : 1));
  /**
   * The text of the button, or null for no button. The agent's own contract and `fixed` are tested
   * first, since either rules out both offers. Then an unsigned junior can be signed, and a signed
   * one can get a further condition unless the kind is marked `once`. So with an own status of 1,
   * a junior's 0 gives '马上签约' and 1 gives '添加条件'.
   */
  protected readonly offer = computed(() => {
    const { fixed, once } = this.kind();
    if (!sameCode(this.status(), 1) || fixed?.(this.item())) return null;
    if (this.unsigned()) return '马上签约';
    return this.signed() && !once ? '添加条件' : null;
  });
}
