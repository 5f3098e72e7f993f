/*
 * Generates the item and attribute rows of the sample gems, 30 grades for each of four kinds.
 * Every gem points to its attribute row through p1, to the next grade through p3 and, from grade
 * 10 on, to a row of extras through p4. Items and attributes are built together so that these ids
 * agree, then split into two lists.
 */
import { type Row, reserveIds } from '#content/define';

interface Kind {
  name: string;
  icon: string;
  desc: string;
  /** What grade 1 gives, and what the better half of them adds. */
  gives: Row;
  extra: Row;
}

/**
 * The order counts: the place in this list makes the kind, and with it the gem's id and the hole
 * it fits.
 */
const KINDS: readonly Kind[] = [
  {
    name: 'Ruby',
    icon: 'fire-gem',
    desc: 'Its fire never burns the hand that holds the sword.',
    gives: { atk: 7, atkmax: 8 },
    extra: { crdamrate: 3 },
  },
  {
    name: 'Emerald',
    icon: 'emerald',
    desc: 'Green as the first leaf, and as stubborn.',
    gives: { hp: 70 },
    extra: { decrate: 2 },
  },
  {
    name: 'Sapphire',
    icon: 'saphir',
    desc: 'Cool even in the furnace.',
    gives: { def: 8 },
    extra: { decrate: 2 },
  },
  {
    name: 'Diamond',
    icon: 'cut-diamond',
    desc: 'Whoever looks through it sees where to strike.',
    gives: { crit: 5, hit: 3 },
    extra: { crdamrate: 3 },
  },
];

/**
 * Has to stay below 100, as attribute ids leave each kind a block of a hundred.
 */
export const GEM_GRADES = 30;
const EXTRA_FROM = 10;
const GRADES_PER_QUALITY = 4;
const POWER = 26;

const first = reserveIds('attrtemp', 'gems');
const HUNDRED = 100;

const times = (row: Row, factor: number): Row =>
  Object.fromEntries(Object.entries(row).map(([key, value]) => [key, Number(value) * factor]));

/** The gem of a kind, 1 to 4, and grade. */
export const gemId = (kind: number, grade: number): number => (4000 + kind) * 100_000 + grade;

/**
 * Emerald 12 has index 1 and kind 2: tid 400200012, attributes at first + 112 with 840 hp, and
 * extras at first + 512 with a decrate of 2 * 3 = 6. Its quality is 1 + 3 = 4. At grade 30 the
 * quality would be 9 and is held at 8, and p3 is left out, which ends the merging.
 */
const gems = KINDS.flatMap(({ name, icon, desc, gives, extra }, index) =>
  Array.from({ length: GEM_GRADES }, (_, place) => {
    const [kind, grade] = [index + 1, place + 1];
    const attribute = first + HUNDRED * index + grade;
    const tag = grade >= EXTRA_FROM ? first + HUNDRED * (index + KINDS.length) + grade : 0;
    return {
      item: {
        tid: gemId(kind, grade),
        name: `${name} ${grade}`,
        icon,
        qua: Math.min(1 + Math.ceil(grade / GRADES_PER_QUALITY), 8),
        desc,
        outsrc: 'Chapters and their bosses',
        revGold: 100 * grade,
        p1: attribute,
        p2: POWER * grade,
        ...(grade < GEM_GRADES && { p3: String(gemId(kind, grade + 1)) }),
        ...(tag && { p4: tag }),
      },
      attributes: [
        { tid: attribute, ...times(gives, grade), p1: POWER * grade },
        ...(tag ? [{ tid: tag, ...times(extra, grade - EXTRA_FROM + 1) }] : []),
      ],
    };
  }),
);

export const gemItems: Row[] = gems.map(({ item }) => item);
export const gemAttributes: Row[] = gems.flatMap(({ attributes }) => attributes);
