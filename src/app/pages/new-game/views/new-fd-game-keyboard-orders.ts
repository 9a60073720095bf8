import { Component } from '@angular/core';
import { DecimalsPipe } from '../../../shared/pipes/decimals';
import { FdKeyboard } from './fd-keyboard';

/** Odds on sets of numbers. */
@Component({
  selector: 'new-fd-game-keyboard-orders',
  imports: [DecimalsPipe],
  template: `
    @for (item of keyboards().keyboards; track item.oddsCode) {
      <button
        type="button"
        class="card"
        [class.on]="item.status"
        [class.pale]="isPale(item)"
        [attr.aria-pressed]="item.status"
        [style.--item]="item.color"
        (click)="toggle(item)"
      >
        <b>{{ item.oddsCode }}{{ item.cOdds | decimals: 3 : 3 }}赔率</b>
        <span>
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
      grid-template-columns: 1fr 1fr;
      gap: 10px;
      margin: 12px;
    }
    button {
      display: flex;
      flex-direction: column;
      padding: 0;
      overflow: hidden;
    }
    b {
      width: 100%;
      line-height: 32px;
      font-size: 13px;
      color: var(--item, var(--text));
      background: var(--quiet);
    }
    span {
      display: grid;
      grid-template-columns: repeat(5, 1fr);
      justify-items: center;
      gap: 6px 0;
      width: 100%;
      padding: 8px 6px 10px;
    }
    i {
      display: grid;
      place-items: center;
      width: 26px;
      height: 26px;
      border-radius: 50%;
      font-size: 13px;
      font-style: normal;
      color: var(--item, var(--text));
      background: var(--quiet);
    }
    .on :is(b, i) {
      color: #fff;
      background: var(--item, var(--brand));
    }
    .pale i {
      border: 2px solid var(--item);
    }
    .pale :is(b, i) {
      color: var(--text);
    }
    .pale.on :is(b, i) {
      color: #000;
    }
  `,
})
export class NewFdGameKeyboardOrdersComponent extends FdKeyboard {}
