import { reseed, seededRandom } from '#core/seededRandom';

/** Runs before each test file. What the game tells its developers on the way fills no test's report. */
console.debug = () => {};

// The same luck for each file, wherever and after whatever it runs.
const rolls = seededRandom(1);
Math.random = () => rolls.roll();
reseed();
