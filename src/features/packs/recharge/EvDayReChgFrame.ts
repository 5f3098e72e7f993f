/*
 * Shows what a recharge brings today and the boxes for several days of recharging. The state comes
 * from one record, and `initData` draws everything from it again whenever the daily event arrives,
 * so a claim changes nothing here by itself. The button leads to the recharge until goods wait,
 * and then claims them.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { rewardSteps } from '#core/growth/rewardSteps';
import { hasBit } from '#core/hasBit';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { StepBar } from '#widgets/gifts/StepBar';
import { BOXES } from './rebates.ts';

/**
 * With 0 these are the goods of the day, otherwise those of the box for that many days.
 */
const goodsOf = (days: number) => TemplateManager.getPreviewGInfoByKey(`406_${days}`);

/** What a recharge brings on each day, and boxes for the days together. */
export class EvDayReChgFrame extends BaseUI {
  declare goodsList: PreviewList;
  declare stepBar: StepBar;
  declare actBtn: Button;
  /** In its place, once the goods of today are taken. */
  declare doneLab: DisplayObject;
  readonly isShort = true;

  override initEvent(): void {
    this.actBtn.addEventListener(Events.TOUCH_TAP, this.__actHandler, this);
    this.listen(GEvent.ACTIVITY_DAYLY, this.initData);
  }

  override initData(): void {
    const { cd, hr, r, day } = App.activity.evDayReChgVO;
    const note = Language.getString('rebate_day', cd);
    setScene(this, { name: Language.getString('rebate_daily'), relic: 'sundial', note });
    // No waiting goods can also mean that nothing was recharged yet, so the record must be of
    // today as well to count as taken.
    const isTaken = !r && day === DateUtil.getDayNumber();
    showPart(this.actBtn, !isTaken);
    showPart(this.doneLab, isTaken);
    this.goodsList.goods = goodsOf(0);
    this.actBtn.label = Language.getString(r ? '104' : 'recharge_gift3');
    this.actBtn.kind = r ? 'primary' : 'gold';
    showDot(this.actBtn, !!r);
    // The box for n days has its claimed mark at bit n - 1 of hr, so one for 3 days is tested at
    // bit 2.
    this.stepBar.show(
      rewardSteps(BOXES, cd, (index) => hasBit(hr, BOXES[index] - 1)),
      {
        preview: (index) => goodsOf(BOXES[index]),
        // The first argument tells the two claims apart: 2 with the number of days for a box, 1
        // alone for the goods of the day.
        claim: (index) => App.socket.sendArgs(Outgoing.ActivityMsgProxy.getAward, 2, BOXES[index]),
        answer: [GEvent.ACTIVITY_DAYLY],
      },
    );
  }

  private __actHandler(): void {
    const claim = () => App.socket.sendArgs(Outgoing.ActivityMsgProxy.getAward, 1);
    // Read at the tap and not when the button was drawn, so it follows the latest record. The room
    // in the bag is checked before the claim is sent.
    if (!App.activity.evDayReChgVO.r) SwitchHelps.openRecharge();
    else withBagRoom(goodsOf(0), () => void sendOnce(this, claim, GEvent.ACTIVITY_DAYLY, { isQuick: true }));
  }
}
