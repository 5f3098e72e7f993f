import { templateOf } from '#core/growth/attributes';
import { IconManager } from '#widgets/base/IconManager';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { SuitPiece } from '../SuitView.ts';
import { immortalMerge } from './growth.ts';

const QUALITY = 6;

export function partPiece(part: number): SuitPiece | undefined {
  const { name, p7 } = templateOf(immortalMerge, part) ?? {};
  return name && p7 ? { name, icon: p7 } : undefined;
}

/** A part of the immortal suit, dark before its first grade in a way. */
export const partCell = (part: number, grade: number): CellLook => ({
  icon: IconManager.getGoodsIconURL(partPiece(part)?.icon ?? ''),
  quality: QUALITY,
  locked: !grade,
  grade: grade || '',
});
