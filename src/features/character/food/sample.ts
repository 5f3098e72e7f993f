/*
 * Builds the sample data of the foods and the epicure ranks from two short tables, KINDS and MENU,
 * and a list of rank names. A food's number is its place in MENU counted from 1, and its goods,
 * template, picture and points are all found by that number. Templates point to attribute rows by
 * ids counted from one reserved base, so the offsets used there and in foodAttributes must agree.
 */
import { grades, type Row, reserveIds, upgradeId } from '#content/define';
import { firstGradeOf } from '#core/gates/standing';
import { MasterType } from '#core/tables/MasterType';

/**
 * These numbers are the tabs as well: they go into p6 of the templates and serve as offsets of the
 * attribute rows.
 */
const [FRUIT, DISH, ELIXIR] = [1, 2, 3];

/** What each kind of food gives, what its points count, and how many more of it each rebirth turn allows. */
const KINDS: Record<number, { worth: Row; points: number; allowed: number; desc: string }> = {
  [FRUIT]: {
    worth: { atk: 4, atkmax: 6, hp: 60, p1: 40 },
    points: 1,
    allowed: 10,
    desc: 'Best eaten with closed eyes.',
  },
  [DISH]: {
    worth: { atk: 2, atkmax: 5, hp: 70, def: 3, p1: 50 },
    points: 3,
    allowed: 4,
    desc: 'Somebody stirred it all morning.',
  },
  [ELIXIR]: {
    worth: { atk: 16, atkmax: 16, p1: 80 },
    points: 8,
    allowed: 5,
    desc: 'Small sips, and nothing in haste.',
  },
};

/** Tab, name, sign, and the rebirth turn from which it agrees with the player; 0 for at once. */
const MENU: readonly (readonly [tab: number, name: string, icon: string, turn: number])[] = [
  [FRUIT, 'Wild Plum', 'plum', 0],
  [FRUIT, 'Hill Pear', 'pear', 0],
  [FRUIT, 'Sun Orange', 'orange', 1],
  [FRUIT, 'Temple Cherry', 'cherry', 2],
  [FRUIT, 'Cloud Grapes', 'grapes', 3],
  [FRUIT, 'Jade Melon', 'watermelon', 5],
  [FRUIT, 'Peach of Long Years', 'peach', 7],
  [DISH, 'Rice of Home', 'bowl-of-rice', 0],
  [DISH, 'River Noodles', 'noodles', 1],
  [DISH, 'Moon Dumplings', 'dumpling', 2],
  [DISH, 'Smoked Carp', 'fried-fish', 3],
  [DISH, 'Hermit Stew', 'hot-meal', 4],
  [DISH, 'Festival Bird', 'roast-chicken', 6],
  [DISH, 'Rolls of Nine Seas', 'sushis', 8],
  [ELIXIR, 'Honey of Bees That Rest', 'honey-jar', 0],
  [ELIXIR, 'Dew of the First Hour', 'round-potion', 1],
  [ELIXIR, 'Jasmine Draught', 'jasmine', 3],
  [ELIXIR, 'Heart Cordial', 'heart-bottle', 5],
  [ELIXIR, 'Bottled Storm', 'magic-potion', 7],
  [ELIXIR, 'Drink of No Name', 'drink-me', 9],
  [ELIXIR, 'Smoke of Old Pines', 'smoking-orb', 2],
  [ELIXIR, 'Comet in a Flask', 'fizzing-flask', 8],
];

/**
 * Goods ids are this base plus the food's number, so food 8 is 397700008. A row put into the
 * middle of MENU would shift the ids of all foods after it; a row at the end leaves them alone.
 */
const MEAL = 397_700_000;
export const mealOf = (food: number) => MEAL + food;
/**
 * Rises by one for every two turns, rounded up: turn 0 gives 2, turns 1 and 2 give 3, and turn 9
 * gives 7.
 */
const qualityOf = (turn: number) => 2 + Math.ceil(turn / 2);

/**
 * Base + 1 to base + 3 belong to the kinds of food, base + 11 to base + 20 to the epicure ranks. A
 * tenth kind would still fit below the ranks.
 */
