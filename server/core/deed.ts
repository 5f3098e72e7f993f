import type { Player } from '../Player.ts';

/** What players do, as tasks, goals and events count it: the `type` of a task's template. */
export const Deed = {
  /** A stage of a chapter. */
  STAGE: 1,
  /** Any boss beside those of the chapters. */
  BOSS: 2,
  KILL: 3,
  /** Better gear was put on. */
  WEAR: 4,
  SMELT: 5,
  /** An active skill was raised. */
  SKILL: 6,
  /** A big skill was cast. */
  BIG_SKILL: 7,
  CHAPTER_BOSS: 52,
} as const;
export type Deed = (typeof Deed)[keyof typeof Deed];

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
