import { Component, computed, inject, input, output } from '@angular/core';
import { Loads } from '../../core/loads';
import { DebounceClickDirective } from '../directives/debounce-click';

/** A card of form rows, and the button that sends them. */
@Component({
  selector: 'cc-confirm-form',
  imports: [DebounceClickDirective],
  template: `
    <form>
      <div class="card rows"><ng-content /></div>
      <button class="btn wide" [attr.app-reads]="reads()" app-debounce-click (debounceClick)="confirm.emit()">{{ submit() }}</button>
    </form>
  `,
  styles: `
    :host,
    form {
      display: contents;
    }
    :host([inert]) form > * {
      animation: wait 0.2s 0.3s both;
    }
    @keyframes wait {
      to {
        opacity: 0.5;
      }
    }
  `,
  host: { '[inert]': 'waits()' },
})
export class ConfirmFormComponent {
  /** The button's text. */
  readonly submit = input('确定');
  /** What brings its first choices, by the name of the request: it would take the place of the member's own. */
  readonly of = input('');
  /** What may change above the button while a finger is on its way (`ToRead`). */
  readonly reads = input<string>();
  readonly confirm = output();

  private readonly loads = inject(Loads);
  protected readonly waits = computed(() => {
    const { running, state } = this.loads.of(this.of());
    return running() || state() === 'failed';
  });
}
