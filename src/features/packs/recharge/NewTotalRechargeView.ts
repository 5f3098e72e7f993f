import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';

/** Gifts for what was recharged altogether. Great ones show once they are near. */
export class NewTotalRechargeView extends ActivityPage {
  protected override readonly time = { until: 'endTime', left: 'sign2', over: 'public035' } as const;

  protected override bagsOf({ bagList }: FunnyVo): readonly FunnyBagData[] {
    return bagList.filter(({ conditionList: [need], haveFinish }) => need && haveFinish >= (need.p2 ?? 0));
  }
}
