import type { ShopTemp } from '#core/tables/templates';
import { ArrayCollection, type DisplayObject, type List, type Scroller } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { ShopItemRenderer } from './ShopItemRenderer.ts';

/** As many stand on the upper board; the others are smaller. */
const LARGE = 3;
/** With more goods all of them are large, in as many rows as it takes. */
const SMALL_ROWS = 4;

/**
 * The goods of a shop: one offer, three on a board, the others small below it. Goods that come in the same order stay
 * where they are:
 *
 *     <Part is="ShopShelf" id="shelf" fill />
 *     this.shelf.show(App.shop.goodsOnSale(type), { offer: true });
 */
export class ShopShelf extends BaseUI {
  declare offerGroup: DisplayObject;
  declare offerItem: ShopItemRenderer;
  declare itemScroller: Scroller;
  declare itemList: List;
  declare smallList: List;
  private readonly large = new ArrayCollection<ShopTemp>();
  private readonly small = new ArrayCollection<ShopTemp>();

  override initView(): void {
    this.itemList.dataProvider = this.large;
    this.smallList.dataProvider = this.small;
  }

  /** With `offer` the best one takes the first place: what is cheaper than usual, else the first. */
  show(goods: readonly ShopTemp[], { offer = false } = {}): void {
    const best = offer ? bestOffer(goods) : undefined;
    const others = goods.filter((one) => one !== best);
    const isLong = others.length > LARGE + 2 * SMALL_ROWS;
    const split = isLong ? others.length : LARGE;
    this.offerItem.data = best;
    showPart(this.offerGroup, !!best);
    this.large.replaceAll(others.slice(0, split));
    this.small.replaceAll(others.slice(split));
    showPart(this.smallList, others.length > split);
  }
}

function bestOffer(goods: readonly ShopTemp[]): ShopTemp | undefined {
  const reduced = goods.filter(({ discount = 100 }) => discount > 0 && discount < 100);
  return reduced.sort((a, b) => (a.discount ?? 0) - (b.discount ?? 0))[0] ?? goods[0];
}
