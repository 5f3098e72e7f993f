/*
 * Shows the button of the recharge gift in the left bar for as long as there is something behind
 * it. The show rule goes from broad to narrow: platform and recharge switch, then day and chapter,
 * and last whether any gear or pack is left. That last answer is reckoned from App.recharGift and
 * the config lists at each call, so no state is kept here.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gearsOf } from '#core/gates/giftGears';
import { standing } from '#core/gates/standing';
import { HELD_EVENTS } from '#core/goods/held';
import { hasBit } from '#core/hasBit';
import { ComConst } from '#core/tables/ComConst';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import type { Entry } from '#hud/base/entries';
import { WxGameUtil } from '#platform/game/WxGameUtil';

/**
 * The filter drops empty pieces: splitting an empty setting gives one empty piece, which would
 * otherwise count as an entry.
 */
const entriesOf = (setting: string, separator: string) =>
  TemplateManager.getConfigValue(setting).split(separator).filter(Boolean);

/** All gears and packs of the recharge gift have been taken. */
function isGiftEmpty(): boolean {
  const { rechargeGetState: stage, rechargeState, packState } = App.recharGift;
  const { list } = gearsOf(stage) ?? {};
  // A stage without gears leaves this list empty, and every() is true for an empty list, so such a
  // stage counts as fully taken.
  const gears = list ? entriesOf(list, ComConst.SPL2) : [];
  const packs = entriesOf(ConfigConst.VALUE_PACK_PREVIEW, ComConst.SPL1).length;
  return gears.every((_, gear) => hasBit(rechargeState, gear)) && (!packs || packState === packs);
}

function isRechargeGift(): boolean {
  if (WxGameUtil.isHideInIOS() || StaticData.HIDE_RECHARGE) return false;
  // The last day itself still shows the button, as only a greater day number is over.
  const isOver = DateUtil.getDayNumber2() > StaticData.RECHARGEGIFT_DAY2;
  return !isOver && standing.chapter() >= StaticData.RECHARGEGIFT && !isGiftEmpty();
}

/** The button of the recharge gift, until all of it is taken. */
export const giftEntry: Entry = {
  bar: 'left',
  type: 'recharge_gift',
  place: 80,
  family: 'shop',
  label: 'recharge_gift_entry',
  icon: () => `rechargegift_${App.recharGift.rechargeGetState}`,
  open: UIConst.RECHARGEGIFT,
  show: isRechargeGift,
  dot: 'checkRechargeGiftEntrance',
  events: [
    GEvent.RECHARGE_GIFT_UPDATE,
    GEvent.RECHARGE_GIFT_GET_UPDATE,
    GEvent.VALUE_PACK_UPDATE,
    GEvent.POINT_CHANGE,
    GEvent.HIDE_IN_IOS,
    ...HELD_EVENTS,
  ],
  effect: true,
};
