import { StaticData as Known } from '#core/tables/StaticData';
import { TARGETS } from '../TreasureHeavenVO.ts';

/** The waves take turns from day to day. */
export const WAVES = 3;

const PLACES = 5;
/** What each wave has most of. */
const THEMES = [Known.IMM_41, Known.IMM_45, Known.IMM_47];

const sequence = (length: number) => Array.from({ length }, (_, index) => index + 1);

/** The boxes of all waves, and the prizes of the first places. */
export const previews: Record<string, string> = Object.fromEntries(
  sequence(WAVES).flatMap((wave) => {
    const theme = THEMES[wave - 1];
    const boxes = TARGETS.map((_, index) => {
      const id = TARGETS.length * (wave - 1) + index + 1;
      return [`407_${id}`, `${theme},${index + 1}|${Known.TID_GOODS_2},${5 * (index + 1)}`] as const;
    });
    const prizes = sequence(PLACES).map(
      (place) =>
        [
          `408_${wave}_${place}`,
          `${theme},${12 - 2 * place}|${Known.TID_JADE_ID},${120 - 20 * place}`,
        ] as const,
    );
    return [...boxes, ...prizes];
  }),
);

/** Boxes for so many days with a recharge, and the reward of each such day. */
export const rechargeDays: Record<string, string> = {
  '406_0': `${Known.TID_GOODS_2},10|500100001,1`,
  '406_1': `${Known.IMM_43},3`,
  '406_2': `${Known.IMM_45},3|500100002,2`,
  '406_3': `${Known.IMM_47},5|500100004,1`,
  '406_7': '500100003,2|390202601,1',
};

/** Codes that can be redeemed once by each player, and what they bring. */
export const giftCodes: Record<string, string | undefined> = {
  CLOUD: `${Known.TID_JADE_ID},50|500100001,1`,
  LOTUS: `${Known.TIPS_GOODS_102401601},30|500100002,1`,
};
