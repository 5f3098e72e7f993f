/*
 * Holds the sample lairs of the inner and outer mountains and the devils, and derives from them
 * the records, required powers, spoils and German names of the camp. The arrays are the only
 * source: a lair's place in its array is its layer, and `mapOf` turns type and layer into the map
 * id. The same order numbers the powers and the previews. Inserting or moving an entry therefore
 * shifts the ids and rewards of those behind it.
 */
import type { Row } from '#content/define';
import { powerAt } from '#content/powers';
import { StaticData } from '#core/tables/StaticData';
import { Camp } from './rules.ts';

interface Boss {
  /**
   * Also the key of the German name in `phrases`, so it has to be spelled the same wherever it is
   * shown.
   */
  name: string;
  german: string;
  /**
   * Becomes `res` in a record. Devils hand theirs on directly, while of a lair's bosses just the
   * last one does.
   */
  model: string;
  /** The life of so many common bosses. */
  lives: number;
}

interface Lair {
  name: string;
  german: string;
  /** Players come here at about this chapter. */
  chapter: number;
  /**
   * One of the values of `Camp`. It is part of the map id and decides which table of `templates`
   * takes the lair.
   */
  type: number;
  land: number;
  /**
   * The order matters, since the last boss stands for the whole lair in its record. The list must
   * not be empty.
   */
  bosses: readonly Boss[];
}

/**
 * Leaving out `lives` gives 4: Fern Boar has 4, while Dew Gulper asks for 3.
 */
const boss = (name: string, german: string, model: string, lives = 4): Boss => ({
  name,
  german,
  model,
  lives,
});

/** The inner mountains: in the first three all fight together. */
export const inner: readonly Lair[] = [
  {
    name: 'Fern Gully',
    german: 'Farnschlucht',
    chapter: 23,
    type: Camp.TOGETHER,
    land: 2,
    bosses: [boss('Dew Gulper', 'Tauschlucker', 'slime_4', 3), boss('Fern Boar', 'Farnkeiler', 'boss_boar')],
  },
  {
    name: 'Owl Stairs',
    german: 'Eulentreppe',
    chapter: 32,
    type: Camp.TOGETHER,
    land: 11,
    bosses: [
      boss('Step Counter', 'Stufenzähler', 'golem_3', 3),
      boss('Moth of the Last Lamp', 'Falter der letzten Lampe', 'moonmoth_5'),
    ],
  },
  {
    name: 'Bear Market',
    german: 'Bärenmarkt',
    chapter: 45,
    type: Camp.TOGETHER,
    land: 3,
    bosses: [
      boss('Honey Thief', 'Honigdieb', 'bear_4', 3),
      boss('Aunt Paw', 'Tante Tatze', 'boss_bear_4'),
      boss('Uncle Claw', 'Onkel Kralle', 'boss_bear_6', 5),
    ],
  },
  {
    name: 'Split Peak',
    german: 'Spaltgipfel',
    chapter: 60,
    type: Camp.NEAR,
    land: 4,
    bosses: [
      boss('Left Half', 'Linke Hälfte', 'boss_tiger_4'),
      boss('Right Half', 'Rechte Hälfte', 'boss_tiger_6'),
    ],
  },
  {
    name: 'Singing Shaft',
    german: 'Singschacht',
    chapter: 80,
    type: Camp.NEAR,
    land: 8,
    bosses: [boss('High Note', 'Hoher Ton', 'crane_4'), boss('Low Note', 'Tiefer Ton', 'snake_5', 5)],
  },
  {
    name: 'Crown of Crows',
    german: 'Krähenkrone',
    chapter: 105,
    type: Camp.NEAR,
    land: 17,
    bosses: [
      boss('Feather Clerk', 'Federschreiber', 'moonmoth_7', 3),
      boss('Crow Mother', 'Krähenmutter', 'boss_phoenix_6', 6),
    ],
  },
];

