import { grades, type Row, reserveIds } from '#content/define';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';

const FAMILY_GRADES = 15;
const ALTAR_GRADES = 30;
const SKILL_LEVELS = 75;

const attributes = reserveIds('attrtemp', 'family');
const ALTAR = attributes + 100;
const EMBLEMS = attributes + 200;

/** Members, deputies, the highest level of the skills, and by how many percent gifts are worth more. */
const familyGrades = grades(MasterType.FAMILY_GRADE, 1, FAMILY_GRADES, (grade) => ({
  maxgrade: FAMILY_GRADES,
  cost: String(300 * grade ** 2),
  p1: 10 + 2 * grade,
  p2: 1 + Math.floor(grade / 3),
  p3: 5 * grade,
  p4: 2 * (grade - 1),
}));

const altarGrades = grades(MasterType.FAMILY_LAR, 1, ALTAR_GRADES, (grade) => ({
  maxgrade: ALTAR_GRADES,
  cost: String(20 * grade ** 2),
  attrid: ALTAR + grade,
}));

/** Name, icon, what it is good for, and what each level gives. */
const SKILLS: readonly (readonly [name: string, icon: string, desc: string, gives: Row])[] = [
  ['Well-kept Hearth', 'campfire', 'Whoever is expected at home stands longer.', { hp: 11 }],
  ['Common Blade', 'crossed-swords', 'Everybody strikes as all have learnt.', { atk: 0.5, atkmax: 0.5 }],
  ['Old Walls', 'stone-tower', 'What has held for generations holds today.', { def: 0.5 }],
  ['Sharp Elders', 'owl', 'They see at once where it hurts.', { crit: 0.5 }],
  ['Calm Children', 'duck', 'They have seen worse at dinner.', { recr: 0.5 }],
];

const skills = SKILLS.flatMap(([name, , desc], index) =>
  grades([MasterType.FAMILY_SKILL, index + 1], 1, 1, () => ({
    name,
    desc,
    qua: GoodsQuality.QUALITY_4,
    maxgrade: SKILL_LEVELS,
    attrid: attributes + 1 + index,
  })),
);

interface Emblem {
  name: string;
  icon: string;
  /** The family's grade that brings it, or what it costs in jade. */
  from?: number;
  jade?: number;
  gives: Row;
}

const EMBLEM_LIST: readonly Emblem[] = [
  { name: 'Paper Lantern', icon: 'lantern-flame', from: 1, gives: { hp: 10, p1: 2 } },
  { name: 'Open Fan', icon: 'handheld-fan', from: 3, gives: { hp: 40, p1: 8 } },
  { name: 'Stone Bridge', icon: 'stone-bridge', from: 5, gives: { hp: 68, def: 2, p1: 25 } },
  { name: 'Red Gate', icon: 'heaven-gate', from: 8, gives: { hp: 80, def: 4, p1: 40 } },
  { name: 'Nine Peaks', icon: 'peaks', from: 12, gives: { hp: 100, def: 6, atk: 3, atkmax: 3, p1: 70 } },
  { name: 'Plum Blossom', icon: 'flower-emblem', jade: 300, gives: { hp: 60, atk: 5, atkmax: 5, p1: 40 } },
  { name: 'Koi', icon: 'double-fish', jade: 800, gives: { hp: 150, atk: 12, atkmax: 12, p1: 98 } },
  {
    name: 'Dragon',
    icon: 'spiked-dragon-head',
    jade: 2000,
    gives: { hp: 360, atk: 30, atkmax: 30, p1: 240 },
  },
];

/** The emblems that a grade of the family brings. */
export const emblemsOfGrade = (grade: number): number[] =>
  EMBLEM_LIST.flatMap(({ from }, index) => (from && from <= grade ? [index + 1] : []));

const emblems = EMBLEM_LIST.flatMap(({ name, from, jade }, index) =>
  grades([MasterType.FAMILY_EMBLEM, index + 1], 1, 1, () => ({
    name,
    desc: from ? `Comes with grade ${from} of the family` : '',
    ...(jade && { cost: `${StaticData.TID_JADE_ID},${jade}` }),
    attrid: EMBLEMS + index + 1,
    sort: index + 1,
  })),
);

/** Skills and emblems by what their pictures show. */
export const familyPictures: Record<string, string> = Object.fromEntries([
  ...SKILLS.map(([, icon], index) => [`icons/familyskill/${index + 1}.png`, `icons/familyskill/${icon}.png`]),
  ...EMBLEM_LIST.flatMap(({ icon }, index) =>
    ['familyemblem', 'familyemblemgoods'].map((folder) => [
      `icons/${folder}/${index + 1}.png`,
      `icons/${folder}/${icon}.png`,
    ]),
  ),
]);

export const familyTemplates: Row[] = [...familyGrades, ...altarGrades, ...skills, ...emblems];

export const familyAttributes: Row[] = [
  ...SKILLS.map(([, , , gives], index) => ({ tid: attributes + 1 + index, ...gives })),
  // A young altar warms newcomers; an old one counts among the strong.
  ...altarGrades.map((_, index) => {
    const [hp, atk, p1] = [24, 1, 11].map((worth) => Math.ceil((worth * (index + 1) ** 3) / 22));
    return { tid: ALTAR + index + 1, hp, atk, atkmax: atk, p1 };
  }),
  ...EMBLEM_LIST.map(({ gives }, index) => ({ tid: EMBLEMS + index + 1, ...gives })),
];

/** Contribution that a week has to bring, and what it is rewarded with. */
const WEEK: readonly (readonly [need: number, goods: readonly (readonly [tid: number, count: number])[]])[] =
  [
    [
      100,
      [
        [StaticData.TID_GOODS_104001601, 30],
        [StaticData.TID_GOLD_ID, 20_000],
      ],
    ],
    [
      300,
      [
        [StaticData.TID_GOODS_104001601, 60],
        [StaticData.TID_GOODS_2, 20],
      ],
    ],
    [
      700,
      [
        [StaticData.TID_GOODS_104001601, 100],
        [StaticData.TID_JADE_ID, 60],
      ],
    ],
    [
      1200,
      [
        [StaticData.TID_GOODS_104001601, 160],
        [StaticData.TID_JADE_ID, 120],
        [StaticData.ENCHANT_STONE, 3],
      ],
    ],
  ];

const WEEK_BOX = 152;
const RANK_BOX = 153;

const goods = (amounts: readonly (readonly [number, number])[]) =>
  amounts.map((amount) => amount.join()).join('|');

export const weekRewards = WEEK.map(([need], index) => `${need}|${index + 1}`).join();
export const weekGoods = (index: number): string => goods(WEEK[index][1]);

/** What a week in the ranking brings each member of a family, by its place. */
const PLACES = 20;
export const rankGoods = (place: number): string =>
  place > 0 && place <= PLACES
    ? goods([
        [StaticData.TID_JADE_ID, Math.round(400 / (place + 1))],
        [StaticData.TID_GOODS_104001601, Math.round(240 / (place + 1))],
      ])
    : '';

export const familyPreviews: Record<string, string> = {
  // What stands before the first bar is the title of the box.
  ...Object.fromEntries(WEEK.map((_, index) => [`${WEEK_BOX}_${index + 1}`, `|${weekGoods(index)}`])),
  ...Object.fromEntries(
    Array.from({ length: PLACES }, (_, index) => [`${RANK_BOX}_${index + 1}`, rankGoods(index + 1)]),
  ),
};

/** Today's welfare: the goods, and between how many and how many. */
export const WELFARE = { tid: StaticData.TID_GOODS_104001601, min: 20, max: 60 } as const;
