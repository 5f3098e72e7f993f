/*
 * Lists the packs without their bonus bags, which would otherwise appear as rows; TeamBuyItem
 * shows them beside their pack.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { isBonus } from './activities.ts';

/** Packs that one buys in a team. */
export class TeamBuyView extends ActivityPage {
  protected override bagsOf({ bagList }: FunnyVo): FunnyBagData[] {
    return bagList.filter((bag) => !isBonus(bag));
  }
}
