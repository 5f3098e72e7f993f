/*
 * Shows the warehouse and the bag side by side and moves a stack across when it is tapped. A tap
 * only sends a request; the lists change when the goods update arrives and initData reads both
 * bags again. Both sides use the same sorting and are filled up with empty cells to their size.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { msgTip } from '#core/globals';
import { Bag } from '#core/goods/bags';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, Events, type ItemEvent, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import { GoodsItemRenderer } from '#widgets/goods/GoodsItemRenderer';
import { GoodsMsgProxy } from '../goods/GoodsMsgProxy.ts';

/** Items and boxes. */
const KINDS = [3, 5];
const ITEMS = 5;
const [STORE, TAKE_BACK] = [1, 2] as const;
const USABLE = 2;

/** There is nothing to tap in an empty cell. */
const EMPTY = 0.35;

/** Something in the bag. The page hears the tap. */
class HouseItemView extends GoodsItemRenderer {
  override initView(): void {
    // The item inside gives up its touches, so that the tap counts for the cell and reaches the
    // list.
    this.item.setTouchEnabled(false);
  }

  override dataChanged(): void {
    super.dataChanged();
    // Cells are used again for other goods, so the alpha has to be set both ways.
    this.alpha = this.data ? 1 : EMPTY;
  }
}

/** Something in the warehouse. */
class HouseNewItemView extends HouseItemView {}

/** The warehouse beside the bag. A tap brings goods to the other side. */
export class WarHouseView extends BaseUI {
  declare houseList: List;
  declare houseLab: Label;
  declare itemList: List;
  declare itemLab: Label;
  /**
   * The lists keep these two collections for good; only what is in them is replaced.
   */
  private readonly houseData = new ArrayCollection<GoodsInfo | null>();
  private readonly itemData = new ArrayCollection<GoodsInfo | null>();

  override initView(): void {
    this.houseList.itemRenderer = HouseNewItemView;
    this.houseList.dataProvider = this.houseData;
    this.itemList.itemRenderer = HouseItemView;
    this.itemList.dataProvider = this.itemData;
    setScene(this, { name: Language.getString('boxes_warehouse'), note: '', value: '', relic: 'chest' });
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) => {
      // Empty cells hold null and are passed over.
      if (item) this.store(item as GoodsInfo);
    });
    this.houseList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) => {
      if (item) this.takeBack(item as GoodsInfo);
    });
    this.listen(GEvent.GOODS_UPDATE, (changed?: readonly unknown[]) => {
      // An update without a list redraws everything, and so does one that names changes. An empty
      // list means there is nothing to do.
      if (!changed || changed.length) this.initData();
    });
  }

  override initData(): void {
    const { houseBagSize, itemBagSize } = App.player;
    // The map also passes the index, so a second parameter on sorted would be filled with it
    // unnoticed.
    const [stored, carried] = [Bag.WAREHOUSE, Bag.MAIN].map(sorted);
    this.houseData.replaceAll(cells(stored, houseBagSize));
    this.itemData.replaceAll(cells(carried, itemBagSize));
    this.houseLab.text = Language.getString('boxes_stored', stored.length, houseBagSize);
    this.itemLab.text = Language.getString('boxes_carried', carried.length, itemBagSize);
  }

  private store({ id }: GoodsInfo): void {
    // Counted afresh at the tap, and refused before anything is sent.
    const isFull = sorted(Bag.WAREHOUSE).length >= App.player.houseBagSize;
    if (isFull) msgTip(Language.getString('bag12'));
    else GoodsMsgProxy.sendHouseData(STORE, id);
  }

  private takeBack({ id }: GoodsInfo): void {
    if (App.player.checkBagFullByType(ITEMS)) msgTip(Language.getString('bag13'));
    else GoodsMsgProxy.sendHouseData(TAKE_BACK, id);
  }
}

/** So many cells, those without goods at the end. */
function cells(goods: readonly GoodsInfo[], size: number): (GoodsInfo | null)[] {
  // Three goods in a bag of 5 give three cells with goods and two with null. Goods beyond the size
  // would not be shown.
  return Array.from({ length: size }, (_, place) => goods[place] ?? null);
}

/** What can be used now comes first, and then the better goods. */
function sorted(bag: number): GoodsInfo[] {
  // Usable goods differ from others by 1, which decides at once; a difference of 0 passes on to
  // the quality, highest first. toSorted makes a new array and leaves the one from the bag in its
  // order.
  return App.goods
    .getGoodsListByTypes(KINDS, bag)
    .toSorted((a, b) => Number(isUsable(b)) - Number(isUsable(a)) || b.quality - a.quality);
}

function isUsable(goods: GoodsInfo): boolean {
  // Goods that bring a title are never moved to the front, whatever their p8 says.
  if (!goods.templateInfo || GoodsTemplate.isApellGoods(goods.tid)) return false;
  return Number(goods.templateInfo.p8) === USABLE || RedPointUtils.checkOneFragmentCanCompose(goods);
}
