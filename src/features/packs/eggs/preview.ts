import type { FunnyBagData } from '#activities/FunnyBagData';
import { SummerPartyBoxPopUi } from '#activities/SummerPartyBoxPopUi';
import { GObj } from '#core/GObj';

/** Shows what is in an egg, with a word about it. */
export function preview(bag: FunnyBagData, text: string): void {
  GObj.create(SummerPartyBoxPopUi).show(bag.getGoods(), bag.funnyType, text);
}
