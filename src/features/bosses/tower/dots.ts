import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { raidFrom, stageFloors, stageOf } from './milestones.ts';
import { BOX } from './rules.ts';

/** The power that a floor asks for. */
export const powerOf = ({ attrid = 0 }: BossTemp): number =>
  Number(TemplateManager.getAttriTempsById(attrid)?.p1) || 0;

export const stage = () => stageOf(stageFloors(), App.player.stageBoxState[BOX] ?? 0, App.society.gr);

export const checkDemonTowwerAwardRedPoint = (): boolean => stage().isDue;

/** Today's raid waits. */
export const checkDemonRaidClearFrame = (): boolean =>
  App.society.gr > 0 && App.society.gr >= raidFrom() && App.society.sweepCount < 1;

/** The player is a match for the next floor. */
export function isFloorDue(): boolean {
  const next = App.society.nextTemInfo;
  return !!next && standing.power() >= powerOf(next);
}

/** The first floor is no match for anybody who is asked to clear one, also with less than the power advised. */
export const isFloorWon = (): boolean => App.society.gr === 0 || isFloorDue();

export const checkDemonTowwerRedPoint = (): boolean =>
  standing.chapter() >= StaticData.DEMON_SUP_TOWER_CH &&
  (checkDemonTowwerAwardRedPoint() || checkDemonRaidClearFrame() || isFloorDue());
