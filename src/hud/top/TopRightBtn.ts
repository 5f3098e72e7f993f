import type { Group } from '#engine';
import { shrinkToFit } from '#widgets/base/shrinkToFit';
import { showPart } from '#widgets/dialogs/showPart';
import { EntryBtn } from '../base/EntryBtn.ts';

/** Between a name and the ends of the plate, on both sides together. */
const PLATE_MARGIN = 8;

/** A large button of the column. A word and the time left stand on a plate under it. */
export class TopRightBtn extends EntryBtn {
  declare plateGroup: Group;
  private _isSmall = false;

  /** As small as the other entries, since there are many in the column. */
  set isSmall(isSmall: boolean) {
    if (isSmall === this._isSmall) return;
    this._isSmall = isSmall;
    this.showPlaque();
    this.fitLabel();
  }

  protected override showPlaque(): void {
    super.showPlaque(this._isSmall ? 'entry' : 'large');
    const { nameTxt } = this;
    // Among many there is no room for it.
    showPart(this.plateGroup, !this._isSmall && (nameTxt.visible || this.timeTxt.visible));
    shrinkToFit(nameTxt, this.plateGroup.width - PLATE_MARGIN);
  }
}
