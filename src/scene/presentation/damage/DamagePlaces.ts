import { now } from '#engine';

/** Milliseconds after which older ones have risen out of the way, and pixels that they rise in one. */
const TIME = 450;
const RISE = 0.1;
/** Their outlines may touch. */
const OVERLAP = 0.8;
/** Nobody reads more numbers at once. */
const CROWD = 5;
/** Half of somebody's head, where nothing is known of it. */
const HEAD = 26;

/** Where a number may stand: above the head at first, then at both sides of it; so many of its own heights lower. */
const STEPS: readonly (readonly [side: number, down: number])[] = [
  [0, 0],
  [-1, 0.9],
  [1, 0.9],
  [0, -0.9],
  [-1, 1.8],
  [1, 1.8],
  [-1, 0],
  [1, 0],
  [-1, 2.7],
  [1, 2.7],
  [0, -1.8],
];

export interface Room {
  width: number;
  height: number;
}

interface Shown extends Room {
  x: number;
  y: number;
  time: number;
}

/** Spreads the numbers of a crowd, so that each can be read and still belongs to its victim, whose face stays free. */
export class DamagePlaces {
  private shown: Shown[] = [];

  /**
   * How far off its place above the head the next number should stand; `head` is half as wide as that. A quiet one has no
   * place in a crowd of others.
   */
  next(
    x: number,
    y: number,
    { width, height }: Room,
    head = HEAD,
    isQuiet = false,
  ): readonly [x: number, y: number] | undefined {
    const time = now();
    this.shown = this.shown.filter((one) => time - one.time < TIME);
    if (isQuiet && this.shown.length >= CROWD) return undefined;
    const places = STEPS.map(([side, down]) => [side * (head + width / 2), (down - 0.5) * height] as const);
    const isFree = ([dx, dy]: readonly [number, number]) =>
      this.shown.every(
        (one) =>
          Math.abs(one.x - x - dx) >= ((one.width + width) / 2) * OVERLAP ||
          Math.abs(one.y - RISE * (time - one.time) - y - dy) >= ((one.height + height) / 2) * OVERLAP,
      );
    // Where all is full, the newest lies on top.
    const place = places.find(isFree) ?? (isQuiet ? undefined : places[this.shown.length % places.length]);
    if (!place) return undefined;
    this.shown.push({ x: x + place[0], y: y + place[1], width, height, time });
    return place;
  }
}
