interface Entry {
  entry: number;
}

/**
 * Keeps the browser's address and its two buttons in step with the page stack: a page opened on top of another has an
 * entry of its own. Entries are numbered, so that it is known how far the browser has moved.
 */
export class BrowserHistory {
  /** The entry of the page that is shown. */
  private entry = (history.state as Entry | null)?.entry ?? 0;
  private arrived?: () => void;

  /** `moved` hears of every step that isn't ours. */
  constructor(moved: (history: BrowserHistory) => void) {
    history.replaceState({ entry: this.entry }, '');
    addEventListener('popstate', () => (this.arrived ?? moved)(this));
  }

  /** How far the browser stands from the page that is shown, below 0 when it went back. */
  get distance(): number {
    return this.position - this.entry;
  }

  /** The page to be shown is that of the place where the browser stands. */
  follow(): void {
    this.entry = this.position;
    history.replaceState({ entry: this.entry }, '');
  }

  push(address: string): void {
    history.pushState({ entry: ++this.entry }, '', address);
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
    if (this.distance !== 0 || location.hash !== address) history.replaceState({ entry: this.entry }, '', address);
  }

  /** An address typed by hand has no number yet: it stands behind the page that was shown. */
  private get position(): number {
    return (history.state as Entry | null)?.entry ?? this.entry + 1;
  }

  private async go(steps: number): Promise<void> {
    await new Promise<void>((resolve) => {
      this.arrived = resolve;
      history.go(steps);
      // A browser that refuses to move doesn't say so.
      setTimeout(resolve, 500);
    });
    this.arrived = undefined;
  }
}
