/*
 * Decides when the camp shows a red dot, for its own boss or a call, for help and for the trader.
 * The rules only read state and change nothing; `CAMP_EVENTS` lists what makes them worth asking
 * again.
 */
import { priceOf } from '#activities/bags';
import { App } from '#core/App';
import { enough } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';
import { BossState } from './rules.ts';

/** A boss can be called or fought, or what it left be claimed. */
export function checkActiveCall(): boolean {
  const { ac } = App;
  if (!App.funny.activeBossVo?.isExist) return false;
  const own = ac.ownBoss;
  // A fallen boss lights the dot even with no challenge left, since its box costs none. A living
  // one needs a challenge.
  if (own) return own.state === BossState.FALLEN || ac.countInfo.atk_count > 0;
  return (
    ac.mayCall &&
    Object.values(ac.bossInfo).some(
      ({ itemId, spend, isTooStrong }) => !isTooStrong && enough({ tid: itemId, count: spend }),
    )
  );
}

export const checkActiveHelpRedPoint = (): boolean =>
  !!App.funny.activeBossVo?.isExist && App.ac.countInfo.atk_count > 0 && App.ac.helped.length > 0;

export function checkActiveBuyRedPoint(): boolean {
  const { activeGoodVo: shop } = App.funny;
  if (!shop?.isExist) return false;
  return shop.bagList.some((bag) => {
    const price = priceOf(bag);
    // Only a price in goods can light the dot, and only while the ware isn't sold out.
    return bag.totalGet > bag.haveGet && !!price && 'goods' in price && enough(price.goods);
  });
}

export const CAMP_EVENTS = [
  ...[GEvent.AC_BOSS_HELPLIST, GEvent.AC_COUNT_UPDATE, GEvent.ACTIVE_CAMP_MONEY, GEvent.ACBOSS_CALL],
  ...[GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.GOODS_UPDATE],
  GEvent.TOTAL_FIGHT_CHANGE,
];
