import { growthCurve } from '#core/data/growthCurve';
import { levelLimit } from '#core/player/levelLimit';
import { MaxLevel } from '#core/tables/MaxLevel';
import type { Player } from '../Player.ts';
import { rebirth, role, tellAttributes } from './records.ts';

/** All experience with which a level begins. Beyond the normal ones the count begins anew. */
export function experienceOf(level: number): number {
  const beyond = Math.max(0, level - MaxLevel.PLAYER_NORMAL_MAX_LEVEL);
  return growthCurve('experience', level - beyond - 1) + growthCurve('experience', beyond);
}

/** Raises the player as far as the experience goes. */
export function riseLevel(player: Player): void {
  const { gp, grade: before } = role(player);
  let grade = before;
  const limit = levelLimit(rebirth(player)[1]);
  while (grade < limit && gp >= experienceOf(grade + 1)) grade++;
  if (grade === before) return;
  role.change(player, { grade });
  tellAttributes(player);
}
