import { grades, type Row, reserveIds, upgradeId } from '#content/define';
import { turnOf } from '#core/gates/standing';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import { silkOf } from '../fashion/sample/fashions.ts';

const { REVOLVE_LIFE_NORMAL_LEVEL: LAST, REVOLVE_LIFE_MAX_LEVEL: TOP } = MaxLevel;

/** Who one is after a rebirth. Each turn has three grades, and beyond the last each grade is a turn. */
const TURNS = [
  'Mortal Ash',
  'Green Shoot',
  'Clear Spring',
  'Standing Stone',
  'Evening Bell',
  'Silver Fish',
  'White Heron',
  'Morning Star',
  'Open Sky',
];
const PEAKS = ['Cloud Peak', 'Wind Peak', 'Snow Peak', 'Sun Peak', 'Moon Peak'];
const STEPS = ['I', 'II', 'III'];

/** Kinds of conditions. */
const [LEVEL, CHAPTERS, SKILLS, PASSIVES, REALM, EMBER, DREAM] = [1, 5, 7, 8, 16, 18, 19];

/** The chapters between two rebirths, and how much players rise meanwhile. */
const CHAPTERS_A_GRADE = 7;
const LEVELS_A_GRADE = 10;

/** The chapter that players have come to when they meet the conditions of a grade. */
export const chapterFor = (grade: number) => StaticData.REVOLVE_LIFE_CH + CHAPTERS_A_GRADE * (grade - 1);

function conditionsFor(grade: number): number[][] {
  const past = grade - 1;
  const always = [
    [LEVEL, 26 + LEVELS_A_GRADE * past],
    [CHAPTERS, chapterFor(grade) - 1],
  ];
  if (grade > LAST) return [...always, [EMBER, grade - LAST], [DREAM, grade - LAST]];
  const own = [
    [SKILLS, 20 + 12 * past],
    [PASSIVES, 3 + 5 * past],
    [REALM, 3 + past],
  ];
  return [...always, own[past % own.length]];
}

/** Looks that a rebirth brings, by the part that they are among the fashions. */
const LOOKS: Record<number, number | undefined> = { 3: 7, 9: 8, 15: 5, 21: 9, 27: 10 };
const SILK = 12;

function rewardsFor(grade: number): string {
  const silk = LOOKS[grade];
  return [
    ...(silk ? [[silkOf(silk), SILK]] : []),
    [StaticData.TID_JADE_ID, 40 + 10 * grade],
    [StaticData.TID_GOODS_1, 5 + grade],
    [StaticData.TID_GOLD_ID, 20_000 * grade],
  ]
    .map((row) => row.join())
    .join('|');
}

const attributes = reserveIds('attrtemp', 'rebirths');

export const rebirthTemplates: Row[] = grades(MasterType.REBIRTH_GRADE, 1, TOP, (grade) => ({
  name:
    grade > LAST
      ? `${PEAKS[Math.floor((grade - LAST - 1) / 2)]} ${STEPS[(grade - LAST - 1) % 2]}`
      : `${TURNS[turnOf(grade) - 1]} ${STEPS[(grade - 1) % STEPS.length]}`,
  p5: conditionsFor(grade)
    .map((row) => row.join())
    .join('|'),
  p6: rewardsFor(grade),
  p7: LOOKS[grade] ? upgradeId(MasterType.FASHION, LOOKS[grade], 1) : 0,
  attrid: attributes + grade,
}));

export const rebirthAttributes: Row[] = Array.from({ length: TOP }, (_, index) => {
  const grade = index + 1;
  const worth = { hp: 270 + 105 * grade, atk: 24 + 9 * grade, atkmax: 30 + 12 * grade, def: 9 + 3 * grade };
  const { hp, atk, atkmax, def } = worth;
  return { tid: attributes + grade, ...worth, p1: Math.round(hp / 4 + 2 * (atk + atkmax) + 3 * def) };
});

const SIGNS = [
  'campfire',
  'sprout',
  'droplets',
  'stone-tower',
  'ringing-bell',
  'angler-fish',
  'heron',
  'star-formation',
  'sunrise',
];

/** The signs of the turns. */
export const turnPictures = Object.fromEntries(
  SIGNS.map((sign, index) => [`icons/turnup/revolve_icon_${index + 1}.png`, `icons/turnup/${sign}.png`]),
);
