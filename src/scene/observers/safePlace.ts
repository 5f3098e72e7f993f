import { StaticData } from '#core/tables/StaticData';
import { GMath } from '#core/text/GMath';
import { rolls } from '../battle/rolls.ts';

interface Place {
  x: number;
  y: number;
}

/** How far beyond the closest distance a retreat leads. */
const BEYOND = 40;

/** A place a few steps away from a foe that has come too close. At the edge of the map it lies further inside. */
export function safePlace(from: Place, foe: Place, { w, h }: { w: number; h: number }): Place {
  const angle = isAtEdge(from, w, h)
    ? angleOf(w / 2 - foe.x, h / 2 - foe.y)
    : angleOf(from.x - foe.x, from.y - foe.y) + turn();
  const reach = StaticData.ROLE_SAFE_DIS + BEYOND;
  return { x: foe.x + GMath.sin(angle) * reach, y: foe.y + GMath.cos(angle) * reach };
}

function isAtEdge({ x, y }: Place, w: number, h: number): boolean {
  return Math.min(x, y, w - x, h - y) <= StaticData.ROLE_SAFE_MARGIN;
}

/** Degrees, from the way down the screen to its right. */
function angleOf(dx: number, dy: number): number {
  return (Math.atan2(dx, dy) * 180) / Math.PI;
}

function turn(): number {
  const { ROLE_SAFE_ANGLE: angles } = StaticData;
  return angles[Math.round(rolls.roll(angles.length - 1))];
}
