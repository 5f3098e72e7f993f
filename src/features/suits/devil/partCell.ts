import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { IconManager } from '#widgets/base/IconManager';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { devilPiece } from './growth.ts';

/** A part by its piece, dark until the player has it. */
export function partCell(part: number): CellLook {
  const piece = TemplateManager.getGoodsTempsById(devilPiece(part));
  return {
    icon: IconManager.getGoodsIconURL(piece?.icon ?? ''),
    quality: piece?.qua,
    locked: !App.superSuit.devilGradeInfo[part],
  };
}
