/** Milliseconds of the server's time that a client may take at once, and then the share that he has of all time. */
const AT_ONCE = 1000;
const SHARE = 0.2;

/**
 * What a client wants done, one thing after the other. Others have their turn in between, and whoever asks for much that
 * costs much waits for it, so that nobody holds up all the others.
 */
export class Line {
  private readonly waiting: (() => void)[] = [];
  private isGoing = false;
  /** When the time that was taken will be the client's share. */
  private even = 0;

  /** `empty` runs each time that nothing waits any more. */
  constructor(private readonly empty: () => void) {}

  add(work: () => void): void {
    this.waiting.push(work);
    this.goOn();
  }

  get length(): number {
    return this.waiting.length;
  }

  private goOn(): void {
    if (this.isGoing || !this.waiting.length) return;
    this.isGoing = true;
    const wait = this.even - performance.now() - AT_ONCE / SHARE;
    if (wait > 0) setTimeout(() => this.take(), wait);
    else setImmediate(() => this.take());
  }

  private take(): void {
    const began = performance.now();
    try {
      this.waiting.shift()?.();
    } catch (error) {
      console.error('A message failed:', error);
    }
    this.even = Math.max(this.even, began) + (performance.now() - began) / SHARE;
    this.isGoing = false;
    if (this.waiting.length) this.goOn();
    else this.empty();
  }
}
