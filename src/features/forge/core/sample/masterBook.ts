import { growthBook } from '#server/core/growthBook';
import { forgeMasters, phaseField } from '../masters.ts';
import { forge, forgeStanding } from './forge.ts';

/** Phases cost nothing, so a role that starts further on has taken all that it has reached. */
export const ALL_REACHED = 1;

/** What the masters of the forge have rewarded. The ways that they watch call its `grown` after their own. */
export const masterBook = growthBook(forgeMasters, {
  state: forgeStanding,
  write: (player, phases) =>
    forge.change(
      player,
      Object.fromEntries(
        Object.entries(phases).map(([master, phase]) => [phaseField(Number(master)), phase]),
      ),
    ),
});
