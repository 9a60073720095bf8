import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { Loads } from '../../core/loads';
import { MoneyPipe } from '../pipes/money';
import { IconComponent } from './icon';

/** A balance. One that a transfer has made old isn't shown: until the new one has come, or a tap has asked for it again. */
@Component({
  selector: 'cc-balance',
  imports: [IconComponent, MoneyPipe],
  template: `
    @if (amount() !== null) {
      {{ sign() }}{{ amount() | money }}
    } @else if (load().running()) {
      <span aria-label="加载中">···</span>
    } @else {
      <button type="button" aria-label="重新获取余额" (click)="askAgain()"><cc-icon name="refresh" /></button>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  styles: `
    button {
      display: inline-grid;
      place-items: center;
      width: 44px;
      height: 44px;
      margin: -12px 0;
      vertical-align: middle;
      color: var(--text-2);
    }
    span {
      color: var(--text-3);
    }
  `,
})
export class BalanceComponent {
  readonly amount = input.required<number | null | undefined>();
  readonly sign = input('');
  /** What brings it, by the name of its request (`fills`). */
  readonly of = input.required<string>();

  private readonly loads = inject(Loads);
  private readonly store = inject(Store);
  protected readonly load = computed(() => this.loads.of(this.of()));

  protected askAgain(): void {
    const asked = this.load().asked();
    if (asked) this.store.dispatch(asked);
  }
}
