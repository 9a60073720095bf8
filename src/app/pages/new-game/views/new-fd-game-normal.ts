import { Component } from '@angular/core';
import { DecimalsPipe } from '../../../shared/pipes/decimals';
import { FdKeyboard } from './fd-keyboard';

/** Odds on balls. */
@Component({
  selector: 'new-fd-game-normal',
  imports: [DecimalsPipe],
  templateUrl: './fd-items.html',
  styleUrl: './fd-items.scss',
  host: { class: 'card' },
  styles: `
    div {
      grid-template-columns: repeat(5, 1fr);
      column-gap: 2px;
    }
    button {
      display: grid;
      place-items: center;
    }
    span {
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
    /* The third line stands where the circle is narrow. Large letters reach over its edge, and take its colour along. */
    .on small {
      padding: 0 2px;
      border-radius: 6px;
      font-size: 10px;
      background: inherit;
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
