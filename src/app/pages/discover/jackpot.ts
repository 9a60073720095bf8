import { Component, ElementRef, OnDestroy, afterNextRender, effect, inject, input, signal, untracked } from '@angular/core';
import { NO_JACKPOT } from '../../store/discover/reducer';

/** A window onto a strip of the digits 0 to 9, twice; or a comma between two of them. */
interface Column {
  separator: boolean;
  cell: number;
}

const ROLL = 2000;
const APART = 50;

/** The jackpot as digits that roll to each new amount, to a sound. */
@Component({
  selector: 'dis-jackpot',
  template: `
    @for (column of columns(); track $index) {
      <span [class.separator]="column.separator">
        @if (column.separator) {
          ,
        } @else {
          <i [style.transform]="'translateY(' + column.cell * -5 + '%)'">
            @for (cell of cells; track cell) {
              <b>{{ cell % 10 }}</b>
            }
          </i>
        }
      </span>
    }
    @if (_music() && sound()) {
      <audio src="assets/sound/jackpot_bg.mp3" autoplay></audio>
    }
  `,
  styleUrl: './jackpot.scss',
  host: { role: 'img', '[attr.aria-label]': 'amount()' },
})
export class JackpotComponent implements OnDestroy {
  readonly amount = input(NO_JACKPOT);
  readonly sound = input(true);

  readonly _music = signal(false);
  protected readonly columns = signal<readonly Column[]>([]);
  protected readonly cells = Array.from({ length: 20 }, (_, cell) => cell);
  private _amount = NO_JACKPOT;
  /** What is to come: a column's move, by its place, and the end of the sound. */
  private readonly timers = new Map<number | 'sound', ReturnType<typeof setTimeout>>();

  constructor() {
    effect(() => {
      const amount = this.amount();
      if (amount && amount !== this._amount) untracked(() => this.handleAnimate(amount));
    });
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => {
      this.handleAnimate(this._amount);
      // Makes the browser take note of where the strips stand: without that, the first would jump to its digit.
      element.querySelectorAll('i').forEach((strip) => getComputedStyle(strip).transform);
    });
  }

  ngOnDestroy(): void {
    for (const timer of this.timers.values()) clearTimeout(timer);
  }

  handleAnimate(value: string, count = Math.max(String(value).length, NO_JACKPOT.length)): void {
    if (!this.columns().length) this.columns.set(Array.from({ length: count }, () => ({ separator: false, cell: 0 })));
    const inColumns = (amount: string) => String(amount).padStart(this.columns().length, NO_JACKPOT);
    const text = inColumns(value);
    const before = inColumns(this._amount);
    let changed = 0;
    this.columns().forEach((_, at) => {
      const character = text[at];
      if (character === ',') this.change(at, { separator: true, cell: 0 });
      else if (character !== before[at] && /\d/.test(character)) {
        // In the second run of digits: even the first roll has a way to go.
        this.later(at, APART * changed++, () => this.change(at, { separator: false, cell: 10 + Number(character) }));
      }
    });
    if (changed === 0) return;
    this._music.set(true);
    this.later('sound', ROLL + APART * (changed + 2), () => this.closeMusic());
    this._amount = value;
  }

  closeMusic(): void {
    this._music.set(false);
  }

  private change(at: number, column: Column): void {
    const before = this.columns()[at];
    if (before.separator) return;
    this.columns.update((columns) => columns.with(at, column));
  }

  /** Takes the place of what was to come before: an older digit must not be the last. */
  private later(what: number | 'sound', delay: number, act: () => void): void {
    clearTimeout(this.timers.get(what));
    this.timers.set(what, setTimeout(act, delay));
  }
}
