/*
 * Counts down to the start of the season, redrawing its label at each heartbeat from the server's
 * clock rather than keeping a count of its own.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { Color } from '#core/tables/Color';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** Before the season: how long it still takes, and what there will be. */
export class SeasonLockView extends BaseUI {
  declare timeTxt: Label;

  override initEvent(): void {
    this.listen(KsEvent.HEARTBEAT, this.initData);
  }

  override initView(): void {
    CommonMsgProxy.getUiData('season_unlock');
  }

  override initData(): void {
    const { seasonMainVo } = App.funny;
    if (!seasonMainVo) return;
    const left = seasonMainVo.startTime - App.clock.serverSecond;
    // At exactly 0 seconds the season counts as begun: the text changes and so does its colour.
    const isOver = left <= 0;
    this.timeTxt.text = isOver
      ? Language.getString('season4')
      : Language.getString('public050', DateUtil.formatDateBySec4(left));
    this.timeTxt.textColor = isOver ? Color.C : Color.B;
  }
}
