/*
 * Answers yes or no for offers by combining switches, the player's standing, running activities
 * and data of neighbouring features. The checks keep no state and read everything afresh, so a
 * caller has to ask again after a change. Cheap general refusals come first, and the details of an
 * offer are read only after them. The top bar's entries use several of the checks as their show
 * condition.
 */
import { getUrlParameter } from '#boot/tavrel';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { isReduced } from '#core/gates/isReduced';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { hasBit } from '#core/hasBit';
import { neighbour } from '#core/neighbours';
import { ChannelType } from '#core/tables/ChannelType';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { DAY_SECONDS } from '#core/time/dayStart';
import { TavrelSDKManager } from '#platform/game/TavrelSDKManager';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { activities, runs } from './activities.ts';

/** Whether the ways into some features are offered. What the server hasn't told of is not. */

const COMPOSE_GOALS = 20178;
const JUMP_REWARD = 21;
const RED_BAG_SCENE = 3002;

const goals = neighbour('goal', { startTime: 0, endTime: 0 });
const privileges = neighbour('privilege', { rewardState: 0 });
const redBags = neighbour('redEnvelopes', {
  redEnvelopesInfo: {} as { qualification?: number; scene?: string | number },
});

/** On the day after the goals their points are spent. */
function isGoalShopDay(): boolean {
  const now = App.clock.serverSecond;
  // Both ends count: with an endTime of 5000 the window closes at 5000 + DAY_SECONDS. The day
  // number must match as well, so being inside the window is not enough.
  const isNear = goals.startTime <= now && now <= goals.endTime + DAY_SECONDS;
  return isNear && DateUtil.getDayNumber() === StaticData.GOAL_SHOP_DAY_NUM;
}

export function checkExchangeShopTop(): boolean {
  const { hasIntegralShop, dayTreasury, SupremacyTreasury } = activities;
  // Below the first rebirth only hasIntegralShop lets a player through: at rebirth 0 a running
  // treasury alone still gives false.
  if (isReduced() || (standing.rebirth() < 1 && !hasIntegralShop)) return false;
  return (
    hasIntegralShop ||
    [...SupremacyTreasury, ...dayTreasury].some(runs) ||
    isGoalShopDay() ||
    RedPointUtils.GodShopIsOpen() ||
    RedPointUtils.checkDragonShop()
  );
}

export function checkOptionalBuy(): boolean {
  const { combPackVo, optionalBuyList } = activities;
  if (WxGameUtil.isHideInIOS() || !combPackVo) return false;
  // Only a pair of numbers sets limits: [3, 40] asks for VIP 3 and chapter 40, while one or three
  // numbers ask for nothing.
  const needs = parseNotation(combPackVo.p4, 'numbers');
  if (needs.length === 2 && (standing.vip() < needs[0] || standing.chapter() < needs[1])) return false;
  // The cheapest offer decides: p1 of 30, 6 and 68 gives 6. A missing p1 counts as 0, and an empty
  // list gives Infinity, which no payment reaches.
  const least = Math.min(...optionalBuyList.map(({ p1 = 0 }) => p1));
  return runs(optionalBuyList[0]) && App.playerVo.allRmb >= least;
}

export function checkComposeFunny(): boolean {
  const { composeSignVo, composeDirectBuyVo, composeLuckDrawVo } = activities;
  const { composeOptional, composeLuckRankVo, composeTarget } = activities;
  // The sign-in activity is the key to the rest: without it the others don't count, even while
  // they run.
  if (standing.chapter() < StaticData.COMPOSE_FUNNY_CH || !composeSignVo?.checkActivity()) return false;
  return [
    composeSignVo,
    composeDirectBuyVo,
    composeLuckDrawVo,
    composeOptional,
    composeLuckRankVo,
    composeTarget[COMPOSE_GOALS],
  ].some(runs);
}

export function checkQQMiniJump(): boolean {
  const { tavrelSDK } = App;
  const isHere = tavrelSDK.wanbaSDK.isWanbaJH() || tavrelSDK.isQQGame();
  // Both halves are needed, so a player past the chapter keeps the button until the reward bit is
  // set.
  const isOver = standing.chapter() >= StaticData.QQ_MINI_JUMP && hasBit(privileges.rewardState, JUMP_REWARD);
  return isopen(1187) && isHere && !TavrelSDKManager.isIos() && !isOver;
}

/** Three channels have thresholds under names of their own. */
const VIP_THRESHOLDS = {
  [ChannelType.KELB_JZY]: ConfigConst.SUPERVIP_OPEN_CHARGE_JZY,
  [ChannelType.KELB_DW]: ConfigConst.SUPERVIP_OPEN_CHARGE_DW,
  [ChannelType.KELB_FY]: ConfigConst.SUPERVIP_OPEN_CHARGE_FY,
} as Record<string, string | undefined>;

/** One channel counts the days of its server, the others what the player has paid. */
export function checkSuperVipCh(): boolean {
  if (!isopen(1073) || WxGameUtil.isHideInIOS()) return false;
  const zone = getUrlParameter('zoneKey');
  // A zone outside the table has its key appended to the common prefix, so a new zone needs only
  // its config value.
  const setting = VIP_THRESHOLDS[zone] ?? ConfigConst.SUPERVIP_OPEN_CHARGE_ + zone;
  const [threshold] = parseNotation(TemplateManager.getConfigValue(setting), 'numbers');
  // A setting without numbers hides the entry, whereas a threshold of 0 is valid and lets
  // everybody in.
  if (threshold === undefined) return false;
  return (App.tavrelSDK.is188JZY() ? DateUtil.getDayNumber2() : App.playerVo.allRmb) >= threshold;
}

export function checkDirectCrash(): boolean {
  const { redEnvelopesInfo } = redBags;
  if (!isopen(119) || WxGameUtil.isHideInIOS() || !App.tavrelSDK.isQQGame()) return false;
  if (DateUtil.getDayNumber2() > StaticData.QQ_RED_BAG_DAY || !redEnvelopesInfo.qualification) return false;
  // The scene may be text or a number, and '3002' and 3002 are read alike. A missing scene becomes
  // NaN, which differs from the constant and so counts as elsewhere.
  const isElsewhere = Number.parseInt(String(redEnvelopesInfo.scene), 10) !== RED_BAG_SCENE;
  // Where the player came from matters only while switch 6002 is open.
  return !(isopen(6002) && isElsewhere) && !!activities.getDirectCrashFunny();
}
