import { type Row, reserveIds } from '#content/define';
import { LINES } from '#core/companions/lines';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { boltOf, silkOf } from '#features/character/fashion/sample/fashions';
import { bigSkillScrolls, greaterLooks } from '#features/character/skills/sample/greater';
import { goodsOfSkins } from '#features/companions/core/sample/carried';
import { tokenOf } from '#features/companions/core/sample/companions';
import { keyOfDay } from './firstCharge.ts';

const { TID_JADE_ID: JADE, TID_GOODS_2, ENCHANT_STONE, EUQIP_EVO, TID_STAR_1 } = StaticData;

const SNOW_RABBIT = 3;
const FURNACE = 903;
const scroll = bigSkillScrolls.find(({ skill }) => skill === FURNACE)!;

/** Goods of this kind tell of their skill themselves. Whoever gets them finds the scroll in the bag. */
export const GOD_SKILL = { shown: 901_800_001, given: scroll.tid };

export const godSkillGoods: Row[] = [
  {
    tid: GOD_SKILL.shown,
    name: scroll.name,
    icon: 'fire-ring',
    qua: scroll.qua,
    desc: 'The ground opens, and the fire below looks out. Nobody who stands there forgets it.',
  },
];
export const godSkillLooks = { 180: greaterLooks[FURNACE] };

export const chargeRewards: Record<string, string> = {
  [keyOfDay(1)]:
    `${tokenOf(MasterType.PET, SNOW_RABBIT)},1|${GOD_SKILL.shown},1|${JADE},100|${TID_GOODS_2},50`,
  [keyOfDay(2)]: `${JADE},150|${ENCHANT_STONE},5|${TID_STAR_1},2`,
  [keyOfDay(3)]: `${JADE},200|${EUQIP_EVO},5|${TID_STAR_1},3`,
};

const goodsAt = (type: number, place: number) => goodsOfSkins(LINES[type]?.skins ?? 0)[place];

/** By their places on the screen, with the places of weapon and wings among all that there are. */
const SUITS = [
  { silk: 6, place: 5 },
  { silk: 5, place: 4 },
  { silk: 10, place: 9 },
];
export const vipSuits = Object.fromEntries(
  SUITS.map(({ silk, place }, index) => [
    index + 1,
    {
      weapon: goodsAt(MasterType.WEAPON, place),
      clothes: silkOf(silk),
      wing: goodsAt(MasterType.WINGS, place),
    },
  ]),
);

const [{ silk, place }] = SUITS;
/** The first of them, with all the silk that it takes. */
export const FIRST_SUIT = [
  `${goodsAt(MasterType.WEAPON, place)},1`,
  boltOf(silk),
  `${goodsAt(MasterType.WINGS, place)},1`,
].join('|');

const first = reserveIds('noticetemp', 'VIP fashion');
/** To whoever has earned the first of them. */
export const DRESSED = { title: String(first), text: String(first + 1) };
export const letters: Row[] = ['From the tailor', 'You came far in few days. Wear this with pride.'].map(
  (text, index) => ({ tid: first + index, text }),
);

export const phrases_de = {
  'The ground opens, and the fire below looks out. Nobody who stands there forgets it.':
    'Der Boden tut sich auf, und das Feuer darunter schaut heraus. Wer dort steht, vergisst es nie.',
  'From the tailor': 'Vom Schneider',
  'You came far in few days. Wear this with pride.': 'Du kamst weit in wenigen Tagen. Trag es mit Stolz.',
};