/** The outer mountains, behind the pass. */
export const outer: readonly Lair[] = [
  {
    name: 'Cold Gate',
    german: 'Kaltes Tor',
    chapter: 40,
    type: Camp.FAR,
    land: 12,
    bosses: [boss('Gate Frost', 'Torfrost', 'golem_4'), boss('Snow Wolf', 'Schneewolf', 'boss_wolf')],
  },
  {
    name: 'Glass River',
    german: 'Glasfluss',
    chapter: 58,
    type: Camp.FAR,
    land: 13,
    bosses: [boss('Ice Koi', 'Eiskoi', 'koi_5'), boss('River Pin', 'Flussnadel', 'swordling_6')],
  },
  {
    name: 'Tent of Winds',
    german: 'Zelt der Winde',
    chapter: 78,
    type: Camp.FAR,
    land: 5,
    bosses: [
      boss('North', 'Norden', 'cloudjelly_5', 3),
      boss('East', 'Osten', 'boss_fox_5', 3),
      boss('Whistler', 'Pfeifer', 'boss_qilin_5', 5),
    ],
  },
  {
    name: 'Bone Orchard',
    german: 'Knochengarten',
    chapter: 100,
    type: Camp.FAR,
    land: 9,
    bosses: [
      boss('Old Root', 'Alte Wurzel', 'mushroom_6'),
      boss('Fruit Picker', 'Obstpflücker', 'spider_6', 6),
    ],
  },
  {
    name: 'Bridge of Names',
    german: 'Namensbrücke',
    chapter: 130,
    type: Camp.FAR,
    land: 14,
    bosses: [
      boss('Name Keeper', 'Namenshüter', 'turtle_6'),
      boss('Forgotten One', 'Vergessener', 'ghost_6', 6),
    ],
  },
  {
    name: 'World’s Hem',
    german: 'Saum der Welt',
    chapter: 170,
    type: Camp.FAR,
    land: 18,
    bosses: [
      boss('Loose Thread', 'Loser Faden', 'snake_7'),
      boss('Needle', 'Nadel', 'swordling_7'),
      boss('Seam Ripper', 'Nahttrenner', 'boss_dragon_7', 7),
    ],
  },
];

/** Devils, and the grade that a family needs to hunt them. */
export const devils = [
  { ...boss('Crooked Sumu', 'Krummer Sumu', 'demon_3', 16), grade: 1, land: 15 },
  { ...boss('Red Yaksha', 'Roter Yaksha', 'demon_5', 24), grade: 2, land: 16 },
  { ...boss('Thousand-Eyed Mo', 'Tausendäugiger Mo', 'demon_7', 32), grade: 3, land: 7 },
] as const;

/** The ids of the maps, and of the bosses that rule them. */
export const mapOf = (type: number, layer: number): number => type * 1000 + 500 + layer;
/**
 * Compares by identity, not by content. A copy of an inner lair would count as outer, `indexOf`
 * would give -1 there, and the map would get layer 0.
 */
const isInner = (lair: Lair) => inner.includes(lair);
/**
 * The layer counts through the whole list and doesn't start again with each type. Split Peak is
 * the first of type 19 but fourth among the inner lairs, so its map is 19 * 1000 + 500 + 4 =
 * 19504. The outer list counts for itself: Cold Gate is its first and gets 20501.
 */
export const mapOfLair = (lair: Lair): number =>
  mapOf(lair.type, (isInner(lair) ? inner : outer).indexOf(lair) + 1);

/**
 * The filter comes first, but the number is still taken from the unfiltered list by `mapOfLair`.
 * Using the index after the filter would make Split Peak layer 1 instead of 4, and its record
 * would no longer fit its map.
 */
const rowsOf = (lairs: readonly Lair[], type: number): Row[] =>
  lairs
    .filter((lair) => lair.type === type)
    .map((lair) => {
      const mapid = mapOfLair(lair);
      // For Bear Market this is Uncle Claw's model, boss_bear_6. A lair without bosses would make
      // the destructuring throw while the module loads.
      const { model: res } = lair.bosses.at(-1)!;
      // Record and map share one number, so whoever knows the map also knows the record.
      return { tid: mapid, mapid, name: lair.name, type, res };
    });

/**
 * One table for each way of fighting. The inner lairs are divided by type between the first two,
 * so an inner lair of a third type would land in no table, and so would an outer one that isn't
 * `Camp.FAR`.
 */
