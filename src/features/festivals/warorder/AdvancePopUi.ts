/*
 * Tells the shared paid-track popup which bags the paid line holds, which bag is sold to open it,
 * and whether `p2` of the state marks it as open.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { PaidTrackPopup } from '#activities/PaidTrackPopup';
import { rowOf } from './activities.ts';
import { Row } from './orders.ts';

/** The paid line of a war order. */
export class AdvancePopUi extends PaidTrackPopup {
  protected paidBags({ bagList }: FunnyVo): FunnyBagData[] {
    return bagList.filter((bag) => rowOf(bag) === Row.PAID);
  }

  protected offerOf({ bagList }: FunnyVo): FunnyBagData | undefined {
    // Levels have row 1 or 2; the bag without a row gives 0 and is the offer.
    return bagList.find((bag) => !rowOf(bag));
  }

  protected isBought({ actData }: FunnyVo): boolean {
    return !!actData.p2;
  }
}
