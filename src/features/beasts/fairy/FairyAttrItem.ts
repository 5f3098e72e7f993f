/*
 * Draws one attribute row of a merge, with a lock on it if the manager lists its id among the kept
 * ones.
 */
import { App } from '#core/App';
import type { DisplayObject } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { RanAttrUI } from './RanAttrUI.ts';
import type { RandomLine } from './randomLine.ts';

const UNKNOWN = '??????????';

/** An attribute of what a merge brings; 0 for one that luck decides. */
export class FairyAttrItem extends RanAttrUI {
  declare lockImg: DisplayObject;

  protected override show(line: RandomLine | undefined): void {
    // An id whose line is missing leaves the row untouched; 0 goes on to the question marks.
    if (this.data && !line) return;
    super.show(line ?? { icon: IconManager.getRanAttrIcon(), text: UNKNOWN });
    this.lockImg.visible = App.fairyManager.getAllLockArr().includes(this.data);
  }
}
