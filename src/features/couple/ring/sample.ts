/*
 * Builds the sample rows for the ring's skills, the double repair and the two goods that pay for
 * them. Templates point to attribute rows by attrid and to goods by cost, so the ids on both sides
 * have to agree. The order of SKILLS sets each skill's position, its attribute row and its
 * picture.
 */
import { grades, type Row, reserveIds } from '#content/define';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';

/** What leads two further together, and what binds the skills into their ring. */
export const LOTUS = 396_900_001;
export const THREAD = 396_900_002;

const MOST_SKILL = 12;

/**
 * Offsets 1 to 5 from here belong to the skills and 10 to the double repair. A sixth skill would
 * still fit, a tenth would collide.
 */
const attributes = reserveIds('attrtemp', 'couple ring');

/** Name, the grade of the ring that brings it, and what each grade gives. */
const SKILLS: readonly (readonly [name: string, from: number, gives: Row])[] = [
  ['One Breath', 1, { hp: 90, p1: 18 }],
  ['Joined Hands', 2, { atk: 6, atkmax: 6, coupletogetherrate: 20, p1: 22 }],
  ['Back to Back', 4, { def: 3, couplepvp: 20, p1: 18 }],
  ['Two Heartbeats', 6, { crit: 4, recr: 4, coupletogetheratkrate: 50, p1: 20 }],
  ['One Cut of Two Blades', 8, { coupleatkrate: 15, coupleatkdam: 20, p1: 24 }],
];

/**
 * Each skill grade waits for one more grade of the ring. Back to Back starts at 4, so its grade 12
 * needs 4 + 12 - 1 = 15. The latest skill ends at 19, still within the ring's top grade of 20.
 */
export const ringTemplates: Row[] = [
  ...SKILLS.flatMap(([name, from], index) =>
    grades([MasterType.MAGIC_RING_SKILL, index + 1], 1, MOST_SKILL, (grade) => ({
      name,
      qua: GoodsQuality.QUALITY_5,
      cost: String(THREAD),
      maxgrade: MOST_SKILL,
      needgrade: from + grade - 1,
      attrid: attributes + 1 + index,
    })),
  ),
  ...grades(MasterType.DOUBLE_REPAIR, 1, 1, () => ({
    name: 'Cultivation for Two',
    cost: String(LOTUS),
    maxgrade: MaxLevel.CP_REPAIR_MAX,
    attrid: attributes + 10,
  })),
];

/** What each grade of the ring itself gives. */
export const RING = { hp: 250, atk: 16, atkmax: 16, p1: 75 } as const;

/**
 * The offsets repeat those of attrid above and must change together with them.
 */
export const ringAttributes: Row[] = [
  ...SKILLS.map(([, , gives], index) => ({ tid: attributes + 1 + index, ...gives })),
  { tid: attributes + 10, hp: 60, atk: 5, atkmax: 5, def: 2, p1: 22 },
];

export const ringGoods: Row[] = [
  {
    tid: LOTUS,
    name: 'Twin Lotus',
    icon: 'lotus-flower',
    qua: GoodsQuality.QUALITY_4,
    desc: 'Two blossoms on one stalk. Those who share it go further together.',
  },
  {
    tid: THREAD,
    name: 'Red Thread',
    icon: 'sewing-string',
    qua: GoodsQuality.QUALITY_4,
    desc: 'It ties what belongs together, and never tangles.',
  },
];

/**
 * The numbers start at 1, like the positions from which the cells and the popup build the same
 * names.
 */
export const ringFrames = SKILLS.map((_, index) => `cptask_json.cp_skill${index + 1}_png`);
