/*
 * Draws one banner of the list in the hall, with a lock over it while the league does not hold it,
 * and opens its popup on a tap.
 */
import { App } from '#core/App';
import { ComConst } from '#core/tables/ComConst';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { BannerBuffFrame } from './BannerBuffFrame.ts';

/** One of the four banners, by its number. */
export class BannerItem extends BaseItemRenderer<number> {
  declare iconView: Image;
  declare nameLab: Label;
  declare effectLab: Label;
  declare lockImg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(
      Events.TOUCH_TAP,
      () => App.ui.popup(UIConst.LINGXIAO, BannerBuffFrame, null, this.data),
      this,
    );
    // The number stays the same when the banners change, so the lock has to be redrawn by hand.
    this.listen(GEvent.BUFF_INFO_UPDATE, this.dataChanged);
  }

  protected override draw(data: number): void {
    this.iconView.source = IconManager.getBuffIconByIcon(String(data));
    const [name = '', effect = ''] = Language.getString(`buff0${data}`).split(ComConst.SPL1);
    this.nameLab.text = name;
    this.effectLab.text = effect;
    // Written as a negated `>= 1` so that an undefined entry, as before the first message, also
    // shows the lock.
    showPart(this.lockImg, !(App.wulinLeague.buffInfo[data] >= 1));
  }
}
