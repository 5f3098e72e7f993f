import type { SkillInfo } from '#core/tables/StaticData';
import { TILE } from '../art/route.ts';
import { defineContent } from '../define.ts';

/** The sheet of a damage number, how it moves, and the word it shows in place of a value. */
interface DamageLook {
  sheet: string;
  view: 'common' | 'crit';
  word?: string;
}

/** Kinds of damage are single bits; they are looked for in this order. */
const damage: readonly (readonly [bit: number, look: DamageLook])[] = [
  [1, { sheet: 'normal', view: 'common', word: 'miss' }],
  [2 ** 31, { sheet: 'god', view: 'common', word: 'immune' }],
  [2 ** 29, { sheet: 'god', view: 'common', word: 'block' }],
  [256, { sheet: 'heal', view: 'common' }],
  [2, { sheet: 'crit', view: 'crit', word: 'crit' }],
  [1024, { sheet: 'hurt', view: 'common' }],
  [128, { sheet: 'fere', view: 'common' }],
  [2048, { sheet: 'pet', view: 'common' }],
  [4096, { sheet: 'soul', view: 'common' }],
  [8192, { sheet: 'fire', view: 'common' }],
  [2 ** 18, { sheet: 'soul', view: 'common' }],
  [2 ** 20, { sheet: 'soul', view: 'common' }],
  [2 ** 23, { sheet: 'god', view: 'common' }],
  [2 ** 24, { sheet: 'fire', view: 'common' }],
  [2 ** 25, { sheet: 'pet', view: 'common' }],
  [2 ** 26, { sheet: 'god', view: 'common' }],
  [2 ** 30, { sheet: 'fere', view: 'common' }],
];

const strike = (attack: string, bruise: string, more: SkillInfo = {}): SkillInfo => ({
  action: 'attack',
  attack,
  bruise,
  bruiseDelay: 260,
  atkrange: 150,
  count: 6,
  power: 5,
  ...more,
});

/** The common attacks, from a plain slash to a rain of swords. */
const attacks = [
  strike('slash_1', 'hit_1'),
  strike('slash_blue_2', 'hit_1'),
  strike('swords_1', 'hit_blue_1', { stage: 2, stageDelay: 120 }),
  strike('slash_gold_3', 'thunder_1', { shakeRate: 20, shakeTime: 200 }),
  strike('slash_red_4', 'fire_1', { stage: 2, stageDelay: 120 }),
  strike('slash_purple_5', 'ice_1', { stage: 3, stageDelay: 100, bust: true }),
];

export default defineContent({
  constants: {
    GConfig: {
      $TILE_SIZE: TILE,
      $DAMAGE_CONFIG: { 0: { sheet: 'normal', view: 'common' }, ...Object.fromEntries(damage) },
      $DAMAGE_ORDER: damage.map(([bit]) => bit),
      DAMAGE_DEFAULT: 0,
    },
    StaticData: {
      SKILL_INFO_COMMON: attacks,
      SKILL_INFO_COMMON_VFX: attacks.map((info) => ({ ...info, bruise: 'fire_2' })),
    },
  },
});
