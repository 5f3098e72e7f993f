/*
 * Builds the template rows of the VIP grades and the two cards. Each grade's row is worked out
 * from the list of privileges, which yields both the text for the player and the `p5` notation
 * that `VipManager` parses and looks up by type. The cards stand at grades 101 and 102, beyond the
 * limit below which `VipManager` searches for the lowest grade with a privilege.
 */
import { defineContent, grades, type Row } from '#content/define';
import { MasterType } from '../tables/MasterType.ts';
import { StaticData } from '../tables/StaticData.ts';

/**
 * The index is the grade. The length sets how many grades there are, here 0 to 20, so a further
 * entry adds a grade.
 */
const POINTS = [
  0, 1, 10, 30, 60, 100, 200, 500, 1000, 2000, 3000, 5000, 8000, 12_000, 18_000, 25_000, 35_000, 50_000,
  70_000, 100_000, 150_000,
];

interface Privilege {
  /**
   * The key in `p5` under which `VipManager` finds the value.
   */
  type: number;
  /** The first grade that has it. */
  from: number;
  /**
   * Asked only for grades from `from` on, so `grade - 2` of type 23 begins at 2.
   */
  value: (grade: number) => number;
  /**
   * Gets the result of `value`, not the grade.
   */
  text: (value: number) => string;
}

const more = (count: number, what: string) => `${count} more ${what}${count === 1 ? '' : 's'}`;

const privileges: Privilege[] = [
  {
    type: 202,
    from: 0,
    // Grades 0 to 3 give 1, grade 4 gives 2, grade 20 gives 6.
    value: (grade) => 1 + Math.floor(grade / 4),
    text: (n) => `${more(n, 'season challenge')} a day`,
  },
  { type: 19, from: 1, value: (grade) => grade, text: (n) => `${more(n, 'chapter sweep')} a day` },
  {
    type: 21,
    from: 2,
    value: (grade) => Math.ceil(grade / 2),
    text: (n) => `${more(n, 'arena duel')} a day`,
  },
  { type: 14, from: 3, value: () => 1, text: () => 'Sweep the material dungeons' },
  {
    type: 203,
    from: 3,
    value: (grade) => Math.ceil(grade / 3),
    text: (n) => `Buy ${n === 1 ? '1 more team dungeon' : `${n} more team dungeons`} a day`,
  },
  { type: 23, from: 4, value: (grade) => grade - 2, text: (n) => `Send ${n} red bags a day` },
  {
    type: 201,
    from: 4,
    value: (grade) => 5 + grade,
    text: (n) => `Buy ${n} catches of the fire spirit a day`,
  },
  {
    type: 51,
    from: 2,
    // In tenths of a percent, hence the division in the text: grade 5 gives 20, shown as 2%.
    value: (grade) => 10 * Math.ceil(grade / 4),
    text: (n) => `Stars succeed ${n / 10}% more often`,
  },
  { type: 57, from: 5, value: () => 1, text: () => 'Leave parades early with the whole reward' },
  { type: 59, from: 6, value: () => 1, text: () => 'Sweep the primordial spirits' },
  { type: 60, from: 7, value: () => 1, text: () => 'Sweep the dark cave' },
];

/** What a card gives that the player holds beside the VIP grade. */
const cards: Row[] = [
  { name: 'Gold card', p5: '7,100|19,2|21,1' },
  { name: 'Point card', p5: '7,200|19,4|21,2' },
];

function vipGrade(grade: number): Row {
  // Grade 4 holds eight of them, and its `p5` is "202,2|19,4|21,2|14,1|203,2|23,2|201,9|51,10".
  const held = privileges.filter(({ from }) => from <= grade);
  return {
    name: `VIP ${grade}`,
    cost: String(POINTS[grade]),
    desc: held.map(({ value, text }) => text(value(grade))).join(','),
    p5: held.map(({ type, value }) => `${type},${value(grade)}`).join('|'),
    p6: `${StaticData.TID_GOLD_ID},${10_000 * (grade + 1)}|${StaticData.TID_POINT_ID},${50 * (grade + 1)}`,
  };
}

export default defineContent({
  templates: {
    upgradetemp: [
      ...grades(MasterType.VIP_GRADE, 0, POINTS.length - 1, vipGrade),
      ...grades(MasterType.VIP_GRADE, 101, 102, (grade) => cards[grade - 101]),
    ],
  },
});
