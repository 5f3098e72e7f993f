import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { type ArmourGift, armourGifts, isBought } from './rules.ts';

/** Gifts that can be bought once the suits are far enough: those that wait for it behind the others, bought ones last. */
export class HarmonyArmorRewardView extends BaseUI {
  declare itemList: List;
  private readonly gifts = new ArrayCollection<ArmourGift>();

  override initView(): void {
    this.itemList.dataProvider = this.gifts;
  }

  override initEvent(): void {
    this.listen(
      [
        ...[GEvent.HARMONY_ARMOR_GIFT_STATUS, GEvent.HARMONY_ARMOR_STEP_SUIT_INFO],
        GEvent.HARMONY_ARMOR_GRADE_SUIT_INFO,
      ],
      this.draw,
    );
  }

  override initData(): void {
    App.harmony.armorGiftRed = 1;
    // The dots that led here go out, and the gifts are drawn.
    DispatcherManager.dispatch(GEvent.HARMONY_ARMOR_GIFT_STATUS);
  }

  private draw(): void {
    const order = (gift: ArmourGift) => [
      Number(isBought(App.harmony.armorGiftStatus, gift)),
      Number(RedPointUtils.checkArmorReward(gift)),
      Number(gift.index),
    ];
    const gifts = armourGifts().map((gift) => ({ gift, order: order(gift) }));
    gifts.sort((a, b) => a.order.map((value, index) => value - b.order[index]).find(Boolean) ?? 0);
    this.gifts.replaceAll(gifts.map(({ gift }) => gift));
  }
}
