import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gearsOf } from '#core/gates/giftGears';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { hasBit } from '#core/hasBit';
import { ComConst } from '#core/tables/ComConst';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { isSold } from '#platform/game/isSold';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { anyRed } from '#redpoint/anyRed';
import { runs } from '../top/activities.ts';
import { gifts, type Offer, offers, privileges, supreme } from './activities.ts';

// Whether the ways at the left are offered, and lit.

const SOLD = 2;

export function isFightPurchase(): boolean {
  const bags = offers.findFightPurchaseBagFunny();
  if (WxGameUtil.isHideInIOS() || !runs(offers.findFightPurchaseFunny()) || !runs(bags)) return false;
  const isLeft = bags?.bagList?.some(({ status }) => status !== SOLD) ?? false;
  return isLeft && standing.chapter() >= StaticData.ONE_YUAN_GIFT;
}

const entriesOf = (setting: string, separator: string) =>
  TemplateManager.getConfigValue(setting).split(separator).filter(Boolean);

/** All gears and packs of the recharge gift have been taken. */
function isGiftEmpty(): boolean {
  const { rechargeGetState: stage, rechargeState, packState } = gifts;
  const { list } = gearsOf(stage) ?? {};
  const gears = list ? entriesOf(list, ComConst.SPL2) : [];
  const packs = entriesOf(ConfigConst.VALUE_PACK_PREVIEW, ComConst.SPL1).length;
  return gears.every((_, gear) => hasBit(rechargeState, gear)) && (!packs || packState === packs);
}

export function isRechargeGift(): boolean {
  if (WxGameUtil.isHideInIOS() || StaticData.HIDE_RECHARGE) return false;
  const isOver = DateUtil.getDayNumber2() > StaticData.RECHARGEGIFT_DAY2;
  return !isOver && standing.chapter() >= StaticData.RECHARGEGIFT && !isGiftEmpty();
}

const SPIRIT_ROOT = 1168;

/** The second until which the spirit root is offered. */
export function spiritRootEnd(): number {
  const limit = Number.parseInt(TemplateManager.getConfigValue(ConfigConst.SPIRIT_ROOT_TIME_LIMIT), 10) || 0;
  return App.playerVo.lgInfo.startTime + limit;
}

export function isSpiritRoot(): boolean {
  const { isOpen, hasPrivilege } = App.playerVo.lgInfo;
  const mayBuy = isOpen && !hasPrivilege && !WxGameUtil.isHideInIOS() && isopen(SPIRIT_ROOT);
  const isReached = standing.chapter() >= StaticData.LINGGEN_ALERT_CHAPTER;
  return mayBuy && isReached && spiritRootEnd() > App.clock.serverSecond;
}

/** Boxes that something has triggered, as long as they can be bought. */
export function activeBoxes(): Offer[] {
  if (!isSold() || standing.chapter() < StaticData.TRIGGER_BOX) return [];
  const now = App.clock.serverSecond;
  return offers.triggerBoxVo.filter((box) => boxEnd(box) > now && offers.checkDirectBoxBuy(box));
}

/** A box has an end of its own, or lasts some time from when it was triggered. */
function boxEnd({ endTime = 0, p3, actData }: Offer): number {
  return Number(p3) ? (actData?.p1 ?? 0) + Number(p3) : endTime;
}

const isPrivilegeWaiting = anyRed(
  'checkPrivilegeRedPoint',
  'checkFairyJadeRedPoint',
  'checkPeakPrivilegeRedPoint',
);

/** The hall is lit for goods that wait there, and beckons until the player has some privilege. */
export function isPrivilegeRed(): boolean {
  if (isPrivilegeWaiting()) return true;
  const { isSilver, isGold, isPoint } = supreme.supremeVO;
  const { weekDays, monthTimeDays, foreverDays } = App.player.rechargeCardInfo;
  const hasAny = isSilver || isGold || isPoint || weekDays || monthTimeDays || foreverDays;
  return !hasAny && privileges.privilegePointStatus;
}
