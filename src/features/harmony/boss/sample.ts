/*
 * Builds the boss rows and the reward strings from a few short lists. Rewards are written as
 * goods,count pairs joined by a bar, and previews are keyed as rules.ts spells them.
 */
import type { Row } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { HarmonyGoods } from '../state/goods.ts';
import { FIRST_PLACE, HARMONY_MAP_ID, Preview, stagePreview } from './rules.ts';

const { TID_JADE_ID: JADE, TID_GOLD_ID: COINS, EUQIP_EVO, FENG_HUANG_HUO } = StaticData;

/** A day each, in turn. */
export const beings = [
  { name: 'Silence', german: 'Stille', res: 'boss_ghost_6' },
  { name: 'Discord', german: 'Zwietracht', res: 'bones_dragon_5' },
  { name: 'Echo', german: 'Echo', res: 'boss_fox_7' },
] as const;

/**
 * The ids must run from 1 without gaps, since the server picks a boss as 1 plus the number fallen
 * modulo the length of beings.
 */
export const bosses: Row[] = beings.map(({ name, res }, index) => ({
  tid: index + 1,
  name,
  res,
  pre: 1,
  mapid: HARMONY_MAP_ID,
}));

const { CHIME, SAND, REED } = HarmonyGoods;
const spoils = `${CHIME},4|${SAND},20|${REED},1|${EUQIP_EVO},3|${FENG_HUANG_HUO},1`;
export const fightReward = `${CHIME},2|${SAND},10|${REED},1|${COINS},8000`;

/**
 * Amounts grow with the position, not the target: 20 stands at index 2, so it brings 30 JADE, 3
 * EUQIP_EVO and 15000 COINS. A configured target missing from this list would have no preview to
 * claim.
 */
export const previews: Record<string, string> = {
  [`${Preview.BOSS}_1`]: spoils,
  ...Object.fromEntries(
    [1, 5, 20, 50, 100].map((target, index) => [
      stagePreview(target),
      `${JADE},${10 * (index + 1)}|${EUQIP_EVO},${index + 1}|${COINS},${5000 * (index + 1)}`,
    ]),
  ),
  [FIRST_PLACE]: JSON.stringify({ [HARMONY_MAP_ID]: FENG_HUANG_HUO }),
};
