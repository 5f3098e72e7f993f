import type { GoodsInfo } from '#core/data/GoodsInfo';

/** Something that hangs in the wind, as its cell shows it. */
export interface ControlDrawItemVo {
  goodsInfo: GoodsInfo;
  /** How many draws it holds in all, how many of them were taken, and what each gives. */
  dropnum: number;
  havenum: number;
  itemnum: number;
  isBigReward: boolean;
}
