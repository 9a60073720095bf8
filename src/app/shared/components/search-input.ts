/*
 * A search row that holds no text of its own: it shows the name it is given, reports each edit,
 * and on submit only says that a search is wanted.
 */
import { Component, input, output } from '@angular/core';
import { IconComponent } from './icon';

/**
 * The button has no type and so submits the form, as Enter does. Without `preventDefault` the
 * browser would load the page anew; `blur` takes the focus from the field before the search is
 * reported.
 */
@Component({
  selector: 'cc-search-input',
  imports: [IconComponent],
  template: `
    <form role="search" (submit)="$event.preventDefault(); name.blur(); searchInput.emit()">
      <label>
        <cc-icon name="search" size="18" />
        <input
          #name
          type="search"
          autocapitalize="off"
          autocorrect="off"
          placeholder="请输入用户名"
          [value]="userName() ?? ''"
          (input)="changeUserNameInput.emit($any($event.target).value)"
        />
      </label>
      <button class="btn outline small">查询</button>
    </form>
  `,
  styles: `
    :host {
      display: block;
      padding: 6px 12px;
      background: var(--card);
    }
    form,
    label {
      display: flex;
      align-items: center;
      gap: 8px;
    }
    label {
      gap: 6px;
      flex: 1;
      min-width: 0;
      height: 36px;
      padding: 0 10px;
      border-radius: 18px;
      background: var(--quiet);
      color: var(--text-3);
    }
    input {
      flex: 1;
      min-width: 0;
      height: 44px;
      border: 0;
      outline: 0;
      background: none;
      font: inherit;
      font-size: 16px;
      color: var(--text);
    }
    input::placeholder {
      font-size: clamp(12px, 3.6vw, 14px);
      color: var(--text-3);
    }
    label:focus-within {
      box-shadow: 0 0 0 1.5px var(--brand);
    }
    @media (max-width: 350px) {
      label {
        gap: 4px;
        padding: 0 8px;
      }
    }
  `,
})
export class SearchInputComponent {
  /**
   * Null is shown as an empty field.
   */
  readonly userName = input<string | null>('');
  /**
   * The raw text, untrimmed, at each input event; the parent has to keep it for the search.
   */
  readonly changeUserNameInput = output<string>();
  /**
   * Carries no value: the text to search for is the last one reported.
   */
  readonly searchInput = output();
}
