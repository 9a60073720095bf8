import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { toPositiveInt } from '../helpers/text';
import { IconComponent } from './icon';

@Component({
  selector: 'cc-adjust-multiple',
  imports: [IconComponent],
  template: `
    <button type="button" aria-label="-" (click)="changeMultiCount.emit(multiCount() > 1 ? multiCount() - 1 : 1)">
      <cc-icon name="minus" />
    </button>
    <!-- A disabled field swallows taps; the page's own keyboard opens on them. -->
    <span (click)="touchendMultiCount.emit('multiCount')">
      <input type="text" inputmode="none" pattern="[0-9]*" aria-label="倍数" disabled [value]="multiCount()" (input)="typed($event)" />
    </span>
    <button type="button" aria-label="+" (click)="changeMultiCount.emit(multiCount() + 1)"><cc-icon name="plus" /></button>
    <span class="muted">倍</span>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      gap: 2px;
    }
    button {
      display: grid;
      place-items: center;
      width: 36px;
      height: 36px;
      border: 1px solid var(--line);
      border-radius: var(--r-s);
      color: var(--text-2);
    }
    button cc-icon {
      width: 18px;
      height: 18px;
    }
    input {
      width: 48px;
      height: 36px;
      padding: 0;
      border: 0;
      font: inherit;
      font-weight: 600;
      text-align: center;
      color: var(--text);
      background: none;
      opacity: 1;
      pointer-events: none;
    }
  `,
})
export class AdjustMultipleComponent {
  readonly multiCount = input(1);
  readonly changeMultiCount = output<number | null>();
  readonly touchendMultiCount = output<string>();

  protected typed(event: Event): void {
    this.changeMultiCount.emit(toPositiveInt((event.target as HTMLInputElement).value));
  }
}
