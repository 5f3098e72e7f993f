import { now } from '#engine';

/** What a number covers while it rests, in pixels. */
const WIDTH = 44;
const HEIGHT = 19;
/** Milliseconds after which older ones have risen out of the way, and pixels that they rise in one. */
const TIME = 450;
const RISE = 0.1;
/** Where a number may stand, off its own place: near at first. */
const STEPS: readonly (readonly [x: number, y: number])[] = [
  [0, 0],
  [6, 19],
  [-6, -19],
  [30, 8],
  [-30, 8],
  [-8, 38],
  [34, -14],
  [-34, -14],
  [36, 28],
  [-36, 28],
];

interface Shown {
  x: number;
  y: number;
  time: number;
}

/** Spreads the numbers of a crowd, so that each can be read and still belongs to its victim. */
export class DamagePlaces {
  private shown: Shown[] = [];

  /** How far off its place the next number should stand. */
  next(x: number, y: number): readonly [x: number, y: number] {
    const time = now();
    this.shown = this.shown.filter((one) => time - one.time < TIME);
    const isFree = ([dx, dy]: (typeof STEPS)[number]) =>
      this.shown.every(
        (one) =>
          Math.abs(one.x - x - dx) >= WIDTH || Math.abs(one.y - RISE * (time - one.time) - y - dy) >= HEIGHT,
      );
    // Where all is full, the newest lies on top.
    const step = STEPS.find(isFree) ?? STEPS[this.shown.length % STEPS.length];
    this.shown.push({ x: x + step[0], y: y + step[1], time });
    return step;
  }
}
