import { MaxLevel } from '#core/tables/MaxLevel';
import { getCurrentUpgradeExp, getNextUpgradeExp, getNextUpgradeExp2 } from '#scene/formulas/growth';

/** Nearly there already counts as there. */
const EDGE = 10;

/** How far the experience has filled the way to the next level, in percent. */
export function experiencePercent(level: number, experience: number): number {
  const top = MaxLevel.PLAYER_NORMAL_MAX_LEVEL;
  if (level < top) return share(experience, getCurrentUpgradeExp(level), getNextUpgradeExp(level));
  const beyond = level - top;
  const gained = experience - getCurrentUpgradeExp(top);
  return share(gained, getNextUpgradeExp2(beyond), getNextUpgradeExp2(beyond + 1));
}

function share(have: number, from: number, to: number): number {
  const room = to - from - EDGE;
  return room > 0 ? Math.min(Math.max((100 * (have - from)) / room, 0), 100) : 100;
}
