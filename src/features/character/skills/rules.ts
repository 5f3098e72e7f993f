/*
 * Decides when skills deserve a red dot: one rule asks whether a better skill could be placed, the
 * others whether one can be raised. They read App.skill and the player's standing afresh on each
 * call and change nothing.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { canRaise } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { anyRed } from '#redpoint/anyRed';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { activeSkills } from './growth.ts';
import { CLOSED, EMPTY } from './slots.ts';

/** Keys from here on belong to skills that other features give. */
const OTHERS = 999;

/** Whether one of these skills can be raised with what the player holds. */
function anyCanRise(subTypes: readonly number[]): boolean {
  // Unlearnt skills drop out here, as they are learnt by level and not raised.
  const learnt = subTypes.filter((subType) => (App.skill.actSkillInfos[subType]?.grade ?? 0) > 0);
  return learnt.some((subType) => canRaise(activeSkills, subType));
}

/** The rank of a skill among all: the higher, the better. */
function rankOf(subType: number): number {
  return TemplateManager.upgradeTempCate?.getTempByParams(MasterType.ACTIVE_SKILL, subType, 1)?.sort ?? 0;
}

/**
 * A slot still marked closed counts as free once the player's level or VIP level reaches the mark
 * for its index; either one suffices.
 */
function isFree(slot: number, index: number): boolean {
  if (slot !== CLOSED) return slot === EMPTY;
  const { openGradeArr, openVipArr } = App.skill;
  return standing.level() >= openGradeArr[index] || standing.vip() >= openVipArr[index];
}

const inUse = () => App.skill.skillInalyInfo.filter((slot) => slot > EMPTY);

export const skillRules: Partial<RedPointRules> = {
  checkActSkillWith: () => {
    const spare = App.skill.getCanWithActSkillList();
    if (App.skill.skillInalyInfo.some(isFree)) return spare.length > 0;
    // With no free slot, a spare skill must outrank the weakest one in use: ranks 4 and 7 call for
    // at least 5. With nothing in use the minimum is Infinity, so the answer is no.
    const lowest = Math.min(...inUse().map(rankOf));
    return spare.some((subType) => rankOf(subType) > lowest);
  },
  checkActSkillUpgrade: () =>
    standing.chapter() >= StaticData.SKILL_CH &&
    anyCanRise(
      Object.keys(App.skill.actSkillInfos)
        .map(Number)
        .filter((subType) => subType < OTHERS),
    ),
  // Looks at placed skills alone, and without the chapter condition of the rule above.
  checkSkillAllRedPoint: () => anyCanRise(inUse()),
  checkSkillRedPoint: anyRed('checkActSkillWith', 'checkActSkillUpgrade'),
};
