/*
 * Builds the item and attribute rows of all runes from a few short tables: eleven kinds crossed
 * with five qualities, each pair giving a normal rune and its golden form. The place of a quality
 * picks its numeral, strength and food alike. Ids are computed from kind, quality and place, and
 * an item points to its attribute row through p1. Two further sets of attribute rows hold what
 * runes gain later. The rows are built once, when the module loads, and the exported functions
 * work out the same ids again.
 */
import { type Row, reserveIds } from '#content/define';
import { CHIP, goldFormOf } from '#core/goods/runes';

/** What a rune of the lowest quality gives; attack and life stand in the same proportion as players have them. */
interface Kind {
  name: string;
  /** The first part of its pictures' names. */
  icon: string;
  gives: Row;
  desc: string;
}

const attack = (value: number): Row => ({ atk: value, atkmax: value });

/** In the order of the kinds, from 7001 on. */
const KINDS: readonly Kind[] = [
  { name: 'Flame', icon: 'flame', gives: attack(6), desc: 'Hold it long enough, and your tea is ready.' },
  { name: 'Lotus', icon: 'lotus', gives: { hp: 60 }, desc: 'It blooms where you were hurt.' },
  { name: 'Mountain', icon: 'mountain', gives: { def: 3 }, desc: 'It was once larger. It does not mind.' },
  { name: 'Blade', icon: 'blade', gives: { redef: 2 }, desc: 'Careful. It cuts the bag, too.' },
  { name: 'Eye', icon: 'eye', gives: { hit: 2 }, desc: 'It blinks when nobody looks.' },
  { name: 'Wind', icon: 'wind', gives: { dodge: 2 }, desc: 'You never quite remember where you put it.' },
  { name: 'Thunder', icon: 'thunder', gives: { crit: 2 }, desc: 'It hums before a storm, and before lunch.' },
  {
    name: 'Tortoise',
    icon: 'tortoise',
    gives: { recr: 2 },
    desc: 'Nobody has ever seen it lose its temper.',
  },
  { name: 'Sun', icon: 'sun', gives: { ...attack(3), hp: 30 }, desc: 'Warm on both sides.' },
  {
    name: 'Moon',
    icon: 'moon',
    gives: { crit: 1, hit: 1, ...attack(2) },
    desc: 'Tonight it is full. Tomorrow, too.',
  },
  { name: 'River', icon: 'river', gives: { hp: 30, def: 2 }, desc: 'Put it to your ear: frogs.' },
];

const LOWEST = 2;
/** By quality, the lowest first. */
const NUMERALS = ['I', 'II', 'III', 'IV', 'V'];
/**
 * Goes by place, like NUMERALS and FOOD: quality 4 is place 2 and gets 2.4. A new numeral
 * lengthens QUALITIES, so it needs an entry here and in FOOD too; without a strength the
 * attributes become NaN.
 */
const STRENGTHS = [1, 1.6, 2.4, 3.4, 4.6];
const FOOD = [300, 700, 1600, 4000, 10_000];
export const QUALITIES = NUMERALS.map((_, index) => LOWEST + index);

const GOLD_QUALITY = 7;
const GOLD = 1.3;
const GOLD_FACTOR = 100;
const STARS_TO_GAIN = 4;
const MOST_STARS = 10;

/**
 * Rounds each value by itself after multiplying, so small ones move in jumps: crit 1 at 1.6
 * becomes 2.
 */
const times = (row: Row, factor: number): Row =>
  Object.fromEntries(Object.entries(row).map(([key, value]) => [key, Math.round(Number(value) * factor)]));

/** A normal rune, by its kind from 1 on and its quality. */
export const runeId = (kind: number, quality: number): number =>
  (7000 + kind) * 100_000 + (quality - LOWEST) * 2000 + 1;

export const KIND_COUNT = KINDS.length;

/**
 * Offsets from here run to 209: 20 for each kind before, 2 for each quality before, 1 for gold. A
 * new kind belongs at the end of KINDS, since the index of a kind decides its ids.
 */
const firstBase = reserveIds('attrtemp', 'rune base attributes');
const FORMS = 20;

