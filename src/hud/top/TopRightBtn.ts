import type { Group } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { EntryBtn } from '../base/EntryBtn.ts';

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
    showPart(this.plateGroup, this.nameTxt.visible || this.timeTxt.visible);
  }
}
