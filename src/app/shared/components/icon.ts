/*
 * Draws one line icon from a fixed table as inline SVG. The name picks an outline, `path` works it
 * out again when the name changes, and the template sets it as the `d` of a single path. Shapes
 * are stroked in the surrounding text colour and never filled, so an icon follows its button's
 * colour. It is hidden from screen readers: a button that holds nothing else needs a label of its
 * own.
 */
import { Component, computed, input } from '@angular/core';

/** Outlines on a 24 × 24 grid. */
const icons = {
  back: 'm15 5-7 7 7 7',
  forward: 'm9 5 7 7-7 7',
  down: 'm6 9 6 6 6-6',
  up: 'm6 15 6-6 6 6',
  close: 'M6 6l12 12M18 6 6 18',
  closeCircle: 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18M9 9l6 6m0-6-6 6',
  alert: 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18m0 5v5m0 3v.1',
  help: 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18m0 13v.1M9.5 9.5a2.5 2.5 0 1 1 3.5 2.3c-.7.3-1 .8-1 1.7',
  plus: 'M12 5v14M5 12h14',
  minus: 'M5 12h14',
  plusCircle: 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18m0 5v8m-4-4h8',
  cart: 'M3 5h3l2.5 10.5h9.5L20.5 8H7M10 20v.1m7-.1v.1',
  check: 'm5 12 5 5L19 7',
  search: 'M10.5 4a6.5 6.5 0 1 0 0 13 6.5 6.5 0 0 0 0-13M15.5 15.5 20 20',
  settings: 'M4 8h9m5 0h2M4 16h2m5 0h9M15.5 5.5a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5m-7 8a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5',
  backspace: 'M9 5h11v14H9l-6-7zm3 5 4 4m0-4-4 4',
  download: 'M12 4v11m-5-5 5 5 5-5M5 20h14',
  undo: 'M9 6 4 11l5 5M4 11h10a5 5 0 0 1 0 10h-3',
  refresh: 'M19 12a7 7 0 1 1-2.1-5M19 4v4h-4',
  headset: 'M4 13a8 8 0 0 1 16 0M4 13v4h3v-5H4m16 1v4h-3v-5h3m0 5a5 5 0 0 1-5 3h-2',
  bell: 'M6 9a6 6 0 0 1 12 0c0 6 2 7 2 7H4s2-1 2-7m4 11h4',
  speaker: 'M4 10v4h4l6 4V6l-6 4zM18 9a4 4 0 0 1 0 6',
  home: 'm4 11 8-7 8 7v9h-5v-6H9v6H4z',
  user: 'M12 12a4 4 0 1 0 0-8 4 4 0 0 0 0 8m-8 8c0-4 4-6 8-6s8 2 8 6',
  contacts: 'M9 11a3.5 3.5 0 1 0 0-7 3.5 3.5 0 0 0 0 7m-6 8c0-3.5 3-5 6-5s6 1.5 6 5m0-15a3.5 3.5 0 0 1 0 7m3 3.5c2 .8 3 2.3 3 4.5',
  yen: 'm6 4 6 8 6-8m-6 8v8m-5-7h10m-10 3.5h10',
  trash: 'M5 7h14M10 7V4.5h4V7M7 7l1 13h8l1-13m-6.5 4v5.5m3-5.5v5.5',
  send: 'M20.5 3.5 3 10.5l6.5 3.5 3.5 6.5zM9.5 14l5-5',
  more: 'M5 11a1 1 0 1 0 0 2 1 1 0 0 0 0-2m7 0a1 1 0 1 0 0 2 1 1 0 0 0 0-2m7 0a1 1 0 1 0 0 2 1 1 0 0 0 0-2',
  chat: 'M12 4c-5 0-9 3.2-9 7.3 0 2.3 1.3 4.4 3.3 5.7L6 20.5l3.6-2c.8.2 1.6.2 2.4.2 5 0 9-3.2 9-7.4S17 4 12 4M8 11.5v.1m4-.1v.1m4-.1v.1',
  personAdd: 'M10 11a3.5 3.5 0 1 0 0-7 3.5 3.5 0 0 0 0 7m-7 9c0-3.6 3-5.4 7-5.4s7 1.8 7 5.4M18 8v6m-3-3h6',
  smile: 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18M9 9.5v.1m6-.1v.1M8 14c1 1.6 2.4 2.4 4 2.4s3-.8 4-2.4',
  copy: 'M8 8h12v12H8zM16 8V4H4v12h4',
};

/**
 * Taken from the table's keys, so a new outline extends the type by itself, and a name without an
 * outline is a type error.
 */
export type IconName = keyof typeof icons;

/**
 * The stroke is measured in grid units and grows with the icon: 1.7 comes to about 1.6px at 22px,
 * and to 3.4px at 48px. The round caps turn segments of 0.1, as in `alert` or `cart`, into visible
 * dots.
 */
@Component({
  selector: 'cc-icon',
  template: '<svg viewBox="0 0 24 24" aria-hidden="true"><path [attr.d]="path()" /></svg>',
  host: { '[style.width.px]': 'size()', '[style.height.px]': 'size()' },
  styles: `
    :host {
      display: inline-grid;
      flex: none;
      width: 22px;
      height: 22px;
    }
    svg {
      width: 100%;
      height: 100%;
      fill: none;
      stroke: currentColor;
      stroke-width: 1.7;
      stroke-linecap: round;
      stroke-linejoin: round;
    }
  `,
})
export class IconComponent {
  readonly name = input.required<IconName>();
  /**
   * Pixels, as a number or as plain attribute text. Left out, no inline style is set and the 22px
   * of the stylesheet hold.
   */
  readonly size = input<number | string>();
  protected readonly path = computed(() => icons[this.name()]);
}
