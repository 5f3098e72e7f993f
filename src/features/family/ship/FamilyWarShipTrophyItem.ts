import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** A ship that was beaten, in words. */
export class FamilyWarShipTrophyItem extends BaseItemRenderer<string> {
  declare descLab: Label;

  override dataChanged(): void {
    if (this.initFinish && this.data) this.descLab.textFlow = parseMarkup(this.data);
  }
}
