/*
 * Draws one food with its picture, a mark for the chosen one and a red dot. `draw` sets all three
 * from the row's data, and the furnace, help and red dot events refresh the dot alone. The
 * selection is stored upside down: `selected` is true for the foods that are not chosen.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import type { DisplayObject } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { isFinished } from './rules.ts';

/** A food beside the furnace. */
export class BlastFurnaceItem extends BaseItemRenderer<UpgradeTemp> {
  declare foodImg: ImageIcon;
  /** Marks the chosen one. */
  declare statusImg: DisplayObject;
  declare redPointImg: DisplayObject;
  private isOther = true;

  /** Off for the chosen one alone. */
  override get selected(): boolean {
    return this.isOther;
  }

  override set selected(isOther: boolean) {
    this.isOther = isOther;
    // Before the parts exist only the flag is kept, and `draw` shows it later.
    if (this.initFinish) this.statusImg.visible = !isOther;
  }

  override initEvent(): void {
    const { GOD_SCRIPT_BALAST_UPDATE, GOD_SCRIPT_HELP_UPDATE, GOD_SCRIPT_RED_UPDATE } = GEvent;
    this.listen([GOD_SCRIPT_BALAST_UPDATE, GOD_SCRIPT_HELP_UPDATE, GOD_SCRIPT_RED_UPDATE], this.updateDot);
  }

  protected override draw(data: UpgradeTemp): void {
    this.foodImg.source = IconManager.getFoodIconById(UpgradeTemplate.getSubTypeByTid(data.tid));
    this.statusImg.visible = !this.isOther;
    this.updateDot();
  }

  /** It can be cooked, or taken out. */
  private updateDot(): void {
    // The events can come while the row has no data.
    if (!this.data) return;
    const food = UpgradeTemplate.getSubTypeByTid(this.data.tid);
    // Either reason is enough: the rule for this food, or a finished one.
    this.redPointImg.visible = RedPointUtils.checkGodScriptBlastItemRedPoint(food) || isFinished(food);
  }
}
