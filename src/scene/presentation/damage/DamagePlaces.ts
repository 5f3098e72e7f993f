import { now } from '#engine';

/** Numbers closer to each other than this would cover each other. */
const WIDTH = 26;
const HEIGHT = 40;
/** Older ones have risen out of the way. */
const TIME = 420;
/** Where the next ones of a crowd stand, off their own place: below those before, to the right and to the left. */
const STEPS: readonly (readonly [x: number, y: number])[] = [
  [0, 0],
  [13, 12],
  [-13, 22],
  [13, 32],
  [-13, 42],
];

interface Shown {
  x: number;
  y: number;
  time: number;
  /** How many came after it. */
  more: number;
}

/** Spreads numbers that come out of the same victim almost at once. */
export class DamagePlaces {
  private shown: Shown[] = [];

  /** How far off its place the next number should stand. */
  next(x: number, y: number): readonly [x: number, y: number] {
    const time = now();
    this.shown = this.shown.filter((one) => time - one.time < TIME);
    const first = this.shown.find((one) => Math.abs(one.x - x) < WIDTH && Math.abs(one.y - y) < HEIGHT);
    if (!first) {
      this.shown.push({ x, y, time, more: 0 });
      return STEPS[0];
    }
    first.time = time;
    return STEPS[++first.more % STEPS.length];
  }
}
