/*
 * Builds the sample towers from one compact table. `each` walks through the floors of `towers`,
 * and from that walk come the boss rows, their powers and the spoils; maps and the flames' wares
 * follow separately. A tower's place in the table is its number, so moving a row renumbers its
 * ids, map and spoils. The spoil keys must match those that `rules.ts` builds.
 */
import { type MapData, type Row, reserveIds, sequence } from '#content/define';
import { arenaMap } from '#content/maps';
import { safePowerAt } from '#content/powers';
import { ShopType } from '#core/shop/rules';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { elementGoods } from '../../beasts/dark-five/sample.ts';
import { skillGoodsOf } from '../../companions/upgrade/sample.ts';
import { FLAME_WARES, PAGE, TOWER_MAP } from './scene.ts';

interface Tower {
  floors: number;
  /** Who holds every fifth floor, and who the top ones. */
  beast: string;
  /**
   * Take turns by the floor's remainder: with two names, floor 1 has the second and floor 2 the
   * first.
   */
  guards: readonly string[];
  /**
   * Serves as the model on floors 20, 40 and 60 and as the key to the name in `GREAT`.
   */
  great: string;
  /** The chapter that players of its first floor come from. */
  from: number;
  /** Closed until that chapter, whatever was cleared. */
  opens?: number;
  /** Some leave other goods on each floor. */
  goods: number | readonly number[];
}

const { ENCHANT_STONE, EUQIP_EVO, IMM_41, TID_GOLD_ID, TID_GOODS_1, TID_GOODS_2 } = StaticData;
const CHAPTER = 13;

const towers: readonly Tower[] = [
  {
    floors: 60,
    beast: 'tiger_2',
    guards: ['Storm Tiger', 'Moss Boar'],
    great: 'boss_qilin_3',
    from: 9,
    goods: ENCHANT_STONE,
  },
  {
    floors: 60,
    beast: 'ghost_3',
    guards: ['Lantern Ghost', 'Mist Fox'],
    great: 'boss_dragon_5',
    from: 40,
    goods: IMM_41,
  },
  {
    floors: 40,
    beast: 'golem_5',
    guards: ['Jade Golem', 'Old Turtle'],
    great: 'boss_golem_5',
    from: 70,
    goods: TID_GOODS_2,
  },
  {
    floors: 40,
    beast: 'fox_3',
    guards: ['Mist Fox', 'Reed Crane'],
    great: 'boss_fox_6',
    from: 90,
    goods: TID_GOODS_1,
  },
  {
    floors: 20,
    beast: 'demon_2',
    guards: ['Ember Imp', 'Silk Snake'],
    great: 'boss_demon_6',
    from: 60,
    opens: 60,
    goods: EUQIP_EVO,
  },
  {
    floors: 20,
    beast: 'snake_3',
    guards: ['Silk Snake', 'Lantern Ghost'],
    great: 'boss_ghost_4',
    from: 100,
    opens: 100,
    goods: elementGoods,
  },
];

/**
 * Keyed by the names in `guards`; a guard without an entry here would leave its boss rows without
 * a model.
 */
const MODELS: Record<string, string> = {
  'Storm Tiger': 'tiger_2',
  'Moss Boar': 'boar_4',
  'Lantern Ghost': 'ghost_4',
  'Mist Fox': 'fox_3',
  'Jade Golem': 'golem_5',
  'Old Turtle': 'turtle_2',
  'Reed Crane': 'crane_2',
  'Ember Imp': 'demon_2',
  'Silk Snake': 'snake_3',
};
const GREAT: Record<string, string> = {
  boss_qilin_3: 'Cloud Qilin',
  boss_dragon_5: 'Dusk Dragon',
  boss_golem_5: 'Grandfather Quarry',
  boss_fox_6: 'Fox of Two Minds',
  boss_demon_6: 'Old Furnace',
  boss_ghost_4: 'Last Watchman',
};

/** Each floor is made for players of a later chapter. */
const STEP = 2;
/**
 * The first tower starts at chapter 9, so its floor 60 is made for 9 + 2 * 59 = 127.
 */
export const madeFor = (tower: number, floor: number) => towers[tower - 1].from + STEP * (floor - 1);

