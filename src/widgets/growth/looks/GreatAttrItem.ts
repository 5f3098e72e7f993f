/*
 * Draws one attribute line as a sign, a name and a formatted value, and registers itself as a part
 * so that skins can name it. It keeps nothing of the line: each `draw` sets all three elements
 * anew, so an item can be given another line.
 */
import { type AttributeLine, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '../../base/BaseItemRenderer.ts';
import { IconManager } from '../../base/IconManager.ts';
import type { ImageIcon } from '../../base/ImageIcon.ts';

/** An attribute with its sign. */
export class GreatAttrItem extends BaseItemRenderer<AttributeLine> {
  declare iconImg: ImageIcon;
  declare nameLab: Label;
  declare valueLab: Label;

  protected override draw(data: AttributeLine): void {
    // A key may join two names with `|`; the first one picks the sign, and a key without `|` is
    // used whole.
    const { key, name } = data;
    // The attack has two bounds, and one sign.
    this.iconImg.source = IconManager.getAttrIcon(key.split('|')[0]);
    this.nameLab.text = name;
    this.valueLab.text = Language.getString('nineimmortal06', shownValue(data));
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    GreatAttrItem: GreatAttrItem;
  }
}

registerPart('GreatAttrItem', GreatAttrItem);
