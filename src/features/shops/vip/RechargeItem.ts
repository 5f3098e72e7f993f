/*
 * Renders one recharge tile with a picture, an amount of jade and a price, and places the order
 * when its button is tapped. Drawing waits until initialisation is finished and a tile is there; a
 * tap without a tile does nothing.
 */
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Image, type Label } from '#engine';
import { ChargeSubject, chargeOrder } from '#platform/game/chargeOrder';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { Tile } from './tiles.ts';

/** The more it is, the more there is to see. */
const PICTURES = ['jade', 'gift', 'purse', 'bag', 'chest', 'strongbox', 'crown'];

/** An amount to recharge. All of it is the button. */
export class RechargeItem extends BaseItemRenderer<Tile | undefined> {
  declare jadeImg: Image;
  declare jadeLab: Label;
  declare priceLab: Label;
  declare buyBtn: Button;

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
  }

  override dataChanged(): void {
    const { data, initFinish } = this;
    if (!initFinish || !data) return;
    const { jade, money, index } = data;
    // The index is capped at the last picture: with seven of them, index 2 gives the purse and
    // index 9 still gives the crown.
    this.jadeImg.source = `relic/${PICTURES[Math.min(index, PICTURES.length - 1)]}.png`;
    this.jadeLab.text = NumberUtil.goodsCount(jade);
    this.priceLab.text = TolvaneUtil.moneyText(money);
  }

  private __buyHandler(): void {
    const { data } = this;
    if (!data) return;
    // Taken out before the closure is made, so the order keeps this amount even if the renderer is
    // given another tile meanwhile.
    const { money } = data;
    sendOnce(this, () => chargeOrder(money, ChargeSubject.JADE, money), [
      GEvent.VIP_INFO_UPDATE,
      GEvent.PAY_SUCCESS,
    ]);
  }
}
