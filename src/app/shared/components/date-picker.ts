import { ChangeDetectionStrategy, Component, computed, input, output, signal } from '@angular/core';
import { IonDatetime, IonModal } from '@ionic/angular';
import { DateUtil } from '../helpers/date-util';

/** A day, or an hour of one, as the text that the store holds: never a date with a zone. */
@Component({
  selector: 'cc-date-picker',
  imports: [IonDatetime, IonModal],
  template: `
    <button type="button" [attr.aria-label]="label()" (click)="open.set(true)">{{ shown() }}</button>
    <ion-modal class="date-picker" [isOpen]="open()" (didDismiss)="open.set(false)">
      <ng-template>
        <ion-datetime
          locale="zh-CN"
          hourCycle="h23"
          cancelText="取消"
          doneText="确定"
          minuteValues="0"
          [presentation]="hour() ? 'date-time' : 'date'"
          [preferWheel]="true"
          [showDefaultButtons]="true"
          [value]="value() || today"
          (ionCancel)="open.set(false)"
          (ionChange)="picked($event)"
        />
      </ng-template>
    </ion-modal>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  styles: `
    :host {
      display: block;
    }
    button {
      min-height: 44px;
      white-space: nowrap;
    }
    ion-modal {
      --height: auto;
      --width: 320px;
      --border-radius: 16px;
    }
    ion-datetime {
      margin: 0 auto;
    }
  `,
})
export class DatePickerComponent {
  readonly value = input('');
  readonly hour = input(false);
  readonly label = input('');
  readonly pick = output<string>();

  protected readonly open = signal(false);
  protected readonly today = DateUtil.format();
  protected readonly shown = computed(() => (this.hour() ? this.value().replace('T', ' ').slice(0, 16) : this.value()));

  protected picked(event: CustomEvent<{ value?: string | string[] | null }>): void {
    this.open.set(false);
    const value = String(event.detail.value ?? '');
    if (value) this.pick.emit(DateUtil.format(value, this.hour() ? DateUtil.HOUR_FORMAT : DateUtil.DATE_FORMAT));
  }
}
