/*
 * Lists the bags of its record in the order that claimableFirst gives them; OptionalBuyAddView
 * inherits this.
 */
import { ActivityPage, claimableFirst } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';

/** Bags of the player's choice. */
export class OptionalBuyView extends ActivityPage {
  readonly isShort = true;

  protected override bagsOf({ bagList }: FunnyVo): FunnyBagData[] {
    return claimableFirst(bagList);
  }
}
