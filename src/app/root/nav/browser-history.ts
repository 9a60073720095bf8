import type { NavPage } from '../../core/nav/nav-request';
import { addressOf } from '../../core/nav/page-address';
import { isPageName, mainPages, standAlone } from '../../core/nav/page-table';

/** The pages that "back" leads through, the one shown last. Null stands where only an address is known. */
type Way = readonly (NavPage | null)[];

/** What the browser keeps of an entry, also over a reload. */
interface Entry {
  number: number;
  way: Way;
}

const UNLOADS_WITHIN = 5000;

const text = (page: NavPage | null) => JSON.stringify(page && [page.page, page.params ?? {}]);

const isReadable = (page: NavPage | null) => page === null || (isPageName(page?.page) && page.params !== null);

/** How many pages two ways have in common, from the lowest on. */
export function shared(way: Way, other: Way): number {
  const parting = way.findIndex((page, index) => index >= other.length || text(page) !== text(other[index]));
  return parting < 0 ? way.length : parting;
}

/**
 * The browser's entries are the pages of the stack, one for each. They are written when the stack is decided, before
 * the page has slid in; and where the browser goes by itself, the stack follows.
 *
 * Beneath them lies one more, the way out. Without it the back button would leave the app instead of closing a window,
 * or when it is pressed right behind the page's own. Only a first page on which nothing has happened yet has none.
 */
export class BrowserHistory {
  private way: Way;
  /** The entry of the page that is shown, and the one where the browser stands. */
  private shown: number;
  private place: number;
  /** An address has been entered that nobody has followed. */
  private entered = false;
  /** The page is being loaded anew, or left: the browser goes by the entry as it stood then. */
  private unloads = false;
  private arrived?: () => void;

  constructor(moved: (history: BrowserHistory) => void) {
    const { number, way } = this.state ?? { number: (this.ours.index ?? history.length - 1) + 1, way: [null] };
    const top = way[way.length - 1];
    // A browser that is told to load anew just as a page is written may keep its address with the entry of the one before.
    this.way = top && addressOf(top.page, top.params) !== location.hash ? [null] : way;
    this.place = this.shown = number;
    this.save('replaceState');
    addEventListener('popstate', () => {
      const { state } = this;
      this.entered = state === null;
      this.place = state?.number ?? this.place + 1;
      if (!state) this.enter();
      // Whoever goes elsewhere meanwhile calls it off. The app's own steps lead nobody on.
      if (!this.arrived) this.unloads = false;
      if (!this.arrived || this.asks) moved(this);
      this.arrived?.();
    });
    let stays: ReturnType<typeof setTimeout>;
    addEventListener('beforeunload', () => {
      this.unloads = true;
      clearTimeout(stays);
      // It may stay after all, as for a download or another app. Then the address follows what has opened since.
      stays = setTimeout(() => {
        this.unloads = false;
        moved(this);
      }, UNLOADS_WITHIN);
    });
    // What is tapped leads on from here at once.
    addEventListener('click', () => (this.unloads = false), true);
    for (const kind of ['ActionSheet', 'Alert', 'Modal', 'Popover']) document.addEventListener(`ion${kind}WillPresent`, () => this.cover());
  }

  /** The browser has moved, and the stack hasn't followed. */
  get asks(): boolean {
    return this.entered || this.place !== this.shown;
  }

  get back(): boolean {
    return !this.entered && this.place < this.shown;
  }

  /** Back from the lowest page. */
  get out(): boolean {
    return this.back && this.asked.length === 1;
  }

  /** The stack as it belongs to where the browser stands. Null when only an address is known, or not what lies beneath. */
  get pages(): NavPage[] | null {
    const pages = this.asked.slice(this.asked.length > 1 ? 1 : 0);
    return pages.every((page) => page !== null) && standAlone.includes(pages[0].page) ? pages.map((page) => ({ ...page })) : null;
  }

  /** The stack follows the browser. */
  follow(): void {
    this.way = this.asked;
    this.shown = this.place;
    this.entered = false;
    this.save('replaceState');
  }

  /** The browser returns to the page that is shown. */
  async stay(): Promise<void> {
    this.entered = false;
    if (!this.unloads) await this.go(this.shown);
  }

