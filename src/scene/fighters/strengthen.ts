import type { BattleAttr } from '../battle/BattleAttr.ts';

/** People strike each other as hard as bosses, and would fall before anything is seen of it. */
export const LIVES = 2;

/** Gives somebody the life that he has in a fight against another one of his kind. Wounds stay, in proportion. */
export function strengthen(attr: BattleAttr): void {
  attr.maxhp *= LIVES;
  attr.lefthp *= LIVES;
}
