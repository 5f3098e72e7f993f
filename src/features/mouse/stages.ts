import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import type { BossTemp } from '#core/tables/templates';
import { CopyState } from './GoldMouseManager.ts';
import { COPIES, guardOf, powerOf, STAGES, stageOf, sweepConf } from './rules.ts';

export interface Stage {
  /** Of all copies, from 0 on. */
  stage: number;
  cleared: number;
  guard: BossTemp | undefined;
  needCap: number;
  /** The VIP grade that is spared the fight; 0 for none. */
  vip: number;
}

/** The next stage of a copy, or its last one when all are cleared. */
export function nextStage(copy: number): Stage {
  const { goldMouse } = App;
  const cleared = goldMouse.goldMousePveInfo[copy] ?? 0;
  const stage = stageOf(copy, cleared);
  const variant = goldMouse.isGoldPveType();
  const [needCap, vip] = [powerOf(variant, stage), sweepConf(variant, stage)];
  return { stage, cleared, guard: guardOf(stage), needCap, vip };
}

export const maySweep = ({ vip }: Stage): boolean => vip > 0 && standing.vip() >= vip;

/** A guard waits whom the player can beat. */
export function isCopyDue(copy: number): boolean {
  if (!App.goldMouse.isGoldPveOpen() || App.goldMouse.isCopyOpen(copy) !== CopyState.OPEN) return false;
  const next = nextStage(copy);
  return next.cleared < STAGES && (maySweep(next) || standing.power() >= next.needCap);
}

export const isAnyCopyDue = (): boolean =>
  Array.from({ length: COPIES }, (_, place) => place + 1).some(isCopyDue);
