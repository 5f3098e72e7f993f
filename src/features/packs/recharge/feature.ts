/*
 * Registers recharge gifts, value packs, power packs, rebates and the draw: services, messages,
 * activities, windows, tabs, red-dot rules and buttons. The checks near the top ask the managers
 * whether something was reached and not taken. Tabs use them directly, buttons mostly by their
 * names under `rules`. The checks keep no state of their own, so a dot depends on the events
 * listed beside it: a check that reads something new needs the matching event there.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { isFightPurchase } from '#hud/side/leftTests';
import { isSold } from '#platform/game/isSold';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { anyRed } from '#redpoint/anyRed';
import { FightDrawManager } from './FightDrawManager.ts';
import { FightDrawMsgProxy } from './FightDrawMsgProxy.ts';
import { findPowerPack, isGiftWaiting, isPackBought, powerGifts, powerPack } from './fightPurchase.ts';
import { giftEntry } from './giftEntry.ts';
import { giftTiers, TierState, valuePacks } from './giftTiers.ts';
import { InsideChargeManager, type RebateEntry } from './InsideChargeManager.ts';
import { InsideChargeMsgProxy } from './InsideChargeMsgProxy.ts';
import { packSetting } from './packSetting.ts';
import { RechargeGiftManager } from './RechargeGiftManager.ts';
import { RechargeGiftMsgproxy } from './RechargeGiftMsgproxy.ts';
import { isDailyWaiting, rebates, seasonTiers } from './rebates.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    recharGift: RechargeGiftManager;
    /** Recharges that count for a season, and the draws that power opens. */
    ic: InsideChargeManager;
    fd: FightDrawManager;
  }
}

/** New players have enough to see. */
const FROM_CHAPTER = 12;

/**
 * Stands both before the gift tab and inside `checkChargeGift`, so that dot can't light while this
 * is false.
 */
const isGiftOpen = () => App.funny.isShowRechargeBtn() && !WxGameUtil.isHideInIOS();
/**
 * Reads nothing but `state`, which lets gifts, value packs and season tiers share it.
 */
const isWaiting = ({ state }: { state: TierState }) => state === TierState.CLAIMABLE;

const checkChargeGift = () => isGiftOpen() && giftTiers(App.recharGift).some(isWaiting);
/**
 * Doesn't ask `isGiftOpen`: a value pack can light its dot while the gifts are closed.
 */
const checkValuePack = () =>
  valuePacks(App.playerVo.fjade, App.recharGift.zeroGiftGet, packSetting()).some(isWaiting);

/**
 * While no such activity runs, the chain ends in undefined, and `?? false` makes that a plain no.
 */
const checkFightPurchaseBag = () =>
  App.funny.findFightPurchaseBagFunny()?.bagList.some(isGiftWaiting) ?? false;

/** Something of a rebate was reached and not taken. */
const hasGift = ({ bagList }: RebateEntry): boolean =>
  bagList.some(({ status }) => status === BagStatus.CLAIMABLE);

/** A gift for recharging that was reached and not taken. */
function checkNTRByBvoRp(bag: object): boolean {
  // The rule takes any object, so the cast relies on the caller to pass a bag.
  const { status, haveFinish, totalFinish } = bag as FunnyBagData;
  // Goes by the counts, unlike `hasGift`, which goes by CLAIMABLE: 30 of 30 is enough unless the
  // status is DONE.
  return status !== BagStatus.DONE && haveFinish >= totalFinish;
}

/** Gifts for power, which grows by itself. */
const POWER_EVENTS = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.TOTAL_FIGHT_CHANGE];

/**
 * Shared by both gift tabs and the FREE_SHOP button, whose dots rest on the same two checks.
 */
const events = [
  GEvent.RECHARGE_GIFT_UPDATE,
  GEvent.RECHARGE_GIFT_GET_UPDATE,
  GEvent.RECHARGE_CHANGE,
  GEvent.VALUE_PACK_UPDATE,
  GEvent.VIP_INFO_UPDATE,
  GEvent.POINT_CHANGE,
  GEvent.SWITCH_CHANGE,
  GEvent.HIDE_IN_IOS,
];

