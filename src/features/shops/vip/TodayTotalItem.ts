/*
 * Renders a tab with the sum its bag asks for, a dot while the gift can be claimed, and a mark
 * while the tab is selected. It redraws on FUNNY_USER_UPDATE as well as on new data, so the dot
 * follows the player's progress.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';

/** The tab of a sum that brings a gift when it is recharged within a day. */
export class TodayTotalItem extends BaseItemRenderer<FunnyBagData | undefined> {
  declare pointLabel: Label;
  declare redImg: DisplayObject;
  declare selectImg: DisplayObject;

  override initEvent(): void {
    this.listen(GEvent.FUNNY_USER_UPDATE, this.dataChanged);
  }

  override dataChanged(): void {
    const { data, initFinish } = this;
    if (!initFinish || !data) return;
    const key = TolvaneUtil.tranKey('todaytotal01');
    this.pointLabel.text = Language.getString(key, TolvaneUtil.moneyText(data.totalFinish));
    showDot(this.redImg, RedPointUtils.checkCumulaRedPoint(data));
    // Drawing ends with the selection, so the mark and the text size fit the current state even if
    // selection changed before there was data.
    this.selectedChange();
  }

  override selectedChange(): void {
    this.selectImg.visible = this.selected;
    this.pointLabel.size = this.selected ? 22 : 18;
  }
}
