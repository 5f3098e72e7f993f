import { upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { StaticData as Known } from '#core/tables/StaticData';
import { standardTrail } from '../../../beasts/knights/sample.ts';

/** The knight who comes with his standard. */
const knight = (place: number): readonly [goods: number, awakened: number] => [
  standardTrail[place - 1].tid,
  upgradeId(MasterType.KNIGHT_CARD, place, 1),
];

/** By their chapters: goods, who awakens with them, and how many. */
export const promises: readonly (readonly [
  chapter: number,
  goods: number,
  awakened: number,
  count: number,
])[] = [
  [6, 500_100_003, 0, 1],
  [15, Known.IMM_43, 0, 5],
  [30, ...knight(3), 1],
  [50, Known.TID_STAR_1, 0, 2],
  [75, ...knight(6), 1],
  [110, 500_100_004, 0, 5],
];
