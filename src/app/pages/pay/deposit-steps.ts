import { ChangeDetectionStrategy, Component, effect, inject, input } from '@angular/core';
import { ToRead } from '../../core/to-read';

/** By then the answer has nearly risen, and whoever waits until it stands is never too early. */
const TO_READ = 600;

/** The form (`[ask]`) folds away, and its answer rises into its place. */
@Component({
  selector: 'deposit-steps',
  template: `
    <div class="form" [class.gone]="answered()" [inert]="answered()"><ng-content select="[ask]" /></div>
    @if (answered()) {
      <div class="answer" app-reads="deposit"><ng-content /></div>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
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

  constructor() {
    const toRead = inject(ToRead);
    // A finger that still taps on the form, or has done so while the page was loaded anew, would declare an unseen order paid.
    effect(() => this.answered() && toRead.changed('deposit', TO_READ));
  }
}
