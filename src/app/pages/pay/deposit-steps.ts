import { Component, afterRenderEffect, effect, inject, input } from '@angular/core';
import { GLANCE, ToRead } from '../../core/to-read';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { DepositInputComponent } from './deposit-input';

/**
 * The form (`[ask]`) folds away, and its answer rises into its place. When it is too late to pay, only an answer stays in
 * which the member can declare what has been paid (`[declared]`).
 */
@Component({
  selector: 'deposit-steps',
  template: `
    <div class="form" [class.gone]="answered()" [inert]="answered()"><ng-content select="[ask]" /></div>
    @if (answered()) {
      <div class="answer" app-reads="deposit">
        @if (handled() || late()) {
          <p class="card" role="status">该订单已{{ handled() ? '处理' : '超过15分钟' }}，请勿再付款！如需充值，请返回重新提交。</p>
        } @else {
          <ng-content />
        }
        @if (!handled()) {
          <ng-content select="[declared]" />
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
      overflow: hidden;
    }
    .form {
      transform-origin: top;
      transition:
        transform 0.5s,
        opacity 0.5s,
        height 0s 0.5s;
    }
    .gone {
      height: 0;
      opacity: 0;
      transform: perspective(800px) rotateX(-80deg);
    }
    .answer {
      animation: rise 1s backwards;
    }
    .answer > p {
      margin: 12px 12px 0;
    }
    @keyframes rise {
      from {
        opacity: 0;
        transform: translateY(60vh);
      }
    }
  `,
})
export class DepositStepsComponent {
  readonly answered = input.required<boolean>();
  readonly late = input.required<boolean>();
  readonly handled = input.required<boolean>();

  constructor() {
    const toRead = inject(ToRead);
    // A finger that still taps on the form, or has done so while the page was loaded anew, would declare an unseen order paid.
    // So would one that copies the account, as that goes: the buttons move up to where it was.
    effect(() => (this.late() || this.answered()) && toRead.changed('deposit', GLANCE));
    const page = inject(PageComponent);
    afterRenderEffect(() => this.answered() && void page.content().scrollToTop(0));
  }
}

/** What the page of each deposit method is made of. */
export const depositParts = [DepositInputComponent, DepositStepsComponent, LoadStateComponent, PageComponent];
