/** Whoever asks for the same again and again hasn't seen yet that it has happened. */
export class Impatience {
  private last = -Infinity;

  /** Whoever has waited for so many milliseconds means it. */
  constructor(private readonly patience: number) {}

  begins(): void {
    this.last = performance.now();
  }

  goesOn(): boolean {
    const goesOn = performance.now() - this.last < this.patience;
    if (goesOn) this.begins();
    return goesOn;
  }
}
