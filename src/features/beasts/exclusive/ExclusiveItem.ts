/*
 * A cell of the card gallery that adds the owner's name to the common look. Cards marked as hidden
 * keep their owner, and whether they are worn or call, to themselves.
 */
import type { Label } from '#engine';
import { registerPart } from '#engine';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import type { ExclusiveVo } from './ExclusiveVo.ts';
import { figureOf } from './figures.ts';

/** A card in its group, under the name of its owner. */
export class ExclusiveItem extends GalleryCell<ExclusiveVo> {
  declare ownerLab: Label;

  override dataChanged(): void {
    super.dataChanged();
    // Data can arrive before the label exists, so both are checked.
    if (this.initFinish && this.data) this.ownerLab.text = this.data.temp.hide ? '?' : this.data.rankVo.name;
  }

  /**
   * Grade 0 means locked and shows no number. The part for hidden cards has to come last, as it
   * overrides worn and dot.
   */
  protected override lookOf(card: ExclusiveVo): GalleryLook {
    const { name = '', qua, hide } = card.temp;
    return {
      name,
      quality: qua,
      figure: figureOf(card),
      grade: card.grade || '',
      locked: !card.grade,
      worn: card.isWC,
      dot: card.isRed,
      ...(hide && { worn: false, dot: false }),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ExclusiveItem: ExclusiveItem;
  }
}

registerPart('ExclusiveItem', ExclusiveItem);