const attributes = reserveIds('attrtemp', 'foods');
/**
 * Rebirth grades in one turn; after so many the allowance grows by another portion.
 */
const GRADES_A_TURN = 3;

/**
 * The p5 text is what allowanceOf reads: first grade, portion, step, further portion. Wild Plum
 * gets "0,10,3,10", which allows 10 at grade 0 and 20 at grade 3. All foods of a kind share one
 * attribute row, whose values are then multiplied by the count eaten.
 */
export const foodTemplates: Row[] = MENU.map(([tab, name, , turn], index) => {
  const { allowed } = KINDS[tab];
  // Turn 0 means no condition, so it skips firstGradeOf and stands for grade 0.
  const from = turn ? firstGradeOf(turn) : 0;
  return {
    tid: upgradeId(MasterType.FOOD, index + 1, 1),
    name,
    qua: qualityOf(turn),
    sort: index + 1,
    needgrade: from,
    cost: String(mealOf(index + 1)),
    p5: [from, allowed, GRADES_A_TURN, allowed].join(),
    p6: tab,
    attrid: attributes + tab,
  };
});

/**
 * Walks MENU in the same order as foodTemplates, so that cost there and tid here name the same
 * goods, and utid leads back to the template.
 */
export const foodGoods: Row[] = MENU.map(([tab, name, icon, turn], index) => ({
  tid: mealOf(index + 1),
  name,
  icon,
  qua: qualityOf(turn),
  desc: KINDS[tab].desc,
  utid: upgradeId(MasterType.FOOD, index + 1, 1),
}));

/** Who somebody is among the epicures. */
const RANKS = [
  'Curious Guest',
  'Second Helping',
  'Friend of Cooks',
  'Fine Nose',
  'Golden Chopsticks',
  'Judge of Soups',
  'Master of the Table',
  'Palate of the Sea',
  'Palate of the Sky',
  'Guest of the Immortals',
];

/**
 * The points needed grow with the square of the level: 15, 60, 135 and so on up to 1500 for the
 * tenth. They are totals, as the points eaten are not spent.
 */
export const epicureTemplates: Row[] = grades(MasterType.EPICURE, 1, RANKS.length, (level) => ({
  name: RANKS[level - 1],
  needgp: 15 * level ** 2,
  attrid: attributes + 10 + level,
}));

export const foodAttributes: Row[] = [
  ...Object.entries(KINDS).map(([tab, { worth }]) => ({ tid: attributes + Number(tab), ...worth })),
  ...RANKS.map((_, index) => {
    // Ranks count from 1 here, matching the attrid that epicureTemplates gives them.
    const level = index + 1;
    return {
      tid: attributes + 10 + level,
      hp: 20 * level,
      atk: 2 * level,
      atkmax: 3 * level,
      p1: 15 * level,
    };
  }),
];

/** What the epicures are given, by the level they come from. */
const GOURD = 500_100_002;
const CHEST = 500_100_001;
/**
 * Alternates, starting with the gourd: leaving level 0 gives the gourd, leaving level 1 the chest.
 */
export const epicureRewards = RANKS.map((_, level) => (level % 2 ? CHEST : GOURD));

/**
 * Each food has a picture path by its number, while all ranks share one picture.
 */
export const foodPictures = Object.fromEntries([
  ...MENU.map(([, , icon], index) => [`icons/food/${index + 1}.png`, `icons/${icon}.png`]),
  ...RANKS.map((_, index) => [`icons/foodappell/${index + 1}.png`, 'icons/foodappell/chopsticks.png']),
]);

/** What one piece of a food counts. */
export const pointsOf = (food: number) => KINDS[MENU[food - 1][0]].points;

/** The foods, with the chapters from which on they are found: about when they may be eaten. */
const FIRST = 5;
const CHAPTERS_A_TURN = 21;
/**
 * Foods for turn 0 are found from chapter 5, those for turn 1 from 20, for turn 2 from 41 and for
 * turn 9 from 20 + 21 * 8 = 188.
 */
export const larder = MENU.map(([, , , turn], index) => ({
  tid: mealOf(index + 1),
  from: turn ? 20 + CHAPTERS_A_TURN * (turn - 1) : FIRST,
}));
