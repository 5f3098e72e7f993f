/*
 * Draws one card from its data: a known prize shows the goods, and without one the back covers the
 * card.
 */
import { goodsOf } from '#activities/FunnyBagData';
import type { Amount } from '#core/goods/enough';
import type { DisplayObject } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

export interface TurnedCard {
  /** Nobody knows it before the card lies open. */
  prize?: Amount;
  /** It could be turned now. */
  isReady: boolean;
}

export class TurnBrandCard extends BaseItemRenderer<TurnedCard | undefined> {
  declare item: GoodsItemView;
  declare backGroup: DisplayObject;
  declare redImg: DisplayObject;

  protected override draw(data: TurnedCard): void {
    const { prize, isReady } = data;
    this.backGroup.visible = !prize;
    this.item.visible = !!prize;
    // Null clears the goods, since a list may hand the same renderer new data.
    this.item.data = prize ? goodsOf(prize.tid, prize.count) : null;
    // The dot belongs to the back, so an open card has none even when another could be turned.
    this.redImg.visible = !prize && isReady;
  }
}
