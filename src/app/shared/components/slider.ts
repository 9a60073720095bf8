/*
 * Lays a range input over whole steps from 0 and translates between these and the real values.
 * `steps` and `position` go from value to bar, `moved` goes back and emits. The parent owns the
 * value, so the knob follows the input and not the finger.
 */
import { Component, Injector, afterNextRender, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { sum, times } from '../../core/helpers/numbers';

/**
 * A value between two bounds, with a label before it and the value's text behind it, or above. It shows what it is given:
 * a finger only asks for another one. The last step ends at the upper bound, however far that is.
 */
@Component({
  selector: 'cc-slider',
  template: `
    @if (label()) {
      <span class="muted">{{ label() }}</span>
    }
    <input
      #bar
      type="range"
      min="0"
      [max]="steps()"
      [value]="position()"
      [style.--at]="steps() ? position() / steps() : 0"
      [disabled]="!steps()"
      [attr.aria-label]="label() || name()"
      [attr.aria-valuetext]="text()"
      (input)="moved(bar)"
    />
    @if (text()) {
      <output>{{ text() }}</output>
    }
  `,
  host: { '[class.above]': 'above()' },
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 12px;
      min-width: 0;
      min-height: 44px;
    }
    :host(.above) {
      flex-direction: column-reverse;
      gap: 0;
    }
    span,
    output {
      flex: none;
      white-space: nowrap;
    }
    output {
      min-width: 48px;
      font-weight: 600;
      text-align: right;
    }
    :host(.above) output {
      font-size: 12px;
      line-height: 16px;
      text-align: center;
    }
    input {
      --knob: 24px;
      flex: 1;
      min-width: 0;
      width: 100%;
      height: 44px;
      margin: 0;
      appearance: none;
      background: none;
      cursor: pointer;
      touch-action: pan-y;
    }
    :host(.above) input {
      flex: none;
      height: 32px;
    }
    input::-webkit-slider-runnable-track {
      height: 4px;
      border-radius: 2px;
      background: linear-gradient(var(--brand), var(--brand)) 0 / calc(var(--knob) / 2 + (100% - var(--knob)) * var(--at)) no-repeat
        var(--picture);
    }
    @mixin knob {
      box-sizing: border-box;
      width: var(--knob);
      height: var(--knob);
      border: 1px solid var(--line);
      border-radius: 50%;
      background: #fff;
      box-shadow: 0 1px 4px rgb(0 0 0 / 25%);
    }
    input::-webkit-slider-thumb {
      @include knob;
      appearance: none;
      margin-top: calc(2px - var(--knob) / 2);
    }
    input::-moz-range-thumb {
      @include knob;
    }
    input::-moz-range-track {
      height: 4px;
      border-radius: 2px;
      background: var(--picture);
    }
    input::-moz-range-progress {
      height: 4px;
      border-radius: 2px;
      background: var(--brand);
    }
    input:disabled {
      opacity: 0.45;
    }
  `,
})
export class SliderComponent {
  readonly label = input('');
  /** What it is called where no label is seen. */
  readonly name = input('');
  /** The value as the member reads it. */
  readonly text = input<string | number>('');
  readonly above = input(false, { transform: booleanAttribute });
  readonly min = input(0);
  readonly max = input.required<number>();
  readonly step = input(1);
  readonly value = input<number | null>(0);
  readonly changeValue = output<number>();

  private readonly injector = inject(Injector);
  /**
   * Rounded up, so that a remainder gets a step of its own: from 0 to 11 by 3 is 3.67, thus 4
   * steps. Where `max` isn't above `min` there are none, and the bar is disabled.
   */
  protected readonly steps = computed(() => Math.max(0, Math.ceil(this.stepsTo(this.max()))));
  /**
   * Kept within the bar even if the value isn't within the bounds. Null counts as 0, not as `min`:
   * with a `min` of 10 it falls below the bar and is put at its start.
   */
  protected readonly position = computed(() => Math.min(this.steps(), Math.max(0, Math.round(this.stepsTo(this.value() ?? 0)))));

  protected moved(bar: HTMLInputElement): void {
    // The last step may overshoot: from 0 to 11 by 3, position 4 gives 12, which is cut to 11.
    const value = Math.min(this.max(), sum([this.min(), times(this.step(), bar.value)]));
    // Moves that end in the present value are not reported.
    if (value !== this.value()) this.changeValue.emit(value);
    // If the parent keeps its old value, the binding doesn't change and Angular leaves the element
    // alone, with the knob where the finger put it. So the position is written by hand, after the
    // render in which a new value would have arrived. The injector is passed since an event
    // handler runs outside an injection context.
    afterNextRender({ write: () => (bar.value = String(this.position())) }, { injector: this.injector });
  }

  /** Without the dust of binary fractions: 0.3 is three steps of 0.1. */
  private stepsTo(value: number): number {
    // Counted from `min`: with a `min` of 10 and steps of 5, 20 is 2. Uncut, a quotient a hair
    // above a whole number would make `steps` round up to one too many.
    return Number((sum([value, -this.min()]) / this.step()).toFixed(6));
  }
}
