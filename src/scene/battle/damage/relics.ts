/*
 * Works out the damage of the demon knife, the demon wing and the super suit's skill from both
 * fighters' attributes and from the player's progress in `skins` and `superSuit`. Each formula
 * takes its roll from the caller and uses it for the crit, so the same input gives the same damage
 * as long as that progress stays. Knife and wing share one pattern: a strike that is multiplied
 * and reduced, then flat extras that are not.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { neighbour } from '#core/neighbours';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { BattleAttr } from '../BattleAttr.ts';
import { bonus, finite, isBossNode } from './inner.ts';

/** Skin lines of the demon knife and the demon wing. */
const KNIFE = 42;
const WING = 46;

const skins = neighbour('skinManager', {
  ksgrade: 0,
  ewgrade: 0,
  getDemonKnifeCount: (_line: number, _band?: number): number => 0,
  calWeaponCap: (_line: number): number => 0,
  calXianCap: (_line: number): number => 0,
  calWingCap: (_line: number): number => 0,
});
const superSuit = neighbour('superSuit', { immorMaster: {} as Readonly<Record<number, number | undefined>> });

/**
 * Counts band 1 alone, as the defence bonus of the knife does; the crit bonus counts without a
 * band.
 */
export const hasKnife = () => skins.getDemonKnifeCount(KNIFE, 1) > 0;
export const hasWing = () => skins.getDemonKnifeCount(WING, 0) > 0;

/** Damage of the demon knife. The roll goes from 0 to 1000, the reduction is a fraction. */
export function computeKnifeDamage(
  own: BattleAttr,
  foe: BattleAttr,
  roll: number,
  reduction: number,
  againstPlayer: boolean,
): number {
  // Grade 0 counts as 1, so the first step up comes at grade 2.
  const grade = (skins.ksgrade || 1) - 1;
  const { base, factor: small } = StaticData.RELIC_DAMAGE;
  const strike = small * (5 + 0.5 * grade) * own.atkmax ** 0.8 + base * (1 + 0.1 * grade);
  const crit = own.sscritrate > roll;
  // A common strike has the factor 2 and a critical one 3.5, before bonuses. `ssdamup` and
  // `sscritdam` are added as they are, `sspvpdam` in thousandths.
  const factor =
    1 + own.ssdamup + (crit ? 2.5 + own.sscritdam : 1) + (againstPlayer ? own.sspvpdam / 1000 : 0);
  let more = 0.1 * skins.getDemonKnifeCount(KNIFE, 1) * own.redef + own.ssreal;
  if (crit) {
    more += own.ssplusweapon * skins.getDemonKnifeCount(KNIFE);
    more += (own.ssplushit * own.hit + own.sspluscrit * own.crit) / 1000;
    if (againstPlayer) more += (own.sspercentdam / 1000) * foe.lefthp;
  }
  more += skins.calWeaponCap(KNIFE) + skins.calXianCap(KNIFE);
  // The extras stay outside the factor and the reduction, so even a full reduction leaves them.
  return finite(strike * factor * (1 - reduction) + small * more);
}

/** Damage of the demon wing, by the same rules. */
export function computerWingDamage(
  own: BattleAttr,
  foe: BattleAttr,
  roll: number,
  reduction: number,
  againstPlayer: boolean,
): number {
  const grade = (skins.ewgrade || 1) - 1;
  const wings = skins.getDemonKnifeCount(WING, 0);
  const { base, factor: small } = StaticData.RELIC_DAMAGE;
  // The wing grows with the fighter's life, where the knife grows with his attack.
  const strike = small * (0.25 + 0.025 * grade) * own.hp ** 0.8 + base * (1 + 0.1 * grade);
  const crit = own.dwcritrate > roll;
  const factor =
    1 + own.dwdamup + (crit ? 2.5 + own.dwcritdam : 1) + (againstPlayer ? own.dwpvpdam / 1000 : 0);
  let more = 0.1 * wings * own.def + own.dwreal + skins.calWingCap(WING);
  if (crit) {
    more += own.dwpluswing * wings + (own.dwplusrecr * own.recr + own.dwplusdodge * own.dodge) / 1000;
    if (againstPlayer) more += (own.dwpercentdam / 1000) * foe.lefthp;
  }
  return finite(strike * factor * (1 - reduction) + small * more);
}

/** Below this share of their life, players can be finished off at one blow. */
const EXECUTION = 0.4;

/** Damage of the super suit's skill. The roll goes from 0 to 1000, the reduction is a fraction. */
export function isZanXian(
  own: BattleAttr,
  foe: BattleAttr,
  roll: number,
  reduction: number,
  againstPlayer: boolean,
  toBoss = isBossNode(foe),
): number {
  const temp = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.IMMORTAL_SUIT_MERGE_MASTER, 1, 1);
  const level = superSuit.immorMaster[1] ?? 0;
  // Level 0 makes both numbers 0. At level 3 without a template they are 6000 and 30,000.
  const factor = finite(Number(temp?.p1 ?? 2000) * level);
  const base = finite(Number(temp?.p2 ?? 10_000) * level);
  const crit = roll < own.zscrit;
  // With `zsdamup` 200 and `zscritdam` 500, a crit has 1.2 + 2 = 3.2.
  const rates = bonus(own.zsdamup, toBoss ? own.zstoboss : 0) + (crit ? 1.5 + own.zscritdam / 1000 : 0);
  let damage = ((factor / 1000) * own.atk ** 0.8 + base) * (1 - reduction) * rates;
  if (againstPlayer) {
    if (crit) damage += (own.zspercentdam / 1000) * foe.lefthp;
    // Low rolls are crits and high rolls finish off: `zsexecute` 50 needs a roll above 950. Adding
    // all the life that is left, after the reduction, makes the blow deadly whatever the strike
    // was.
    if (foe.lefthp / foe.hp <= EXECUTION && roll > 1000 - own.zsexecute) damage += foe.lefthp;
  }
  return damage;
}
