/*
 * Lists the bags of the reward record and fills the list anew when the user's record or the
 * templates change.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** The rewards of all layers. */
export class ValentinesRewardFrame extends PopUI {
  declare itemList: List;
  private readonly bags = new ArrayCollection<FunnyBagData>();

  override initView(): void {
    this.itemList.dataProvider = this.bags;
  }

  override initEvent(): void {
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.initData);
  }

  override initData(): void {
    // Without a record the list is emptied. The collection itself stays bound to the list.
    this.bags.replaceAll(App.funny.getValentinesRewardFunny()?.bagList ?? []);
  }
}
