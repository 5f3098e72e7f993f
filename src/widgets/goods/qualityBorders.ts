import { GoodsQuality } from '#core/data/GoodsQuality';
import { EffectData } from '#core/tables/EffectData';

/** The width of a goods cell that is given no other. All its measures are for this one. */
export const CELL_SIZE = 62;

/** An animated border, and where its upper left corner lies in the cell. It reaches as far beyond the other sides. */
export interface QualityBorder {
  effect: string;
  x: number;
  y: number;
}

/** What goods of the rare qualities wear over their frame. */
export const qualityBorders: Readonly<Record<number, QualityBorder | undefined>> = {
  [GoodsQuality.QUALITY_5]: { effect: EffectData.EQUIP_ORANGE, x: -3, y: -3 },
  [GoodsQuality.QUALITY_6]: { effect: EffectData.EQUIP_RED, x: -7, y: -7 },
  [GoodsQuality.QUALITY_7]: { effect: EffectData.EQUIP_FULL_COLOR, x: -7, y: -7 },
  [GoodsQuality.QUALITY_8]: { effect: EffectData.EQUIP_PINK, x: -7, y: -7 },
  [GoodsQuality.QUALITY_9]: { effect: EffectData.EQUIP_MARRY, x: -10, y: -17 },
  [GoodsQuality.QUALITY_10]: { effect: EffectData.DEVI_FRAME, x: 0, y: -1 },
  [GoodsQuality.QUALITY_11]: { effect: EffectData.GOLD_FRAME, x: 0, y: 0 },
  [GoodsQuality.QUALITY_12]: { effect: EffectData.GOD_FRAME, x: 0, y: 0 },
  [GoodsQuality.QUALITY_14]: { effect: EffectData.EQUIP_PURPLE, x: -2, y: -2 },
};
