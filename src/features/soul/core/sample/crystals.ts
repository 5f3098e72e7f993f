/*
 * Makes the sample rows, phrases and pictures of the soul crystals out of two tables: every stone
 * comes in each age, and once more finished. The position in a table becomes part of the id, so
 * reordering `STONES` or `AGES` gives ids another meaning. `placeOf` and `ageOf` take an id apart
 * again, which `crystalBooks` needs when a crystal is born. All ages of a stone share one
 * attribute row, and the finished one has its own.
 */
import { type Row, reserveIds } from '#content/define';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { CRYSTAL, FINISHED } from '../crystals.ts';

interface Stone {
  name: string;
  german: string;
  icon: string;
  /** What it gives when it is young. */
  gives: Row;
}

const attack = { atk: 0.5, atkmax: 0.5, p1: 2.5 };
const life = { hp: 2.1, p1: 1.4 };
const rating = (name: string) => ({ [name]: 0.5, p1: 2.5 });

/** By their places on the ring of a soul, from 1 on. */
const STONES: readonly Stone[] = [
  { name: 'Ember', german: 'Glut', icon: 'fire-gem', gives: attack },
  { name: 'Moss', german: 'Moos', icon: 'emerald', gives: life },
  { name: 'Cliff', german: 'Fels', icon: 'crystal-growth', gives: rating('def') },
  { name: 'Thunder', german: 'Donner', icon: 'topaz', gives: rating('crit') },
  { name: 'Night', german: 'Nacht', icon: 'amethyst', gives: rating('dodge') },
  { name: 'Dew', german: 'Tau', icon: 'floating-crystal', gives: life },
  { name: 'Needle', german: 'Nadel', icon: 'crystal-cluster', gives: rating('redef') },
  { name: 'Eye', german: 'Augen', icon: 'saphir', gives: rating('hit') },
  { name: 'Wind', german: 'Wind', icon: 'cut-diamond', gives: rating('dodge') },
  { name: 'Shell', german: 'Muschel', icon: 'rupee', gives: rating('recr') },
];

interface Age {
  name: string;
  german: string;
  qua: number;
  /** How old its crystals are. */
  years: readonly [least: number, most: number];
  /** The chapter whose bosses begin to leave them. */
  from: number;
}

/** Souls open here. */
export const SOUL_CHAPTER = 24;

/**
 * The ranges have to follow the powers of ten, since `dress` finds the age by the logarithm: year
 * 2500 gives floor(3.4) = 3, Ancient. In the last age both ends are equal, so `bornCrystal` gets
 * 100000 whatever it rolls.
 */
const AGES: readonly Age[] = [
  { name: 'Young', german: 'Junger', qua: 2, years: [10, 99], from: SOUL_CHAPTER },
  { name: 'Aged', german: 'Alter', qua: 3, years: [100, 999], from: SOUL_CHAPTER + 2 },
  { name: 'Ancient', german: 'Uralter', qua: 4, years: [1000, 9999], from: 45 },
  { name: 'Primal', german: 'Urzeitlicher', qua: 5, years: [10_000, 99_999], from: 110 },
  { name: 'Timeless', german: 'Zeitloser', qua: 6, years: [100_000, 100_000], from: 220 },
];
const COMPLETE = { name: 'Perfect', german: 'Vollkommener', qua: 7 } as const;

/**
 * The finished rows start 20 above this base, so more than twenty stones would run into them.
 */
const attributes = reserveIds('attrtemp', 'soul crystals');
/** Those that are finished from the beginning. */
const COMPLETE_FROM = 20;
/**
 * Finished crystals give this many times the young values, rounded: 2.1 `hp` becomes 25, and the
 * 1.4 of its `p1` becomes 17.
 */
const STRENGTH = 12;

/**
 * Behind the master stand three digits for the place and five for the age: place 3 at age 2 ends
 * in 00300002.
 */
const idOf = (master: number, place: number, age: number) => (1000 * master + place) * 100_000 + age;

/** A crystal by its place on the ring and its age, both from 1 on. */
export const crystalId = (place: number, age: number): number => idOf(CRYSTAL, place, age);
/**
 * The age is 1 here too, so `ageOf` answers Young for it; check the master first, as `bornCrystal`
 * does.
 */
export const finishedId = (place: number): number => idOf(FINISHED, place, 1);

export const PLACES = GoodsSonList.SOULRING_EQUIP_TYPE_ARRAY;
export const placeOf = (tid: number): number => Math.floor(tid / 100_000) % 1000;
export const ageOf = (tid: number): Age | undefined => AGES[(tid % 100_000) - 1];
/** The chapters whose bosses begin to leave crystals of an age, the youngest first. */
export const agesFrom = AGES.map(({ from }) => from);

const DESC = 'Something old sleeps in it, and dreams of you.';

/**
 * In the inner loop `place` counts the ages, not the places on the ring, so `revGold` runs from
 * 500 over 2000 up to 128000.
 */
export const crystalGoods: Row[] = STONES.flatMap(({ name, icon }, index) => [
  ...AGES.map(({ name: age, qua, years: [least] }, place) => ({
    tid: crystalId(index + 1, place + 1),
    name: `${age} ${name} Crystal`,
    icon,
    qua,
    desc: DESC,
    p1: attributes + index,
    p4: least,
    revGold: 500 * 4 ** place,
  })),
  {
    tid: finishedId(index + 1),
    name: `${COMPLETE.name} ${name} Crystal`,
    icon,
    qua: COMPLETE.qua,
    desc: DESC,
    p1: attributes + COMPLETE_FROM + index,
    revGold: 200_000,
  },
]);

export const crystalAttributes: Row[] = STONES.flatMap(({ gives }, index) => [
  { tid: attributes + index, ...gives },
  {
    tid: attributes + COMPLETE_FROM + index,
    ...Object.fromEntries(
      Object.entries(gives).map(([name, value]) => [name, Math.round(Number(value) * STRENGTH)]),
    ),
  },
]);

/**
 * The keys must match the names built in `crystalGoods` to the letter.
 */
export const crystalPhrases: Record<string, string> = {
  ...Object.fromEntries(
    STONES.flatMap(({ name, german }) =>
      [...AGES, COMPLETE].map((age) => [`${age.name} ${name} Crystal`, `${age.german} ${german}kristall`]),
    ),
  ),
  [DESC]: 'Etwas Altes schläft darin und träumt von dir.',
};

/** What stands in an empty place of the ring. */
export const crystalSigns: Record<string, string> = Object.fromEntries(
  STONES.map(({ icon }, index) => [`icons/soullockbg/${index + 1}.png`, `icons/sign/${icon}.png`]),
);
