import { type Image, type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';

export interface ChildAttributes {
  /** May hold markup. */
  content?: string;
  /** Counted from 0. */
  index: number;
}

/** What children give, under a picture of its own. */
export class ChildAttriItem extends BaseItemRenderer<ChildAttributes> {
  declare titleImg: Image;
  declare attriLab: Label;

  protected override draw({ content = '', index }: ChildAttributes): void {
    this.attriLab.textFlow = parseMarkup(content);
    this.titleImg.source = IconManager.getChildLabel(index + 1);
  }
}
