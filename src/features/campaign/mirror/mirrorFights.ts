import { contributedTable } from '#core/contributions';

/** What follows a fight against the mirror image of another player. */
export interface MirrorFight {
  /** One side has fallen. Whoever walks away has lost. */
  over: (won: boolean) => void;
  /** How much harder the player strikes there, in thousandths. */
  strength?: () => number;
  /** What the victor reads, a moment later. */
  wonText?: () => string;
}

declare module '#core/contributions' {
  interface Feature {
    /** By the kinds of `RobotVO`. The fight begins with `App.campaign.addRobot(copy, kind)`. */
    mirrorFights?: Record<number, MirrorFight>;
  }
}

export const mirrorFight = (kind: number): MirrorFight | undefined => contributedTable('mirrorFights')[kind];
