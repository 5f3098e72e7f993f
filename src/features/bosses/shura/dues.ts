import { App } from '#core/App';
import { CondHelp } from '#core/gates/CondHelp';
import { standing } from '#core/gates/standing';
import { StaticData } from '#core/tables/StaticData';
import type { CampVO } from '../../campaign/state/CampVO.ts';
import { GRACE } from './rules.ts';

export function isReached({ templateInfo }: CampVO): boolean {
  const { con = 0, conval = 0 } = templateInfo ?? {};
  return CondHelp.isReach(con, conval);
}

/** Seconds until a boss stands again; below 0 for one that does. */
export const untilBack = ({ atktime }: CampVO): number => atktime - App.clock.serverSecond + GRACE;

/** The player may fight it now. */
export const isDue = (boss: CampVO | null): boolean =>
  !!boss && isReached(boss) && untilBack(boss) < 0 && App.campaign.taleNum > 0;

/** Whether a boss that is back is the hardest that the player may fight, and nobody has defeated it again. */
export function isCallingBack(tid: number): boolean {
  const hardest = App.shura.subBossList.findLast(isReached);
  const isBack = !!hardest && hardest.atktime <= App.clock.serverSecond + GRACE;
  return isBack && hardest.tid === tid && App.campaign.taleNum > 0;
}

/** The last master whose condition the player meets, else the first. */
export function lastReached(): number {
  return Math.max(0, App.shura.masBossList.findLastIndex(isReached));
}

export function checkShuraBossRedPoint(): boolean {
  const master = App.shura.masBossList[lastReached()];
  return standing.level() >= StaticData.SHURA_CH && !!master && isDue(App.shura.getSubBossByTid(master.tid));
}

/** Any of them waits, also an easier one. */
export const isAnyDue = (): boolean =>
  standing.level() >= StaticData.SHURA_CH && App.shura.subBossList.some(isDue);
