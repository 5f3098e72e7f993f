/*
 * Draws one shortcut as an icon and a caption, both found through the shortcut's name, and on a
 * tap leads the player to the place that it gives.
 */
import { SwitchHelps } from '#core/gates/SwitchHelps';
import type { SuppressionShortcut } from '#core/tables/StaticData';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { Language } from '#core/text/Language';
import { Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';

/** A way to grow stronger, to tap. */
export class BossSupBtn extends BaseItemRenderer<SuppressionShortcut> {
  declare iconImg: ImageIcon;
  /** Where it leads. */
  declare nameLab: Label;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  protected override draw({ name }: SuppressionShortcut): void {
    this.iconImg.source = IconManager.getBossSupBtn(name);
    // The key is put together at run time, so the cast only satisfies the type check: 'forge'
    // reads boss_way_forge.
    this.nameLab.text = Language.getString(`boss_way_${name}` as 'boss_way_skill');
  }

  private __tapHandler(): void {
    const { op, task } = this.data;
    // An operate type wins over a task where both are set; with neither, the tap does nothing.
    if (op) SwitchHelps.gotoByGoodsOperateType(op);
    else if (task) TaskHelp.skip(task);
  }
}
