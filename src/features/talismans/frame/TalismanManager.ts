import { partsOf, templateOf } from '#core/growth/attributes';
import { instanceOf } from '#core/services';
import type { UpgradeTemp } from '#core/tables/templates';
import { cardLevels, cardsOf, cardTypes } from '../cards/growth.ts';

type Numbers = Record<string, number>;

/** The combat talisman: how far it is smelted, what it wears, and what it was fed. */
export class CombatTalismanVo {
  /** The grade that it is smelted to; 0 while it sleeps. */
  g = 0;
  /** Under 1, all that was smelted into it. */
  gp: Numbers = {};
  /** The stage whose shape it has. */
  stg = 1;
  /** Stars by skin; 0 for one that isn't owned. */
  skinStar: Numbers = {};
  /** The skin that it wears; 1 is its own shape. */
  use = 0;
  /** Power by skin: under 1 that of the talisman itself. */
  skinCap: Numbers = {};
  /** The power of all of it. */
  cap = 0;
  /** Pills for its attributes that were eaten, and how many may be. */
  snum_1 = 0;
  maxa = 0;
  /** The same for pills that count in percent. */
  snuma_1 = 0;
  maxb = 0;
  /** Talent points that are left, and all that were earned. */
  tp = 0;
  ttp = 0;
  /** Under 1, the grade of its great skill. */
  bigSkillDic: Numbers = {};
}

export class CombatTalentVo {
  gradeDict: Numbers = {};
  cap = 0;
}

/** The player's talismans: those that help, those of legend, and the one that fights. */
export class TalismanManager {
  static get instance(): TalismanManager {
    return instanceOf(TalismanManager);
  }

  /** By helping talisman its level and its star, and by their kind the level of all of them. */
  tailsmanAuxInfos: Numbers = {};
  tailsmanAuxUpInfos: Numbers = {};
  tailsmanAuxTypeInfos: Numbers = {};
  /** Above 0 for legends that are awake. */
  tailsmanLegendInfos: Numbers = {};
  readonly combattalismenvo = new CombatTalismanVo();
  readonly combatTalentVo = new CombatTalentVo();

  /** The kinds of helping talismans: by their numbers what their levels are called, the first one after the kind. */
  getTalimanAuxType(): Record<number, UpgradeTemp[]> {
    const levelsOf = (type: number) =>
      Array.from({ length: Math.max(cardTypes.top(type), 1) }, (_, index) =>
        templateOf(cardTypes, type, index + 1),
      );
    return Object.fromEntries(
      partsOf(cardTypes).map((type) => [type, levelsOf(type).filter((level) => !!level)]),
    );
  }

  /** The same kinds with their cards. */
  getTalimanAuxByIndex1(): Record<number, UpgradeTemp[]> {
    return Object.fromEntries(partsOf(cardTypes).map((type) => [type, this.getTalimanAuxByIndex2(type)]));
  }

  getTalimanAuxByIndex2(type: number): UpgradeTemp[] {
    return cardsOf(type).flatMap((card) => templateOf(cardLevels, card) ?? []);
  }

  /** How many skins the combat talisman has: all of them strike with it. */
  get skinActiveNum(): number {
    return Object.values(this.combattalismenvo.skinStar).filter((star) => star > 0).length;
  }
}
