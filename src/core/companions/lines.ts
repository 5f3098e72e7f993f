import { parseNotation } from '../data/notation.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { ConfigConst } from '../tables/ConfigConst.ts';
import { ImmortalSonType } from '../tables/ImmortalSonType.ts';
import { MasterType } from '../tables/MasterType.ts';
import { StaticData } from '../tables/StaticData.ts';

/** A companion line: the growth systems that belong to it, and how its skins fall into families. */
export interface CompanionLine {
  /** The master type of its skins. */
  skins: number;
  /** The master types of what else is raised along the line. */
  skills?: number;
  fetters?: number;
  advance?: number;
  evolution?: number;
  /** Life talismans, and the configuration that tells which of them bind a companion to the player. */
  talismans?: number;
  bonds?: string;
  /** The array in whose places its skins fight. */
  arrays?: number;
  /** Pills that strengthen all of its attributes in percent: their goods, and the configuration of cap and rate. */
  pctPill?: { tid: () => number; cap: string; rate: string };
  /** Where its families begin in `ImmortalSonType`. */
  base?: number;
  /** A skin whose sub type is above one of these numbers belongs to the next step. */
  steps?: () => readonly number[];
}

const { FERE_BASE, PET_BASE, FIRE_BASE, SWORD_BASE, MOUNT_BASE } = ImmortalSonType;

const configured = (name: string, otherwise: readonly number[]) => () => {
  const numbers = parseNotation(TemplateManager.getConfigValue(name), 'numbers');
  return numbers.length ? numbers : otherwise;
};

