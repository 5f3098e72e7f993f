import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { StaticData } from '#core/tables/StaticData';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { RedPointUtils } from '#redpoint/RedPointUtils';

/** An activity, or a kind of which one runs by its type. */
export type Offer = number | FunnyVo;

const PACKS = 10002;
const BESIDE_GOALS = 999;
const RECHARGE_PACKS = 10031;
const TEN_YUAN = 20058;
const TIME_GIFT = 10004;
const LIMIT_GIFT = 10005;
const LIMIT_GIFT_2 = 20041;
const LIMIT_SHOP = 20061;
const SOARING = 10024;

const activities = neighbour('funny' as string, {
  packstList: [] as readonly FunnyVo[],
  hasTenYuanGift: false,
  hasTimeGift: false,
  hasLimitGift: false,
  hasLimitGift2: false,
  hasLimitShop: false,
  getLimitShopFunny: (): readonly FunnyVo[] => [],
});

/** What is sold and given beside the goals now, in its order. */
export function offersNow(): Offer[] {
  const { HIDE_RECHARGE } = StaticData;
  const isSelling = !WxGameUtil.isHideInIOS() && !HIDE_RECHARGE;
  const gifts = App.funny.funnyList.filter(
    ({ type, p3, isExist }) => isSelling && isExist && type === PACKS && Number(p3) === BESIDE_GOALS,
  );
  const packs = activities.packstList.filter(
    ({ type, isExist }) => isExist && !(HIDE_RECHARGE && type === RECHARGE_PACKS),
  );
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

/** Kinds with a rule of their own: the treasury, the gifts for kept goals, and offers by their types. */
const rules: Record<number, (() => boolean) | undefined> = {
  2: () => RedPointUtils.godsTreasuryRedPoint(),
  3: () => App.goal.isBagClaimable(),
  [TIME_GIFT]: () => RedPointUtils.checkTimeGiftRedPoint(),
  [LIMIT_GIFT]: () => RedPointUtils.limitPackRedPoint(LIMIT_GIFT),
  [LIMIT_GIFT_2]: () => RedPointUtils.limitPackRedPoint(LIMIT_GIFT_2),
  [LIMIT_SHOP]: () => RedPointUtils.limitPackRedPoint(LIMIT_SHOP),
  [TEN_YUAN]: () => RedPointUtils.checkTenYuanRedPoint(),
  [SOARING]: () => RedPointUtils.checkSoaringRew(),
};

/** Whether something waits behind a button at the top. */
export function isWaiting(offer: Offer): boolean {
  if (typeof offer === 'number') return rules[offer]?.() ?? false;
  return offer.type === LIMIT_SHOP ? RedPointUtils.limitPackRedPoint(LIMIT_SHOP) : offer.hasReceiveBag;
}
