/*
 * Fills the shared page of tiers with the packs that a sum of jade opens. The parent asks for
 * tiers and texts and is told which events change them; a tier still ahead leads to the recharge,
 * and one within reach is bought by message.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Tier, TierState, valuePacks } from './giftTiers.ts';
import { packSetting, packTitle } from './packSetting.ts';
import { GiftOp, RechargeGiftMsgproxy } from './RechargeGiftMsgproxy.ts';
import { TierGiftPage } from './TierGiftPage.ts';

/** Packs for jade, each of them once. */
export class BuyPackView extends TierGiftPage {
  protected override readonly isPaid = true;
  protected override readonly events = [GEvent.VALUE_PACK_UPDATE, GEvent.POINT_CHANGE];

  protected override findTiers(): Tier[] {
    // Worked out anew from the player's jade, the packs already taken and the settings.
    return valuePacks(App.playerVo.fjade, App.recharGift.zeroGiftGet, packSetting());
  }

  protected override texts({ index, value, state }: Tier): { worth: string; recharged: string; act: string } {
    // The label is used again for the next tier, so the colour is set in both cases.
    this.rechargedLab.textColor = state === TierState.AHEAD ? Color.C : Color.A;
    return {
      worth: packTitle(index),
      recharged: Language.getString('gift_jade', value),
      act: Language.getString(state === TierState.AHEAD ? 'recharge_gift3' : 'shop6'),
    };
  }

  protected override goOn(): void {
    SwitchHelps.openRecharge();
  }

  protected override claim({ index }: Tier): void {
    const { sendGetOrBuy } = RechargeGiftMsgproxy;
    // Tiers count from 0 and the message from 1: the first pack is sent as 1. The update event is
    // the answer waited for.
    sendOnce(this, () => sendGetOrBuy(GiftOp.BUY, index + 1), GEvent.VALUE_PACK_UPDATE);
  }
}
