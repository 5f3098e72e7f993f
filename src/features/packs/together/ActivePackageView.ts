import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';

/** Baskets to take home. Those that are sold out stand behind the others. */
export class ActivePackageView extends ActivityPage {
  protected override bagsOf({ bagList }: FunnyVo): FunnyBagData[] {
    return bagList.sort((a, b) => Number(a.isExhausted) - Number(b.isExhausted));
  }
}
