/*
 * Supplies the sample content of the ghost fight: five bosses on one map, the goods that a fight
 * and a fallen boss bring, and the two texts of the letter with a share.
 */
import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { GHOST_MAP_ID, Preview } from './scene.ts';

const { TID_JADE_ID: JADE, TID_GOLD_ID: COINS, TID_POINT_ID: POINTS, EUQIP_EVO, ENCHANT_STONE } = StaticData;
const { FENG_HUANG_HUO, IMM_41 } = StaticData;

/** They haunt a family one after the other, each greater than the one before. */
const BOSSES: readonly (readonly [name: string, res: string])[] = [
  ['Weeping Lantern', 'boss_ghost_1'],
  ['Drowned Bride', 'boss_ghost_3'],
  ['Pale Magistrate', 'boss_ghost_4'],
  ['Marsh Empress', 'boss_ghost_2'],
  ['King of Nobody', 'boss_ghost_6'],
];
export const KINDS = BOSSES.length;

/**
 * Ids begin at 1 because 0 stands for no boss.
 */
export const bosses: Row[] = BOSSES.map(([name, res], index) => ({
  tid: index + 1,
  type: 1,
  name,
  res,
  mapid: GHOST_MAP_ID,
}));

/** What each of the five leaves all who have struck it. */
const family = (quality: number) =>
  `${JADE},${20 * quality}|${EUQIP_EVO},${quality}|${IMM_41},${quality}|${FENG_HUANG_HUO},${Math.ceil(quality / 2)}`;

/**
 * Keys join the preview's type and a quality from 1 to 5. Quality 3, for example, gives 60 jade, 3
 * and 3 of the next two goods, and 2 of the last.
 */
export const previews: Record<string, string> = {
  [`${Preview.PART}_1`]: `${COINS},6000|${ENCHANT_STONE},4|${POINTS},10`,
  ...Object.fromEntries(BOSSES.map((_, index) => [`${Preview.FAMILY}_${index + 1}`, family(index + 1)])),
};

const firstLetter = reserveIds('noticetemp', 'family_ghost');
/**
 * Relies on the order of the texts below: title first, then body.
 */
export const letter = { title: firstLetter, text: firstLetter + 1 };
export const letters: Row[] = ['The ghost is gone', 'Your family has beaten {0}. This is your share.'].map(
  (text, index) => ({ tid: firstLetter + index, text }),
);
