/*
 * Sample content for the five elements, from which the templates, attributes, goods and German
 * phrases are all derived. The rows refer to each other by ids counted from the position in the
 * list of elements, so moving an entry changes its number, goods and attributes together. The
 * growth code reads cost, p5, maxgrade and attrid from these templates.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';

/**
 * What sets one element apart; its number is its place in the list plus one.
 */
interface Element {
  name: string;
  german: string;
  /** Its goods: name, picture, and what is said of them. */
  goods: readonly [name: string, german: string, icon: string, desc: string, saying: string];
  /**
   * The attributes of its row, which the growth formula then scales by grade.
   */
  gives: Row;
}

/** In the order of their numbers. Each of them gives one thing, and about the same power. */
const elements: readonly Element[] = [
  {
    name: 'Metal',
    german: 'Metall',
    gives: { atk: 1.8, atkmax: 1.8 },
    goods: [
      'Night Ore',
      'Nachterz',
      'ore',
      'Rings by itself at midnight.',
      'Klingt um Mitternacht von selbst.',
    ],
  },
  {
    name: 'Wood',
    german: 'Holz',
    gives: { hp: 36 },
    goods: [
      ...(['Night Branch', 'Nachtzweig', 'tree-branch'] as const),
      ...(['It buds while nobody looks.', 'Er treibt aus, wenn keiner hinsieht.'] as const),
    ],
  },
  {
    name: 'Water',
    german: 'Wasser',
    gives: { dodge: 1.8 },
    goods: [
      ...(['Night Dew', 'Nachttau', 'droplets'] as const),
      ...(['Has never seen the sun.', 'Hat die Sonne nie gesehen.'] as const),
    ],
  },
  {
    name: 'Fire',
    german: 'Feuer',
    gives: { crit: 1.8 },
    goods: [
      ...(['Night Ember', 'Nachtglut', 'fireflake'] as const),
      ...(['Burns black, and warms all the better.', 'Brennt schwarz und wärmt umso besser.'] as const),
    ],
  },
  {
    name: 'Earth',
    german: 'Erde',
    gives: { def: 1.8 },
    goods: [
      ...(['Night Clay', 'Nachtlehm', 'clay-brick'] as const),
      ...(['Remembers every foot.', 'Merkt sich jeden Fuß.'] as const),
    ],
  },
];

const STEPS = 4;
/**
 * Has to agree with the hundred levels by which the growth code works out the step of a grade.
 */
const STEP = 100;
const QUALITY = 6;
/** Of a grade, by the formula of the fighting power. */
const POWER = 9;

/**
 * Goods take the ids from here on in a row: five for the elements, 301100001 to 301100005, then
 * the knot with 301100006.
 */
const FIRST = 301_100_001;
export const elementGoods: readonly number[] = elements.map((_, index) => FIRST + index);
/** Opens the next step, whichever element it is. */
export const KNOT = FIRST + elements.length;

/**
 * The first of the ids for the attribute rows; element n uses this one plus n - 1.
 */
const attributes = reserveIds('attrtemp', 'dark five');

/**
 * One row for each step of each element, with step counted from 0 here but from 1 in the id. The
 * first step ends at grade 100, costs 2 goods a level and 5 knots to pass; the second ends at 200,
 * with 4 and 10.
 */
export const darkFiveTemplates: Row[] = elements.flatMap(({ name }, index) =>
  Array.from({ length: STEPS }, (_, step) => ({
    tid: upgradeId(MasterType.DARK_FIVE, index + 1, step + 1),
    name,
    qua: QUALITY,
    maxgrade: STEP * (step + 1),
    attrid: attributes + index,
    cost: `${elementGoods[index]},${2 + 2 * step}`,
    p5: `${KNOT},${5 + 5 * step}`,
  })),
);

/**
 * One row serves all steps of an element, since the grade itself goes into the formula.
 */
export const darkFiveAttributes: Row[] = elements.map(({ gives }, index) => ({
  tid: attributes + index,
  p1: POWER,
  ...gives,
}));

const knot = {
  name: 'Knot of Five',
  icon: 'knot',
  desc: 'Whoever unties it has to begin again.',
};

/**
 * The knot must stay last, so that its index of 5 gives it the id of KNOT.
 */
export const darkFiveItems: Row[] = [
  ...elements.map(({ goods: [name, , icon, desc] }) => ({ name, icon, desc })),
  knot,
].map((goods, index) => ({ tid: FIRST + index, qua: QUALITY, revGold: 600, ...goods }));

/**
 * The English text is the key to the German one, so texts here must differ from each other.
 */
export const darkFivePhrases: Record<string, string> = Object.fromEntries([
  ...elements.flatMap(({ name, german, goods: [goods, words, , desc, saying] }) => [
    [name, german],
    [goods, words],
    [desc, saying],
  ]),
  [knot.name, 'Knoten der Fünf'],
  [knot.desc, 'Wer ihn löst, fängt von vorn an.'],
]);
