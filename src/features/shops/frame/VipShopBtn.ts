/*
 * Draws one grade's tab in the VIP shop with its icon, its name and a dot. The grade comes in as
 * the item's data, and the events repeat the same drawing, since VIP grade and purchases can
 * change while the tab stays.
 */
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';

/** The tab of a VIP grade in the VIP shop. */
export class VipShopBtn extends BaseItemRenderer<number | undefined> {
  declare iconImg: ImageIcon;
  declare gradeLab: Label;
  declare redImg: DisplayObject;

  override initEvent(): void {
    this.listen(
      [GEvent.SHOP_VIP, GEvent.FUNNY_USER_UPDATE, GEvent.VIP_INFO_UPDATE, GEvent.POINT_CHANGE],
      this.dataChanged,
    );
  }

  override dataChanged(): void {
    const { data: grade, initFinish } = this;
    // Compares with undefined because 0 is a grade too and must be drawn.
    if (!initFinish || grade === undefined) return;
    this.iconImg.source = IconManager.getVipShopBtnIcon(grade);
    // Grades above the player's own are faded but still drawn in full.
    this.iconImg.alpha = grade <= standing.vip() ? 1 : 0.55;
    this.gradeLab.text = Language.getString('so_2', grade);
    showDot(this.redImg, RedPointUtils.checkVipShopBtnRedPoint(grade));
  }
}