/** By companion type. What a player wears and rides are companions, too. */
export const LINES: Readonly<Record<number, CompanionLine | undefined>> = {
  [MasterType.FASHION]: {
    skins: MasterType.FASHION,
    steps: configured(ConfigConst.SKIN_EXTENDS_WING_SUBTYPE, [500]),
    pctPill: {
      tid: () => StaticData.AVATAR_PCTPILL,
      cap: ConfigConst.AVATAR_PCTPILL,
      rate: ConfigConst.AVATAR_PER,
    },
  },
  [MasterType.MOUNT]: {
    skins: MasterType.MOUNT,
    pctPill: {
      tid: () => StaticData.MOUNT_PCTPILL,
      cap: ConfigConst.RIDE_PCTPILL,
      rate: ConfigConst.RIDE_PER,
    },
    base: MOUNT_BASE,
    steps: () => [500],
  },
  [MasterType.WEAPON]: {
    skins: MasterType.WEAPON_SKIN,
    // Nine immortals, demon knives, dark weapons
    steps: () => [500, 600, 700],
    pctPill: {
      tid: () => StaticData.ARTIFACT_PCTPILL,
      cap: ConfigConst.WEAPON_PCTPILL,
      rate: ConfigConst.WEAPON_PER,
    },
  },
  [MasterType.PARTNER]: {
    skins: MasterType.PARTNER_SKIN,
    skills: MasterType.PARTNER_SKILL,
    fetters: MasterType.PARTNER_FETTER,
    advance: MasterType.PARTNER_ADVANCE,
    talismans: MasterType.PARTNER_LIFE_TALISMAN,
    bonds: ConfigConst.RETINUE_LIFE_FERE_RELATION,
    pctPill: {
      tid: () => StaticData.FERE_PCTPILL,
      cap: ConfigConst.FERE_PCTPILL,
      rate: ConfigConst.FERE_PER,
    },
    base: FERE_BASE,
    steps: configured(ConfigConst.BATTLE_HIME_SKIN_EXTENDS_SUBTYPE, [500]),
  },
  [MasterType.WINGS]: {
    skins: MasterType.WING_SKIN,
    // Evil wings, dark wings
    steps: () => [500, 600],
    pctPill: {
      tid: () => StaticData.PINION_PCTPILL,
      cap: ConfigConst.WING_PCTPILL,
      rate: ConfigConst.WING_PER,
    },
  },
  [MasterType.PET]: {
    skins: MasterType.PET_SKIN,
    skills: MasterType.PET_SKILL,
    fetters: MasterType.PET_FETTER,
    advance: MasterType.PET_ADVANCE,
    evolution: MasterType.PET_EVOLUTION_NODE,
    talismans: MasterType.PET_LIFE_TALISMAN,
    bonds: ConfigConst.RETINUE_LIFE_PET_RELATION,
    pctPill: { tid: () => StaticData.PET_PCTPILL, cap: ConfigConst.PET_PCTPILL, rate: ConfigConst.PET_PER },
    base: PET_BASE,
    steps: configured(ConfigConst.PET_TYPE_CONF, [500, 600]),
  },
  [MasterType.FIRE]: {
    skins: MasterType.FIRE_SKIN,
    skills: MasterType.FIRE_SKILL,
    fetters: MasterType.FIRE_FETTER,
    advance: MasterType.FIRE_ADVANCE,
    arrays: MasterType.FIRE_ARRAY,
    pctPill: {
      tid: () => StaticData.FIRT_PCTPILL,
      cap: ConfigConst.FIRE_APTITUDE_UPGRADE,
      rate: ConfigConst.FIRE_APTITUDE_PER,
    },
    base: FIRE_BASE,
    steps: () => [999],
  },
  [MasterType.ZEDLING]: {
    skins: MasterType.ZEDLING_SKIN,
    skills: MasterType.ZEDLING_SKILL,
    fetters: MasterType.ZEDLING_FETTER,
    advance: MasterType.ZEDLING_ADVANCE,
    arrays: MasterType.ZEDLING_JIAN_ARRAY,
    pctPill: {
      tid: () => StaticData.ZEDLING_PCTPILL,
      cap: ConfigConst.ZEDLING_APTITUDE_UPGRADE,
      rate: ConfigConst.ZEDLING_APTITUDE_PER,
    },
    base: SWORD_BASE,
    steps: () => [999],
  },
  [MasterType.SPIRIT]: {
    skins: MasterType.SPIRIT_SKIN,
    skills: MasterType.SPIRIT_SKILL,
    pctPill: {
      tid: () => StaticData.SPIRIT_PCTPILL,
      cap: ConfigConst.ZEDLING_APTITUDE_UPGRADE,
      rate: ConfigConst.ZEDLING_APTITUDE_PER,
    },
  },
  [MasterType.ZEDLING_JIAN_ARRAY]: { skins: MasterType.ZEDLING_JIAN_ARRAY },
};

export const COMPANION_TYPES = Object.keys(LINES).map(Number);

const BLOCK = 1000;

/** The companion type whose skins have this master type; 0 for any other one. */
export function typeOfSkins(master: number): number {
  return COMPANION_TYPES.find((type) => LINES[type]?.skins === master) ?? 0;
}

/** The step of a skin within its line, 0 for the ordinary ones. */
export function stepOf(type: number, skin: number): number {
  return LINES[type]?.steps?.().filter((last) => skin > last).length ?? 0;
}

/** The skins of a master type that stand on a step of its line. */
export function skinsIn(master: number, step: number): number[] {
  const type = typeOfSkins(master);
  const skins = TemplateManager.upgradeTempCate?.getSubTempByMasType(master) ?? {};
  return Object.keys(skins)
    .map(Number)
    .filter((skin) => stepOf(type, skin) === step);
}

/** The family of a skin, one of `ImmortalSonType`; 0 in lines that have none. */
export function familyOf(type: number, skin: number): number {
  const { base } = LINES[type] ?? {};
  return base ? base + stepOf(type, skin) : 0;
}

/** The companion type that a family belongs to. */
export function typeOfFamily(family: number): number {
  const base = BLOCK * Math.floor(family / BLOCK);
  return COMPANION_TYPES.find((type) => LINES[type]?.base === base) ?? 0;
}
