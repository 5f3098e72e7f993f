import { type Row, reserveIds, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { boxOf } from '../suits.ts';

/** Of the fashion, the weapon and the wings with the same number. */
const names = ['Willow', 'Tea House', 'Plum', 'Harvest', 'Lantern', 'Golden Carp'];
const GRADES = 15;

export const THREAD = 397_500_001;
const attributes = reserveIds('attrtemp', 'look suits');

export const suitTemplates: Row[] = names.map((name, index) => ({
  tid: upgradeId(MasterType.LOOK_SUIT, index + 1, 1),
  name,
  qua: index + 2,
  sort: index + 1,
  maxgrade: GRADES,
  cost: String(THREAD),
  p6: [MasterType.FASHION, MasterType.WEAPON_SKIN, MasterType.WING_SKIN]
    .map((master) => upgradeId(master, index + 1, 1))
    .join(','),
  attrid: attributes + index + 1,
}));

export const suitAttributes: Row[] = names.map((_, index) => {
  const quality = index + 2;
  return {
    tid: attributes + index + 1,
    hp: 22 * quality,
    atk: 2 * quality,
    atkmax: 3 * quality,
    p1: 18 * quality,
  };
});

export const suitGoods: Row[] = [
  {
    tid: THREAD,
    name: 'Heaven Thread',
    icon: 'sewing-string',
    qua: 5,
    desc: 'It binds what belongs together.',
  },
];

/** What the boxes for complete suits hold. */
export const suitBoxes: Record<string, string> = Object.fromEntries(
  [1, 2, 3, 4, 5, 6].map((box) => [boxOf(box), `${THREAD},${2 * box}|101201601,${40 * box}`]),
);

/** How much more the fashion of a suit gives, in thousandths. */
export const rateAt = (grade: number) => (grade ? 1000 + 20 * grade : 0);
