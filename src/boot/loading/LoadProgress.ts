/** The percentage on the way to the game: where it stands, and up to where it may run until the next file. */
export class LoadProgress {
  total = 0;
  shown = 0;
  /** Where the next item's way begins, and how long it is. */
  private base = 0;
  private step = 0;

  reset(): void {
    this.total = this.shown = 0;
  }

  /** A list of so many items begins. */
  begin(count: number): void {
    this.base = Math.min(this.total + FIRST_WAY, FULL);
    this.step = tenths((FULL - this.base) / (count + 1));
  }

  /** The next item begins; so many are left, with it. The list may have grown since the last one. */
  next(left: number): void {
    this.shown = this.total;
    this.base += this.step;
    this.total = this.base;
    this.step = tenths((FULL - this.base) / left);
  }

  end(): void {
    this.total = this.shown = FULL;
  }

  /** Follows the target, ever slower, so that it never seems to stand. */
  advance(milliseconds: number): void {
    this.shown += (this.total - this.shown) * (1 - Math.exp(-milliseconds / FOLLOW_MS));
  }
}

const FULL = 100;
const FIRST_WAY = 20;
const FOLLOW_MS = 300;

const tenths = (value: number) => Number(value.toFixed(1));
