/*
 * Shows a date on a button, and a tap opens the wheels in a window at the bottom. The chosen text
 * comes back as the data that the window is dismissed with, and is emitted to the parent. The date
 * is not kept here: the button changes once the parent passes a new `value`.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { DateUtil } from '../../core/helpers/date-util';
import { LoadingOverlay } from '../../core/loading-overlay';
import { DateWheelsComponent } from './date-wheels';
import { IconComponent } from './icon';

/** A date as text, shown and reported in the same format: a day, an hour ("YYYY-MM-DD HH:00:00") or a month ("YYYY-MM"). */
@Component({
  selector: 'cc-date-picker',
  imports: [IconComponent],
  template: `
    <button type="button" [attr.aria-label]="label()" [attr.aria-description]="shown()" (click)="open()">
      {{ shown() }}
      @if (arrow()) {
        <cc-icon class="faint" name="down" size="14" />
      }
    </button>
  `,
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
  `,
})
export class DatePickerComponent {
  readonly value = input('');
  readonly format = input(DateUtil.DATE_FORMAT);
  readonly label = input('');
  readonly arrow = input(true);
  readonly pick = output<string>();

  private readonly modals = inject(ModalController);
  private readonly overlay = inject(LoadingOverlay);
  /**
   * An empty value is not formatted at all; the prompt takes its place.
   */
  protected readonly shown = computed(() => (this.value() ? DateUtil.format(this.value(), this.format()) : '请选择'));

  protected async open(): Promise<void> {
    // Read once, at the tap: a `value` that changes later does not reach the open window.
    const componentProps = { value: this.value(), format: this.format(), label: this.label() };
    const window = await this.overlay.opens(
      this.modals.create({ component: DateWheelsComponent, componentProps, cssClass: 'bottom-window' }),
    );
    const { data } = await window.onWillDismiss<string>();
    // Without data, as when the window is closed with nothing chosen, the parent hears nothing and
    // its date stays.
    if (data) this.pick.emit(data);
  }
}
