/*
 * Draws one option of an enchanting as a single label. The type tells how info is to be read, and
 * nameOf turns it into the text.
 */
import { Language } from '#core/text/Language';
import { type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { attributeName, qualityName } from './enchanting.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    EnchantPopOneCheckItem: EnchantPopOneCheckItem;
  }
}

/** A quality (1), an attribute or any (2), or a number of rolls (3). */
export type EnchantChoice = { type: 1; info: number } | { type: 2; info: string } | { type: 3; info: number };

/** Something to choose for an enchanting. */
export class EnchantPopOneCheckItem extends BaseItemRenderer<EnchantChoice> {
  declare nameLab: Label;

  /**
   * Data may come before the label exists, so both have to be there before anything is written.
   */
  override dataChanged(): void {
    if (this.initFinish && this.data) this.nameLab.text = nameOf(this.data);
  }
}

function nameOf({ type, info }: EnchantChoice): string {
  // Choices count qualities from one higher than qualityName does: an info of 5 asks for name 4.
  if (type === 1) return qualityName(info - 1);
  if (type === 3) return String(info);
  return info ? attributeName(info) : Language.getString('immortal_any');
}

registerPart('EnchantPopOneCheckItem', EnchantPopOneCheckItem);
