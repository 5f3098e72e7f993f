/*
 * Lists the extra sources of damage as rows, each with a formula that turns a hit into the raw
 * amount for one field of the damage record. damageCreate runs them in this order once the main
 * hit and its flags are settled, and cuts each result to whole points. A source that the attacker
 * lacks gives 0. The formulas draw from the shared `rolls`, so moving a row changes which roll it
 * gets and how a seeded fight goes.
 */
import { App } from '#core/App';
import type { DamageRow, Hit } from '../contributions.ts';
import { DamageFlag } from '../DamageFlag.ts';
import { rolls } from '../rolls.ts';
import { SkillFamily } from '../SkillAttackVO.ts';
import { fereDamage, fireDamage, petDamage, skillsInUse } from './companions.ts';
import { dbDamage, weights } from './darkSeries.ts';
import { getBshurt } from './elements.ts';
import { bonus, hurtNotRate, isBossNode } from './inner.ts';
import { strike } from './mainHit.ts';
import { computeKnifeDamage, computerWingDamage, hasKnife, hasWing, isZanXian } from './relics.ts';

const isOwn = ({ attacker }: Hit) => attacker.id === App.playerVo.uid;
const isBoss = ({ avatarType, victim }: Hit) => isBossNode({ type: avatarType, isboss: victim.isboss });

/** The skill itself, beside the common strike. */
const bySkill =
  (family: number): DamageRow['formula'] =>
  (hit) =>
    hit.skill?.specialSkillType === family ? strike(hit, hit.skill.p1, hit.skill.p2) : 0;

/** Every 200th attack is a lucky one. */
function petLuck(attacks: number): number {
  // Drawn even when it isn't used, so that a lucky attack takes up one roll like the others.
  // Attacks 200 and 400 count as a roll of 0; a count of 0 is not lucky.
  const roll = rolls.roll();
  return attacks > 0 && attacks % 200 === 0 ? 0 : roll;
}

/** What strikes beside the attacker, or with him. */
export const sources: DamageRow[] = [
  {
    field: 'fere',
    flag: DamageFlag.FERE,
    formula(hit) {
      const { attacker, victim, skill, againstPlayer, damage } = hit;
      if (attacker.feredam <= 0) return 0;
      damage.fereSkill = skillsInUse.fereSkill;
      // With 1000 `maxhp` the victim is weak at 499 but not at 500, and full only from 1000.
      return fereDamage(attacker, victim, skill, {
        boss: isBoss(hit),
        player: againstPlayer,
        weak: victim.lefthp < victim.maxhp / 2,
        full: victim.lefthp >= victim.maxhp,
      });
    },
  },
  {
    field: 'pet',
    flag: DamageFlag.PET,
    formula(hit) {
      const { attacker, victim, skill, againstPlayer, damage } = hit;
      if (attacker.petdam <= 0) return 0;
      damage.petSkill = skillsInUse.petSkill;
      return petDamage(attacker, victim, skill, isBoss(hit), petLuck(attacker.atkNum), againstPlayer);
    },
  },
  {
    field: 'fire',
    flag: DamageFlag.FIRE,
    formula: ({ attacker, victim }) => (attacker.firedam > 0 ? fireDamage(attacker, victim) : 0),
  },
  { field: 'enc', flag: DamageFlag.REALM, formula: bySkill(SkillFamily.REALM) },
  { field: 'combat', flag: DamageFlag.COMBAT, formula: bySkill(SkillFamily.COMBAT) },
  {
    field: 'soul',
    flag: DamageFlag.SOUL,
    formula(hit) {
      const { attacker: own, victim: foe } = hit;
      const strike = bySkill(SkillFamily.SOUL)(hit);
      // A strike of 0 means another skill or none, and must stay 0; otherwise `souldam` would be
      // added to every hit.
      return (
        strike && ((strike + own.souldam) * bonus(own.resouldamp)) / bonus(foe.soulproplus, foe.resoulpro)
      );
    },
  },
  { field: 'warship', flag: DamageFlag.WAR_SHIP, formula: bySkill(SkillFamily.WAR_SHIP) },
  {
    field: 'godwill',
    flag: DamageFlag.GOD_WILL,
    formula(hit) {
      const gods = weights(hit.attacker.gwAttrDic);
      return gods && gods * strike(hit, 1000, 0);
    },
  },
  {
    field: 'knife',
    flag: DamageFlag.KNIFE,
    // hasKnife is not told who attacks, so isOwn has to keep other attackers out first.
    formula: (hit) => (isOwn(hit) && hasKnife() ? relic(computeKnifeDamage, hit) : 0),
  },
  {
    field: 'wing',
    flag: DamageFlag.WING,
    formula: (hit) => (isOwn(hit) && hasWing() ? relic(computerWingDamage, hit) : 0),
  },
  {
    field: 'suit',
    flag: DamageFlag.SUIT,
    formula: (hit) => (isOwn(hit) ? relic(isZanXian, hit) : 0),
  },
  {
    field: 'bshurt',
    flag: 0,
    // `damage.c` already holds the element or skill flag and a critical hit, because damageCreate
    // sets them before the rows run.
    formula: ({ attacker, victim, damage }) =>
      attacker.isbs ? getBshurt(attacker, victim, rolls.roll(100), damage.c) : 0,
  },
  {
    field: 'dbdam',
    flag: DamageFlag.MYTHICAL,
    formula: ({ attacker, victim }) =>
      dbDamage(rolls.roll(1000), attacker, victim, hurtNotRate(attacker, victim)),
  },
];

function relic(formula: typeof computeKnifeDamage, hit: Hit): number {
  const { attacker, victim, againstPlayer } = hit;
  // No skill is passed to hurtNotRate, so the defence ignored by the current skill has no part in
  // it.
  return formula(attacker, victim, rolls.roll(1000), hurtNotRate(attacker, victim), againstPlayer);
}
