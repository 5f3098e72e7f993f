import { valueAt } from '#content/powers';
import { CHAPTERS } from '#core/tasks/sample/chapters';
import type { Player } from '../Player.ts';
import { role } from './records.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** What the cards of a player's journey tell, by their topics; nothing where there is nothing to tell. */
    journeyCards?: Record<string, (player: Player) => object | undefined>;
  }
}

/** How much of the road lies behind a player: 0 at its beginning, 1 at its end. */
export function journey(player: Player): number {
  return Math.min(1, (role(player).chapter - 1) / (CHAPTERS - 1));
}

/**
 * The share of all grades that players have raised when they come to a chapter, as in the simulated hour: quickly at
 * first, then slowly for the many things there are, and at the end of the road there is still something to raise.
 */
const RAISED = [
  [1, 0],
  [10, 0.084],
  [60, 0.066],
  [100, 0.083],
  [CHAPTERS, 0.28],
] as const;

/** Of roles that shall begin with more raised than others, or with nothing. */
const wishedShares = new WeakMap<Player, number>();
export const wishRaised = (player: Player, share: number): void => void wishedShares.set(player, share);

export const raisedShare = (player: Player): number =>
  wishedShares.get(player) ?? valueAt(RAISED, Math.min(role(player).chapter, CHAPTERS));

/** The same for things that give much for little: players raise them first, and so have come further with them. */
export const eagerShare = (player: Player): number => Math.min(1, 1.8 * raisedShare(player));
