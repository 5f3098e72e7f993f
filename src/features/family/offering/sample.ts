import type { Row } from '#content/define';

/** What looks cost in tribute: as much more as they give. An offering brings about 20. */
const PRICES: readonly (readonly [price: number, goods: readonly number[]])[] = [
  [20, [397_300_001, 397_400_001, 385_100_001, 385_400_001]],
  [30, [385_200_002, 385_300_001]],
  [40, [397_300_003, 397_300_007, 397_400_003, 397_400_007, 385_200_004, 385_100_003]],
  [40, [385_300_002, 385_400_003]],
  [50, [397_300_004, 397_400_004, 385_200_005, 385_100_004, 385_300_006, 385_400_004]],
  [80, [397_100_002]],
  [100, [397_100_007]],
  [120, [397_100_008]],
];

/** Goods know their price themselves. */
export const prices: Row[] = PRICES.flatMap(([p9, goods]) => goods.map((tid) => ({ tid, p9 })));
export const wares: readonly number[] = PRICES.flatMap(([, goods]) => goods);
