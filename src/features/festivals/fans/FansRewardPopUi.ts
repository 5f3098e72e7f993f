/*
 * Shows the reward for following the game's page, with the time left to earn it and a button that
 * opens the page. The bag is read from App.funny.fansRewardVo when the data is set up, while the
 * countdown reads the same record again on each heartbeat. Nothing is claimed from here.
 */
import { closeWhenOver } from '#activities/closeWhenOver';
import { App } from '#core/App';
import { Color } from '#core/tables/Color';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { fansReward } from './activities.ts';

/** What there is for following the game's page, and the way there. */
export class FansRewardPopUi extends PopUI {
  declare goodsList: List;
  declare timeLab: Label;
  declare pageBtn: Button;

  override initEvent(): void {
    closeWhenOver(this, fansReward);
    this.pageBtn.addEventListener(Events.TOUCH_TAP, () => App.tavrelSDK.openFaceBookUrl());
    this.listen(KsEvent.HEARTBEAT, this.showTime);
  }

  override initData(): void {
    // With no record or no bags, bag is undefined and the list is left as it is.
    const [bag] = App.funny.fansRewardVo?.bagList ?? [];
    if (bag) this.goodsList.dataProvider = new ArrayCollection(bag.getGoods());
    this.showTime();
  }

  /**
   * Called from initData and by the heartbeat, so it returns until both the record and initFinish
   * are there. A residueTime of 0 or less swaps the countdown for the closing text and Color.C.
   */
  private showTime(): void {
    const record = App.funny.fansRewardVo;
    if (!record || !this.initFinish) return;
    const left = record.residueTime;
    this.timeLab.text =
      left > 0
        ? Language.getString('public050', DateUtil.formatDateBySec4(left))
        : Language.getString('dragoncraft50');
    this.timeLab.textColor = left > 0 ? Color.B : Color.C;
  }
}
