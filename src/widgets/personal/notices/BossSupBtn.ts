import { SwitchHelps } from '#core/gates/SwitchHelps';
import type { SuppressionShortcut } from '#core/tables/StaticData';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { Events } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';

/** A way to grow stronger, to tap. */
export class BossSupBtn extends BaseItemRenderer<SuppressionShortcut> {
  declare iconImg: ImageIcon;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  override dataChanged(): void {
    if (this.initFinish && this.data) this.iconImg.source = IconManager.getBossSupBtn(this.data.name);
  }

  private __tapHandler(): void {
    const { op, task } = this.data;
    if (op) SwitchHelps.gotoByGoodsOperateType(op);
    else if (task) TaskHelp.skip(task);
  }
}
