import { App } from '#core/App';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { FunnyVo } from '../FunnyVo.ts';

/** The activities of a season have types from here on; all of them carry its number in `p1`. */
const SEASON_TYPES = [30513, 30514, 30515, 30516, 30517, 30518, 30519, 30520, 30521, 30523, 30530];

/** The number of the running season, 0 between two. */
export function currSeasonNum(): number {
  const running = App.funny.allList.filter(({ type, isExist }) => isExist && SEASON_TYPES.includes(type));
  return Math.max(0, ...running.map(({ p1 }) => Number(p1) || 0));
}

const warOrder = (season: number) =>
  RedPointUtils.CheckSeasonWarReward(season) || RedPointUtils.CheckSeasonFunnyPoint(season);

/** Rewards of the last season can still be claimed in this one. */
const anyWarOrder = (season: number) => warOrder(season) || warOrder(currSeasonNum() - 1);

const DOTS: Record<number, ((season: number) => boolean) | undefined> = {
  30513: () => RedPointUtils.checkSeasonLoginRedPoint(),
  30514: () => RedPointUtils.checkSeasonSignRed(),
  30515: () => RedPointUtils.checkSeasonCopyRedPoint(),
  30516: (season) =>
    RedPointUtils.CheckSeasonBossFunnyPoint(season) || RedPointUtils.CheckSeasonBossFightPoint(season),
  30518: () => RedPointUtils.checkSeasonShopRedPoint(),
  30519: () => RedPointUtils.checkSeasonTaskRedPoint(),
  30520: anyWarOrder,
  30521: () => RedPointUtils.checkSeasonRankRedPoint(),
  30530: anyWarOrder,
};

/** Whether the button of a season's activity is lit. */
export function checkSeasonBtnRedPoint({ type, p1 }: FunnyVo): boolean {
  return DOTS[type]?.(Number(p1)) ?? false;
}
