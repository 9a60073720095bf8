import { Component, input } from '@angular/core';

/** A person's picture, or the default one: for whoever has none, and as long as theirs can't be had. `--size` is its width. */
@Component({
  selector: 'cc-person',
  template: `
    @if (picture() || standIn(); as address) {
      <img [class.somebody]="standIn()" [src]="address" alt="" />
    }
  `,
  styles: `
    :host {
      display: block;
      flex: none;
      width: var(--size, 40px);
      height: var(--size, 40px);
      border-radius: 20%;
      background: var(--quiet);
    }
    img {
      display: block;
      width: 100%;
      height: 100%;
      /* Cut here, not by the box around it: that costs a layer for each row of a long chat. */
      border-radius: inherit;
      object-fit: cover;
    }
    /* In the place of a missing picture there is an empty one. */
    .somebody[src^='data:image/gif'] {
      background: url('/assets/imgs/chat/no_header.svg') center / cover;
    }
  `,
})
export class PersonComponent {
  readonly picture = input<string | null>();
  /** Empty where no default is wanted. */
  readonly standIn = input('assets/imgs/chat/no_header.svg');
}
