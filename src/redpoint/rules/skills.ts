/*
 * Works out the dots for skills: whether a spare one deserves a slot, and whether one can be
 * raised. A slot holds a skill's number above 0, 0 when empty or -1 when closed.
 */
import { contributedTable } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { canRaise } from '#core/growth/raiseState';
import { neighbour } from '#core/neighbours';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { anyRed } from '../anyRed.ts';
import type { RedPointRules } from '../RedPointRules.ts';

/** Keys from here on belong to skills that other features give. */
const OTHERS = 999;

const CLOSED = -1;
const EMPTY = 0;

const skill = neighbour('skill', {
  actSkillInfos: {} as Record<string, { grade: number }>,
  skillInalyInfo: [] as readonly number[],
  openGradeArr: [] as readonly number[],
  openVipArr: [] as readonly number[],
  getCanWithActSkillList: (): readonly number[] => [],
});

/** Whether one of these skills can be raised with what the player holds. */
function anyCanRise(subTypes: readonly number[]): boolean {
  const { activeSkills } = contributedTable('growth');
  const learnt = subTypes.filter((subType) => (skill.actSkillInfos[subType]?.grade ?? 0) > 0);
  // Without an `activeSkills` entry among the growth tables nothing can be raised.
  return !!activeSkills && learnt.some((subType) => canRaise(activeSkills, subType));
}

/** The rank of a skill among all: the higher, the better. */
function rankOf(subType: number): number {
  // A skill without a template ranks 0.
  return TemplateManager.upgradeTempCate?.getTempByParams(MasterType.ACTIVE_SKILL, subType, 1)?.sort ?? 0;
}

function isFree(slot: number, index: number): boolean {
  if (slot !== CLOSED) return slot === EMPTY;
  // A closed slot counts as free once the level or the VIP grade at the same index is reached;
  // either will do.
  return standing.level() >= skill.openGradeArr[index] || standing.vip() >= skill.openVipArr[index];
}

export const skillRules: Partial<RedPointRules> = {
  checkActSkillWith: () => {
    const spare = skill.getCanWithActSkillList();
    if (skill.skillInalyInfo.some(isFree)) return spare.length > 0;
    // With ranks 4 and 7 in the slots, a spare skill of rank 5 lights the dot. With no filled slot
    // the minimum is Infinity, and nothing outranks it.
    const lowest = Math.min(...skill.skillInalyInfo.filter((slot) => slot > EMPTY).map(rankOf));
    return spare.some((subType) => rankOf(subType) > lowest);
  },
  checkActSkillUpgrade: () =>
    standing.chapter() >= StaticData.SKILL_CH &&
    anyCanRise(
      Object.keys(skill.actSkillInfos)
        .map(Number)
        .filter((subType) => subType < OTHERS),
    ),
  // Looks only at skills in slots, and asks for no chapter.
  checkSkillAllRedPoint: () => anyCanRise(skill.skillInalyInfo.filter((slot) => slot > EMPTY)),
  checkSkillRedPoint: anyRed('checkActSkillWith', 'checkActSkillUpgrade'),
};
