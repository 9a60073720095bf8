/*
 * Lets a date be chosen by scrolling one wheel for each part of it. `date` holds the state: it
 * starts from `value`, sets the scroll positions once when the window opens, and from then on
 * follows them through `turned`. `picked` turns it back into text in the same format as `value`.
 */
import { Component, ElementRef, computed, inject, input, linkedSignal, viewChildren } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import dayjs from 'dayjs';
import { DateUtil } from '../../core/helpers/date-util';

const YEARS_BACK = 10;
/**
 * The height of a row in pixels, by which rows and scroll positions are converted both ways; the
 * rows drawn must be as high.
 */
const ROW = 40;

/**
 * Both ends count: `numbers(1, 12)` gives twelve.
 */
const numbers = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);

/** The window of a date picker: a wheel for each part of the date that its format writes. */
@Component({
  selector: 'cc-date-wheels',
  templateUrl: './date-wheels.html',
  styleUrl: './date-wheels.scss',
})
export class DateWheelsComponent {
  readonly value = input('');
  readonly format = input(DateUtil.DATE_FORMAT);
  readonly label = input('');

  protected readonly modals = inject(ModalController);
  private readonly elements = viewChildren<ElementRef<HTMLElement>>('wheel');

  private readonly start = computed(() => dayjs(this.value() || undefined));
  /**
   * Writable, yet set anew whenever `start` changes. Months count from 1 here, unlike those of
   * dayjs and `Date`.
   */
  private readonly date = linkedSignal(() => ({
    year: this.start().year(),
    month: this.start().month() + 1,
    day: this.start().date(),
    hour: this.start().hour(),
  }));
  /**
   * Day 0 is the last of the month before, and a month counted from 1 is the next one to `Date`:
   * 2024 and 2 give 29.
   */
  private readonly lastDay = computed(() => new Date(this.date().year, this.date().month, 0).getDate());

  protected readonly wheels = computed(() => {
    const thisYear = dayjs().year();
    // The year passed in, not the one turned to, so the rows of the year wheel don't shift under
    // the finger. In 2025 a value from 2010 gives 2010 to 2025.
    const shown = this.start().year();
    const all = [
      { part: 'year', unit: '年', letters: 'YYYY', numbers: numbers(Math.min(thisYear - YEARS_BACK, shown), Math.max(thisYear, shown)) },
      { part: 'month', unit: '月', letters: 'MM', numbers: numbers(1, 12) },
      { part: 'day', unit: '日', letters: 'DD', numbers: numbers(1, this.lastDay()) },
      { part: 'hour', unit: '时', letters: 'HH', numbers: numbers(0, 23) },
    ] as const;
    return all.filter(({ letters }) => this.format().includes(letters));
  });

  /** Only what is shown can be scrolled. */
  ionViewWillEnter(): void {
    requestAnimationFrame(() =>
      this.wheels().forEach(({ part, numbers: [first] }, index) => {
        // Elements and wheels are paired by index, so both must keep the same order. Month 5 lies
        // at (5 - 1) * 40 = 160.
        this.elements()[index].nativeElement.scrollTop = (this.date()[part] - first) * ROW;
      }),
    );
  }

  protected turned(part: 'year' | 'month' | 'day' | 'hour', first: number, wheel: HTMLElement): void {
    // Rounds to the nearest row: from 1, a position of 170 gives 1 + 4 = 5.
    const number = first + Math.round(wheel.scrollTop / ROW);
    if (number !== this.date()[part]) this.date.update((date) => ({ ...date, [part]: number }));
  }

  /** At once: until a wheel has stopped, "确定" would take what it passes. */
  protected turnTo(index: number, wheel: HTMLElement): void {
    wheel.scrollTop = index * ROW;
  }

  /** The browser's own step takes a while, and swallows the next key meanwhile. */
  protected step(key: Event, rows: number, wheel: HTMLElement): void {
    key.preventDefault();
    this.turnTo(Math.round(wheel.scrollTop / ROW) + rows, wheel);
  }

  protected picked(): string {
    const { year, month, day, hour } = this.date();
    // The day may be left over from a longer month: 31 with April turned to gives 30, where `Date`
    // would run on into May.
    return DateUtil.format(new Date(year, month - 1, Math.min(day, this.lastDay()), hour), this.format());
  }
}
