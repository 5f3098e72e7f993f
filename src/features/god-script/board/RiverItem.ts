/*
 * Draws one river as a picture with a caption. Whoever builds the River decides whether it is
 * open, and the row only turns that flag into brightness, lock and text.
 */
import { Language } from '#core/text/Language';
import type { PlainText } from '#core/text/TextTable';
import { type DisplayObject, type Image, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { landPicture } from './levels.ts';

export interface River {
  land: string;
  /** The level that brings it. */
  level: number;
  name: PlainText;
  isOpen: boolean;
}

const [LIT, DARK] = [1, 0.4];

/** A river to choose. */
export class RiverItem extends BaseItemRenderer<River> {
  declare landImg: Image;
  declare lockImg: DisplayObject;
  declare nameLab: Label;

  /**
   * Every property is set for open and closed alike, so a row drawn again for another river keeps
   * nothing of the last one.
   */
  protected override draw({ land, level, name, isOpen }: River): void {
    this.landImg.source = landPicture(land);
    this.landImg.alpha = isOpen ? LIT : DARK;
    this.lockImg.visible = !isOpen;
    this.nameLab.text = isOpen ? Language.getString(name) : Language.getString('script_river_from', level);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    RiverItem: RiverItem;
  }
}

registerPart('RiverItem', RiverItem);
