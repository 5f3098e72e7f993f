import type { UpgradeTemp } from '#core/tables/templates';

type Numbers = Record<string, number>;

/** Life talismans, by companion line: their grades, and what their conditions count. */
export class ImmortalLifeVo {
  immLifeFereTalisGrade: Numbers = {};
  immLifePetTalisGrade: Numbers = {};
  immLifeFereTalisCount: Numbers = {};
  immLifePetTalisCount: Numbers = {};
}

/** What the player has done for partners who fight by themselves. */
export class ImmortalBattleVo {
  /** By partner: her study has begun. */
  battleHimeStudyInfo: Numbers = {};
  /** By the key of a study task: it is activated. */
  battleHimeActiveInfo: Numbers = {};
  /** Grades and power of the equipment, by piece, and of the masters, by group. */
  battleHimeEquipInfo: Numbers = {};
  battleHimeMasterInfo: Numbers = {};
  battleEquipCapInfo: Numbers = {};
  battleMasterCapInfo: Numbers = {};
}

/** A place of an array, or a skin that could stand there. */
export class ImmJianVo {
  /** The master type of the array, and its sub type. */
  immMasType = 0;
  immSonType = 0;
  /** The companion type whose skins stand there. */
  immType = 0;
  /** The place. */
  index = 0;
  /** The power of the skin; 0 in an empty place. */
  cap = 0;
  temp?: UpgradeTemp;
}
