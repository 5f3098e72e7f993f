import { StaticData } from './StaticData.ts';

/** Master keys by their sub type among the upgrade templates of master type 32. */
const subTypes = {
  intensifyblessing: 0,
  intensifymaster: 1,
  gembless: 0,
  gemmaster: 2,
  legendforge: 0,
  normalforge: 0,
  superchain: 5,
  upstarmaster: 3,
  baptize_master: 5,
  suit_master: 4,
  godsuitcast_master: 5,
  soulyear_master: 6,
};

/**
 * The master tiers of the forge: a bonus for raising all pieces of equipment together. Keys without a sub type count
 * as 0.
 */
export const UpgradeAttrSonType = {
  INTENSIFY_BLESSING: 'intensifyblessing',
  INTENSIFY_MASTER: 'intensifymaster',
  GEM_BLESS: 'gembless',
  GEM_MASTER: 'gemmaster',
  LEGEND_FORGE: 'legendforge',
  NORMAL_FORGE: 'normalforge',
  SUPER_CHAIN: 'superchain',
  UPSTAR_MASTER: 'upstarmaster',
  BAPTIZE_MASTER: 'baptize_master',
  SUIT_MASTER: 'suit_master',
  GODSUITCAST_MASTER: 'godsuitcast_master',
  SOULYEAR_MASTER: 'soulyear_master',
  DEVIl_SUIT_MASTER: 'devil_suit_master',
  GOD_WILL_MASTER: 'god_will_master',
  CELESTIAL_PARTNER: 'celestial_partner',
  CELESTIAL_PET: 'celestial_pet',
  CELESTIAL_SOLDIER: 'celestial_soldier',
  CELESTIAL_WINGS: 'celestial_wings',

  TYPE_0: 0,
  TYPE_1: 1,
  TYPE_2: 2,
  TYPE_3: 3,
  TYPE_4: 4,
  TYPE_5: 5,
  TYPE_6: 6,
  TYPE_7: 7,
  TYPE_24: 24,
  TYPE_41: 41,
  TYPE_43: 43,
  TYPE_45: 45,
  TYPE_47: 47,

  /** Master key to sub type; readers may change what they get. */
  get ICON_TYPE_Obj(): Record<string, number> {
    return { ...subTypes };
  },

  /** The masters of the role screen, in order. */
  get MORTAL_TYPE_ARRAY(): string[] {
    const masters = ['intensifymaster', 'gemmaster', 'upstarmaster', 'suit_master'];
    return StaticData.CAST_OPEN ? [...masters, 'baptize_master'] : masters;
  },
} as const;
