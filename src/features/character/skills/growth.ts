import { App } from '#core/App';
import { type Curve, growthCurve } from '#core/data/growthCurve';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import type { Growth } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';

/** Learnt skills by sub type. */
export type Learnt = Record<string, { lv: number } | undefined>;

/** How far the rebirths let active skills rise. */
export const levelLimit = (rebirth: number) => 50 + 10 * rebirth;

/** The template that stands for an active skill. */
export function activeTemplate(skill: number): UpgradeTemp | undefined {
  return TemplateManager.upgradeTempCate?.getTempByParams(MasterType.ACTIVE_SKILL, skill, 1);
}

/** Practice grows dearer with every level, or a raise would be due after every few foes. */
const practice: Curve = (level, base) => base * level;

/** The practice points that lead an active skill from a level to the next. */
function practiceCost(skill: number, level: number): number {
  return growthCurve(practice, level, Number(activeTemplate(skill)?.cost) || 0);
}

/** Active skills are learnt by reaching their level, and raised with practice points. */
export const activeSkills: Growth<Learnt> = {
  master: MasterType.ACTIVE_SKILL,
  state: () => App.skill.actSkillInfos,
  grade: (learnt, skill) => learnt[skill]?.lv ?? 0,
  top: () => levelLimit(MaxLevel.REVOLVE_LIFE_MAX_LEVEL),
  limit: (who) => levelLimit(who.rebirth()),
  cost: (skill, level) => ({ tid: StaticData.TID_FAIRYISM_ID, count: practiceCost(skill, level) }),
  gates: (_who, _skill, level) => [gate(() => level > 0, 'skill047')],
  send: Outgoing.SkillMsgProxy.sendUpActSkill,
  atOnce: 10,
  event: GEvent.ACT_SKILLINFO_UPDATE,
  texts: { top: 'skill082', limit: 'skill048' },
};
