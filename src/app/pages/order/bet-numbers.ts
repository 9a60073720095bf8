import { Component, computed, input } from '@angular/core';

/** So many that nobody looks for a single one. */
const TOO_MANY = 100_000;

/** The numbers of a bet as they came. Lines end between two of them, not within one. */
@Component({
  selector: 'bet-numbers',
  template: '@for (part of parts(); track $index) {{{ part }}<wbr />}',
})
export class BetNumbersComponent {
  readonly text = input<string | null>();
  protected readonly parts = computed(() => {
    const text = this.text() ?? '';
    return text.length > TOO_MANY ? [text] : (text.match(/[^,|]+[,|]*|[,|]+/g) ?? []);
  });
}
