import type { Row } from '#content/define';
import { anyBoss } from '#content/outputs';
import { StaticData as Known } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { Output } from '#widgets/dialogs/outputs';
import { keyPacks } from './activities.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;
const { IMM_41, IMM_43, IMM_45, IMM_47, TID_MOUNT, TID_FASHION_ID, FENG_HUANG_HUO } = Known;

/** What opens a door. */
export const KEY = {
  tid: 318_601_711,
  name: 'Pagoda Key',
  icon: 'key',
  qua: 5,
  desc: 'It fits each of the twelve doors, but only once.',
} satisfies Row;

/** From this chapter on players hear of it. */
export const CHAPTER = 8;

export const WAY = 'Some bosses leave one while the pagoda of doors is open, and there are packs';

export const ways: Record<number, Output> = {
  [KEY.tid]: {
    desc: WAY,
    way: [anyBoss(CHAPTER), { name: 'Packs', frame: UIConst.PACKS, tab: keyPacks.type, chapter: CHAPTER }],
  },
};

/** What else stands behind the doors of a floor: one thing less than there are doors, and none of the prizes. */
const pool = (floor: number): string =>
  [
    [TID_GOLD_ID, 8000 * floor],
    [TID_GOODS_1, 4 * floor],
    [TID_GOODS_2, 8 * floor],
    [Known.TID_TALISMAN_SOUL, 2 * floor],
    [IMM_41, 2 * floor],
    [IMM_43, floor],
    [IMM_47, floor],
    [TID_MOUNT, 4 * floor],
    [TID_FASHION_ID, 2 * floor],
    [ENCHANT_STONE, floor],
    [KEY.tid, 1],
  ]
    .map((one) => one.join())
    .join('|');

export const pools: Record<string, string> = Object.fromEntries(
  [1, 2, 3, 4].map((floor) => [`635_${floor}`, pool(floor)]),
);

/** The prizes to choose from, by floor. */
export const prizes: readonly string[] = [
  `${TID_STAR_1},4|${EUQIP_EVO},4|${TID_JADE_ID},200|${IMM_45},10`,
  `${TID_STAR_1},8|${EUQIP_EVO},8|${TID_JADE_ID},400|${FENG_HUANG_HUO},10`,
  `${TID_STAR_1},12|${EUQIP_EVO},12|${TID_JADE_ID},650|${IMM_45},30`,
  `${TID_STAR_1},20|${EUQIP_EVO},20|${TID_JADE_ID},1000|${FENG_HUANG_HUO},30`,
];
