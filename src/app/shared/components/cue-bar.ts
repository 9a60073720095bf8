/*
 * Shows a card with an alert icon and a title above whatever the parent puts inside.
 */
import { Component, input } from '@angular/core';
import { IconComponent } from './icon';

/** A card with rules or hints. */
@Component({
  selector: 'cue-bar',
  imports: [IconComponent],
  template: '<header><cc-icon name="alert" size="18" />{{ title() }}</header><ng-content />',
  host: { class: 'card', '[attr.title]': 'null' },
  styles: `
    :host {
      display: block;
      font-size: 13px;
      line-height: 1.8;
      color: var(--text-2);
    }
    header {
      display: flex;
      align-items: center;
      gap: 6px;
      margin-bottom: 6px;
      font-size: 14px;
      font-weight: 600;
      color: var(--text);
    }
    cc-icon {
      color: var(--brand-text);
    }
    :host ::ng-deep p {
      margin: 0;
    }
  `,
})
export class CueBarComponent {
  /**
   * Written as a plain attribute, `title` would also stay on the host as the browser's tooltip;
   * the host's null binding takes it off there.
   */
  readonly title = input('温馨提示');
}
