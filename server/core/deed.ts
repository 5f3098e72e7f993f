import { Deed } from '#core/tasks/deeds';
import type { Player } from '../Player.ts';

export { Deed };

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Hears what players do. Numbers above those of `Deed` are free for what only one feature counts. */
    deeds?: (player: Player, kind: number, count: number) => void;
  }
}

/** Whether somebody has beaten a boss: those of the chapters are some, too. */
export const isBossDeed = (kind: number): boolean => kind === Deed.BOSS || kind === Deed.CHAPTER_BOSS;

/** Tells all who count it what a player has done. */
export function deed(player: Player, kind: Deed | number, count = 1): void {
  for (const told of player.game.contributions('deeds')) told(player, kind, count);
}