const rows = KINDS.flatMap(({ name, icon, gives, desc }, index) =>
  QUALITIES.flatMap((quality, place) => {
    const tid = runeId(index + 1, quality);
    const attributes = firstBase + FORMS * index + 2 * place;
    const normal = {
      tid,
      name: `${name} Rune ${NUMERALS[place]}`,
      icon: `${icon}-rune`,
      qua: quality,
      desc,
      p1: attributes,
      p2: FOOD[place],
      p3: quality,
      p4: Math.min(quality + STARS_TO_GAIN, MOST_STARS),
    };
    // The fields after the spread replace those of the normal rune, while desc and p2 stay. Every
    // golden form has quality 7, one above the last of QUALITIES, whichever quality it came from.
    const golden = {
      ...normal,
      tid: goldFormOf(tid),
      name: `Golden ${normal.name}`,
      icon: `golden-${icon}-rune`,
      qua: GOLD_QUALITY,
      p1: attributes + 1,
      p3: GOLD_FACTOR,
      p4: MOST_STARS,
    };
    // Flame III has 6 × 2.4 = 14.4, so 14; its golden form has 6 × 2.4 × 1.3 = 18.72, so 19. The
    // gold factor comes in before the rounding.
    const strength = STRENGTHS[place];
    return [
      { item: normal, attribute: { tid: attributes, ...times(gives, strength) } },
      { item: golden, attribute: { tid: attributes + 1, ...times(gives, strength * GOLD) } },
    ];
  }),
);

/** What runes gain on the way up, and by luck. */
const EXTRAS: readonly (readonly [name: string, gives: (value: number) => Row, worth: number])[] = [
  ['Attack', attack, 6],
  ['HP', (value) => ({ hp: value }), 60],
  ['Defence', (value) => ({ def: value }), 3],
  ['Pierce', (value) => ({ redef: value }), 2],
  ['Hit', (value) => ({ hit: value }), 3],
  ['Dodge', (value) => ({ dodge: value }), 2],
  ['Critical', (value) => ({ crit: value }), 3],
  ['Toughness', (value) => ({ recr: value }), 2],
];
export const EXTRA_COUNT = EXTRAS.length;

/** How many attributes open with the grade, by quality. */
export const appendedCount = (quality: number): number => Math.min(quality, GOLD_QUALITY - 1) - 1;
const MOST_APPENDED = appendedCount(GOLD_QUALITY);

const firstAppended = reserveIds('attrtemp', 'rune appended attributes');

/** The attribute that opens as a rune's next one, from place 0 on. */
export const appendedId = (quality: number, place: number, extra: number): number =>
  firstAppended + ((quality - LOWEST) * MOST_APPENDED + place) * EXTRA_COUNT + extra;

/**
 * Every quality gets rows for all five places, even those beyond its appendedCount. That keeps
 * appendedId a plain product: 5 × 5 × 8 = 200 rows without gaps.
 */
const appended = QUALITIES.flatMap((quality, index) =>
  Array.from({ length: MOST_APPENDED }, (_, place) =>
    EXTRAS.map(([name, gives, worth], extra) => {
      // Place 0 is worth half, place 1 the whole, place 4 two and a half times. Attack at quality
      // 3 and place 2: 6 × 1.6 × 1.5 = 14.4, rounded up to 15.
      const value = Math.ceil(worth * STRENGTHS[index] * (0.5 + 0.5 * place));
      return { tid: appendedId(quality, place, extra), desc: `${name} +${value}`, ...gives(value) };
    }),
  ).flat(),
);

/** The thousands of these ids say which curve an attribute follows. */
const RANDOM = 770_000_000;
/**
 * The first extra gets 770001000, the eighth 770008000.
 */
export const randomId = (extra: number): number => RANDOM + 1000 * (extra + 1);
const random = EXTRAS.map(([, gives, worth], extra) => ({ tid: randomId(extra), ...gives(2 * worth) }));

/** How many attributes a rune has by luck. */
export const randomCount = (quality: number): number => Math.min(Math.max(quality - 3, 0), 3);

export const runeItems = [
  ...rows.map(({ item }) => item),
  {
    tid: CHIP,
    name: 'Rune Chip',
    icon: 'rune-chip',
    qua: LOWEST,
    desc: 'Runes eat it. Enough of them make a new one.',
    p2: 200,
  },
];
export const runeAttributes = [...rows.map(({ attribute }) => attribute), ...appended, ...random];
