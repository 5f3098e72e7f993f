import { StaticData } from '#core/tables/StaticData';
import { HarmonyGoods } from '../state/goods.ts';
import { poolKey } from './rules.ts';

const { CHIME, SAND, REED } = HarmonyGoods;
const {
  TID_JADE_ID: JADE,
  TID_GOLD_ID: COINS,
  TID_GOODS_2,
  EUQIP_EVO,
  ENCHANT_STONE,
  FENG_HUANG_HUO,
} = StaticData;

const TIERS = 5;
/** How often each note sounds, beside the others. */
export const weights = [18, 16, 16, 14, 12, 11, 9, 4];

/** Higher lines bring more of it, and their last note more than that. */
const pool = (tier: number) =>
  [
    [SAND, 6 + 4 * tier],
    [COINS, 4000 * (tier + 1)],
    [TID_GOODS_2, 4 + 2 * tier],
    [ENCHANT_STONE, 1 + tier],
    [CHIME, tier],
    [EUQIP_EVO, tier],
    [JADE, 20 * tier],
    tier < TIERS ? [FENG_HUANG_HUO, 2 * tier] : [REED, 10],
  ]
    .map((goods) => goods.join())
    .join('|');

export const pools: Record<string, string> = Object.fromEntries(
  Array.from({ length: TIERS }, (_, index) => [poolKey(index + 1), pool(index + 1)]),
);
export const poolTiers = TIERS;
