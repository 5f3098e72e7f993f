import { GoodsSonList } from '#core/tables/GoodsSonList';
import { Language } from '#core/text/Language';

/** The ten slots in the order of the forge, and those of the god suit in the same order. */
export const SLOTS: readonly number[] = GoodsSonList.EQUIP_TYPE_ARRAY;
export const COLOUR_SLOTS: readonly number[] = GoodsSonList.COLOR_EQUIP_TYPE_ARRAY;

const ATTACK = 1;

/** A slot's number, 1 to 10; also as what a request says of it. */
export const slotNumber = (slot: number): number => slot - 2000;

/** Whether a slot adds to the attack. All others add to life. */
export const isAttackSlot = (slot: number): boolean =>
  GoodsSonList.ATTR_TYPE[(slotNumber(slot) - 1) % 10] === ATTACK;

export function slotName(slot: number): string {
  const place = Math.max(SLOTS.indexOf(slot), COLOUR_SLOTS.indexOf(slot));
  return Language.getString('store036').split(',')[place] ?? '';
}
