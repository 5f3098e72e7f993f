import { StaticData } from '#core/tables/StaticData';
import { Camp } from '../rules.ts';
import { mapOf } from '../sample.ts';
import { PLACE_BOX, SENIOR_PREVIEW } from './rules.ts';

const { ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID: GOLD, TID_JADE_ID: JADE, TID_STAR_1: STARS } = StaticData;

/** Bosses for those who have been reborn, and the lands that they rule. The life of each is that of so many. */
export const seniors = [
  { name: 'First Cloud', german: 'Erste Wolke', model: 'boss_qilin_3', lives: 10, land: 7 },
  { name: 'Old Thunder', german: 'Alter Donner', model: 'boss_dragon_4', lives: 13, land: 9 },
  { name: 'Moon’s Widow', german: 'Witwe des Mondes', model: 'boss_fox_7', lives: 16, land: 16 },
  { name: 'Last Star', german: 'Letzter Stern', model: 'boss_phoenix_7', lives: 20, land: 18 },
] as const;

export const rows = seniors.map(({ name, model: res }, index) => {
  const mapid = mapOf(Camp.SENIOR, index + 1);
  return { tid: mapid, mapid, name, type: Camp.SENIOR, res };
});

const PLACES = 10;

/** What the owner has, and then what all have who have struck it. */
export const previews: Record<string, string> = Object.fromEntries([
  ...seniors.map((_, index) => [
    `${SENIOR_PREVIEW}_${index + 1}`,
    [
      `${STARS},${3 + index}`,
      `${EUQIP_EVO},${2 + index}`,
      `${ENCHANT_STONE},${4 + 2 * index}`,
      `${GOLD},${20_000 * (index + 1)}`,
    ].join('|'),
  ]),
  ...Array.from({ length: PLACES }, (_, index) => [
    `${PLACE_BOX}_${index + 1}`,
    `${JADE},${60 - 5 * index}|${GOLD},${30_000 - 2000 * index}`,
  ]),
]);

export const phrases: Record<string, string> = Object.fromEntries(
  seniors.map(({ name, german }) => [name, german]),
);
