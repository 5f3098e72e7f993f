/*
 * Builds the raids and the lottery's stock out of two short lists. A raid's position in `raids`
 * fixes its boss row, its map number, its prize key and how much it pays, so inserting one in the
 * middle shifts the numbers of those behind it. The lottery repeats one pattern of prizes for each
 * great prize, with larger amounts on each further layer.
 */
import { type MapData, type Row, sequence } from '#content/define';
import { arenaMap } from '#content/maps';
import { StaticData } from '#core/tables/StaticData';
import { SceneType } from '#scene/SceneType';

interface Raid {
  name: string;
  res: string;
  /** Made for players so many chapters further on, with the lives of so many. */
  ahead: number;
  lives: number;
}

export const raids: readonly Raid[] = [
  { name: 'Broken Wheel', res: 'golem_3', ahead: 0, lives: 4 },
  { name: 'Twice Burnt', res: 'demon_2', ahead: 4, lives: 5 },
  { name: 'Moth of Midnight', res: 'boss_phoenix_2', ahead: 10, lives: 6 },
  { name: 'Last Gatekeeper', res: 'boss_dragon_5', ahead: 20, lives: 7 },
];

const FIRST = 5801;
/** The last digit is the difficulty. */
const mapOf = (index: number) => 58_000 + index + 1;
/**
 * Joins a boss to its loot: the boss row carries this key in `pre`, and `raidPrizes` is filed
 * under it. Index 0 gives `403_201`.
 */
const prizeOf = (index: number) => `403_${index + 201}`;

export const raidBosses: Row[] = sequence(FIRST, raids.length, (index) => ({
  name: raids[index].name,
  res: raids[index].res,
  mapid: mapOf(index),
  pre: prizeOf(index),
}));

export const raidMaps: Record<number, MapData> = Object.fromEntries(
  raids.map((_, index) => [mapOf(index), arenaMap(mapOf(index), SceneType.ACTIVITY_TEAM)]),
);

/** Draws the lottery. */
export const TOKEN = 302_803_601;

const { ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_GOODS_1, TID_GOODS_2, TID_POINT_ID } = StaticData;

/**
 * Index 1, for example, pays 3 tokens, 3 stones and 2000 + 1500 = 3500 gold.
 */
export const raidPrizes: Record<string, string> = Object.fromEntries(
  raids.map((_, index) => [
    prizeOf(index),
    `${TOKEN},${2 + index}|${ENCHANT_STONE},${2 + index}|${TID_GOLD_ID},${2000 + 1500 * index}`,
  ]),
);

/** What lies on each layer: goods, how often, its weight, and whether everybody hears of it. */
export interface LayerPrize {
  goods: string;
  times: number;
  weight: number;
  great?: true;
}

const GREAT = [`${EUQIP_EVO},6`, '500100004,1', '500100003,1'];

export const layers: readonly (readonly LayerPrize[])[] = GREAT.map((great, layer) => {
  // Multiplies the ordinary amounts, but not the great prize: 5000 gold on the first layer become
  // 10000 on the second. The `times` of a layer add up to 20, which is how many draws empty it.
  const more = layer + 1;
  const prize = (tid: number, count: number, times: number, weight = 10): LayerPrize => ({
    goods: `${tid},${count * more}`,
    times,
    weight,
  });
  return [
    { goods: great, times: 1, weight: 2, great: true },
    prize(TID_POINT_ID, 50, 1, 4),
    prize(EUQIP_EVO, 1, 1, 5),
    prize(ENCHANT_STONE, 5, 1),
    prize(TID_GOODS_2, 8, 1),
    prize(TID_GOODS_1, 6, 1),
    prize(TID_GOLD_ID, 5000, 1),
    prize(TID_POINT_ID, 10, 2),
    prize(ENCHANT_STONE, 2, 2),
    prize(TID_GOODS_2, 3, 2),
    prize(TID_GOODS_1, 2, 3),
    prize(TID_GOLD_ID, 1500, 4),
  ];
});
