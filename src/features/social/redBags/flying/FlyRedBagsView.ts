/*
 * Lists the bags that `App.FlyRedBag` holds, below the lines of who caught what. `initData` hands
 * the lines to `records` and fills the list once; from then on `FLY_RED_BAG` runs `update`, which
 * sorts the bags again and counts the free ones for the scene.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import type { WonRecords } from '#widgets/prizes/WonRecords';
import type { FlyRedBagInfo } from './FlyRedBagInfo.ts';

/** The red bags that are in the air, and who has caught what. */
export class FlyRedBagsView extends BaseUI {
  declare bagList: List;
  declare records: WonRecords;
  readonly isShort = true;
  private readonly bags = new ArrayCollection<FlyRedBagInfo>();

  override initView(): void {
    this.bagList.dataProvider = this.bags;
  }

  override initEvent(): void {
    this.listen(GEvent.FLY_RED_BAG, this.update);
  }

  override initData(): void {
    const { FlyRedBag } = App;
    this.records.show({
      // A function and not an array, so that each call reads both lists as they are then, the new
      // lines first.
      lines: () => [...FlyRedBag.newNoticeList, ...FlyRedBag.noticeList],
      none: Language.getString('bags_nobody'),
      event: GEvent.FLY_RED_BAG,
    });
    this.update();
  }

  private update(): void {
    const { bags } = App.FlyRedBag;
    const free = bags.filter(({ get }) => !get);
    // Two passes keep the order within each group: of `get` 1, 0, 1, 0 the second and fourth bag
    // lead, and the scene's value is 2.
    this.bags.replaceAll([...free, ...bags.filter(({ get }) => get)]);
    setScene(this, {
      relic: 'kite',
      name: Language.getString('bags_flying'),
      note: Language.getString('bags_to_catch'),
      value: free.length,
    });
  }
}
