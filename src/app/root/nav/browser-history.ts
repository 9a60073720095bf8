import type { NavPage } from '../../core/nav/nav-request';
import { addressOf } from '../../core/nav/page-address';
import { mainPages } from '../../core/nav/page-table';

/** The pages that "back" leads through, the first one lowest. Null stands where only the address is known yet. */
type Way = readonly (NavPage | null)[];

/** What the browser keeps of an entry, also over a reload. */
interface Entry {
  number: number;
  /** Ends with the entry's own page. */
  way: Way;
}

const home: NavPage = { page: mainPages[0] };

const text = (page: NavPage | null) => JSON.stringify(page && [page.page, page.params ?? {}]);

/** How many pages two ways have in common, from the lowest on. */
export function shared(way: Way, other: Way): number {
  const parting = way.findIndex((page, index) => index >= other.length || text(page) !== text(other[index]));
  return parting < 0 ? way.length : parting;
}

/**
 * The browser's entries are the pages of the stack, one for each. They are written when the stack is decided, before
 * the page has slid in; and where the browser goes by itself, the stack follows.
 *
 * Beneath them all lies one more, the way out. Without it the back button would leave the app instead of closing a
 * window, or when it is pressed right behind the page's own. Only a first page that nobody has touched stands there itself.
 */
export class BrowserHistory {
  private entries: Way;
  /** The number of the lowest entry that is ours. */
  private first: number;
  /** Where the browser stands, and where it stood for the page that is shown. */
  private place: number;
  private shown: number;
  /** An address has been entered that nobody has followed. */
  private entered = false;
  private arrived?: () => void;

  constructor(moved: (history: BrowserHistory) => void) {
    const { number, way } = this.state ?? { number: history.length, way: [null] };
    this.entries = way;
    this.first = number - way.length + 1;
    this.place = this.shown = number;
    this.follow();
    this.save('replaceState');
    addEventListener('popstate', () => {
      this.arrive();
      this.arrived?.();
      moved(this);
    });
    for (const kind of ['ActionSheet', 'Alert', 'Modal', 'Popover']) document.addEventListener(`ion${kind}WillPresent`, () => this.cover());
  }

  /** The browser has moved, and the stack hasn't followed. */
  get asks(): boolean {
    return this.entered || this.place !== this.shown;
  }

  get back(): boolean {
    return !this.entered && this.place < this.shown;
  }

  /** The way out: all pages lie behind the browser. */
  get out(): boolean {
    return this.back && this.place <= this.first;
  }

  /** The stack as it belongs to where the browser stands. Null when there is no more than an address. */
  get pages(): NavPage[] | null {
    const index = this.place - this.first;
    const pages = this.entries.slice(Math.min(index, 1), index + 1);
    return pages.every((page) => page !== null) ? pages : null;
  }

  /** The stack follows the browser. An address that was entered begins anew: what lay beneath becomes its way out. */
  follow(): void {
    const index = this.place - this.first;
    if (!this.entries[index]) {
      this.entries = this.entries.slice(Math.max(index - 1, 0), Math.max(index, 0)).concat(null);
      this.first = this.place - this.entries.length + 1;
    }
    this.shown = this.place;
    this.entered = false;
  }

  /** The browser returns to the page that is shown. */
  async stay(): Promise<void> {
    this.entered = false;
    await this.go(this.shown);
  }

  async write(pages: readonly NavPage[]): Promise<void> {
    // It is followed next.
    if (this.entered) return;
    const known = this.entries.slice(0, this.shown - this.first + 1);
    const alone = known.length === 1 && pages.length === 1 && mainPages.indexOf(pages[0].page) < 1;
    const way = alone ? pages : [known.length > 1 ? known[0] : home, ...pages];
    const kept = shared(way, known);
    await this.go(this.first + Math.min(kept, way.length - 1, known.length - 1));
    // The member was quicker.
    if (this.asks) return;
    way.forEach((page, index) => page && index >= kept && this.put(page, index === kept && index < known.length));
  }

  private cover(): void {
    const [page] = this.entries;
    if (page && !this.asks && this.place === this.first) this.put(page, false);
  }

  private arrive(): void {
    const { state } = this;
    this.place = state?.number ?? this.place + 1;
    const index = this.place - this.first;
    const known = this.entries.slice(0, Math.max(index, 0));
    if (!state) {
      this.entered = true;
      this.entries = [...known, null];
      this.first = this.place - known.length;
      this.save('replaceState');
    } else if (index >= 0) {
      // What lies beneath may have been written anew; what lies ahead, only the browser may know.
      this.entries = [...known, ...state.way.slice(known.length - index - 1), ...this.entries.slice(index + 1)];
    }
  }

  private put(page: NavPage, instead: boolean): void {
    if (!instead) this.place++;
    const index = this.place - this.first;
    this.entries = [...this.entries.slice(0, index), page, ...(instead ? this.entries.slice(index + 1) : [])];
    this.shown = this.place;
    this.save(instead ? 'replaceState' : 'pushState', addressOf(page.page, page.params));
  }

  private save(how: 'pushState' | 'replaceState', address?: string): void {
    const way = this.entries.slice(0, this.place - this.first + 1);
    history[how]({ number: this.place, way } satisfies Entry, '', address);
  }

  private get state(): Entry | null {
    return history.state as Entry | null;
  }

  private async go(place: number): Promise<void> {
    this.shown = place;
    if (this.place === place) return;
    await new Promise<void>((resolve) => {
      this.arrived = resolve;
      history.go(place - this.place);
      // A browser that refuses to move doesn't say so; a cheap phone's moves after half a second.
      setTimeout(resolve, 3000);
    });
    this.arrived = undefined;
  }
}
