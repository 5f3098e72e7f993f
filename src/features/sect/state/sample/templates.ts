/*
 * Builds the sect tables when the module loads: grades with their names and attributes, reward
 * strings, score boxes and letters. Rows are tied together by reserved ids and by position, so the
 * grade rows and attribute rows must count alike, and each letter must keep its place in the list.
 * Rewards are text that the other modules look up by type and number and then give or mail.
 */
import { grades, type Row, reserveIds } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import { PLAYER_BOX, SALARY, SCORE_BOX, SECT_BOX, SPOILS_BOX, VICTORY } from '../rules.ts';

const { TID_GOLD_ID, TID_JADE_ID, TID_GOODS_1, TID_GOODS_2, ENCHANT_STONE, TID_PRESTIGE } = StaticData;
/**
 * The id of merit in reward strings. The purse in world.ts under the same id books it to the
 * disciple.
 */
export const MERIT = 101_001_501;

/** What each sect calls its people, from the gate to the summit: each name for so many grades. */
const NAMES: Record<number, readonly string[]> = {
  1: ['Gate Sweeper', 'Cloud Reader', 'Mist Walker', 'Wind Keeper', 'Rain Caller', 'Sky Warden'],
  2: ['Blade Polisher', 'Sword Bearer', 'Steel Dancer', 'Edge Keeper', 'Storm Blade', 'Sword Saint'],
  3: ['Lamp Lighter', 'Night Listener', 'Tide Reader', 'Silver Hand', 'Moon Keeper', 'Star Regent'],
};
/**
 * Also sets how fast the quality of the grades rises.
 */
const GRADES_A_NAME = 5;
/**
 * Grades 1 to 5 take the first name, 6 to 10 the second. Past the end of the list the last name
 * stays.
 */
const nameAt = (sect: number, grade: number) =>
  NAMES[sect][Math.min(Math.ceil(grade / GRADES_A_NAME), NAMES[sect].length) - 1];

/**
 * Base of the attribute ids; grade 1 uses the base plus 1.
 */
const attributes = reserveIds('attrtemp', 'sect prestige');
const TOP = MaxLevel.PRESTIGE_MAX_LEVELA;
/** Feats in all that a grade takes. */
const featsAt = (grade: number) => 40 * (grade - 1) ** 2;

/**
 * The feats in p6 are a total, not the cost of one step: 40 for grade 2, 160 for grade 3. Grade 1
 * is where everybody starts and has no price. In p5 the names of one grade stand by sect, as in
 * 1,Gate Sweeper|2,Blade Polisher|3,Lamp Lighter.
 */
export const prestigeGrades: Row[] = grades(MasterType.SECT_PRESTIGE, 1, TOP, (grade) => ({
  maxgrade: TOP,
  attrid: attributes + grade,
  qua: 1 + Math.ceil(grade / GRADES_A_NAME),
  p5: Object.keys(NAMES)
    .map((sect) => `${sect},${nameAt(Number(sect), grade)}`)
    .join('|'),
  p6: grade > 1 ? `1,${featsAt(grade)}` : '',
}));

/**
 * The index is the grade less one, so tid equals the attrid of the grade. Grade 3 has worth 4,
 * which gives 1320 hp, 80 atk and 730 in p1; world.ts takes p1 as cap.
 */
export const prestigeAttributes: Row[] = prestigeGrades.map((_, index) => {
  const worth = index ** 2;
  return {
    tid: attributes + index + 1,
    hp: 280 + 260 * worth,
    atk: 28 + 13 * worth,
    atkmax: 28 + 13 * worth,
    // How much harder they strike people of other sects, in thousandths.
    facrate: 5 * (index + 1),
    p1: 210 + 130 * worth,
  };
});

/**
 * Writes pairs as tid,count with a bar between them.
 */
const goods = (...amounts: readonly (readonly [tid: number, count: number])[]) =>
  amounts.map((amount) => amount.join()).join('|');

/** The scores of a day that bring a box. */
const SCORES = [30, 80, 150, 250, 400];
/**
 * Pairs of a score and its box number, counted from 1: the first is 30 and 1.
 */
export const scoreBoxes = SCORES.map((score, index) => [score, index + 1]);

/** Places of the provocations that are rewarded. */
export const PLACES = 20;
/**
 * Place 1 brings 80 jade and 200 merit, place 20 still 8 and 19.
 */
const placeGoods = (place: number) =>
  goods([TID_JADE_ID, Math.round(160 / (place + 1))], [MERIT, Math.round(400 / (place + 1))]);

/**
 * Keys are the type and a number from 1, such as the grade, box or place.
 */
const previews = (type: number, count: number, row: (id: number) => string): Record<string, string> =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`${type}_${index + 1}`, row(index + 1)]));

/**
 * SECT_BOX and SPOILS_BOX divide without rounding, so their amounts must be divisible by each
 * place or kind.
 */
export const sectPreviews: Record<string, string> = {
  ...previews(SALARY, TOP, (grade) =>
    goods([TID_GOLD_ID, 4000 * grade], [MERIT, 20 + 5 * grade], [TID_GOODS_2, 1 + Math.floor(grade / 5)]),
  ),
  [`${VICTORY}_1`]: goods([MERIT, 12], [TID_PRESTIGE, 6]),
  ...previews(SCORE_BOX, SCORES.length, (box) =>
    goods([TID_GOLD_ID, 10_000 * box], [TID_GOODS_1, 2 * box], [MERIT, 20 * box]),
  ),
  ...previews(PLAYER_BOX, PLACES, placeGoods),
  ...previews(SECT_BOX, 3, (place) => goods([MERIT, 150 / place], [TID_GOLD_ID, 60_000 / place])),
  // For the sect that was attacked, and for the others.
  ...previews(SPOILS_BOX, 2, (kind) => goods([TID_JADE_ID, 120 / kind], [ENCHANT_STONE, 4 / kind])),
};

/**
 * One base for the letters; their ids follow in the order of the list.
 */
const first = reserveIds('noticetemp', 'sect');
/**
 * Title and text alternate, and Letter below counts on that order. {0} is filled from the params
 * of the mail.
 */
const LETTERS = [
  'The contest for the head seat',
  'You have come in at place {0}. The title is yours for a week: wear it well.',
  'The provocations of the day',
  'You hold place {0} among those who dared most.',
  'Spoils of the war',
  'The head of your sect has kept a box for you.',
];
export const Letter = {
  seat: { title: String(first), text: String(first + 1) },
  provoke: { title: String(first + 2), text: String(first + 3) },
  spoils: { title: String(first + 4), text: String(first + 5) },
} as const;
export const letters: Row[] = LETTERS.map((text, index) => ({ tid: first + index, text }));
