import { Component, computed, inject, input } from '@angular/core';
import { Loads } from '../../core/loads';
import { MoneyPipe } from '../pipes/money';
import { askAgain } from '../ask-again';
import { IconComponent } from './icon';

/** A balance, as yuan unless its content shows it otherwise. One that isn't known can be asked for again. */
@Component({
  selector: 'cc-balance',
  imports: [IconComponent, MoneyPipe],
  template: `
    @if (amount() !== null) {
      <ng-content>{{ sign() }}{{ amount() | money }}</ng-content>
    } @else {
      --
      @if (!load().running()) {
        <button type="button" class="tap" aria-label="重新获取余额" (click)="askAgain()"><cc-icon name="refresh" /></button>
      }
    }
  `,
  styles: `
    /* It goes into the next line before it breaks. */
    :host {
      display: inline-block;
    }
    button {
      display: inline-grid;
      margin: -12px -8px;
      vertical-align: middle;
    }
  `,
})
export class BalanceComponent {
  readonly amount = input.required<number | null | undefined>();
  readonly sign = input('');
  /** What brings it, by the name of its request (`fills`). */
  readonly of = input('userInfo');

  private readonly loads = inject(Loads);
  protected readonly load = computed(() => this.loads.of(this.of()));
  protected readonly askAgain = askAgain(this.load, () => this.amount() === null && !this.load().running());
}
