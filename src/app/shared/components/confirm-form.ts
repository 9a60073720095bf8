import { ChangeDetectionStrategy, Component, output } from '@angular/core';
import { DebounceClickDirective } from '../directives/debounce-click';

/** A card of form rows, and the button that sends them. */
@Component({
  selector: 'cc-confirm-form',
  imports: [DebounceClickDirective],
  template: `
    <form>
      <div class="card rows"><ng-content /></div>
      <button class="btn wide" app-debounce-click (debounceClick)="confirm.emit()">确定</button>
    </form>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  styles: ':host, form { display: contents; }',
})
export class ConfirmFormComponent {
  readonly confirm = output();
}
