import { afterEach } from 'vitest';
import { seededRandom } from '#core/seededRandom';
import { expectApart } from '../keepApart.ts';

/** The same luck in every run, so that a fault that was found is found again. `LUCK=2` plays with another. */
const rolls = seededRandom(Number(process.env.LUCK ?? 1));
Math.random = () => rolls.roll();

afterEach(expectApart);
