import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { hasBit } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import { RankType } from '#core/tables/RankType';

/** Damage to the beast that brings something. */
export interface DamageStage {
  /** From 0 on. */
  itemIndex: number;
  target: number;
  /** Not 0 once it was claimed. */
  rewState: number;
  /** The player's damage. */
  curr: number;
}

const UNIT = 10_000;

/** The damage that each stage needs. */
export const stageTargets = (): number[] =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.SEASON_BOSS_CONFIG_STAGE_DAMAGE), 'numbers').map(
    (damage) => damage * UNIT,
  );

/** What is still to be claimed comes first. */
export function damageStages(): DamageStage[] {
  const claimed = App.funny.seasonStage;
  const curr = App.rank.getData(RankType.boss_damage)?.score ?? 0;
  return stageTargets()
    .map((target, itemIndex) => ({
      itemIndex,
      target,
      curr,
      rewState: hasBit(claimed, itemIndex) ? 1 << itemIndex : 0,
    }))
    .sort((a, b) => a.rewState - b.rewState || a.target - b.target);
}

export const isStageDue = (): boolean =>
  damageStages().some(({ rewState, curr, target }) => !rewState && curr >= target);

/** The previews of what stages bring count from 1. */
export const stagePrize = (index: number): string => `1209_${index + 1}`;

/** Of those places that prizes are named for, the last one that somebody has reached. */
export function prizePlace(place: number): number {
  const places = prizePlaces();
  return places.findLast((first) => first <= place) ?? places[0];
}

export const prizePlaces = (): number[] =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.SEASON_BOSS_DAMAGE_RANKING), 'numbers');
