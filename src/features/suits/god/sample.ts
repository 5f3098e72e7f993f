import { type Row, upgradeId } from '#content/define';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';

export const GOD_METAL = 300_300_011;

/** What casting gives a grade: one for pieces that add to the attack, and one for the others. */
const CASTING = 43_000_000;
const ATTACK = 1;

export const castingAttributes: Row[] = [
  { tid: CASTING + 1, atk: 20, atkmax: 20, p1: 100 },
  { tid: CASTING + 2, atkmax: 8, hp: 140, p1: 55 },
];

export const castingTemplates: Row[] = GoodsSonList.ATTR_TYPE.slice(0, 10).map((kind, index) => ({
  tid: upgradeId(MasterType.GOD_SUIT_CASTING, index + 1, 1),
  name: 'Divine Casting',
  cost: `${GOD_METAL},2`,
  attrid: CASTING + (kind === ATTACK ? 1 : 2),
}));

/** Each step of a piece allows five grades of casting. */
export const castingCaps = Array.from(
  { length: MaxLevel.EQUIP_TURN_LEVEL },
  (_, index) => [index + 1, 5 * (index + 1)] as const,
);

export const godItems: Row[] = [
  {
    tid: GOD_METAL,
    name: 'Divine Ore',
    icon: 'minerals',
    qua: 6,
    desc: 'It melts only where a god has breathed.',
    outsrc: 'Bosses of late chapters',
    revGold: 600,
  },
  {
    tid: StaticData.TID_GOD_FRAGMENT,
    name: 'God Fragment',
    icon: 'crystal-shine',
    qua: 6,
    desc: 'A splinter of armour that once stopped a falling star.',
    outsrc: 'Bosses of late chapters',
    revGold: 600,
  },
];
