/*
 * Draws a box on the way to the full snow man: grey until the snow of all reaches its threshold,
 * with its percentage, a mark once it is claimed and a dot. A tap hands the same box to
 * SnowManRewardPopui, where the claim is made.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { BOXES, thresholdOf } from './boxes.ts';
import { SnowManRewardPopui } from './SnowManRewardPopui.ts';

/** A box on the way to the full snow man. */
export interface SnowBox {
  /** From 1 on: it stands at so many tenths. */
  index: number;
  rewardData: FunnyBagData;
}

const GREY = 0.4;

export class SnowManRewardBox extends BaseItemRenderer<SnowBox | undefined> {
  declare rewardBtn: Button;
  declare hadGetImg: DisplayObject;
  declare needLab: Label;

  override initEvent(): void {
    // The data is read at the tap, so the popup gets the box that the row shows by then. Grey
    // boxes open it too.
    this.rewardBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.SNOW_MAN, SnowManRewardPopui, null, this.data),
    );
  }

  override dataChanged(): void {
    const { data, initFinish, rewardBtn } = this;
    if (!initFinish || !data) return;
    const { index, rewardData } = data;
    const { p1, p2 } = App.funny.snowmanVo ?? {};
    // Without a record, or with a value that is no number, both amounts count as 0.
    const isReached = (Number(p2) || 0) >= thresholdOf(Number(p1) || 0, index);
    rewardBtn.alpha = isReached ? 1 : GREY;
    // With ten boxes, index 3 gives 30%.
    this.needLab.text = `${(100 / BOXES) * index}%`;
    showPart(this.hadGetImg, rewardData.status === BagStatus.DONE);
    showDot(rewardBtn, RedPointUtils.checkSnowRewardBox(index));
  }
}
