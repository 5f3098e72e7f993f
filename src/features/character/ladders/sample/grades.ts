import config from '#content/config/values';
import { grades, type Row, reserveIds } from '#content/define';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { UIConst } from '#core/tables/UIConst';
import { gearFor } from '../../goods/sample/gear.ts';

/** Each realm has four grades; the first one begins with its second, since nobody is born without a breath. */
const STAGES: readonly (readonly [name: string, icon: string])[] = [
  ['Clear Breath', 'wind-hole'],
  ['Still Pond', 'droplets'],
  ['Rising Sap', 'sprout'],
  ['Iron Root', 'tree-roots'],
  ['Silver Thread', 'sewing-string'],
  ['Warm Kernel', 'acorn'],
  ['Second Heart', 'glass-heart'],
  ['Open Gate', 'magic-gate'],
  ['Wide River', 'river'],
  ['Quiet Thunder', 'lightning-storm'],
  ['Cloud Step', 'cloud-ring'],
  ['Star Lantern', 'star-formation'],
  ['Moon Scholar', 'moon'],
  ['Sun Bearer', 'sun'],
  ['Sky Without Walls', 'sunrise'],
  ['Beyond', 'yin-yang'],
];
const STEPS = ['I', 'II', 'III', 'IV'];
const PER_STAGE = STEPS.length;

/** Screens that open with a grade, which comes before the level of the script that they ask for, too. */
const SCREENS = [
  { id: UIConst.MAGIC_PRACTICE, grade: 3, opens: 'The hall of magic practice opens' },
  { id: UIConst.POLY_SPIRIT, grade: 5, opens: 'The array of spirits opens' },
];
export const screenGrades = Object.fromEntries(SCREENS.map(({ id, grade }) => [id, grade]));

/** What opens with a grade, besides new tasks. */
const OPENS: Record<number, string | undefined> = {
  ...Object.fromEntries(
    config.SEND_FERE_POSITION.map(([place, grade]) => [
      grade,
      `Partners may wear ${place ? `${place + 1} pieces` : 'a piece'} of gear`,
    ]),
  ),
  ...Object.fromEntries(SCREENS.map(({ grade, opens }) => [grade, opens])),
  [config.OVERCOME_DISASTER_OPEN[1]]: 'The way to the hijackers opens',
};

const GOURD = 500_100_002;
const CHEST = 500_100_001;
const CASKET = 500_100_004;

const stageOf = (grade: number) => Math.floor(grade / PER_STAGE);
const stepOf = (grade: number) => (grade < PER_STAGE ? grade - 1 : grade % PER_STAGE);

/** All points that lead up to a grade. */
export function pointsTo(grade: number): number {
  return grade > 0 ? 10 * Math.round((2 * grade ** 2 + 45 * grade + 3) / 10) : 0;
}

/** A good piece of gear for whoever gets there, each time for another place, and something to open. */
function rewards(grade: number): string {
  const { EQUIP_TYPE_ARRAY: kinds } = GoodsSonList;
  const gear = gearFor(
    kinds[(grade - 1) % kinds.length],
    5 * grade + 5,
    Math.min(5 + stageOf(grade) / 4, 8) | 0,
  );
  return [gear, [GOURD, CHEST, CASKET][grade % 3]].join();
}

const attributes = reserveIds('attrtemp', 'realm');

/** What each grade adds. */
export const realmAttributes: Row[] = [{ tid: attributes, hp: 130, atk: 6, atkmax: 8, def: 4, p1: 85 }];

/** So much stronger each grade makes the partners' skins, and each floor of the demons' tower those of pets, in thousandths. */
const [PARTNERS, PETS] = [10, 5];

export const realmGrades: Row[] = grades(MasterType.TURN_UP, 1, MaxLevel.TURNUP_MAX_LEVEL, (grade) => {
  const [name] = STAGES[stageOf(grade)];
  const step = stepOf(grade);
  return {
    name: `${name} ${STEPS[step]}`,
    desc: OPENS[grade] ?? 'New trials open',
    needgp: pointsTo(grade),
    attrid: attributes,
    // Wings, the second ones, have nothing of it.
    p6: `${MasterType.PARTNER},${PARTNERS * grade}|${MasterType.WINGS},0|${MasterType.PET},${PETS * grade}`,
    p5: ['rise', rewards(grade), 7, 'lotus', ...Array(Math.min(step, 2)).fill('lotus-flower')].join('|'),
  };
});

export const realmPictures: Record<string, string> = Object.fromEntries(
  realmGrades.map((_, index) => [
    `icons/turnup/turn_icon_${index + 1}.png`,
    `icons/turnup/${STAGES[stageOf(index + 1)][1]}.png`,
  ]),
);
