/*
 * Builds the sample content for both rows of devils: templates, attributes, maps, spoils and the
 * German names. The table of tracks holds the first ids and the strength curve of each row, and
 * the other tables are derived from it or from the two lists by index. A devil's place in its list
 * therefore decides its map, power, VIP grade and spoils, and moving an entry changes them all.
 * The server reads madeFor and opens from here as well.
 */
import { type MapData, type Row, reserveIds, sequence } from '#content/define';
import { arenaMap } from '#content/maps';
import { powerAt } from '#content/powers';
import { StaticData } from '#core/tables/StaticData';
import { DEVIL_MAP, GROUP } from './rules.ts';

type Devil = readonly [name: string, german: string, model: string];

const devils: readonly Devil[] = [
  ['Devil of Cold Tea', 'Teufel des kalten Tees', 'demon_2'],
  ['Devil of Odd Socks', 'Sockenteufel', 'fox_4'],
  ['Devil of Creaking Doors', 'Teufel knarrender Türen', 'ghost_3'],
  ['Devil of One More Cup', 'Teufel des letzten Bechers', 'boar_4'],
  ['Devil of Wet Boots', 'Teufel nasser Stiefel', 'turtle_4'],
  ['Devil of Lost Keys', 'Schlüsselteufel', 'spider_4'],
  ['Prince of Small Evils', 'Fürst der kleinen Übel', 'boss_demon_6'],
  ['Devil of Bad Weather', 'Wetterteufel', 'ghost_5'],
  ['Devil of Long Speeches', 'Redeteufel', 'crane_3'],
  ['Devil of Empty Wells', 'Brunnenteufel', 'snake_5'],
  ['Devil of Sore Feet', 'Fußteufel', 'golem_4'],
  ['Devil of Old Debts', 'Schuldenteufel', 'wolf_4'],
  ['Devil of Sleepless Nights', 'Teufel schlafloser Nächte', 'tiger_5'],
  ['King of Great Evils', 'König der großen Übel', 'boss_dragon_7'],
];

const again: readonly Devil[] = [
  ['Ink Thief', 'Tintendieb', 'fox_3'],
  ['Paper Eater', 'Papierfresser', 'rabbit_4'],
  ['Seal Licker', 'Siegellecker', 'snake_3'],
  ['Brush Breaker', 'Pinselbrecher', 'boar_2'],
  ['Glue Spitter', 'Leimspucker', 'spider_6'],
  ['Scroll Burner', 'Rollenverbrenner', 'ghost_4'],
  ['Master of the Broken Seal', 'Meister des gebrochenen Siegels', 'boss_ghost_4'],
  ['Rain Caller', 'Regenrufer', 'turtle_3'],
  ['Rope Cutter', 'Seilschneider', 'demon_4'],
  ['Bell Swallower', 'Glockenschlucker', 'golem_3'],
  ['Lamp Blower', 'Lampenbläser', 'crane_2'],
  ['Gate Gnawer', 'Tornager', 'wolf_3'],
  ['Shadow Tailor', 'Schattenschneider', 'tiger_2'],
  ['Mistress of the Second Night', 'Herrin der zweiten Nacht', 'boss_fox_6'],
];

export const phrases = Object.fromEntries([...devils, ...again].map(([name, german]) => [name, german]));

const OPENS = 20;
const STEP = 8;
/** VIP grades that seal the devils of a group from afar. */
const SPARED = [4, 6] as const;

/**
 * The first row climbs through all fourteen, from 20 at index 0 to 124 at index 13. The second
 * starts over with each group but climbs twice as fast: index 6 gives 116, index 7 gives 20 again.
 */
const tracks = [
  { list: devils, first: 72_001, map: 72_100, madeFor: (index: number) => OPENS + STEP * index },
  { list: again, first: 73_001, map: 73_100, madeFor: (index: number) => OPENS + 2 * STEP * (index % GROUP) },
] as const;
const attributes = reserveIds('attrtemp', 'devils to seal');
/**
 * Tracks lie 100 ids apart, so a list may hold at most 100 devils before its attributes run into
 * those of the next track.
 */
const attributesOf = (track: number, index: number) => attributes + 100 * track + index;

/** The chapter whose players just beat a devil, by its map. */
export function madeFor(mapId: number): number {
  const track = tracks.find(({ map, list }) => mapId >= map && mapId < map + list.length);
  // Map 73109 is index 9 of the second track, which is 2 within its group: 20 + 16 * 2 = 52. A map
  // of neither track falls back to 20.
  return track?.madeFor(mapId - track.map) ?? OPENS;
}
export const opens = OPENS;

const rowsOf = (track: 0 | 1): Row[] => {
  const { list, first, map } = tracks[track];
  return sequence(first, list.length, (index) => {
    const [name, , res] = list[index];
    return { name, res, icon: res, mapid: map + index, attrid: attributesOf(track, index) };
  });
};
export const firstDevils = rowsOf(0);
export const secondDevils = rowsOf(1);

/**
 * The ids must run as in rowsOf, since attrid points here. Index 0 of either track has 20000 +
 * 1500 * 20 = 50000 life. SPARED has one grade per group, so a third group would need another
 * entry.
 */
export const devilPowers: Row[] = tracks.flatMap(({ list, madeFor }, track) =>
  sequence(attributesOf(track, 0), list.length, (index) => ({
    hp: 20_000 + 1500 * madeFor(index),
    p1: powerAt(madeFor(index)),
    p3: SPARED[Math.trunc(index / GROUP)],
  })),
);

export const devilMaps: Record<number, MapData> = Object.fromEntries(
  tracks.flatMap(({ map, list }) => list.map((_, index) => [map + index, arenaMap(map + index, DEVIL_MAP)])),
);

const { TID_GOLD_ID: COINS, EUQIP_EVO, IMM_41, ENCHANT_STONE, FENG_HUANG_HUO } = StaticData;

/** The last of a group leaves more. */
const spoils = (index: number): string => {
  const isLast = (index + 1) % GROUP === 0;
  // Index 0 leaves 2, 2, 4 and 4000 of its four goods; index 6, the last of its group, leaves 3,
  // 5, 10 and 13000.
  return `${isLast ? FENG_HUANG_HUO : IMM_41},${isLast ? 3 : 2}|${EUQIP_EVO},${isLast ? 5 : 2}|${ENCHANT_STONE},${4 + index}|${COINS},${4000 + 1500 * index}`;
};
/**
 * Keys count from 1, while indexes count from 0. Types 623 and 633 have a key for each devil, 624
 * and 634 one for each group.
 */
export const devilSpoils: Record<string, string> = {
  ...Object.fromEntries(devils.map((_, index) => [`623_${index + 1}`, spoils(index)])),
  ...Object.fromEntries(again.map((_, index) => [`633_${index + 1}`, spoils(index)])),
  ...Object.fromEntries(
    ['624', '634'].flatMap((type) => [
      [`${type}_1`, `${FENG_HUANG_HUO},1`],
      [`${type}_2`, `${FENG_HUANG_HUO},2`],
    ]),
  ),
};
