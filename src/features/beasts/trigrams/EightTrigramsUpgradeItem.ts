/*
 * Draws the small round badge of a piece on the rim of the painting. Registering the class under
 * its name is what lets the skin's partList ask for it by a string.
 */
import { Language } from '#core/text/Language';
import { type DisplayObject, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { PartLook } from '#widgets/growth/sets/PartSetPage';

/** The level of a piece, which the painting itself shows. */
export class EightTrigramsUpgradeItem extends BaseItemRenderer<PartLook> {
  declare levelGroup: DisplayObject;
  declare levelLab: Label;
  declare redPoint: DisplayObject;

  /**
   * A missing or empty grade reads as 0. The dot does not depend on the lock, so it can show while
   * the level is hidden.
   */
  protected override draw({ grade = '', dot = false, locked = false }: PartLook): void {
    this.levelLab.text = Language.getString('public028', `\n${grade || 0}`);
    this.levelGroup.visible = !locked;
    this.redPoint.visible = dot;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    EightTrigramsUpgradeItem: EightTrigramsUpgradeItem;
  }
}

registerPart('EightTrigramsUpgradeItem', EightTrigramsUpgradeItem);
