import type { BattleAttr } from './BattleAttr.ts';
import { DamageFlag, withFlag } from './DamageFlag.ts';
import type { DamageVO } from './DamageVO.ts';
import { rolls } from './rolls.ts';
import type { SkillAttackVO } from './SkillAttackVO.ts';
import { share } from './share.ts';

/** Works out one hit and writes it into the damage record, which it answers. */
export function damageCreate(
  isSyn: boolean,
  damage: DamageVO,
  attacker: BattleAttr,
  victim: BattleAttr,
  skill: SkillAttackVO | null,
  _againstPlayer: boolean,
  _nodeType: number | string,
  _avatarType: number,
): DamageVO {
  damage.isSyn = isSyn;
  damage.c = damage.v = 0;
  if (rolls.roll(1000) < 300 * share(victim.dodge, attacker.hit)) {
    damage.c = DamageFlag.MISS;
    return damage;
  }
  const { p1, p2 } = skill ?? { p1: 1000, p2: 0 };
  const strength = rolls.between(attacker.atk, attacker.atkmax);
  let hit = ((p1 / 1000) * strength + p2) * (1 - hurtNotRate(attacker, victim)) * (1 + attacker.hurtadd / 1000);
  if (rolls.roll(1000) < 500 * share(attacker.crit, victim.recr)) {
    hit *= 1.5 + attacker.crdamrate / 1000;
    damage.c = withFlag(damage.c, DamageFlag.CRIT);
  }
  damage.v = Math.max(1, Math.round(hit) || 0);
  return damage;
}

/** The part of a hit that the victim's defence takes away. */
export function hurtNotRate(attacker: BattleAttr, victim: BattleAttr): number {
  return 0.8 * share(Math.max(0, victim.def - attacker.redef), 2 * attacker.atkmax);
}
