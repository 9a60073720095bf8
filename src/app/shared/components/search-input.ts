import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { IconComponent } from './icon';

@Component({
  selector: 'cc-search-input',
  imports: [IconComponent],
  template: `
    <label class="row grow">
      <cc-icon name="search" />
      <input type="search" placeholder="请输入用户名" [value]="userName()" (input)="changeUserNameInput.emit($any($event.target).value)" />
    </label>
    <button class="btn quiet small" type="button" (click)="searchInput.emit()">查询</button>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 8px;
      padding: 6px 12px;
      background: var(--card);
    }
    label {
      height: 36px;
      padding: 0 10px;
      border-radius: 18px;
      background: var(--quiet);
      color: var(--text-3);
    }
    cc-icon {
      width: 18px;
      height: 18px;
    }
    input {
      flex: 1;
      min-width: 0;
      border: 0;
      outline: 0;
      background: none;
      font: inherit;
      color: var(--text);
    }
  `,
})
export class SearchInputComponent {
  readonly userName = input('');
  readonly changeUserNameInput = output<string>();
  readonly searchInput = output();
}
