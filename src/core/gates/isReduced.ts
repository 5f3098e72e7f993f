import { isopen } from './switches.ts';

const REDUCED = 6012;

/** Whether this client hides offers, events and where goods come from. */
export function isReduced(): boolean {
  return isopen(REDUCED);
}