export const templates = {
  ysjpveboss: rowsOf(inner, Camp.TOGETHER),
  ysjbatpvpboss: rowsOf(inner, Camp.NEAR),
  ysjcropvpboss: rowsOf(outer, Camp.FAR),
  ysmountainpvpboss: devils.map(({ name, model: res, grade }, index) => {
    // Devils count from 1 by their place: Red Yaksha is second and gets 21 * 1000 + 500 + 2 =
    // 21502. The number comes from the place and not from the grade, even where both are equal.
    const mapid = mapOf(Camp.DEVIL, index + 1);
    return { tid: mapid, mapid, name, type: Camp.DEVIL, res, conval: grade };
  }),
};

const powers = (lairs: readonly Lair[]) => lairs.map(({ chapter }) => powerAt(chapter));
/**
 * The power of layer n stands at index n - 1, as both lists keep the order of the lairs. Number 1
 * is for the inner and 2 for the outer mountains, the same split that `powersFor` makes.
 */
export const config = { MOUNTAIN_POWER_1: powers(inner), MOUNTAIN_POWER_2: powers(outer) };

// What there is to win

const { ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID: GOLD, TID_JADE_ID: JADE, TID_GOODS_1: NOTES } = StaticData;
const { TID_STAR_1: STARS, TID_FASHION_ID: CLOTH, TID_MOUNT: FODDER, IMM_41, IMM_43 } = StaticData;

/** On each day of the week lucky bosses have something else. */
const finds = [
  ...[`${STARS},1`, `${CLOTH},2`, `${FODDER},2`, `${IMM_41},2`, `${IMM_43},2`],
  ...[`${NOTES},2`, `${STARS},1`],
];
/** Where only one wins a boss, he has what three have of one that all fight together. */
const ALONE = 3;
/**
 * The second half of a key counts from 1, like the layers and days that it stands for: the seven
 * finds become `85_1` to `85_7`.
 */
const byNumber = (type: number, goods: readonly string[]) =>
  Object.fromEntries(goods.map((text, index) => [`${type}_${index + 1}`, text]));

/**
 * Each value lists goods as `id,count`, joined by `|`. The types 85, 86, 87, 560 and 561 repeat
 * the numbers of `Preview`, so a change has to be made in both places. The entries under 402 end
 * in the kind of camp instead of a layer, and all three hold the same goods.
 */
export const previews: Record<string, string> = {
  ...byNumber(85, finds),
  ...byNumber(
    86,
    inner.map(({ type }, index) => {
      // Worth rises by one with each layer and is tripled where a single player wins. Bear Market
      // is third and shared, which gives 3 * 1 = 3. Split Peak is fourth and not shared, which
      // gives 4 * 3 = 12, so 12 stones and 36,000 gold.
      const worth = (index + 1) * (type === Camp.TOGETHER ? 1 : ALONE);
      return `${ENCHANT_STONE},${worth}|${GOLD},${3000 * worth}`;
    }),
  ),
  ...byNumber(
    87,
    outer.map(
      (_, index) =>
        `${ENCHANT_STONE},${ALONE * (2 + index)}|${EUQIP_EVO},1|${GOLD},${ALONE * 5000 * (index + 1)}`,
    ),
  ),
  ...byNumber(
    560,
    devils.map(
      ({ grade }) => `${GOLD},${20_000 * grade}|${ENCHANT_STONE},${5 * grade}|${NOTES},${2 * grade}`,
    ),
  ),
  ...byNumber(
    561,
    devils.map(({ grade }) => `${EUQIP_EVO},${5 * grade}|${STARS},${2 * grade}|${JADE},${50 * grade}`),
  ),
  ...Object.fromEntries(
    [Camp.TOGETHER, Camp.NEAR, Camp.FAR].map((type) => [`402_${type}`, `${EUQIP_EVO},1|${STARS},1`]),
  ),
};

/**
 * Lairs, their bosses and the devils share one flat table. If a name occurred twice, the later
 * translation would win for both.
 */
export const phrases: Record<string, string> = Object.fromEntries([
  ...[...inner, ...outer].flatMap(({ name, german, bosses }) => [
    [name, german],
    ...bosses.map((one) => [one.name, one.german]),
  ]),
  ...devils.map(({ name, german }) => [name, german]),
]);
