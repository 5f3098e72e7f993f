import { App } from '#core/App';
import { RankType } from '#core/tables/RankType';
import { DateUtil } from '#core/text/DateUtil';
import { DAMAGE_UNIT, HARMONY_MAP, hours, stageTargets } from './rules.ts';

/** A reward for damage. */
export interface HarmonyStage {
  /** In hundreds of millions, as the configuration has it. */
  target: string;
  /** Not 0 once it was claimed. */
  rewState: number;
  itemIndex: number;
  /** The player's damage. */
  curr: number;
}

/** What the player has done to the boss today, also in the fight that goes on: elsewhere the ranking is that of other bosses. */
function damage(): number {
  const isFighting = App.scene.sceneType === HARMONY_MAP;
  const now = isFighting ? (App.rank.getData(RankType.boss_damage)?.score ?? 0) : 0;
  return App.harmony.damage + Math.max(0, now - App.harmony.counted);
}

/** Open stages by what they ask for, then the claimed ones. */
export function damageStages(): HarmonyStage[] {
  const { bossstage } = App.harmony;
  const curr = damage();
  const stages = stageTargets().map((target, itemIndex) => ({
    target: String(target),
    rewState: bossstage & (1 << itemIndex),
    itemIndex,
    curr,
  }));
  const open = stages.filter(({ rewState }) => !rewState).sort((a, b) => Number(a.target) - Number(b.target));
  return [...open, ...stages.filter(({ rewState }) => rewState)];
}

export const isReached = ({ target, curr }: HarmonyStage): boolean => curr >= Number(target) * DAMAGE_UNIT;

export const isStageDue = (): boolean => damageStages().some((stage) => !stage.rewState && isReached(stage));

/** The boss stands there, and the player may attack it as a god. */
export function isBossDue(): boolean {
  const { hp = 0, count = 0, x = 0 } = App.harmony.bossInfo ?? {};
  const [from, to, rest = 0] = hours();
  const midnight = DateUtil.curDateZero();
  const isOpen = App.clock.hasCome(midnight + from) && !App.clock.hasCome(midnight + to + 1);
  // Right before its refresh it can't be fought.
  const isResting = App.clock.hasCome(x - rest) && !App.clock.hasCome(x + 1);
  return isOpen && !isResting && hp > 0 && count > 0 && !!App.flash.use;
}
