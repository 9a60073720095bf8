import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { DebounceClickDirective } from '../directives/debounce-click';

/** A card of form rows, and the button that sends them. */
@Component({
  selector: 'cc-confirm-form',
  imports: [DebounceClickDirective],
  template: `
    <form>
      <div class="card rows"><ng-content /></div>
      <button class="btn wide" app-debounce-click (debounceClick)="confirm.emit()">{{ submit() }}</button>
    </form>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  styles: ':host, form { display: contents; }',
})
export class ConfirmFormComponent {
  /** The button's text. */
  readonly submit = input('确定');
  readonly confirm = output();
}