/** Towers count by hundreds, so that the last digits are the floor. */
const FIRST = 55_000;
/**
 * One map serves a whole tower: tower 1 has 55010. Boss ids are spaced by 100 instead, so floor 1
 * of tower 1 is 55101, and a tower must stay below 100 floors to keep ids apart.
 */
const mapOf = (tower: number) => 55_000 + 10 * tower;
const attributes = reserveIds('attrtemp', 'beast towers');
/**
 * Adds up the floors of the earlier towers: floor 1 of tower 3 lies 60 + 60 = 120 after the first
 * reserved id.
 */
const attributesOf = (tower: number, floor: number) =>
  attributes + towers.slice(0, tower - 1).reduce((sum, { floors }) => sum + floors, 0) + floor - 1;

/**
 * Calls `make` tower by tower and floor by floor, both counted from 1. `attributesOf` relies on
 * the same order.
 */
const each = <Made>(make: (tower: number, floor: number, row: Tower) => Made): Made[] =>
  towers.flatMap((row, index) =>
    Array.from({ length: row.floors }, (_, floor) => make(index + 1, floor + 1, row)),
  );

/**
 * `con` and `conval` are added just for towers with `opens`; spreading undefined adds no fields to
 * the others.
 */
export const towerBosses: Row[] = each((tower, floor, { guards, great, opens }) => {
  const isGreat = floor % PAGE === 0;
  const guard = guards[floor % guards.length];
  return {
    tid: FIRST + 100 * tower + floor,
    sonType: tower,
    grade: floor,
    mapid: mapOf(tower),
    name: isGreat ? GREAT[great] : guard,
    res: isGreat ? great : MODELS[guard],
    attrid: attributesOf(tower, floor),
    ...(opens && { con: CHAPTER, conval: opens }),
  };
});

/**
 * Row `index` holds the powers of boss `index`, which fits because ids and bosses follow the same
 * order. The first is made for chapter 9 and has 20,000 + 1500 * 9 = 33,500 hp.
 */
export const towerPowers: Row[] = sequence(attributes, towerBosses.length, (index) => {
  const { sonType, grade } = towerBosses[index];
  const chapter = madeFor(Number(sonType), Number(grade));
  return { hp: 20_000 + 1500 * chapter, p1: safePowerAt(chapter) };
});

/**
 * One id serves a whole tower, while a list is dealt out floor by floor and starts over at its
 * end; floor 1 takes entry 0.
 */
const goodsAt = ({ goods }: Tower, floor: number) =>
  typeof goods === 'number' ? goods : goods[(floor - 1) % goods.length];

/** The first victory, what a sweep brings of a cleared floor, and the great reward of each page. */
export const towerSpoils: Record<string, string> = Object.fromEntries([
  ...each((tower, floor, row) => [
    `525_${tower}_${floor}`,
    `${goodsAt(row, floor)},${2 + Math.floor(floor / 5)}|${TID_GOLD_ID},${1500 + 150 * floor}`,
  ]),
  ...each((tower, floor, row) => [
    `526_${tower}_${floor}`,
    `${goodsAt(row, floor)},1|${TID_GOLD_ID},${200 + 20 * floor}`,
  ]),
  ...towers.flatMap(({ floors }, index) =>
    Array.from({ length: Math.ceil(floors / PAGE) }, (_, page) => [
      `526_${10 * (index + 1) + page + 1}`,
      `${EUQIP_EVO},${5 + 5 * page}`,
    ]),
  ),
]);

/**
 * Keyed by the same map id that the boss rows carry as `mapid`, so a floor finds its map.
 */
export const towerMaps: Record<number, MapData> = Object.fromEntries(
  towers.map((_, index) => [mapOf(index + 1), arenaMap(mapOf(index + 1), TOWER_MAP)]),
);

const POINTS = 2;
const bellows = skillGoodsOf(MasterType.FIRE);

/** What flames learn by, and the pill that makes all of them stronger. */
export const flameWares: Row[] = [
  { itemid: bellows, count: 5, price: 60 },
  { itemid: bellows, count: 30, price: 300 },
  { itemid: StaticData.FIRT_PCTPILL, count: 1, price: 480 },
].map((ware, index) => ({
  tid: FLAME_WARES[index],
  type: ShopType.NONE,
  moneytype: POINTS,
  ...ware,
}));
