/** The percentage on the way to the game: where it stands, and up to where it may run until the next file. */
export class LoadProgress {
  total = 0;
  shown = 0;
  /** How much of the current item has come, from 0 to 1; 1 where nobody knows. */
  share = 1;
  /** Where the current item's way begins. */
  private start = 0;

  reset(): void {
    this.total = this.shown = this.start = 0;
    this.share = 1;
  }

  /**
   * The next item begins. It gets its part of the way that is left by its weight among all that are to come, with it.
   * These may have grown since the last one.
   */
  next(weight: number, toCome: number): void {
    this.start = this.total;
    this.total += ((FULL - this.total) * weight) / toCome;
    this.share = 1;
  }

  end(): void {
    this.total = this.shown = FULL;
  }

  /** Follows what has come, ever slower, so that it never seems to stand. */
  advance(milliseconds: number): void {
    const target = this.start + (this.total - this.start) * this.share;
    this.shown += Math.max(0, target - this.shown) * (1 - Math.exp(-milliseconds / FOLLOW_MS));
  }
}

const FULL = 100;
const FOLLOW_MS = 300;
