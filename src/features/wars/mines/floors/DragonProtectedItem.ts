/*
 * Draws one protection from its type alone, which picks the icon and completes the text key: type
 * 2 reads dragoncraft_protcted_2, spelt exactly so.
 */
import { Language } from '#core/text/Language';
import type { Image, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { Protection } from './DragonProtectedUi.ts';

/** A kind of protection. */
export class DragonProtectedItem extends BaseItemRenderer<Protection> {
  declare iconImg: Image;
  declare nameLabel: Label;

  protected override draw({ type }: Protection): void {
    this.iconImg.source = IconManager.getProIconM(type);
    this.nameLabel.text = Language.getString(`dragoncraft_protcted_${type}`);
  }
}
