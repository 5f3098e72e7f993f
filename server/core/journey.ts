import { CHAPTERS } from '#core/tasks/sample/chapters';
import type { Player } from '../Player.ts';
import { role } from './records.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** What the cards of a player's journey tell, by their topics. */
    journeyCards?: Record<string, (player: Player) => object>;
  }
}

/** How much of the road lies behind a player: 0 at its beginning, 1 at its end. */
export function journey(player: Player): number {
  return Math.min(1, (role(player).chapter - 1) / (CHAPTERS - 1));
}
