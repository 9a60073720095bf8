import { ChangeDetectionStrategy, Component, computed, input, output, signal } from '@angular/core';
import { DateUtil } from '../helpers/date-util';
import { DateWheelsComponent } from './date-wheels';
import { IconComponent } from './icon';

/** A date as text, shown and reported in the same format: a day, an hour ("YYYY-MM-DD HH:00:00") or a month ("YYYY-MM"). */
@Component({
  selector: 'cc-date-picker',
  imports: [DateWheelsComponent, IconComponent],
  template: `
    <button type="button" [attr.aria-label]="label() + ' ' + shown()" (click)="open.set(true)">
      {{ shown() }}
      @if (arrow()) {
        <cc-icon name="down" />
      }
    </button>
    @if (open()) {
      <cc-date-wheels [label]="label()" [format]="format()" [value]="value()" (closed)="closed($event)" />
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  styles: `
    :host {
      display: block;
    }
    button {
      display: flex;
      align-items: center;
      gap: 4px;
      min-height: 44px;
      white-space: nowrap;
    }
    cc-icon {
      width: 14px;
      height: 14px;
      color: var(--text-3);
    }
  `,
})
export class DatePickerComponent {
  readonly value = input('');
  readonly format = input(DateUtil.DATE_FORMAT);
  readonly label = input('');
  readonly arrow = input(true);
  readonly pick = output<string>();

  protected readonly open = signal(false);
  protected readonly shown = computed(() => (this.value() ? DateUtil.format(this.value(), this.format()) : '请选择'));

  protected closed(picked: string): void {
    this.open.set(false);
    if (picked) this.pick.emit(picked);
  }
}
