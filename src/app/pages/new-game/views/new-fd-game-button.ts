import { ChangeDetectionStrategy, Component } from '@angular/core';
import { DecimalsPipe } from '../../../shared/pipes/decimals';
import { FdKeyboard } from './fd-keyboard';

/** Odds on words. */
@Component({
  selector: 'new-fd-game-button',
  imports: [DecimalsPipe],
  template: `
    <h2 class="h">{{ keyboards().title }}</h2>
    <div>
      @for (item of keyboards().keyboards; track item.oddsCode) {
        <button type="button" [class.on]="item.status" [attr.aria-pressed]="item.status" (click)="toggle(item)">
          <b>{{ item.oddsName }}</b>
          @if (item.status) {
            <small>{{ item.betAmount }}</small>
          }
          <small>x{{ item.cOdds | decimals: 3 : 3 }}</small>
        </button>
      }
    </div>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'card' },
  styles: `
    :host {
      display: block;
      margin: 12px;
      padding: 12px;
    }
    div {
      display: grid;
      grid-template-columns: repeat(4, 1fr);
      gap: 8px;
      margin-top: 10px;
    }
    button {
      display: grid;
      place-items: center;
      align-content: center;
      height: 56px;
      border: 1px solid var(--picture);
      border-radius: var(--r-s);
      line-height: 1.25;
    }
    b {
      font-size: 16px;
    }
    small {
      font-size: 12px;
      color: var(--text-2);
    }
    .on {
      border-color: var(--brand);
      color: #fff;
      background: var(--brand);
    }
    .on b {
      font-size: 14px;
    }
    .on small {
      font-size: 11px;
      color: inherit;
    }
  `,
})
export class NewFdGameButtonComponent extends FdKeyboard {}
