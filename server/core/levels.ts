import { growthCurve } from '#core/data/growthCurve';
import { MaxLevel } from '#core/tables/MaxLevel';
import type { Player } from '../Player.ts';
import { role, tellAttributes } from './records.ts';

/** All experience with which a level begins. */
export function experienceOf(level: number): number {
  return growthCurve('experience', level - 1);
}

/** Raises the player as far as the experience goes. */
export function riseLevel(player: Player): void {
  const { gp, grade: before } = role(player);
  let grade = before;
  while (grade < MaxLevel.PLAYER_NORMAL_MAX_LEVEL && gp >= experienceOf(grade + 1)) grade++;
  if (grade === before) return;
  role.change(player, { grade });
  tellAttributes(player);
}
