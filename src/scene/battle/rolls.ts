import { freeRolls } from '#core/seededRandom';

/**
 * The rolls of every fight: hits, skill choice, drops, safe places, robots. With the same seed the same fight is fought
 * again.
 */
export const rolls = freeRolls();
