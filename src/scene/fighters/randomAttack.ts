import { type SkillInfo, StaticData } from '#core/tables/StaticData';

/** The look of any common attack. Only the picture depends on it, so it takes none of the fight's own rolls. */
export function randomAttack(): SkillInfo {
  const { SKILL_INFO_COMMON, SKILL_INFO_COMMON_LENGTH } = StaticData;
  return SKILL_INFO_COMMON[Math.floor(Math.random() * SKILL_INFO_COMMON_LENGTH)] ?? {};
}
