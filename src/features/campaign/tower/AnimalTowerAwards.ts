/*
 * Lists the prizes in App.campaign.mopRewardDatas, which are read in initData and so must be
 * stored before the popup opens; the confirm button closes it.
 */
import { App } from '#core/App';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** What a sweep has brought. */
export class AnimalTowerAwards extends PopUI {
  declare goodsList: List;
  declare confirmBtn: Button;

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
  }

  override initData(): void {
    this.goodsList.dataProvider = new ArrayCollection(App.campaign.mopRewardDatas);
  }
}
