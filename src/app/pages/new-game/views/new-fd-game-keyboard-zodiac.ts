import { Component } from '@angular/core';
import { DecimalsPipe } from '../../../shared/pipes/decimals';
import { FdKeyboard } from './fd-keyboard';

/** Odds on the animals of the years. */
@Component({
  selector: 'new-fd-game-keyboard-zodiac',
  imports: [DecimalsPipe],
  template: `
    @for (item of keyboards().keyboards; track item.oddsCode) {
      <button type="button" class="card" [class.on]="item.status" [attr.aria-pressed]="item.status" (click)="toggle(item)">
        <img [src]="'assets/imgs/game/' + item.oddsCode + '.svg'" alt="" />
        <span class="odds">
          <b>{{ item.cOdds | decimals: 3 : 3 }}</b>
          <small>{{ item.oddsCode }}赔率</small>
        </span>
        <span class="numbers">
          @for (number of numbersOf(item); track $index) {
            <i>{{ number }}</i>
          }
        </span>
      </button>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 8px;
      margin: 12px;
    }
    button {
      display: flex;
      align-items: center;
      gap: 10px;
      min-height: 60px;
      padding: 8px 12px;
      border: 1px solid transparent;
    }
    img {
      width: 40px;
      height: 40px;
    }
    .odds {
      display: grid;
      justify-items: start;
      line-height: 1.3;
    }
    b {
      font-size: 16px;
    }
    small {
      font-size: 12px;
      color: var(--text-2);
    }
    .numbers {
      display: grid;
      grid-template-columns: repeat(5, 32px);
      gap: 4px 2px;
      margin-left: auto;
    }
    i {
      display: grid;
      place-items: center;
      width: 30px;
      height: 30px;
      border-radius: 50%;
      font-style: normal;
      color: var(--text-2);
      background: var(--quiet);
    }
    .on {
      border-color: var(--brand);
    }
    .on i {
      color: #fff;
      background: var(--brand);
    }
  `,
})
export class NewFdGameKeyboardZodiacComponent extends FdKeyboard {}
