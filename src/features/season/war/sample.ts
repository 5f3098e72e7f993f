import { StaticData } from '#core/tables/StaticData';
import { CLAW, COIN } from '../core/goods.ts';

const {
  ENCHANT_STONE,
  EUQIP_EVO,
  FENG_HUANG_HUO,
  IMM_41,
  TID_GOLD_ID: GOLD,
  TID_JADE_ID: JADE,
  TID_STAR_1,
} = StaticData;

/** The previews of the levels begin with it. */
export const SYSTEM = 1230;
export const LEVELS = 40;
/** Points from one level to the next. */
export const STEP = 120;
/** What opens the paid track, in jade. */
export const TRACK_PRICE = 980;

const SHOWCASE = 2;
const GREAT = 10;

const free = [`${GOLD},10000`, `${ENCHANT_STONE},2`, `${COIN},15`, `${IMM_41},1`, `${JADE},30`];
const paid = [`${COIN},30`, `${ENCHANT_STONE},4`, `${EUQIP_EVO},1`, `${JADE},60`, `${FENG_HUANG_HUO},2`];
const great = [
  [`${TID_STAR_1},1`, `${COIN},200`],
  [`${CLAW},5`, `${TID_STAR_1},2`],
  [`${TID_STAR_1},2`, `${EUQIP_EVO},10`],
  [`${COIN},300`, `${TID_STAR_1},5`],
];

/** By the keys of their previews: the points that a level needs, whether it is worth a look ahead, and its goods. */
export const warLevels: Record<string, string> = Object.fromEntries(
  Array.from({ length: LEVELS }, (_, index) => index + 1).flatMap((level) =>
    [free, paid].map((goods, line) => {
      const isGreat = level % GREAT === 0;
      const prize = isGreat ? great[level / GREAT - 1][line] : goods[level % goods.length];
      return [`${SYSTEM}_${line + 1}_${level}`, `${level * STEP},${isGreat ? SHOWCASE : 0}|${prize}`];
    }),
  ),
);
