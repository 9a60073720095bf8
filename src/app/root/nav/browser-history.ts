interface Entry {
  entry: number;
  /** Stands for what lies over the first page, so that the back button has something to close. */
  cover?: boolean;
}

/**
 * Keeps the browser's address and its two buttons in step with the page stack: a page opened on top of another has an
 * entry of its own. Entries are numbered, so that it is known how far the browser has moved.
 */
export class BrowserHistory {
  /** The entry of the page that is shown. */
  private entry = this.state?.entry ?? 0;
  /** The browser went back on the first page: from what lay over it, or to leave the app. */
  leaving = false;
  private covered = this.state?.cover === true;
  private arrived?: () => void;

  /** `moved` hears of every step that isn't ours. */
  constructor(moved: (history: BrowserHistory) => void) {
    this.mark();
    addEventListener('popstate', () => {
      const covered = this.state?.cover === true;
      this.leaving = this.covered && !covered && this.distance === 0;
      this.covered = covered;
      (this.arrived ?? moved)(this);
    });
    for (const kind of ['ActionSheet', 'Alert', 'Modal', 'Popover']) document.addEventListener(`ion${kind}WillPresent`, () => this.cover());
  }

  /** Beneath the first page is no entry of ours: without one more, the back button would leave the app, not close a window. */
  cover(): void {
    if (this.entry !== 0 || this.distance !== 0 || this.covered) return;
    history.pushState({ entry: 0, cover: true } satisfies Entry, '');
    this.covered = true;
    this.leaving = false;
  }

  /** How far the browser stands from the page that is shown, below 0 when it went back. */
  get distance(): number {
    return this.position - this.entry;
  }

  /** The page to be shown is that of the place where the browser stands. */
  follow(): void {
    this.entry = this.position;
    this.mark();
  }

  push(address: string): void {
    history.pushState({ entry: ++this.entry } satisfies Entry, '', address);
    this.covered = false;
  }

  /** Back over the entries of removed pages. What an address brought along beneath its own page has none. */
  async back(pages: number, address: string): Promise<void> {
    this.entry = Math.max(this.entry - pages, 0);
    // An address that has been typed meanwhile is about to be followed.
    if (history.state) await this.stay(address);
  }

  /** The browser returns to the page that is shown. */
  async stay(address: string): Promise<void> {
    if (this.distance !== 0) await this.go(-this.distance);
    if (this.distance !== 0 || location.hash !== address) this.mark(address);
  }

  /** An address typed by hand has no number yet: it stands behind the page that was shown. */
  private get position(): number {
    return this.state?.entry ?? this.entry + 1;
  }

  private get state(): Entry | null {
    return history.state as Entry | null;
  }

  private mark(address?: string): void {
    history.replaceState({ ...this.state, entry: this.entry } satisfies Entry, '', address);
  }

  private async go(steps: number): Promise<void> {
    await new Promise<void>((resolve) => {
      this.arrived = resolve;
      history.go(steps);
      // A browser that refuses to move doesn't say so; a cheap phone's moves after half a second.
      setTimeout(resolve, 3000);
    });
    this.arrived = undefined;
  }
}
