import { Deed } from '#core/tasks/deeds';
import type { Player } from '../Player.ts';

export { Deed };

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Hears what players do. Numbers above those of `Deed` are free for what only one feature counts. */
    deeds?: (player: Player, kind: number, count: number) => void;
  }
}

/** Tells all who count it what a player has done. */
export function deed(player: Player, kind: Deed | number, count = 1): void {
  for (const told of player.game.contributions('deeds')) told(player, kind, count);
}
