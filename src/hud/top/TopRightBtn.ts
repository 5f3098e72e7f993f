import type { Group } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { EntryBtn } from '../base/EntryBtn.ts';

/** A large button of the column. A word and the time left stand on a plate under it. */
export class TopRightBtn extends EntryBtn {
  declare plateGroup: Group;

  protected override showPlaque(): void {
    super.showPlaque('large');
    showPart(this.plateGroup, this.nameTxt.visible || this.timeTxt.visible);
  }
}
