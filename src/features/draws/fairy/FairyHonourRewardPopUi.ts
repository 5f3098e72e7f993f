/*
 * Shows the mirror's prizes, read from the preview row that content.ts builds out of the prize
 * list.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** All that the mirror may give. */
export class FairyHonourRewardPopUi extends PopUI {
  declare ptAwardGroup: List;

  override initData(): void {
    this.ptAwardGroup.dataProvider = new ArrayCollection(TemplateManager.getPreviewGInfoByKey('2001_1'));
  }
}
