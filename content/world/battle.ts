/*
 * Fills the constants by which the battle scene draws damage numbers and plays common attacks. One
 * list, `damage`, serves twice: as a lookup from bit to look, and as the order in which bits are
 * tried. The order needs an array of its own, since an object lists number keys by size and not as
 * they were written. The attacks are made by `strike` and then copied with another bruise.
 */
import type { SkillInfo } from '#core/tables/StaticData';
import { DamageFlag, OF_OTHERS } from '#scene/battle/DamageFlag';
import { TILE } from '../art/route.ts';
import { defineContent } from '../define.ts';

/** The sheet of a damage number, how it moves, and the word it shows in place of a value. */
interface DamageLook {
  sheet: string;
  /**
   * Chosen apart from the sheet: DARK_FORM and REALM share the sheet `soul`, yet the first is
   * `common` and the second `quiet`.
   */
  view: 'common' | 'crit' | 'quiet';
  word?: string;
  /** Stands before the value. */
  mark?: string;
}

/** Kinds of damage are single bits; they are looked for in this order, so that a critical hit looks like one. */
const damage: readonly (readonly [bit: number, look: DamageLook])[] = [
  [DamageFlag.MISS, { sheet: 'normal', view: 'common', word: 'miss' }],
  [DamageFlag.INVULNERABLE, { sheet: 'god', view: 'common', word: 'immune' }],
  [DamageFlag.SPECIAL, { sheet: 'god', view: 'common', word: 'block' }],
  [DamageFlag.REGAIN, { sheet: 'heal', view: 'common', mark: '+' }],
  [DamageFlag.CRIT, { sheet: 'crit', view: 'crit' }],
  [DamageFlag.TAKEN, { sheet: 'hurt', view: 'common', mark: '-' }],
  [DamageFlag.FERE, { sheet: 'fere', view: 'quiet' }],
  [DamageFlag.PET, { sheet: 'pet', view: 'quiet' }],
  [DamageFlag.REALM, { sheet: 'soul', view: 'quiet' }],
  [DamageFlag.FIRE, { sheet: 'fire', view: 'quiet' }],
  [DamageFlag.COMBAT, { sheet: 'soul', view: 'quiet' }],
  [DamageFlag.SOUL, { sheet: 'soul', view: 'quiet' }],
  [DamageFlag.GOD_WILL, { sheet: 'god', view: 'quiet' }],
  [DamageFlag.KNIFE, { sheet: 'fire', view: 'quiet' }],
  [DamageFlag.WING, { sheet: 'pet', view: 'quiet' }],
  [DamageFlag.SUIT, { sheet: 'god', view: 'quiet' }],
  [DamageFlag.MYTHICAL, { sheet: 'fere', view: 'quiet' }],
  [DamageFlag.SWORD, { sheet: 'god', view: 'quiet' }],
  [DamageFlag.MOUNT, { sheet: 'pet', view: 'quiet' }],
  [DamageFlag.SPIRIT, { sheet: 'soul', view: 'quiet' }],
  [DamageFlag.WAR_SHIP, { sheet: 'fire', view: 'quiet' }],
  [DamageFlag.DARK_FORM, { sheet: 'soul', view: 'common' }],
  [DamageFlag.METEOR, { sheet: 'fire', view: 'common' }],
  [DamageFlag.ICE, { sheet: 'pet', view: 'common' }],
  [DamageFlag.THUNDER, { sheet: 'god', view: 'common' }],
  [DamageFlag.POISON, { sheet: 'heal', view: 'common' }],
];

/**
 * `more` is spread last, so it adds to the defaults or replaces them: `swords_1` gains stage 2 and
 * a stageDelay of 120 but keeps its bruiseDelay of 180.
 */
const strike = (attack: string, bruise: string, more: SkillInfo = {}): SkillInfo => ({
  action: 'attack',
  attack,
  bruise,
  bruiseDelay: 180,
  atkrange: 150,
  count: 6,
  power: 5,
  ...more,
});

/** The common attacks, from a plain slash to a rain of swords. */
const attacks = [
  strike('slash_1', 'hit_1'),
  strike('slash_blue_2', 'hit_blue_1'),
  strike('swords_1', 'hit_blue_2', { stage: 2, stageDelay: 120 }),
  strike('slash_gold_3', 'hit_thunder_1', { shakeRate: 20, shakeTime: 200 }),
  strike('slash_red_4', 'hit_fire_1', { stage: 2, stageDelay: 120 }),
  strike('slash_purple_5', 'hit_ice_1', { stage: 3, stageDelay: 100 }),
];

/**
 * Entry 0 and OF_OTHERS have looks but no place in `$DAMAGE_ORDER`, which is made of `damage`
 * alone. A new kind of damage therefore belongs in that list, where it gets both.
 */
export default defineContent({
  constants: {
    GConfig: {
      $TILE_SIZE: TILE,
      $DAMAGE_CONFIG: {
        0: { sheet: 'normal', view: 'common' },
        [OF_OTHERS]: { sheet: 'others', view: 'quiet' },
        ...Object.fromEntries(damage),
      },
      $DAMAGE_ORDER: damage.map(([bit]) => bit),
      DAMAGE_DEFAULT: 0,
    },
    StaticData: {
      SKILL_INFO_COMMON: attacks,
      SKILL_INFO_COMMON_VFX: attacks.map((info) => ({ ...info, bruise: 'hit_fire_2' })),
    },
  },
});
