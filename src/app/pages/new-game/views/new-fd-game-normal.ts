import { ChangeDetectionStrategy, Component } from '@angular/core';
import { DecimalsPipe } from '../../../shared/pipes/decimals';
import { FdKeyboard } from './fd-keyboard';

/** Odds on balls. */
@Component({
  selector: 'new-fd-game-normal',
  imports: [DecimalsPipe],
  template: `
    <h2 class="h">{{ keyboards().title }}</h2>
    <div>
      @for (item of keyboards().keyboards; track item.oddsCode) {
        <button
          type="button"
          [class.on]="item.status"
          [class.pale]="isPale(item)"
          [class.long]="item.cOdds >= 1000"
          [attr.aria-pressed]="item.status"
          [style.--item]="item.color"
          (click)="toggle(item)"
        >
          <span>
            <b>{{ item.oddsName }}</b>
            @if (item.status) {
              <small>{{ item.betAmount }}</small>
            }
            <small>x{{ item.cOdds | decimals: 3 : 3 }}</small>
          </span>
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
      grid-template-columns: repeat(5, 1fr);
      gap: 8px 2px;
      margin-top: 10px;
    }
    button {
      display: grid;
      place-items: center;
    }
    span {
      display: grid;
      place-items: center;
      align-content: center;
      width: min(60px, 100%);
      aspect-ratio: 1;
      border: 1px solid var(--item, var(--picture));
      border-radius: 50%;
      line-height: 1.2;
      color: var(--item, var(--text));
    }
    .on span {
      border-color: transparent;
      color: #fff;
      background: var(--item, var(--brand));
    }
    .pale span {
      border: 2px solid var(--item);
      color: var(--text);
    }
    .pale.on span {
      color: #000;
    }
    b {
      font-size: 17px;
    }
    small {
      font-size: min(11px, 3.1vw);
    }
    /* The third line stands where the circle is narrow. */
    .on small {
      font-size: 10px;
    }
    @media (max-width: 359px) {
      .on b {
        font-size: 14px;
      }
      .on small {
        font-size: 9px;
      }
    }
    .long.on b {
      font-size: 14px;
    }
    .long small {
      font-size: min(9px, 2.5vw);
    }
  `,
})
export class NewFdGameNormalComponent extends FdKeyboard {}
