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
import { DAY_SECONDS } from '#core/time/dayStart';
import { countdown } from '#core/time/later';
import { setScene } from '#widgets/figure/SceneView';
import { giftTiers, lastDay, type Tier } from './giftTiers.ts';
import { GiftOp, RechargeGiftMsgproxy } from './RechargeGiftMsgproxy.ts';
import { TierGiftPage } from './TierGiftPage.ts';

const HOUR = 3600;
/** From this edition on the gift has a request of its own. */
const NEW_EDITION = 11;
/** The last seconds of a stage say nothing any more. */
const LAST_SECONDS = 5;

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
    if (this.leaveWhenOver()) return;
    const { sendGetOrBuy, sendGetOrnWEBuy } = RechargeGiftMsgproxy;
    const send = giftEdition() >= NEW_EDITION ? sendGetOrnWEBuy : sendGetOrBuy;
    sendOnce(this, () => send(GiftOp.CLAIM, index + 1), GEvent.RECHARGE_GIFT_UPDATE, { isQuick: true });
  }

  private leaveWhenOver(): boolean {
    const isOver = DateUtil.getDayNumber2() > StaticData.RECHARGEGIFT_DAY2;
    if (isOver) {
      msgTip(Language.getString('public035'));
      App.ui.close(UIConst.RECHARGEGIFT);
    }
    return isOver;
  }

  /** Days and hours; on the last day every second. */
  private count(): void {
    this.stopCount?.();
    const days = lastDay(App.recharGift.rechargeGetState) - DateUtil.getDayNumber2();
    const midnight = DateUtil.curDateZero() + DAY_SECONDS;
    const say = (note: string) => setScene(this, { note });
    if (days < 0) say('');
    else if (days > 0) {
      const hours = Math.round((midnight - App.clock.serverSecond) / HOUR);
      say(Language.getString('recharge18', days, hours));
    } else {
      this.stopCount = countdown(this, midnight, (left) =>
        say(left > LAST_SECONDS ? Language.getString('recharge19', DateUtil.format1(left)) : ''),
      );
    }
  }
}
