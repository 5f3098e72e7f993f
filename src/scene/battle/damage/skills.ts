import { TemplateManager } from '#core/data/TemplateManager';
import { neighbour } from '#core/neighbours';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import type { AttackVO } from '../AttackVO.ts';
import type { BattleAttr } from '../BattleAttr.ts';
import { DamageFlag } from '../DamageFlag.ts';
import type { DamageVO } from '../DamageVO.ts';
import { type SkillAttackVO, SkillFamily } from '../SkillAttackVO.ts';
import { bonus, hurtNotRate, isBossNode, type Target } from './inner.ts';

/** A skill's numbers, from its template or from the skill as the player has raised it. */
export interface SkillNumbers extends Pick<UpgradeTemp, 'p1' | 'p2' | 'p3'> {
  /** How much of the defence it ignores. */
  igdef?: number;
}

const COUPLE_MAP = 47;

const companions = neighbour('imm', {
  _jianCap: 0,
  getCurHaveNum: (_line: number): number => 0,
  getTotalStarLv: (_line: number): number => 0,
});
const couple = neighbour('cp', {
  cpTokenInfo: {} as { g_1?: number },
  ringInfo: { sumAtk: 0 },
});
const children = neighbour('child', { childInfo: {} as { shareCap?: number } });
const skills = neighbour('skill', { bigSkillStarDic: {} as Readonly<Record<number, number | undefined>> });
const food = neighbour('food', { getTotalGp: (): number => 0 });
const scene = neighbour('scene', { sceneType: 0 as number | undefined });

// Flying swords

/** Some swords strike two, five or ten times as hard. The roll goes from 0 to 1. */
function swordLuck(roll: number, own: BattleAttr): number {
  const z = 1000 * roll;
  if (z > 975) return 10 + own.blade10dam / 1000;
  if (z > 900) return 5 + own.blade5dam / 1000;
  return z < 100 ? 2 + own.blade2dam / 1000 : 1;
}

/** What a flight of swords does, before what comes on top. */
function swordStrike(
  roll: number,
  own: BattleAttr,
  foe: BattleAttr,
  skill: SkillNumbers,
  extraAttack: number,
): number {
  const attack = own.bladedam * bonus(own.bladeatkp) + extraAttack;
  const strike = (Number(skill.p1) / 1000) * attack ** 0.8 + Number(skill.p2);
  const passed = 1 - hurtNotRate(own, foe, skill) * (1 - own.bladeredefp / 1000);
  return (swordLuck(roll, own) * strike * bonus(own.bladetak) * passed) / bonus(foe.flyswordresist);
}

const toBoss = (own: BattleAttr, node: Target) => (isBossNode(node) ? own.bladetoboss * own.swordCount : 0);

export function swordDamage(
  roll: number,
  own: BattleAttr,
  foe: BattleAttr,
  skill: SkillNumbers,
  node: Target,
  extraAttack = 0,
): number {
  const flat = own.bladereal + own.bladedamper5level * Math.trunc(own.grade / 5);
  return Math.round(swordStrike(roll, own, foe, skill, extraAttack) + flat + toBoss(own, node));
}

/** A group of swords, which grows with what the player has of them. */
export function jianDamage(
  roll: number,
  own: BattleAttr,
  foe: BattleAttr,
  skill: SkillNumbers,
  node: Target,
  extraAttack = 0,
): number {
  const group = (Number(skill.p2) / 1000) * companions._jianCap;
  const strike = swordStrike(roll, own, foe, skill, extraAttack + group);
  return Math.round(strike + own.bladereal + toBoss(own, node) + swordsOwned(Number(skill.p3)));
}

function swordsOwned(kind: number): number {
  const { each } = StaticData.COMPANION_DAMAGE;
  if (kind === 2) return each * companions.getCurHaveNum(MasterType.ZEDLING);
  return kind === 3 ? each * companions.getTotalStarLv(MasterType.ZEDLING) : 0;
}

// The spirit

/** Damage of the spirit's skill, at least 1. The roll goes from 0 to 1. */
export function spiritDamage(
  own: BattleAttr,
  foe: BattleAttr,
  skill: SkillNumbers,
  extraAttack: number,
  againstPlayer: boolean,
  roll: number,
): number {
  const life = againstPlayer ? foe.lefthp : 0;
  const crit = 1000 * roll < 25 + own.origincrite;
  const more = crit ? (own.origincridamplus * own.origindam + own.origincricut * life) / 1000 : 0;
  const strike = (Number(skill.p1) / 1000) * (own.origindam + extraAttack) ** 0.8;
  const rates =
    (crit ? bonus(own.origincridam) : 1) * bonus(own.originatk) * (1 - hurtNotRate(own, foe, skill));
  const damage = (strike + spiritGift(own, skill, life)) * rates + own.originreal + more - foe.originresist;
  return Math.round(Math.max(1, damage));
}

