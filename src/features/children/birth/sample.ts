import type { Row } from '#content/define';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { StaticData } from '#core/tables/StaticData';
import { scrollOf } from '../../character/titles/sample.ts';
import { cardOf } from '../raising/sample.ts';
import { ODDS } from './bearing.ts';
import { GIFTS } from './gifts.ts';

/** What wakes a blossom. */
export const SEED = 398_900_041;
const SEEDS = 5;

/** How often each child comes, of a hundred. */
const WEIGHTS = [28, 28, 17, 17, 8, 2];

/** Births and the titles that they bring. */
const TITLES = [
  [1, 801],
  [10, 802],
  [40, 803],
] as const;

export const birthPreviews = {
  [ODDS]: WEIGHTS.map((weight, index) => `${cardOf(index + 1)},${weight}`).join('|'),
  ...Object.fromEntries(
    TITLES.map(([births, title], index) => [`${GIFTS}_${index + 1}`, `${scrollOf(title)},${births}`]),
  ),
};

/** What seeds would cost at the Market, where goods that fall as often are sold. */
const SEED_WORTH = 12;

export const birthConfig = {
  CHILD_BEARING: JSON.stringify({
    g_1: { costStr: `${SEED},${SEEDS}`, max: 0, vipStr: '' },
    g_2: {
      costStr: `${StaticData.TID_JADE_ID},${SEEDS * SEED_WORTH}`,
      max: 2,
      vipStr: '0,0,0,0,1,1,1,1,2,2,2,2,3,3,3,3',
    },
  }),
};

export const seed: Row = {
  tid: SEED,
  name: 'Cradle Seed',
  icon: 'plant-seed',
  qua: GoodsQuality.QUALITY_5,
  desc: 'Drop five of them into the pond, and one blossom yawns.',
};
