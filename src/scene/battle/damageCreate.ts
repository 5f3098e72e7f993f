import { contributions } from '#core/contributions';
import { instanceOf } from '#core/services';
import type { BattleAttr } from './BattleAttr.ts';
import type { DamageRow, Hit } from './contributions.ts';
import { DamageFlag, withFlag } from './DamageFlag.ts';
import { DamageShares, type DamageVO } from './DamageVO.ts';
import { elementOf } from './damage/elements.ts';
import { bonus } from './damage/inner.ts';
import { mainHit } from './damage/mainHit.ts';
import { applySceneRules, isDragonDoor } from './damage/sceneRules.ts';
import { getSpecialSkillType } from './damage/skills.ts';
import { rolls } from './rolls.ts';
import type { SkillAttackVO } from './SkillAttackVO.ts';
import { share } from './share.ts';

const SHARES = Object.keys(new DamageShares()) as (keyof DamageShares)[];

/** The sources of damage that the features bring. */
class Sources {
  readonly rows: readonly DamageRow[] = contributions('damage');
}

/** Where the rolls stood before the last hit. The server can work it out anew from there. */
export const reported = { seed: rolls.seed };

/** Works out one hit and writes it into the damage record, which it answers. */
export function damageCreate(
  isSyn: boolean,
  damage: DamageVO,
  attacker: BattleAttr,
  victim: BattleAttr,
  skill: SkillAttackVO | null,
  againstPlayer: boolean,
  nodeType: number | string,
  avatarType: number,
): DamageVO {
  reported.seed = rolls.seed;
  damage.isSyn = isSyn;
  damage.v = damage.c = damage.allHp = damage.fereSkill = damage.petSkill = 0;
  for (const field of SHARES) damage[field] = 0;
  if (rolls.roll(1000) < 300 * share(victim.dodge, attacker.hit)) {
    damage.c = DamageFlag.MISS;
    return damage;
  }
  const hit: Hit = { attacker, victim, skill, damage, againstPlayer, nodeType, avatarType };
  damage.c = getSpecialSkillType(elementOf(attacker), skill);
  let main = mainHit(hit);
  if (rolls.roll(1000) < chanceOfCrit(hit)) {
    main *= 1.5 + (attacker.crdamrate + attacker.zhitdamrate + (skill?.crdamrate ?? 0)) / 1000;
    damage.c = withFlag(damage.c, DamageFlag.CRIT);
  }
  damage.v = Math.max(1, points(main / bonus(victim.decrate)));
  for (const { field, formula } of instanceOf(Sources).rows) damage[field] = points(formula(hit));
  applySceneRules(hit, false);
  addShares(damage);
  applySceneRules(hit, true);
  damage.allHp = points((damage.v * attacker.vampire) / 1000);
  return damage;
}

function chanceOfCrit({ attacker, victim, skill }: Hit): number {
  return 500 * share(attacker.crit + isDragonDoor(attacker), victim.recr) + (skill?.critrate ?? 0);
}

/** From now on `v` is the whole hit. What the map has made of it is in whole points again. */
function addShares(damage: DamageVO): void {
  damage.v = points(damage.v);
  for (const field of SHARES) {
    damage[field] = points(damage[field]);
    damage.v += damage[field];
  }
}

/** Whole points of damage; none where broken attributes gave no number. */
function points(value: number): number {
  return Number.isFinite(value) ? Math.max(0, Math.trunc(value)) : 0;
}
