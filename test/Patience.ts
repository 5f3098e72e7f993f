import { busy } from './busy.ts';

/** Whatever has not come by then never will: some servers stay silent. */
const PATIENCE = 5000;
const STEP = 100;

/**
 * How long a test waits for what comes with code, art or answers. A machine in the cloud may stand still for a minute,
 * and nobody has waited meanwhile: so each look counts a moment at most.
 */
export class Patience {
  private left = PATIENCE * busy();
  private last = performance.now();

  get isOver(): boolean {
    const now = performance.now();
    this.left -= Math.min(now - this.last, STEP);
    this.last = now;
    return this.left <= 0;
  }

  /** Waits for something, but no longer than that. */
  static async for(something: Promise<unknown>): Promise<void> {
    const patience = new Patience();
    let timer: NodeJS.Timeout | undefined;
    const late = new Promise<void>((done) => {
      timer = setInterval(() => patience.isOver && done(), STEP);
    });
    await Promise.race([something, late]);
    clearInterval(timer);
  }
}
