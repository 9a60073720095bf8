/*
 * Shows a multiple between a minus and a plus button. It doesn't change the number itself: a tap
 * emits the number that is wanted, and the display follows once the holder hands it back as
 * multiCount. A tap on the number asks the holder for its keyboard, and typing then shows where
 * the next digit will go.
 */
import { Component, computed, input, output } from '@angular/core';
import { toPositiveInt } from '../../core/helpers/text';
import { IconComponent } from './icon';

/**
 * The hidden copy of the digits shares one grid cell with the field. Its text is transparent, so
 * only its cursor or marking is seen, lined up with the field's own digits. The field grows with
 * its text but keeps at least 52px.
 */
@Component({
  selector: 'cc-adjust-multiple',
  imports: [IconComponent],
  template: `
    <div>
      <button type="button" aria-label="-" (click)="changeMultiCount.emit(count() > 1 ? count() - 1 : 1)">
        <cc-icon name="minus" size="18" />
      </button>
      <!-- A disabled field swallows taps; the page's own keyboard opens on them. -->
      <span
        role="button"
        tabindex="0"
        [attr.aria-label]="'倍数 ' + (multiCount() ?? '')"
        (click)="touchendMultiCount.emit('multiCount')"
        (keydown.enter)="touchendMultiCount.emit('multiCount')"
      >
        <!-- The disabled field over it has no cursor of its own. -->
        @if (typing(); as next) {
          <i aria-hidden="true" [class]="next === 'anew' ? 'marked' : 'cursor'">{{ multiCount() }}</i>
        }
        <input
          type="text"
          inputmode="none"
          pattern="[0-9]*"
          aria-label="倍数"
          disabled
          [value]="multiCount() ?? ''"
          [style.--digits]="(multiCount() ?? '').toString().length"
          (input)="typed($event)"
        />
      </span>
      <button type="button" aria-label="+" (click)="changeMultiCount.emit(count() + 1)"><cc-icon name="plus" size="18" /></button>
    </div>
    <span class="muted">倍</span>
  `,
  styles: `
    :host,
    div {
      display: inline-flex;
      align-items: center;
    }
    :host {
      gap: 8px;
    }
    div {
      border: 1px solid var(--line);
      border-radius: var(--r-s);
    }
    button {
      display: grid;
      place-items: center;
      width: 40px;
      height: 36px;
      color: var(--text-2);
    }
    div > span {
      display: grid;
      place-items: center;

      > * {
        grid-area: 1 / 1;
      }
    }
    i {
      font-style: normal;
      font-weight: 600;
      color: transparent;
    }
    .marked {
      background: color-mix(in srgb, var(--info) 30%, transparent);
    }
    input {
      width: max(52px, var(--digits) * 1ch);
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
  /** Holders that let it be typed keep it as text. */
  readonly multiCount = input<number | string | null>(1);
  /** While digits are typed for it: whether the next one goes behind those that stand there, or replaces them. */
  readonly typing = input<'on' | 'anew' | null>(null);
  /**
   * Minus stops at 1: from 5 it emits 4, from 1 or 0 it emits 1. Plus knows no upper limit, so a
   * holder that has one must apply it to what it receives.
   */
  readonly changeMultiCount = output<number | null>();
  readonly touchendMultiCount = output<string>();

  /**
   * The buttons need a number even where the holder keeps text: '3' + 1 would be '31' instead of
   * 4. null counts as 0, so plus leads from an empty field to 1.
   */
  protected readonly count = computed(() => Number(this.multiCount()));

  protected typed(event: Event): void {
    this.changeMultiCount.emit(toPositiveInt((event.target as HTMLInputElement).value));
  }
}
