import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { zup } from '#core/zup';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { bagsAt, LIMITED, runningBags } from './activity.ts';

/** What drops for a limited time: `GObj.create(CampaignDisFrame).show(UIConst.CAMPAIGNDISFRAME, 9)`. */
export class CampaignDisFrame extends PopUI {
  declare goodsList: List;

  /** What a preview says of a place. */
  override show(_frame?: string, preview = 0): void {
    this.present(TemplateManager.getPreviewGInfoByKey(`${LIMITED}_${preview}`));
  }

  /** What is on there now; nothing opens where nothing is. */
  showByFunnyData(place: number): void {
    if (!Object.keys(App.funny.campaign).length) {
      zup.warn('无法拿到限时掉落中控数据');
      return;
    }
    const bags = bagsAt(place, runningBags());
    if (bags.length) this.present(bags.flatMap((bag) => bag.getGoods()));
    else zup.warn('限时掉落中控数据中无符合当前场景的数据');
  }

  private present(goods: readonly GoodsInfo[]): void {
    super.show();
    this.completeSkin();
    this.goodsList.dataProvider = new ArrayCollection([...goods]);
  }
}
