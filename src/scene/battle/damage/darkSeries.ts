import { neighbour } from '#core/neighbours';
import { StaticData } from '#core/tables/StaticData';
import type { BattleAttr } from '../BattleAttr.ts';
import { share } from '../share.ts';
import { bonus } from './inner.ts';

const darkWorld = neighbour('darkWorldManager', { sceneShadowValue: 0 });
const darkSeries = neighbour('darkSeries', {
  bsSkill: 0,
  getDarkWeaponAllLevel: (): number => 0,
  getDarkWingAllLevel: (): number => 0,
  getDarkFashionAllLevel: (): number => 0,
});

/** The exponent by which shadow power lets damage grow. */
function shadowOf(own: BattleAttr, foe: BattleAttr): number {
  return 0.8 * (1 + 0.0625 * share(own.sdpower, foe.sdpower));
}

/** The same; in the dark world the fighter measures himself with the world's own shadow. */
function shadowHere(own: BattleAttr, foe: BattleAttr): number {
  const shadow = darkWorld.sceneShadowValue;
  return shadow > 0 ? 0.8 * (1 + 0.5 * share(own.sdpower, shadow)) : shadowOf(own, foe);
}

type Form = (core: number, own: BattleAttr, foe: BattleAttr) => number;

const withLevels =
  (levels: () => number): Form =>
  (core) =>
    core + StaticData.DARK_FORM_DAMAGE.level * levels() * (darkWorld.sceneShadowValue > 0 ? 1 : 10);

const forms: Readonly<Record<number, Form>> = {
  851: (core) => core,
  852: withLevels(() => darkSeries.getDarkWeaponAllLevel()),
  853: withLevels(() => darkSeries.getDarkWingAllLevel()),
  854: (core, own, foe) => (core * bonus(own.poisondamadd)) / bonus(foe.skpoires),
  855: (core, own, foe) => (core * bonus(own.iceconedamadd)) / bonus(foe.skiceres),
  856: (core, own, foe) => (core * bonus(own.metedamadd)) / bonus(foe.skfireres),
  857: withLevels(() => darkSeries.getDarkFashionAllLevel()),
};

/** Whether a skill takes a dark form, and is none of those that are cast in it. */
export function isDarkForm(skillId: number): boolean {
  return skillId in forms;
}

/** Damage of the dark form that the player has chosen. */
export function getDarkBshurt(own: BattleAttr, foe: BattleAttr, base: number): number {
  const core = 3.2 * base ** shadowOf(own, foe);
  return forms[darkSeries.bsSkill]?.(core, own, foe) ?? 0;
}

/** Damage of a skill cast in a dark form. */
export function darkGoDamage(own: BattleAttr, foe: BattleAttr, base: number): number {
  return 10 * base ** shadowHere(own, foe) + StaticData.DARK_FORM_DAMAGE.power * own.sdpower;
}

/** Damage of the mythical animals beside a fighter. The roll goes from 0 to 1000. */
export function dbDamage(roll: number, own: BattleAttr, foe: BattleAttr, reduction: number): number {
  if (own.isbs) return 0;
  const factor = (own.dbcrit > roll ? bonus(own.dbcritdam) : 1) + own.dbatkup / 1000;
  const strike = (5 * own.dbatk) ** shadowHere(own, foe) * factor * (1 - reduction);
  return Math.round(weights(own.dbAttrDic) * strike);
}

/** The weights of followers together; each counts 1 unless its record says otherwise. */
export function weights(followers: BattleAttr['dbAttrDic'] | undefined): number {
  let sum = 0;
  for (const skill of Object.values(followers ?? {})) if (skill) sum += (Number(skill.p1) || 1000) / 1000;
  return sum;
}
