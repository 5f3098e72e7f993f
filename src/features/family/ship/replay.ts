import { Language } from '#core/text/Language';
import type { BattleshipAtkVo, BattleshipInfoVo } from './BattleshipManager.ts';

/** What a replay says and reckons of each hit. */

/** A hit in words, before it counts: `side` is the one that is hit, and `isOwn` tells who has fired. */
export function stepText({ atk, dieUid }: BattleshipAtkVo, side: BattleshipInfoVo, isOwn: boolean): string {
  const { curhd, curhp } = side;
  const isShielded = curhd > 0;
  const breaks = atk >= curhd;
  const sinks = breaks && atk - curhd > curhp;
  const dead = dieUid.length - (breaks ? 1 : 0);
  const texts = [
    isShielded && Language.getString('battleship15', Math.trunc(Math.min(atk, curhd))),
    isShielded && breaks && Language.getString('battleship16'),
    !isShielded && Language.getString('battleship17', Math.trunc(Math.min(atk, curhp))),
    !sinks && dead > 0 && Language.getString('battleship18', dead),
    sinks && Language.getString('battleship19'),
  ].map((text) => text || '');
  const [a, b, c, d, e] = texts;
  if (isOwn) return Language.getString(isShielded ? 'battleship11' : 'battleship12', a, b, c, d, e);
  return Language.getString(isShielded ? 'battleship13' : 'battleship14', a, b, c, d, e);
}

/** Takes a hit from shield and hull. Answers whether it has broken the shield. */
export function hitBy(side: BattleshipInfoVo, damage: number): boolean {
  if (side.curhd > damage) {
    side.curhd -= damage;
    return false;
  }
  const breaks = side.curhd > 0;
  side.curhp = Math.max(0, side.curhp - (damage - side.curhd));
  side.curhd = 0;
  return breaks;
}

/** With two decimals at most; nothing of nothing is nothing. */
export const percentOf = (value: number, whole = 0): number =>
  whole > 0 ? Math.trunc((value * 10_000) / whole) / 100 : 0;
