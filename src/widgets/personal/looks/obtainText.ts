import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { EVENTS } from './lookKinds.ts';

/** The ways to a look that name a number: VIP grade, level, chapter, rebirth, titles, days, recharge. */
const counted = {
  1: 'gameset03',
  2: 'gameset04',
  3: 'gameset05',
  4: 'gameset06',
  5: 'gameset07',
  6: 'gameset08',
  7: 'gameset09',
} as const;

const SHOP = 9;

/** How a look is obtained; empty when nobody says. */
export function obtainText({ p1, p2 }: UpgradeTemp): string {
  const way = Number(p1);
  if (way === EVENTS) return Language.getString('gameset10');
  if (way === SHOP) return Language.getString('gameset15');
  const key = counted[way as keyof typeof counted];
  return key ? Language.getString(key, p2 ?? 0) : '';
}
