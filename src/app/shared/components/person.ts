import { ChangeDetectionStrategy, Component, input, linkedSignal } from '@angular/core';

/** A person's picture, or the default one: for whoever has none, and where theirs can't be had. `--size` is its width. */
@Component({
  selector: 'cc-person',
  template: `
    @if (shown(); as address) {
      <img [src]="address" alt="" (error)="shown.set(standIn())" />
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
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
  `,
})
export class PersonComponent {
  readonly picture = input<string | null>();
  /** Empty where no default is wanted. */
  readonly standIn = input('assets/imgs/chat/no_header.svg');
  protected readonly shown = linkedSignal(() => this.picture() || this.standIn());
}
