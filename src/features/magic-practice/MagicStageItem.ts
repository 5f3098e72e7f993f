/*
 * Draws one layer of a branch stage as a cell of the gallery. The record only names the layer;
 * grade, lock, wear and dot are read afresh from App.magicPractice and the rules each time. That
 * is why the cell redraws itself on events although its own data stays the same.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { layerGrades, layerPart, layerTemplate, stageLayers } from './growth.ts';
import { isLessonDue } from './rules.ts';

/** A layer of a branch stage. */
export interface LayerRecord {
  /**
   * The branch stage, while type is the number of the layer within it.
   */
  stageType: number;
  type: number;
}

export class MagicStageItem extends GalleryCell<LayerRecord> {
  override initEvent(): void {
    const { MAGIC_PRACTICE_STAGE_UPDATE, MAGIC_PRACTICE_UPDATE, MAGIC_PRACTICE_PASS_SKILL_UPDATE } = GEvent;
    this.listen(
      [
        MAGIC_PRACTICE_STAGE_UPDATE,
        MAGIC_PRACTICE_UPDATE,
        MAGIC_PRACTICE_PASS_SKILL_UPDATE,
        GEvent.GOODS_UPDATE,
      ],
      this.dataChanged,
    );
  }

  protected override lookOf({ stageType: stage, type: layer }: LayerRecord): GalleryLook {
    const { name = '', qua, p6 } = layerTemplate(stage, layer) ?? {};
    const { magicPractice } = App;
    // Layers open in order, so the grade of the stage is also the number of its last active layer:
    // at grade 2, layer 3 is locked. The dot covers both the layer itself and a lesson due in it.
    return {
      name,
      quality: qua,
      beast: String(p6 ?? ''),
      grade: layerGrades.grade(magicPractice, layerPart(stage, layer)),
      locked: layer > stageLayers.grade(magicPractice, stage),
      worn: magicPractice.stageInfo[stage]?.use === layer,
      dot: RedPointUtils.checkMPraceiceStageTypeRedPoint(stage, layer) || isLessonDue(stage, layer),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    MagicStageItem: MagicStageItem;
  }
}

// Takes effect on loading, so whoever shows these cells by name has to import this module.
registerPart('MagicStageItem', MagicStageItem);
