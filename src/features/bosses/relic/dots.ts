import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { enough } from '#core/goods/enough';
import { common, higher, isOwn, type Relic } from './relics.ts';
import type { RelicBoss } from './SouthRelicManager.ts';

const stands = ({ curHp, endTime }: RelicBoss) => curHp > 0 && !App.clock.hasCome(endTime + 1);

/** Those who left something first, then the player's own one, then whoever falls soonest. */
export function bossesOf(relic: Relic): RelicBoss[] {
  const turn = (boss: RelicBoss) => (boss.curHp <= 0 ? 0 : isOwn(boss) ? 1 : 1 + boss.curHp / boss.initHp);
  return Object.values(relic.bosses())
    .filter((boss) => !!boss)
    .sort((a, b) => turn(a) - turn(b));
}

/** A boss leaves after a while: none is called as long as there is no challenge for him. */
export const maySummon = (relic: Relic): boolean =>
  !!relic.activity()?.isProcessing &&
  relic.info().count > 0 &&
  !App.southRelic.getIsHaveBoss(relic.kind) &&
  enough({ tid: relic.info().item, count: 1 });

/** Rewards are limited by the day. */
export function mayClaim({ kind }: Relic): boolean {
  const today = App.campaign.rewardCount[kind];
  return !today || today.curCount < today.maxCount;
}

/** Somebody there can be fought or summoned, or has left something. */
function isDue(relic: Relic): boolean {
  if (!relic.activity()?.isExist) return false;
  const bosses = bossesOf(relic);
  const mayFight = relic.info().count > 0 && bosses.some(stands);
  const hasLeft = bosses.some(({ curHp }) => curHp <= 0);
  return mayFight || (hasLeft && mayClaim(relic)) || maySummon(relic);
}

/** The level's great reward waits in the shop. */
export const isShopDue = (): boolean =>
  !!App.funny.southRelicShop?.isExist &&
  App.funny.southRelicShop.bagList.some(({ status }) => status === BagStatus.CLAIMABLE);

export const checkSouthRelicPoint = (): boolean =>
  isDue(common) || (!!common.activity()?.isExist && isShopDue());
export const checkSouthRelicHigherPoint = (): boolean =>
  isDue(higher) || (!!higher.activity()?.isExist && isShopDue());
export const checkSouthChallengeBtnRed = (): boolean => common.info().count > 0;
export const checkSouthrelicShopPoint = isShopDue;
