/*
 * Shows the fairy items of the bag in a grid of fixed size, previews the points that the marked
 * ones would bring, and sends them off to be melted. The marks are shared through the manager's
 * melArr: item rows and quality rows change it, and their events lead back here. A change of
 * quality or goods rebuilds everything, a single tap just the preview.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { PlayerAttribute } from '#core/tables/PlayerAttribute';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import { FairyMelItem } from './FairyMelItem.ts';
import { FairyMsgProxy } from './FairyMsgProxy.ts';
import { FairyQuaItem } from './FairyQuaItem.ts';

/** All fairy items in the bag, to melt those that nobody needs. */
export class FairyMelthingView extends BaseUI {
  declare descLabel: Label;
  declare itemList: List;
  declare quaList: List;
  declare preItem: BaseItemView;
  declare melBtn: Button;
  private readonly cells = new ArrayCollection<GoodsInfo | null>();
  private readonly qualities = new ArrayCollection<string>();

  override initView(): void {
    this.descLabel.text = Language.getString('fairy_10');
    this.melBtn.label = Language.getString('fairy_03');
    this.itemList.itemRenderer = FairyMelItem;
    this.itemList.dataProvider = this.cells;
    this.quaList.itemRenderer = FairyQuaItem;
    this.quaList.dataProvider = this.qualities;
  }

  override initEvent(): void {
    this.melBtn.addEventListener(Events.TOUCH_TAP, this.__meltHandler, this);
    this.listen([GEvent.FAIRY_MELTHINF_QUA, GEvent.GOODS_UPDATE], this.initData);
    this.listen(GEvent.FAIRY_MELTHINF_SINGLE_QUA, this.preview);
  }

  override initData(): void {
    const { fairyManager } = App;
    // A missing or unreadable limit counts as 0 and leaves the grid empty.
    const size = Number(TemplateManager.getConfigValue(ConfigConst.GOBLIN_BACKPACK_UPPER_LIMIT)) || 0;
    // slice makes a copy, so sorting leaves the manager's list in its order.
    const items = fairyManager.items.slice(0, size).sort((a, b) => fairyManager.sortByBag(a, b));
    // Fills up with null for empty cells: three items and a size of 5 give three items and two
    // nulls.
    this.cells.replaceAll(Array.from({ length: size }, (_, index) => items[index] ?? null));
    this.qualities.replaceAll(Object.keys(PlayerAttribute.QUA_NAME));
    this.preview();
  }

  private preview(): void {
    // The points are dressed up as goods so that an ordinary item view can show them with their
    // count.
    const points = GObj.create(GoodsInfo);
    points.tid = StaticData.TID_POINT_ID;
    points.count = App.fairyManager.getMelPoint();
    this.preItem.data = points;
    this.melBtn.skinState = points.count ? undefined : 'later';
  }

  private __meltHandler(): void {
    const { fairyManager } = App;
    const { melArr } = fairyManager;
    if (!melArr.length) {
      msgTip(Language.getString('fairy_23'));
      return;
    }
    // The message gets its own copy, since the next line empties the shared array in place.
    FairyMsgProxy.sendMelthingInfo([...melArr]);
    melArr.length = 0;
    // The ticked qualities go together with the marks; otherwise they would stay ticked with
    // nothing marked.
    fairyManager.quaDic = {};
    this.initData();
  }
}
