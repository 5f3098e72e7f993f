/*
 * Defines the list cell for a worn piece and registers it, together with the row of stages, under
 * the names that the skins use. The cell reads its level from the manager on each lookOf, and asks
 * for a new drawing when one of the goddess events arrives.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { Language } from '#core/text/Language';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { goddessOf, goddessPieces, pieceStage, reachedStages } from './growth.ts';
import { GODDESS_EVENTS } from './rules.ts';
import { StageRow } from './StageRow.ts';

export interface GoddessPiece {
  piece: number;
}

/** Something that a goddess wears. */
export class GoddessWarEquipItem extends GalleryCell<GoddessPiece> {
  override initEvent(): void {
    // Goods are among these events, because the dot also depends on the stardust at hand.
    this.listen(GODDESS_EVENTS, this.dataChanged);
  }

  protected override lookOf({ piece }: GoddessPiece): GalleryLook {
    const level = App.goddessWar.getSubEquipLevel(piece);
    return {
      name: '',
      quality: templateOf(goddessPieces, piece)?.qua,
      grade: this.gradeText(piece, level),
      relic: IconManager.getGoddessEquipShow(piece),
      locked: !level,
      dot: RedPointUtils.checkGoddessEquip(piece),
    };
  }

  /** The end of a step stands as such until she is ready for the next one. */
  private gradeText(piece: number, level: number): string {
    // At level 5, step is 1 and grade 0, while shown holds step 0 and grade 5.
    const { step, grade, shown, isEnd } = pieceStage(piece, level);
    // Comes first, since a full piece, at 45 in the sample, has step 9 and no grade to show.
    if (level >= goddessPieces.top(piece)) return Language.getString('465', step);
    const waits = isEnd && step >= reachedStages(App.goddessWar, goddessOf(piece));
    return waits
      ? Language.getString('smelting45', shown.step, shown.grade)
      : Language.getString('smelting45', step, grade);
  }
}

const parts = { GoddessWarEquipItem, StageRow };
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

// Runs as the module loads, so it has to be imported before a skin asks for these parts.
for (const [name, part] of Object.entries(parts)) registerPart(name, part);
