/*
 * Draws one row in the list of floors, with its number counted from one and one of two pictures:
 * the first for the three uppermost floors, the second for those below.
 */
import { Language } from '#core/text/Language';
import type { Image, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';

/** Floors that lie near the daylight. */
const UPPER = 3;

/** A floor of the mines. */
export class DragonCraftItem extends BaseItemRenderer<number> {
  declare stepImg: Image;
  declare stepLabel: Label;

  override dataChanged(): void {
    const { itemIndex, data } = this;
    // Floors count from one, so 0 means that there is no floor to show.
    if (!this.initFinish || !data || itemIndex < 0) return;
    this.stepLabel.text = Language.getString('302', itemIndex + 1);
    this.stepImg.source = IconManager.getDragonStepIcon(itemIndex < UPPER ? 1 : 2);
  }
}
