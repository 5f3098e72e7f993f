/*
 * Builds the sample content for war ships: template rows per grade, skills, attributes, effects,
 * goods, reward texts, configuration and letters. Nearly everything derives from three tables,
 * `SHIPS`, `DECK` and `WEEK`, so another ship name adds a grade along with its skill, attributes
 * and effects. Ids tie the pieces together: rows point at each other by a base id plus grade or
 * index, and must keep the same offsets. `rules.ts` reads the ship rows and the configuration
 * back, so their formats have to match its parsing.
 */
import { cast, picturesOf, REACH } from '#content/cast';
import { grades, type Row, reserveIds, sequence, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { StaticData as Known, type ShipEffects } from '#core/tables/StaticData';
import { SeatKind } from '../rules.ts';

/** What ships are built of. */
export const TIMBER = 317_102_601;

/** From the first grade on: their names, and how they look. */
const SHIPS = [
  ['River Lark', 'sky-sampan'],
  ['Tea Clipper', 'sky-sampan'],
  ['Morning Carp', 'sky-junk'],
  ['Lantern Junk', 'sky-junk'],
  ['Autumn Wind', 'sky-junk'],
  ['Red Heron', 'sky-galley'],
  ['Storm Petrel', 'sky-galley'],
  ['Nine Sails', 'sky-galley'],
  ['Thunder Drum', 'sky-galley'],
  ['Moon Palace', 'sky-palace'],
  ['Jade Court', 'sky-palace'],
  ['Edge of Heaven', 'sky-palace'],
] as const;
const GRADES = SHIPS.length;

const { BATTLE, SHIELD } = SeatKind;
/** Where the crew stands; low grades have the first places. The middle belongs to the shield. */
const DECK = [
  [BATTLE, 530, 200],
  [SHIELD, 530, 384],
  [BATTLE, 530, 546],
  [BATTLE, 262, 216],
  [BATTLE, 262, 530],
  [SHIELD, 830, 384],
  [BATTLE, 770, 268],
  [BATTLE, 770, 490],
  [SHIELD, 286, 384],
] as const;
/**
 * Has to agree with the limit in `rules.ts`, where `deckOf` clamps higher grades to 9; grades 10
 * to 12 therefore need no layout of their own.
 */
const DECKS = 9;

/**
 * Grade 1 uses this base plus 1, both in `attrid` and in `shipAttributes`.
 */
const attributes = reserveIds('attrtemp', 'war ship');

/**
 * First of twelve consecutive ids, one per ship: index 0 has 761 and index 11 has 772. Skills,
 * casts and pictures all count from it.
 */
const BROADSIDE = 761;

export const shipTemplates: Row[] = [
  ...grades(MasterType.FAMILY_WAR_SHIP, 1, GRADES, (grade) => {
    const [name, model] = SHIPS[grade - 1];
    // `p1` is the number of seats: 3 at grade 1, 9 from grade 7 on, capped by the places on the
    // deck. `p5` is split again by `shipOf` into model, hull, shield and cannon, so grade 2 reads
    // "sky-sampan|4000,1200,500". `needgp` is what `raiseShip` deducts when the ship leaves this
    // grade.
    return {
      name,
      maxgrade: GRADES,
      attrid: attributes + grade,
      cost: String(TIMBER),
      needgp: 200 * grade,
      p1: Math.min(2 + grade, DECK.length),
      p5: `${model}|${[2000 * grade, 600 * grade, 250 * grade].join()}`,
    };
  }),
  // Each grade of the ship has the next skill.
  { tid: upgradeId(MasterType.WAR_SHIP_SKILL, 1, 1), maxgrade: GRADES, p1: BROADSIDE },
  ...SHIPS.map((_, index) => ({
    tid: upgradeId(MasterType.FEATURE_BATTLE_SKILL, BROADSIDE + index, 1),
    name: 'Broadside',
    qua: 2 + Math.ceil(index / 3),
    desc: 'Where the family fights ghosts or hunts, all cannons speak at once.',
    p1: 12_000 + 1000 * index,
    p2: 100 * (index + 1),
    p4: 40,
    p5: REACH,
  })),
];

/** What the ship gives each member; `p1` is the power. */
export const shipAttributes: Row[] = sequence(attributes + 1, GRADES, (index) => {
  // Worth grows with the square of the grade: grade 1 gives 44, 2 and 21, grade 3 gives 396, 18
  // and 189.
  const [hp, atk, p1] = [44, 2, 21].map((worth) => Math.ceil(worth * (index + 1) ** 2));
  return { hp, atk, atkmax: atk, p1 };
});

export const broadsides = Object.fromEntries(
  SHIPS.map((_, index) => [
    BROADSIDE + index,
    cast({ attack: 'fire_orange_5', bruise: 'hit_fire_1', count: 8 }),
  ]),
);

export const shipPictures = Object.fromEntries(
  SHIPS.flatMap((_, index) => picturesOf(MasterType.FEATURE_BATTLE_SKILL, BROADSIDE + index, 'cannon')),
);

const effects: ShipEffects = {
  enemy_r: 0,
  rotation: 0,
  scaleX: 1,
  scaleY: 1,
  duneff: 'shield_blue',
  baoeff: 'boom_orange_great',
  atkeff: 'ship_atk',
  beatkeff: 'ship_beatk',
};
/**
 * Keys are grades from 1 on. All of them share one object, so changing it through one grade
 * changes it for the others.
 */
export const shipEffects = Object.fromEntries(SHIPS.map((_, index) => [index + 1, effects]));

export const shipGoods: Row[] = [
  {
    tid: TIMBER,
    name: 'Cloudwood',
    icon: 'wood-beam',
    qua: 4,
    desc: 'So light that it has to be tied down. War ships are built of it.',
  },
];

type Goods = readonly (readonly [tid: number, count: number])[];
/**
 * Goods become "tid,count" pairs joined by "|".
 */
const text = (goods: Goods) => goods.map((one) => one.join()).join('|');

/** Experience that the ship gathers in a week, and what it brings each member. */
const WEEK: readonly (readonly [need: number, goods: Goods])[] = [
  [
    200,
    [
      [Known.TID_GOODS_104001601, 40],
      [Known.TID_GOLD_ID, 20_000],
    ],
  ],
  [
    500,
    [
      [Known.TID_GOODS_104001601, 60],
      [Known.TID_GOODS_2, 20],
    ],
  ],
  [
    900,
    [
      [Known.TID_GOODS_104001601, 90],
      [Known.TID_JADE_ID, 50],
    ],
  ],
  [
    1400,
    [
      [Known.TID_JADE_ID, 100],
      [Known.ENCHANT_STONE, 2],
    ],
  ],
];
const WEEK_BOX = 567;

/** What a place in the week of fights brings; from the last one on all have the same. */
export const PLACES = 11;
const RANK_BOX = 570;
/**
 * First place brings 160 jade and 30 timber; place 11 brings 27 and 5.
 */
const rankGoods = (place: number) =>
  text([
    [Known.TID_JADE_ID, Math.round(320 / (place + 1))],
    [TIMBER, Math.round(60 / (place + 1))],
  ]);

/**
 * `index` counts from 0, whereas claimed weekly rewards count from 1. An index past the end of
 * `WEEK` throws.
 */
export const weekGoodsOf = (index: number): string => text(WEEK[index][1]);
/**
 * Places count from 1; place 40 is paid like place 11.
 */
export const prizeOf = (place: number): string => rankGoods(Math.min(place, PLACES));

/** What lies in a trophy chest. */
export const CHEST = 'ship_chest';
export const chestGoods = text([
  [Known.TID_GOODS_104001601, 15],
  [TIMBER, 3],
  [Known.TID_JADE_ID, 10],
]);

/**
 * Box keys end in a number from 1 on, such as "567_1" for the first weekly reward. The contents
 * come from the same helpers as the exported rewards, so both stay equal.
 */
export const shipPreviews: Record<string, string> = {
  [CHEST]: chestGoods,
  ...Object.fromEntries(WEEK.map((_, index) => [`${WEEK_BOX}_${index + 1}`, weekGoodsOf(index)])),
  ...Object.fromEntries(
    Array.from({ length: PLACES }, (_, index) => [`${RANK_BOX}_${index + 1}`, rankGoods(index + 1)]),
  ),
};

/**
 * `weekSteps` reads the needs, here 200, 500, 900 and 1400, and `seatsOf` the layouts. Every grade
 * gets the full `DECK`; how many of its seats made-up members may fill is limited by `p1`.
 */
export const shipConfig = {
  WAR_SHIP_WEEK: WEEK.map(([need]) => need),
  ...Object.fromEntries(Array.from({ length: DECKS }, (_, index) => [`WAR_SHIP_POS_${index + 1}`, DECK])),
};

const first = reserveIds('noticetemp', 'war ship');
/**
 * The two ids are consecutive, title first and then the text, whose {0} takes the place.
 */
export const Letter = { WEEK: first, WEEK_TEXT: first + 1 } as const;
export const shipLetters: Row[] = [
  { tid: Letter.WEEK, text: 'Our war ship this week' },
  { tid: Letter.WEEK_TEXT, text: 'Its cannons have won us place {0}. Here is your share.' },
];
