import { afterEach, expect } from 'vitest';
import { reseed, seededRandom } from '#core/seededRandom';
import { flaws } from '#server/flaws';
import './ownLines.ts';

/** Runs before each test file. What the game tells its developers on the way fills no test's report. */
console.debug = () => {};

// The same luck for each file, wherever and after whatever it runs. `LUCK=2` tries another.
const rolls = seededRandom(Number(process.env.LUCK ?? 1));
Math.random = () => rolls.roll();
reseed();

// What players may go on without, whoever writes it must see, also where the server catches what a request throws.
const reported: string[] = [];
flaws.report = (what, cause) => {
  reported.push(what);
  throw new Error(what, { cause });
};
afterEach(() => expect(reported.splice(0)).toEqual([]));