/** What the spirit adds, by the kind of its skill. */
function spiritGift(own: BattleAttr, { p2, p3 }: SkillNumbers, life: number): number {
  switch (Number(p3)) {
    case 1:
      return Number(p2);
    case 2:
      return 0.2 * own.crit;
    case 3:
      return 0.2 * own.redef;
    case 4:
      return 0.05 * life;
    default:
      return 0;
  }
}

// Couples

/** Damage of the couple's skill. The roll goes from 0 to 1. */
export function cpDamage(own: BattleAttr, roll: number): number {
  const level = couple.cpTokenInfo.g_1 ?? 0;
  const together = 1000 * roll < own.coupletogetherrate ? 2 + own.coupletogetheratkrate / 1000 : 1;
  const versus = scene.sceneType === COUPLE_MAP ? bonus(own.couplepvp) : 0;
  const attack = (own.atkmax + couple.ringInfo.sumAtk) ** 0.8;
  const family = own.coupleatkdam + (own.childatk / 1000) * (children.childInfo.shareCap ?? 0);
  return (5 + 0.025 * level) * (bonus(own.coupleatkrate) + versus) * together * attack + family;
}

// Big skills

/** What a big skill does beside its damage: two kinds add some of it, and two give hit points back. */
const Kind = { FORCE: 1, HEAL: 2, RATE: 3, MULTIPLIED_RATE: 4, FEAST: 5 } as const;

/** A big skill as its stars have made it. */
function bigSkill(skill: SkillAttackVO) {
  const temp = TemplateManager.upgradeTempCate?.getGradeTempByTId(skill.tid);
  const steps = (skills.bigSkillStarDic[skill.id] ?? 0) - 1;
  return {
    strength: Number(temp?.p1 ?? 0) + Number(temp?.p3 ?? 0) * steps,
    effect: Number(temp?.p2 ?? 0) + Number(temp?.p4 ?? 0) * steps,
    kind: Math.trunc(Number(temp?.p6 ?? 0)),
  };
}

/** Damage of a big skill from an attack. `addend` goes onto the damage, `more` onto its factor. */
export function dzDamage(
  own: BattleAttr,
  skill: SkillAttackVO,
  attack: number,
  { addend = 0, more = 0, multiplier = 1 } = {},
): number {
  const { strength, effect, kind } = bigSkill(skill);
  const base = (attack * bonus(own.dzatkp) + own.petdam + own.feredam + own.firedam) ** 0.8;
  const tail = 10_000 + addend + own.dzdam;
  const factor = bonus(own.dzdamp) + more;
  const strike = (rate: number) => (strength / 1000) * rate * base + tail;
  switch (kind) {
    case Kind.FORCE:
      return strike(factor) + (effect / 1000) * own.force ** 0.8;
    case Kind.HEAL:
    case Kind.FEAST:
      return strike(factor);
    case Kind.RATE:
      return strike(factor + effect / 1000);
    case Kind.MULTIPLIED_RATE:
      return strike(factor + (multiplier * effect) / 1000);
    default:
      return 0;
  }
}

/** Hit points that a big skill gives back to whoever cast it. */
export function skillRegainHp(
  attack: Pick<AttackVO, 'skill' | 'atkAttr'>,
  healer: BattleAttr,
  damage: DamageVO | null,
): number {
  if (!damage || !attack.skill?.isMapSkill || !attack.atkAttr) return 0;
  const { effect, kind } = bigSkill(attack.skill);
  const { maxhp, lefthp } = attack.atkAttr;
  let heal = 0;
  if (kind === Kind.HEAL) heal = Math.trunc((effect / 1000) * (maxhp - lefthp));
  if (kind === Kind.FEAST) heal = Math.trunc((effect / 1000) * food.getTotalGp());
  return heal && heal + Math.trunc((damage.v * healer.vampire) / 1000);
}

// Families

const FLAGS: Readonly<Record<number, number>> = {
  [SkillFamily.SWORD]: DamageFlag.SWORD,
  [SkillFamily.SWORD_GROUP]: DamageFlag.SWORD,
  [SkillFamily.REALM]: DamageFlag.REALM,
  [SkillFamily.MOUNT]: DamageFlag.MOUNT,
  [SkillFamily.COMBAT]: DamageFlag.COMBAT,
  [SkillFamily.SOUL]: DamageFlag.SOUL,
  [SkillFamily.SPIRIT]: DamageFlag.SPIRIT,
  [SkillFamily.WAR_SHIP]: DamageFlag.WAR_SHIP,
  [SkillFamily.GOD_WILL]: DamageFlag.GOD_WILL,
  [SkillFamily.KNIFE]: DamageFlag.KNIFE,
  [SkillFamily.WING]: DamageFlag.WING,
  [SkillFamily.DARK]: DamageFlag.DARK_FORM,
};

/** The flag of the skill's family; without one the given flags stay. */
export function getSpecialSkillType(flags: number, skill: SkillAttackVO | null | undefined): number {
  return FLAGS[skill?.specialSkillType ?? 0] ?? flags;
}
