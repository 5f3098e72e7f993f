/*
 * Shows one armour gift and lets the player buy it. `dataChanged` draws the level reached against
 * the target, the price and whether it is bought; a change in held goods renews only the dot.
 * Buying checks the level, then the jade, then the room in the bag, and sends the request only
 * after all three.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { msgTip, toChars } from '#core/globals';
import { HELD_EVENTS } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDue } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { HarmonyMsgProxy } from '../state/HarmonyMsgProxy.ts';
import { type ArmourGift, isBought, levelFor, priceOf } from './rules.ts';

/** One of the gifts, with its price in fairy jade. */
export class HarmonyArmorRewardItem extends BaseItemRenderer<ArmourGift | undefined> {
  declare titleLab: Label;
  declare itemList: PreviewList;
  declare costIcon: ImageIcon;
  declare priceLab: Label;
  declare buyBtn: Button;
  declare haveBuyImg: DisplayObject;

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.buy, this);
    this.listen(HELD_EVENTS, this.updateDot);
  }

  override dataChanged(): void {
    const { data: gift } = this;
    // Nothing is drawn before the parts are ready or while the row has no gift.
    if (!this.initFinish || !gift) return;
    const { type, target, rewardStr } = gift;
    const level = levelFor(gift);
    const { icon, price } = priceOf(gift);
    const bought = isBought(App.harmony.armorGiftStatus, gift);
    this.itemList.goods = goodsList(rewardStr);
    // The colour tells whether the target is met: level 3 of 5 takes `C_S`, while 5 of 5 already
    // takes `B_S`.
    const colour = level >= target ? Color.B_S : Color.C_S;
    this.titleLab.textFlow = Language.getFlow(
      type === 1 ? 'armor4' : 'armor5',
      target,
      colour,
      level,
      target,
    );
    this.costIcon.source = IconManager.getSmallIcon(icon);
    this.priceLab.text = toChars(price);
    showPart(this.haveBuyImg, bought);
    // Button, icon and price give way together to the mark of a bought gift, so exactly one of the
    // two sides is asked to show.
    for (const part of [this.buyBtn, this.costIcon, this.priceLab]) showPart(part, !bought);
    this.updateDot();
  }

  /**
   * Needs its own guard, because the held goods can change before the row is ready. The dot asks
   * for both level and jade, the same two conditions that `buy` checks; keep them in step, or the
   * dot would invite to a purchase that is refused.
   */
  private updateDot(): void {
    const { data: gift } = this;
    if (this.initFinish && gift)
      showDue(this.buyBtn, levelFor(gift) >= gift.target && App.playerVo.fjade >= priceOf(gift).price);
  }

  /**
   * The level comes first, so a player who is short of both hears of the level and isn't sent
   * after jade he couldn't use yet. With the level met, a price of 500 and 300 jade, the jade
   * alert opens and nothing is sent.
   */
  private buy(): void {
    const { data: gift } = this;
    if (!gift) return;
    const { price } = priceOf(gift);
    if (levelFor(gift) < gift.target) msgTip(Language.getString('armor8'));
    else if (App.playerVo.fjade < price) OutputAlert.show(StaticData.TID_JADE_ID, price, true);
    else
      withBagRoom(goodsList(gift.rewardStr), () => {
        // The request names the gift by its index alone. The message follows only if `sendOnce`
        // answers that it went through, so a tap it turns down brings none.
        const send = () => HarmonyMsgProxy.getArmorGift(gift.index);
        if (sendOnce(this, send, GEvent.HARMONY_ARMOR_GIFT_STATUS)) msgTip(Language.getString('campaign2'));
      });
  }
}
