import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { hasBit } from '#core/hasBit';
import { RankType } from '#core/tables/RankType';
import { dueBoss } from './rules.ts';
import { DAMAGE_BOX, TURNUP_MAP } from './scene.ts';

/** A reward for damage. */
export interface DamageStage {
  target: number;
  /** The boss, by its place in the list. */
  index: number;
  /** Not 0 once it was claimed. */
  rewState: number;
  itemIndex: number;
  /** The player's damage. */
  curr: number;
}

/** Damage in the fight that goes on, or the greatest of today: the ranking itself may be that of another boss. */
function damage(): number {
  const { rbhac } = App.campaign.turnupBossInfo;
  const isFighting = App.scene.sceneType === TURNUP_MAP;
  return Math.max(rbhac, (isFighting && App.rank.getData(RankType.boss_damage)?.score) || 0);
}

/** What damage to a boss with so much life brings. Claimed stages stand last. */
export function damageStages(life: number, index: number): DamageStage[] {
  const claimed = App.player.stageBoxState[DAMAGE_BOX] ?? 0;
  const stages = App.campaign.turnupBossInfo.stageScore.map((share, itemIndex) => ({
    target: Math.floor((share * life) / 1000),
    index,
    rewState: hasBit(claimed, itemIndex) ? 1 << itemIndex : 0,
    itemIndex,
    curr: damage(),
  }));
  return stages.sort((a, b) => a.rewState - b.rewState || a.target - b.target);
}

/** The life of a boss, by its place in the list. */
export function lifeOf(index: number): number {
  const { attrid = 0 } = App.campaign.turnupBossList[index]?.templateInfo ?? {};
  return Number(TemplateManager.getAttriTempsById(attrid)?.hp) || 0;
}

/** The stages of the boss that is due: they are the ones to claim. */
function dueStages(): DamageStage[] {
  const index = Math.max(0, App.campaign.turnupBossList.indexOf(dueBoss() as never));
  return lifeOf(index) ? damageStages(lifeOf(index), index) : [];
}

export const isStageDue = (): boolean =>
  dueStages().some(({ rewState, curr, target }) => !rewState && curr >= target);
