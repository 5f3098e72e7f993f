/** Rolls that begin anew with their seed. */
export interface Rolls {
  /** Where the sequence stands: whoever sets it hears the same rolls again. A whole number of 32 bits. */
  seed: number;
  /** The next number from 0 up to, but not including, the given one. */
  roll(below?: number): number;
  /** A number between two others. */
  between(low: number, high: number): number;
  /** One of so many places, from 0 on. */
  index(count: number): number;
  /** True with the given chance in percent. */
  chance(percent: number): boolean;
}

const STEP = 0x6d2b79f5;
const RANGE = 2 ** 32;

/**
 * Random numbers that a seed repeats, on every machine:
 *
 *     const rolls = seededRandom(7);
 *     if (rolls.chance(50)) drop(goods[rolls.index(goods.length)]);
 */
export function seededRandom(seed: number): Rolls {
  let state = seed >>> 0;
  const rolls: Rolls = {
    get seed() {
      return state;
    },
    set seed(value) {
      state = value >>> 0;
    },
    roll(below = 1) {
      state = (state + STEP) >>> 0;
      let mixed = Math.imul(state ^ (state >>> 15), state | 1);
      mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
      return (((mixed ^ (mixed >>> 14)) >>> 0) / RANGE) * below;
    },
    between: (low, high) => (high > low ? low + rolls.roll(high - low) : low),
    index: (count) => Math.floor(rolls.roll(count)),
    chance: (percent) => rolls.roll(100) < percent,
  };
  return rolls;
}

const free: Rolls[] = [];
/** Where all of them begin, once `reseed` was called. */
let common: number | undefined;

/** Rolls that begin anywhere. They live as long as their module, so a test that wants them to repeat calls `reseed`. */
export function freeRolls(): Rolls {
  const rolls = seededRandom(common ?? Math.random() * RANGE);
  free.push(rolls);
  return rolls;
}

/**
 * Lets all `freeRolls` begin anew, from what `Math.random` says now. Those of modules that load later begin there, too:
 * it is the same luck, whatever was loaded before.
 */
export function reseed(): void {
  common = Math.random() * RANGE;
  for (const rolls of free) rolls.seed = common;
}
