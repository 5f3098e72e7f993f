/*
 * Draws one ledge of the waterfall: its number, the first few heads and the best present. A tap on
 * the present claims the bag while it is CLAIMABLE. In other states, before it is earned as well
 * as after it was claimed, the tap shows the goods of the bag in a popup.
 */
import { claimBag } from '#activities/bags';
import { BagStatus } from '#activities/records';
import { SummerPartyBoxPopUi } from '#activities/SummerPartyBoxPopUi';
import { GObj } from '#core/GObj';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import type { Ledge } from './FiveFishView.ts';

/** So many heads find room; of others nobody knows. */
const HEADS = 3;

export class FiveFishItem extends BaseItemRenderer<Ledge | undefined> {
  declare ledgeLab: Label;
  declare headList: List;
  /** The best of what lies there. */
  declare prizeView: BaseItemView;
  declare giftBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.giftBtn.addEventListener(Events.TOUCH_TAP, this.__giftHandler, this);
  }

  protected override draw({ bag, players }: Ledge): void {
    this.ledgeLab.text = String(bag.totalFinish);
    this.headList.dataProvider = new ArrayCollection(players.slice(0, HEADS));
    this.getImg.visible = bag.status === BagStatus.DONE;
    // The copy keeps the array from getGoods in its own order, since sort works in place.
    // Qualities 2, 5 and 3 become 5, 3 and 2, so the 5 is shown, and an empty bag gives null.
    const [best = null] = [...bag.getGoods()].sort((a, b) => b.quality - a.quality);
    this.prizeView.data = best;
    this.prizeView.alpha = bag.status === BagStatus.DONE ? 0.45 : 1;
    showDot(this.giftBtn, bag.status === BagStatus.CLAIMABLE);
  }

  private __giftHandler(): void {
    const { bag } = this.data ?? {};
    if (!bag) return;
    if (bag.status === BagStatus.CLAIMABLE) claimBag(this, bag);
    else GObj.create(SummerPartyBoxPopUi).show(bag.getGoods());
  }
}
