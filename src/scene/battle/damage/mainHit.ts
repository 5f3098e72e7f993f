import type { Hit } from '../contributions.ts';
import { rolls } from '../rolls.ts';
import { type SkillAttackVO, SkillFamily } from '../SkillAttackVO.ts';
import { darkGoDamage, getDarkBshurt, isDarkForm } from './darkSeries.ts';
import { bonus, hurtNotRate } from './inner.ts';
import { cpDamage, dzDamage, jianDamage, spiritDamage, swordDamage } from './skills.ts';

/** Skills whose damage has a share of its own in the hit; a common strike goes with them. */
const WITH_SHARE: readonly number[] = [
  SkillFamily.REALM,
  SkillFamily.COMBAT,
  SkillFamily.SOUL,
  SkillFamily.WAR_SHIP,
];

type Formula = (hit: Hit, skill: SkillAttackVO) => number;

const target = ({ avatarType, victim }: Hit) => ({ type: avatarType, isboss: victim.isboss });

/** Families that strike by a rule of their own. */
const families: Readonly<Record<number, Formula>> = {
  [SkillFamily.SWORD]: (hit, skill) =>
    swordDamage(rolls.roll(), hit.attacker, hit.victim, skill, target(hit)),
  [SkillFamily.SWORD_GROUP]: (hit, skill) =>
    jianDamage(rolls.roll(), hit.attacker, hit.victim, skill, target(hit)),
  [SkillFamily.SPIRIT]: (hit, skill) =>
    spiritDamage(hit.attacker, hit.victim, skill, 0, hit.againstPlayer, rolls.roll()),
  [SkillFamily.COUPLE]: ({ attacker }) => cpDamage(attacker, rolls.roll()),
  [SkillFamily.DARK]: ({ attacker, victim }, { id }) => {
    const damage = isDarkForm(id) ? getDarkBshurt : darkGoDamage;
    return damage(attacker, victim, strengthOf(attacker));
  },
};

/** The strike itself, without followers and other sources. */
export function mainHit(hit: Hit): number {
  const { attacker, skill } = hit;
  if (!skill || WITH_SHARE.includes(skill.specialSkillType)) return strike(hit, 1000, 0);
  if (skill.isMapSkill) return dzDamage(attacker, skill, strengthOf(attacker));
  const family = families[skill.isCpTokenSkill ? SkillFamily.COUPLE : skill.specialSkillType];
  return family ? family(hit, skill) : strike(hit, skill.p1, skill.p2);
}

/** An attack with thousandths of the attacker's strength, and some damage on top. */
export function strike({ attacker, victim, skill }: Hit, strength: number, more: number): number {
  const attack = (strength / 1000) * strengthOf(attacker) + more;
  return attack * (1 - hurtNotRate(attacker, victim, skill)) * bonus(attacker.hurtadd);
}

function strengthOf({ atk, atkmax }: Hit['attacker']): number {
  return rolls.between(atk, atkmax);
}
