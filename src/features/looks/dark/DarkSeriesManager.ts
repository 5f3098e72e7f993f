import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { partsOf, templateOf } from '#core/growth/attributes';
import type { GreatLook } from '#core/growth/Look';
import { costOf } from '#core/growth/raiseState';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { ComConst } from '#core/tables/ComConst';
import { ConfigConst } from '#core/tables/ConfigConst';
import { DarkOp } from '#core/tables/DarkOp';
import type { UpgradeTemp } from '#core/tables/templates';
import {
  condition,
  type DarkState,
  darkCloths,
  darkParts,
  darkSkills,
  darkSuits,
  darkWeapons,
  darkWings,
  freshDark,
  gradeIn,
  levelFor,
  levelOfSuits,
  lowestPart,
  partsOfCloth,
} from './growth.ts';

type Templates = UpgradeTemp[];

const templatesOf = (growth: Parameters<typeof partsOf>[0]): Templates =>
  partsOf(growth).flatMap((part) => templateOf(growth, part) ?? []);
const cloths = darkCloths as GreatLook;
const sumOf = (look: GreatLook) => partsOf(look.raise).reduce((sum, one) => sum + gradeIn(look, one), 0);

/** The dark series: cloths made of parts, weapons and wings, the suits that they form, and the form that suits bring. */
export class DarkSeriesManager implements DarkState {
  declare parts: DarkState['parts'];
  declare suits: DarkState['suits'];
  declare skills: DarkState['skills'];
  declare places: DarkState['places'];

  /** The player is in the dark form, which was taken with this skill. */
  bsTatus = false;
  bsSkill = 0;
  /** Until when it lasts, and from when on it can be taken again: the server's times in milliseconds. */
  endTime = 0;
  cdTime = 0;

  constructor() {
    Object.assign(this, freshDark());
  }

  // Cloths

  /** The template of a cloth, or of all if there is no such cloth. */
  getDarkFashionDataTemp(cloth = 0): UpgradeTemp | Templates {
    return templateOf(cloths.raise, cloth) ?? templatesOf(cloths.raise);
  }

  /** The templates of a cloth's parts in their order, or with a place from 1 on of the one there. */
  getDarkFashionPartDataTemp(cloth: number): Templates;
  getDarkFashionPartDataTemp(cloth: number, place: number): UpgradeTemp | undefined;
  getDarkFashionPartDataTemp(cloth: number, place = 0): UpgradeTemp | Templates | undefined {
    const parts = partsOfCloth(cloth).flatMap((part) => templateOf(darkParts, part) ?? []);
    return place && parts.length ? parts[place - 1] : parts;
  }

  getDarkFashionLevel(cloth: number): number {
    return gradeIn(cloths, cloth);
  }

  getDarkFashionPartLevel(part: number): number {
    return darkParts.grade(this, part);
  }

  /** The level that all parts must have for the next grade. */
  getDarkFashionUpCond(cloth: number): number {
    return levelFor(gradeIn(cloths, cloth));
  }

  getDarkFashionPartMinLevel(cloth: number): number {
    return lowestPart(this, cloth);
  }

  getDarkFashionAllLevel(): number {
    return sumOf(cloths);
  }

  // Weapons and wings

  readonly getDarkWeaponTemp = (one: number) => templateOf(darkWeapons.raise, one);
  readonly getDarkWeaponLevel = (one: number) => gradeIn(darkWeapons, one);
  readonly getDarkWeaponIsCanUp = (one: number) => condition(one, gradeIn(darkWeapons, one)).met;
  readonly getDarkWeaponCondName = (one: number) => condition(one, gradeIn(darkWeapons, one)).name;
  readonly getDarkWeaponUpCond = (one: number) => condition(one, gradeIn(darkWeapons, one)).need;
  readonly getDarkWeaponUpLevel = (one: number) => condition(one, gradeIn(darkWeapons, one)).have;
  readonly getDarkWeaponAllLevel = () => sumOf(darkWeapons);

  readonly getDarkWingDataTemp = (one: number) => templateOf(darkWings.raise, one);
  readonly getDarkWingLevel = (one: number) => gradeIn(darkWings, one);
  readonly getDarkWingIsCanUp = (one: number) => condition(one, gradeIn(darkWings, one)).met;
  readonly getDarkWingCondName = (one: number) => condition(one, gradeIn(darkWings, one)).name;
  readonly getDarkWingUpCond = (one: number) => condition(one, gradeIn(darkWings, one)).need;
  readonly getDarkWingUpLevel = (one: number) => condition(one, gradeIn(darkWings, one)).have;
  readonly getDarkWingAllLevel = () => sumOf(darkWings);

  /** How many of its goods a weapon or wings take for the next grade. */
  getDarkSeriesTemp({ tid }: UpgradeTemp, grade: number): number {
    const one = UpgradeTemplate.getSubTypeByTid(tid);
    const { raise } =
      UpgradeTemplate.getMasterTypeByTid(tid) === darkWeapons.master ? darkWeapons : darkWings;
    return costOf(raise, one, grade)[0]?.count ?? 0;
  }

  // Suits

  getdarkSuitTemp(): Templates;
  getdarkSuitTemp(suit: number): UpgradeTemp | undefined;
  getdarkSuitTemp(suit = 0): UpgradeTemp | Templates | undefined {
    return suit ? templateOf(darkSuits, suit) : templatesOf(darkSuits);
  }

  getdarkSkillTemp(): Templates {
    return templatesOf(darkSkills);
  }

  getDarkSuitLevel(suit: number): number {
    return darkSuits.grade(this, suit);
  }

  getDarkSuitAllLevel(): number {
    return levelOfSuits(this);
  }

  getDarkSkillLevel(skill: number): number {
    return darkSkills.grade(this, skill);
  }

  // The fight

  /** The suits in their places; 0 stands for a free one. */
  getBattleInfoArr(): number[] {
    const places = String(TemplateManager.getConfigValue(ConfigConst.UMBRA_SUIT_ARRAY) ?? '');
    return places.split(ComConst.SPL1).map((_, index) => this.places[index + 1] ?? 0);
  }

  getBattleCount(): number {
    return this.getBattleInfoArr().filter(Boolean).length;
  }

  /** Whether some suit lends the player its form. */
  get isDarkSkill(): boolean {
    return this.getBattleCount() > 0;
  }

  /** On the map of the higher relic the player is in the dark form from the beginning. */
  playSouthHigherSkill(): void {
    const [first] = this.getBattleInfoArr().filter(Boolean);
    const skill = Number(templateOf(darkSuits, first)?.p1);
    if (!skill) return;
    this.bsSkill = skill;
    PlayerMsgProxy.sendDarkSuitUp(DarkOp.FORM, skill);
  }
}
