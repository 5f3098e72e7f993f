/*
 * Gathers the gifts and packs on offer now and tells whether something waits in them. An offer is
 * either a record or a bare type; `offersNow` mixes both in one list, `recordOf` leads from either
 * to a record, and `isWaiting` asks the rule of a type or the manager about a record.
 */
import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { StaticData } from '#core/tables/StaticData';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { FunnyVo } from '../FunnyVo.ts';

/** An activity, or a kind whose activities share a page, by its type. */
export type Offer = number | FunnyVo;

const PACKS = 10002;
const BESIDE_GOALS = 999;
const RECHARGE_PACKS = 10031;
const TEN_YUAN = 20058;
const TIME_GIFT = 10004;
const LIMIT_GIFT = 10005;
const LIMIT_GIFT_2 = 20041;

const activities = neighbour('funny' as string, {
  packstList: [] as readonly FunnyVo[],
  hasTenYuanGift: false,
  hasTimeGift: false,
  hasLimitGift: false,
  hasLimitGift2: false,
  hasLimitShop: false,
  getLimitShopFunny: (): readonly FunnyVo[] => [],
});

/** All gifts and packs that are sold and given now, in their order. */
export function offersNow(): Offer[] {
  const { HIDE_RECHARGE } = StaticData;
  // Holds back the gifts only. Packs stay listed, except those of type `RECHARGE_PACKS` while
  // `HIDE_RECHARGE` is set.
  const isSelling = !WxGameUtil.isHideInIOS() && !HIDE_RECHARGE;
  const gifts = App.funny.funnyList.filter(
    ({ type, p3, isExist }) => isSelling && isExist && type === PACKS && Number(p3) === BESIDE_GOALS,
  );
  const packs = activities.packstList.filter(
    ({ type, isExist }) => isExist && !(HIDE_RECHARGE && type === RECHARGE_PACKS),
  );
  // Each flag yields its type or false, and false is dropped: with only the time gift and the
  // second limit gift, 10004 and 20041 remain.
  const kinds = [
    activities.hasTenYuanGift && TEN_YUAN,
    activities.hasTimeGift && TIME_GIFT,
    activities.hasLimitGift && LIMIT_GIFT,
    activities.hasLimitGift2 && LIMIT_GIFT_2,
  ].filter((type) => type !== false);
  return [...gifts, ...packs, ...kinds, ...(activities.hasLimitShop ? activities.getLimitShopFunny() : [])];
}

export const recordOf = (offer: Offer): FunnyVo | undefined =>
  typeof offer === 'number' ? App.funny.getFunnyDataByType(offer) : offer;

/** Kinds with a rule of their own. */
const rules: Record<number, (() => boolean) | undefined> = {
  [TIME_GIFT]: () => RedPointUtils.checkTimeGiftRedPoint(),
  [LIMIT_GIFT]: () => RedPointUtils.limitPackRedPoint(LIMIT_GIFT),
  [LIMIT_GIFT_2]: () => RedPointUtils.limitPackRedPoint(LIMIT_GIFT_2),
  [TEN_YUAN]: () => RedPointUtils.checkTenYuanRedPoint(),
};

/** Whether something waits behind the button of an offer. */
export function isWaiting(offer: Offer): boolean {
  // A type without an entry in `rules` is never lit, so a new kind needs one there.
  return typeof offer === 'number' ? (rules[offer]?.() ?? false) : App.funny.isRecordLit(offer);
}
