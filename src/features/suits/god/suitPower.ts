/*
 * Adds up fighting power, once for the worn pieces and once for casting. Each sum starts from the
 * p1 of its master's current grade, so suitPower returns just that share when nothing is worn.
 */
import { App } from '#core/App';
import { attributesAt } from '#core/growth/attributes';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import { forgeMasters } from '../../forge/core/masters.ts';
import { COLOUR_SLOTS } from '../../forge/core/slots.ts';
import { godCasting } from './growth.ts';
import { wornPiece } from './pieces.ts';

const powerOf = (master: number) =>
  attributesAt(forgeMasters, master, forgeMasters.grade(App.store, master))?.p1 ?? 0;

/** The fighting power of the worn pieces, and of the master who rewards them. */
export function suitPower(): number {
  // An empty slot becomes an empty list, which flatMap drops, so the sum below meets real pieces
  // only.
  const worn = COLOUR_SLOTS.flatMap((slot) => wornPiece(slot) ?? []);
  return worn.reduce(
    (sum, piece) => sum + App.goods.getEquipTotalFight(piece),
    powerOf(UpgradeAttrSonType.TYPE_4),
  );
}

/** The same of casting. */
export function castingPower(): number {
  const powers = COLOUR_SLOTS.map(
    (slot) => attributesAt(godCasting, slot, godCasting.grade(App.store, slot))?.p1 ?? 0,
  );
  return powers.reduce((sum, power) => sum + power, powerOf(UpgradeAttrSonType.TYPE_5));
}
