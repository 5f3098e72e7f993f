/*
 * Fills the tier page with the first recharge gifts, whose state lies in App.recharGift. Claims go
 * out through RechargeGiftMsgproxy, which later writes the answer there and sends the events this
 * page listens to. The offer ends after a set day: the button then closes the page instead of
 * claiming or leading on.
 */
import { App } from '#core/App';
import { giftEdition } from '#core/gates/giftGears';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { countToEnd } from './countToEnd.ts';
import { giftTiers, lastDay, type Tier } from './giftTiers.ts';
import { GiftOp, RechargeGiftMsgproxy } from './RechargeGiftMsgproxy.ts';
import { TierGiftPage } from './TierGiftPage.ts';

/** From this edition on the gift has a request of its own. */
const NEW_EDITION = 11;

/** Gifts for the first recharges on a server, in up to three stages. */
export class RechargePackView extends TierGiftPage {
  protected override readonly events = [
    GEvent.RECHARGE_GIFT_UPDATE,
    GEvent.RECHARGE_CHANGE,
    GEvent.RECHARGE_GIFT_GET_UPDATE,
  ];
  private stopCount: (() => void) | null = null;

  override initEvent(): void {
    super.initEvent();
    // The last day depends on the stage, so a new stage needs a new countdown and not just new
    // tiers.
    this.listen([KsEvent.UPDATE_HOUR1, GEvent.RECHARGE_GIFT_GET_UPDATE], this.count);
  }

  override initData(): void {
    super.initData();
    this.count();
  }

  protected override get recharged(): number {
    return App.recharGift.rechargeValue;
  }

  protected override findTiers(): Tier[] {
    return giftTiers(App.recharGift);
  }

  protected override goOn(): void {
    if (!this.leaveWhenOver()) super.goOn();
  }

  protected override claim({ index }: Tier): void {
    // The page may have stayed open past the last day, so the date is checked at the tap.
    if (this.leaveWhenOver()) return;
    const { sendGetOrBuy, sendGetOrnWEBuy } = RechargeGiftMsgproxy;
    // Both requests take the same arguments; edition 10 uses sendGetOrBuy, 11 and above
    // sendGetOrnWEBuy.
    const send = giftEdition() >= NEW_EDITION ? sendGetOrnWEBuy : sendGetOrBuy;
    // Tiers count from 0 and the request from 1, so the tier with index 0 is asked for as 1.
    sendOnce(this, () => send(GiftOp.CLAIM, index + 1), GEvent.RECHARGE_GIFT_UPDATE, { isQuick: true });
  }

  private leaveWhenOver(): boolean {
    // The last day itself still counts; only the day after it is over.
    const isOver = DateUtil.getDayNumber2() > StaticData.RECHARGEGIFT_DAY2;
    if (isOver) {
      msgTip(Language.getString('public035'));
      App.ui.close(UIConst.RECHARGEGIFT);
    }
    return isOver;
  }

  private count(): void {
    this.stopCount?.();
    this.stopCount = countToEnd(this, lastDay(App.recharGift.rechargeGetState));
  }
}
