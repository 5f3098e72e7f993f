/*
 * Registers packs and coupons with the game: their activities, lookups on App.funny, frames, red
 * dot rules and three buttons. The rows of activities.ts run through all of it: lookups and rules
 * pass a row to App.funny, and the buttons use the answers to decide whether they show and carry a
 * dot. The two buttons of the top bar share one list of events, while the one for the first gifts
 * has its own.
 */
import type { Activity } from '#activities/Activity';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { running } from '#core/gates/gates';
import { passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { isSold } from '#platform/game/isSold';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { anyRed } from '#redpoint/anyRed';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import * as rows from './activities.ts';
import { packsNow } from './packsNow.ts';
import { priceAt } from './tiers.ts';
import './parts.ts';

const { timeGift, limitGift, limitGift2, limitShop, firstGifts, isBuyable } = rows;
/**
 * VIP grade and held goods belong here because isBuyable weighs both; without them a dot could go
 * stale after a change of either.
 */
const events = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.VIP_INFO_UPDATE, ...HELD_EVENTS];

const runs = (row: Activity) => App.funny.running(row).length > 0;

/** Kinds that are bought from their first record alone. These two only once the player has done something for them. */
const SINGLE = [timeGift, limitGift, limitGift2];
const EARNED = [timeGift, limitGift2];

/**
 * Tells whether one of the SINGLE kinds has a pack to buy. A type outside of them, or one that
 * isn't running, leaves an empty bag list and so gives false. For an EARNED kind, one bag with
 * haveFinish above 0 opens the check for the whole list: with 0 and 2, a buyable first bag is
 * enough.
 */
function limitPackRedPoint(type: number): boolean {
  const row = SINGLE.find((one) => one.type === type);
  const { bagList = [] } = (row && App.funny.running(row)[0]) ?? {};
  const isEarned = !row || !EARNED.includes(row) || bagList.some(({ haveFinish }) => haveFinish > 0);
  return isEarned && bagList.some(isBuyable);
}

const isFirstGiftWaiting = () => App.funny.isLit(firstGifts);

const couponRows = [rows.couponPacks, rows.couponExchange, rows.couponGoals];

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkLimitShopPoint(): boolean;
    checkPacksRedPoint(): boolean;
  }
}

export default defineFeature({
  activities: [
    ...[timeGift, limitGift, limitGift2, limitShop, firstGifts],
    ...[rows.rechargePacks, rows.fallingPrice, rows.stageBoxes, rows.exclusiveBuy],
    ...couponRows,
  ],
  funny: () => ({
    get hasTimeGift() {
      return runs(timeGift);
    },
    get hasLimitGift() {
      return runs(limitGift);
    },
    get hasLimitGift2() {
      return runs(limitGift2);
    },
    get hasLimitShop() {
      return runs(limitShop);
    },
    get hasFirstGiftsLeft() {
      const { funny } = App;
      return funny.hasTenYuanGift && !(funny.checkGiftReward(1) && funny.checkGiftReward(2));
    },
    get hasTenYuanGift() {
      return runs(firstGifts);
    },
    getLimitShopFunny: () => App.funny.running(limitShop),
    // The first bag that isn't exhausted, so buying one up brings the next; undefined when none is
    // left or there is no record.
    getExclusiveBagData: () => App.funny.exclusiveBuyVo?.bagList.find((bag) => !bag.isExhausted),
    getDiscountMoney: (bought) =>
      priceAt(App.funny.running(rows.fallingPrice)[0]?.bagList ?? [], bought).goods.count,
    checkGiftReward: (gift) => {
      const { bagList = [] } = App.funny.tenyuanGift[0] ?? {};
      // Gifts count from 1, so 2 cuts out the bag at index 1. The length check below matters
      // because every is true on an empty list, and a gift that isn't there would pass for taken.
      const asked = gift ? bagList.slice(gift - 1, gift) : bagList;
      return asked.length > 0 && asked.every(({ isExhausted }) => isExhausted);
    },
  }),
  frames: {
    [UIConst.PACKS]: () => import('./PacksFrame.ts'),
    CashCouponFrame: () => import('./CashCouponFrame.ts'),
  },
  ways: {
    openFreeGift: () => {
      if (passes(running(App.funny.tenyuanGift[0]))) App.ui.lead(UIConst.PACKS, firstGifts.type);
    },
  },
  rules: {
    limitPackRedPoint,
    checkTimeGiftRedPoint: () => limitPackRedPoint(timeGift.type),
    checkLimitShopPoint: () => App.funny.isLit(limitShop),
    checkTenYuanRedPoint: isFirstGiftWaiting,
    checkTenYuanOpen: isFirstGiftWaiting,
    // The chapter comes first, the same one that the packs button asks for, so this rule stays
    // dark while that button is hidden.
    checkPacksRedPoint: () =>
      standing.chapter() >= StaticData.PACKS &&
      (RedPointUtils.checkTimeGiftRedPoint() ||
        limitPackRedPoint(limitGift.type) ||
        limitPackRedPoint(limitGift2.type) ||
        RedPointUtils.checkLimitShopPoint() ||
        RedPointUtils.checkTenYuanRedPoint() ||
        RedPointUtils.extremeDataRedPoint() ||
        RedPointUtils.godsTreasuryRedPoint()),
  },
  entries: [
    {
      bar: 'topRight',
      type: TopButtonType.TEN_YUAN_GIFT,
      place: 60,
      label: 'packs_first_entry',
      open: () => App.ui.openMain(UIConst.PACKS, firstGifts.type),
      show: () => !WxGameUtil.isHideInIOS() && App.funny.hasFirstGiftsLeft,
      // Empty while firstTime lies ahead, and the text from that second on: with 1000, second 999
      // gives none and 1000 does.
      caption: () =>
        App.funny.freeGiftInfo.firstTime > App.clock.serverSecond ? '' : Language.getString('preview1'),
      until: () => App.funny.freeGiftInfo.firstTime,
      dot: isFirstGiftWaiting,
      events: [
        ...[GEvent.TENYUAN_USER_UPDATE, GEvent.FREE_GIFT_UPDATE],
        ...[GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE],
      ],
    },
    {
      bar: 'top',
      type: TopButtonType.PACKS,
      place: 130,
      label: 'packs_title',
      open: UIConst.PACKS,
      show: () => standing.chapter() >= StaticData.PACKS && packsNow().length > 0,
      dot: anyRed(
        () => App.funny.packstList.some(({ isExist, hasReceiveBag }) => isExist && hasReceiveBag),
        'checkPacksRedPoint',
      ),
      events,
    },
    {
      bar: 'top',
      type: TopButtonType.CASH_COUPON,
      place: 1090,
      label: 'coupons_entry',
      open: () => App.ui.openMain('CashCouponFrame'),
      // One running coupon activity is enough to bring the button, provided isSold agrees.
      show: () => isSold() && couponRows.some(runs),
      dot: () => couponRows.some((row) => App.funny.isLit(row)),
      events,
    },
  ],
});
