import { App } from '#core/App';
import { gate } from '#core/gates/passes';
import { ratedAttributes, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { getFamilySkillCost } from '#scene/formulas/growth';

/** What a player has learnt in families, and how far the present one can teach. */
export interface Lessons {
  levels: Record<number, number | undefined>;
  limit: number;
  isJoin: boolean;
}

/** The skills that families teach. A player keeps them, whatever becomes of the family. */
export const familySkills: Growth<Lessons> = {
  master: MasterType.FAMILY_SKILL,
  state: () => {
    const { familySkillInfo: levels, info } = App.family;
    return { levels, limit: info.skillLimit, isJoin: info.isJoin };
  },
  grade: ({ levels }, skill) => levels[skill] ?? 0,
  top: (skill) => templateOf(familySkills, skill)?.maxgrade ?? 0,
  limit: (who) => who.stateOf(familySkills).limit,
  cost: (_skill, level) => ({ tid: StaticData.TID_GOODS_104001601, count: getFamilySkillCost(level) }),
  // Next to nothing for newcomers, and more with each level.
  attributes: (skill, level) =>
    ratedAttributes(templateOf(familySkills, skill)?.attrid, (value) => value * level * (1 + level / 5)),
  gates: (who) => [gate(() => who.stateOf(familySkills).isJoin, 'dragoncraft52')],
  send: Outgoing.FamilyMsgProxy.message31034,
  event: [GEvent.FAMILY_SKILL_UPDATE, GEvent.FAMILY_INFO_UPDATE, GEvent.FAMILYLAR_INFO_UPDATE],
  texts: { limit: 'family_skill_limit' },
};
