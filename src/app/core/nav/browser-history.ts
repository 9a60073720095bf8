/** Keeps the browser's address and its back button in step with the page stack. */
export class BrowserHistory {
  /** Entries of ours below the present one. */
  private depth = 0;
  private rewound?: () => void;

  constructor(goTo: (address: string) => void) {
    addEventListener('popstate', (event) => {
      if (this.rewound) {
        this.rewound();
        return;
      }
      this.depth = (event.state as { depth?: number } | null)?.depth ?? 0;
      goTo(location.hash);
    });
  }

  push(address: string): void {
    history.pushState({ depth: ++this.depth }, '', address);
  }

  /** Goes back over the entries of the pages that were removed and shows the address of the one that is left. */
  async back(steps: number, address: string): Promise<void> {
    const known = Math.min(steps, this.depth);
    if (known > 0) {
      await new Promise<void>((resolve) => {
        this.rewound = resolve;
        history.go(-known);
      });
      this.rewound = undefined;
      this.depth -= known;
    }
    if (location.hash !== address) history.replaceState({ depth: this.depth }, '', address);
  }

  /** The stack was replaced: nothing of the old one is left to go back to. */
  replace(address: string): Promise<void> {
    return this.back(this.depth, address);
  }
}
