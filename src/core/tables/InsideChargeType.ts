/** Kinds of recharge offers within the game. */
export const InsideChargeType = {
  FIGHT_DRAW: 30101,
  LEI_CHONG_TYPE: 30102,
  LIAN_CHONG_TPYE: 30103,
} as const;
