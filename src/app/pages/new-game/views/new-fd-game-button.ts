import { Component } from '@angular/core';
import { DecimalsPipe } from '../../../shared/pipes/decimals';
import { FdKeyboard } from './fd-keyboard';

/** Odds on words. */
@Component({
  selector: 'new-fd-game-button',
  imports: [DecimalsPipe],
  templateUrl: './fd-items.html',
  styleUrl: './fd-items.scss',
  host: { class: 'card' },
  styles: `
    div {
      grid-template-columns: repeat(4, 1fr);
      column-gap: 8px;
    }
    button {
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
    /* Its three lines have room also where a phone draws large letters. */
    .on {
      border-color: var(--brand);
      line-height: 1.15;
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
