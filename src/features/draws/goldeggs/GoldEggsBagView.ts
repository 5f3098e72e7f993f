import { ActivityPage, claimableFirst } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';

/** What brings hammers. The activity has a description for each of its bags. */
export class GoldEggsBagView extends ActivityPage {
  override initData(): void {
    this.funnyData = App.funny.goldEggsHammerVo;
  }

  protected override bagsOf({ bagList, p4 }: FunnyVo): FunnyBagData[] {
    const words = String(p4 ?? '').split('|');
    return claimableFirst(bagList.map((bag, place) => Object.assign(bag, { p4: words[place] ?? '' })));
  }
}