  /** These pages are on their way, and "back" may call them off. */
  expect(pages: readonly NavPage[]): void {
    if (!this.isFirst(pages)) this.cover();
  }

  async write(pages: readonly NavPage[]): Promise<void> {
    // An address that was entered meanwhile is followed next.
    if (this.entered || this.unloads || pages.length === 0) return;
    const { way } = this;
    const wanted = this.isFirst(pages) ? pages : [way.length > 1 ? way[0] : { page: mainPages[0] }, ...pages];
    const kept = shared(wanted, way);
    this.way = way.slice(0, Math.min(kept + 1, wanted.length));
    await this.go(this.shown - way.length + this.way.length);
    // The member was quicker.
    if (this.asks) return;
    wanted.slice(kept).forEach((page, index) => this.put(page, index === 0 && kept < way.length));
  }

  /** An entered address takes the place of whatever lay ahead, be it the page that is still shown. */
  private enter(): void {
    const gone = Math.min(Math.max(this.shown - this.place + 1, 0), this.way.length - 1);
    this.way = this.way.slice(0, this.way.length - gone);
    this.shown -= gone;
    history.replaceState({ number: this.place, way: [null] } satisfies Entry, '');
  }

  private isFirst(pages: readonly NavPage[]): boolean {
    return this.way.length === 1 && pages.length === 1 && mainPages.indexOf(pages[0].page) < 1;
  }

  private cover(): void {
    if (this.way.length === 1 && !this.asks) this.put(this.way[0], false);
  }

  private put(page: NavPage | null, instead: boolean): void {
    // As it is now: a page may come to show something else.
    this.way = [...(instead ? this.way.slice(0, -1) : this.way), page && { ...page }];
    if (!instead) this.place++;
    this.shown = this.place;
    this.save(instead ? 'replaceState' : 'pushState', page && addressOf(page.page, page.params));
  }

  private save(how: 'pushState' | 'replaceState', address?: string | null): void {
    history[how]({ number: this.place, way: this.way } satisfies Entry, '', address);
  }

  /**
   * What "back" leads through from where the browser stands. An entry knows its own page best: those beneath it may have
   * been written anew since. An address that was entered begins anew.
   */
  private get asked(): Way {
    const steps = this.place - this.shown;
    const left = this.way.length + steps;
    const own = Math.max(steps, 1);
    return this.entered || left < 1 ? [null] : [...this.way.slice(0, left - own), ...(this.state?.way ?? [null]).slice(-own)];
  }

  /** Null for what this version can't read: a former or later one may have written it, another script, or the browser. */
  private get state(): Entry | null {
    const { number, way } = (history.state ?? {}) as Partial<Entry>;
    const readable = Number.isInteger(number) && Array.isArray(way) && way.length > 0 && way.every(isReadable);
    return readable ? (history.state as Entry) : null;
  }

  private async go(place: number): Promise<void> {
    this.shown = place;
    const from = this.place;
    if (from === place) return;
    const moved = this.isOurs(place) && (await this.moved(place));
    this.arrived = undefined;
    const page = this.way[this.way.length - 1];
    // A browser that was told to load anew just as an entry was written may have lost it: the way there leads past its place.
    const lost = !this.entered && place !== this.place && from < place === place < this.place;
    // Whoever went forward while the app was starting finds an entry that was written anew since.
    if (moved && !lost && (this.asks || text(this.state!.way.at(-1)!) === text(page))) return;
    this.place = place;
    this.save('replaceState', page && addressOf(page.page, page.params));
  }

  private moved(place: number): Promise<boolean> {
    return new Promise((resolve) => {
      this.arrived = () => resolve(true);
      history.go(place - this.place);
      // A browser that refuses to move doesn't say so; a cheap phone's moves after half a second.
      setTimeout(() => resolve(false), 3000);
    });
  }

  /** With fifty entries, browsers drop those that were written before the first touch: behind them lie other sites. */
  private isOurs(place: number): boolean {
    const { index, entries } = this.ours;
    return index === undefined || index + place - this.place in entries!;
  }

  /** The app's entries, and where among them the browser stands. Older ones can't tell. */
  private get ours(): { index?: number; entries?: NavigationHistoryEntry[] } {
    const { navigation } = window as Partial<Window>;
    return { index: navigation?.currentEntry?.index, entries: navigation?.entries() };
  }
}
