/*
 * Draws the talent's icon from the subtype of the child's template, under the same label for every
 * child. A tap wraps the template id in a tip and opens the pop-up that explains it.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { Language } from '#core/text/Language';
import { Events } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { RingCell } from '#widgets/bodies/RingCell';
import type { CellLook } from '#widgets/growth/GrowthCell';

/** The talent of a child, by the child's template. A tap explains it. */
export class ChildTalentItem extends RingCell<{ tid: number }> {
  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  protected override lookOf({ tid }: { tid: number }): CellLook {
    return {
      icon: IconManager.getChildTalentIcon(UpgradeTemplate.getSubTypeByTid(tid)),
      text: Language.getString('childage01'),
    };
  }

  private __tapHandler(): void {
    // The listener is there from the start, so a tap may come before the cell has a child.
    if (!this.data) return;
    const tip = App.tip.createBigPSkillVo(undefined, undefined, this.data.tid);
    void App.ui.popupByName(null, 'ChildTipPopUI', tip);
  }
}