/**
 * Each name here has its function under `rules` below. Buttons ask for them by name, so a renamed
 * rule has to change here, there and in the `dot` entries.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkExpPropRedPoint(): boolean;
    checkFightPurchase(): boolean;
    checkFightPurchaseBag(): boolean;
    checkRechargeGiftEntrance(): boolean;
    checkInsideRechargeRedPoint(): boolean;
    checkLianChongRedPoint(): boolean;
    checkNTRRp(activity: object): boolean;
    checkValuePack(): boolean;
    fightDrawRedPoint(): boolean;
    checkNTRByBvoRp(bag: object): boolean;
    checkChargeGift(): boolean;
  }
}

export default defineFeature({
  services: { recharGift: RechargeGiftManager, ic: InsideChargeManager, fd: FightDrawManager },
  proxies: [RechargeGiftMsgproxy, InsideChargeMsgProxy, FightDrawMsgProxy],
  activities: [powerPack, powerGifts],
  funny: () => ({
    newKeepRebate: 0,
    findFightPurchaseFunny: findPowerPack,
    // Only the first running one counts, and null says that none runs.
    findFightPurchaseBagFunny: () => App.funny.running(powerGifts)[0] ?? null,
  }),
  frames: {
    // Windows and views are imported when their function is called, which keeps their code out of
    // the loading of this module.
    [UIConst.RECHARGEGIFT]: () => import('./RechargeGiftFrame.ts'),
    [UIConst.FIGHT_PURCHASE]: () => import('./FightPurchaseFrame.ts'),
    NewRebateFrame: () => import('./NewRebateFrame.ts'),
    FightDrawFrame: () => import('./FightDrawFrame.ts'),
  },
  tabs: {
    [UIConst.FIGHT_PURCHASE]: [
      {
        id: 'FightPurchaseView',
        index: 0,
        label: 'power_pack',
        view: () => import('./FightPurchaseView.ts'),
      },
      {
        id: 'FightCompleteView',
        index: 1,
        label: 'power_gifts',
        view: () => import('./FightCompleteView.ts'),
        dot: { rule: checkFightPurchaseBag, events: POWER_EVENTS },
      },
    ],
    [UIConst.RECHARGEGIFT]: [
      {
        id: 'RechargePackView',
        index: 0,
        label: 'gift_tab',
        view: () => import('./RechargePackView.ts'),
        // The second gate still lets the day RECHARGEGIFT_DAY2 itself through and closes the tab
        // from the next day on. The tab of the value packs has no such limit.
        gates: () => [gate(isGiftOpen), gate(() => DateUtil.getDayNumber2() <= StaticData.RECHARGEGIFT_DAY2)],
        dot: { rule: checkChargeGift, events },
      },
      {
        id: 'BuyPackView',
        index: 1,
        label: 'gift_packs',
        view: () => import('./BuyPackView.ts'),
        dot: { rule: checkValuePack, events },
      },
    ],
  },
  rules: {
    // Season tiers carry a `state`, while the two rebates below carry bags with a `status`, hence
    // the different tests.
    checkInsideRechargeRedPoint: () => seasonTiers().some(isWaiting),
    checkLianChongRedPoint: () => App.ic.getNewLianCFunnyVo().some(hasGift),
    checkExpPropRedPoint: () => App.ic.getOldExpFunnyVo().some(hasGift),
    // `!!` turns both a missing activity and an empty answer into false.
    checkFightPurchase: () => !!App.funny.findFightPurchaseFunny()?.hasReceiveBag,
    fightDrawRedPoint: () => App.fd.drawsLeft > 0,
    checkFightPurchaseBag,
    checkNTRByBvoRp,
    checkNTRRp: (activity) => (activity as FunnyVo).bagList.some(checkNTRByBvoRp),
    checkChargeGift,
    checkValuePack,
    checkRechargeGiftEntrance: () => checkChargeGift() || checkValuePack(),
  },
  entries: [
    giftEntry,
    {
      bar: 'left',
      type: TopButtonType.FIGHT_PURCHASE,
      place: 30,
      label: 'power_packs_entry',
      icon: 'fight_purchase_left',
      open: UIConst.FIGHT_PURCHASE,
      // Whoever bought the pack keeps the button even when nothing is sold, since the gifts for
      // growing power are still reached through it.
      show: () => isFightPurchase() && (isSold() || isPackBought()),
      dot: anyRed('checkFightPurchase', 'checkFightPurchaseBag'),
      events: [...POWER_EVENTS, GEvent.HIDE_IN_IOS],
    },
    {
      bar: 'top',
      type: TopButtonType.NEWREBATE,
      place: 970,
      label: 'rebate_entry',
      open: () => App.ui.openMain('NewRebateFrame'),
      // The chapter counts from 12 on, 12 included. `rebates()` stands last, so the list is asked
      // for only when the other two conditions hold.
      show: () => isSold() && standing.chapter() >= FROM_CHAPTER && rebates().length > 0,
      dot: anyRed(
        'checkLianChongRedPoint',
        'checkExpPropRedPoint',
        'checkInsideRechargeRedPoint',
        isDailyWaiting,
      ),
      events: [
        GEvent.INSIDE_CHARGE,
        GEvent.VIP_INFO_UPDATE,
        KsEvent.UPDATE_HOUR1,
        GEvent.RECHARGE_CHANGE,
        GEvent.ACTIVITY_DAYLY,
      ],
    },
    {
      bar: 'top',
      type: TopButtonType.FIGHT_DRAW,
      place: 1000,
      label: 'draw_entry',
      open: () => App.ui.openMain('FightDrawFrame'),
      // Doesn't depend on `isSold`, as draws open by power. An empty list of levels hides the
      // button, whatever the chapter.
      show: () => standing.chapter() >= FROM_CHAPTER && App.fd.data.levelList.length > 0,
      dot: 'fightDrawRedPoint',
      events: [GEvent.FIGHT_DRAW_SING, GEvent.FIGHT_DRAW_ALL, GEvent.TOTAL_FIGHT_CHANGE],
    },
    {
      bar: 'top',
      type: TopButtonType.FREE_SHOP,
      place: 40,
      label: 'gift_packs',
      open: () => SwitchHelps.openFreeShop(),
      // The names mislead: `StaticData.RECHARGEGIFT` is compared with a chapter and is not the
      // window key of `UIConst`, while FREESHOP_CHARTER is compared with a day. Both limits are
      // inclusive.
      show: () =>
        isSold() &&
        standing.chapter() >= StaticData.RECHARGEGIFT &&
        DateUtil.getDayNumber2() <= StaticData.FREESHOP_CHARTER,
      dot: anyRed('checkChargeGift', 'checkValuePack'),
      events,
    },
  ],
});
