/*
 * Adds a plate with the stars to the ring cell of a piece, and registers the class under the name
 * by which the skins ask for it.
 */
import { type DisplayObject, type Label, registerPart } from '#engine';
import { RingCell } from '#widgets/bodies/RingCell';
import { showPart } from '#widgets/dialogs/showPart';
import type { PartLook } from '#widgets/growth/sets/PartSetPage';

/** A piece beside its kite, with its level and its stars. */
export class ControlUpgradeItem extends RingCell<PartLook> {
  declare starGroup: DisplayObject;
  declare starLab: Label;

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish) return;
    // Missing data counts as an empty note, and an empty note hides the whole plate, not only its
    // text.
    const { note = '' } = this.data ?? {};
    this.starLab.text = note;
    showPart(this.starGroup, note !== '');
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ControlUpgradeItem: ControlUpgradeItem;
  }
}

registerPart('ControlUpgradeItem', ControlUpgradeItem);
