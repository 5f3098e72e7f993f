/*
 * Puts two purchases side by side, a card alone and a pack, and closes once either is tapped.
 * Whoever opens it hands over both orders; draw fills in the texts, and offer ties each button to
 * its own order.
 */
import { GObj } from '#core/GObj';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { PopUI } from '#widgets/base/PopUI';

type Order = Parameters<typeof PlayerMsgProxy.sendCreatCharge>[0];

/** Who buys a time card while the god pack is sold hears of it. */
export class GodCardBuyPopUi extends PopUI {
  declare cardLab: Label;
  declare packLab: Label;
  declare cardBtn: Button;
  declare packBtn: Button;

  /**
   * Only kind varies the card's text, so each kind in use needs its own bt_god_card_1_ key.
   * Without both orders the method ends before the skin is completed.
   */
  protected override draw(kind = 1, card?: Order, pack?: Order): void {
    if (!card || !pack) return;
    this.completeSkin();
    this.cardLab.text = Language.getString(`bt_god_card_1_${kind}`);
    this.packLab.text = Language.getString('bt_god_card_2');
    this.offer(this.cardBtn, card);
    this.offer(this.packBtn, pack);
  }

  private offer(button: Button, order: Order): void {
    // The order counts in hundredths: a total_fee of 19800 is shown as 198.
    const price = TolvaneUtil.moneyText(order.total_fee / 100);
    button.label = Language.getString('bt_god_card_3', price);
    button.addEventListener(Events.TOUCH_TAP, () => {
      PlayerMsgProxy.sendCreatCharge(order);
      GObj.disposeObject(this);
    });
  }
}
