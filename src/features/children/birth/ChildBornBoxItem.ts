/*
 * Draws one gift for births: the icon of its title and how many of the births needed have been
 * reached. It draws anew at each CHILD_BORN, so an open popup keeps up.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { AppellIcon } from '#widgets/figure/AppellIcon';
import type { BornGift } from './gifts.ts';

/** A title, and the births that it takes. */
export class ChildBornBoxItem extends BaseItemRenderer<BornGift> {
  declare titleIcon: AppellIcon;
  declare countLab: Label;

  override initEvent(): void {
    this.listen(GEvent.CHILD_BORN, this.dataChanged);
  }

  protected override draw({ tid, value }: BornGift): void {
    const { totalTimes } = App.child.childInfo;
    this.titleIcon.setData(Number(TemplateManager.getGoodsTempsById(tid)?.p1) || 0, 1);
    const colour = totalTimes >= value ? Color.B_S : Color.C_S;
    // The count stops at what is needed: with 7 births and a value of 5, both figures are 5.
    this.countLab.textFlow = Language.getFlow('child31', colour, Math.min(totalTimes, value), value);
  }
}
