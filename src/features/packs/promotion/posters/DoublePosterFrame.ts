/*
 * Shows what the running merits activity offers and how long it lasts, with ways to recharge and
 * to the exchange shop. The activity is looked up anew whenever FUNNY_TEMP_UPDATE comes, as that
 * event runs initData again, so the poster may open before its data is there.
 */
import { words } from '#activities/words';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { DiaryMsgProxy } from '../../../social/diary/DiaryMsgProxy.ts';

const MERITS = 20073;
/** The tab of the exchange shop where they are spent. */
const SHOP_TAB = 3;

/** Tells of the day on which merits count double. */
export class DoublePosterFrame extends PopUI {
  declare desc: Label;
  declare timeTxt: TimeLabel;
  declare rechargeBtn: Button;
  declare gotoBtn: Button;

  override initView(): void {
    DiaryMsgProxy.sendDiaryList();
  }

  override initEvent(): void {
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.initData);
    this.rechargeBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openRecharge());
    this.gotoBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openExchangeShop(SHOP_TAB));
  }

  override initData(): void {
    const activity = App.funny.getToDayFunnyListVo(MERITS);
    // Without an activity the labels stay as they are, and the next update gets another try.
    if (!activity) return;
    this.desc.text = Language.getString('funny77', words(activity.p1));
    this.timeTxt.countTo(activity.endTime, { left: 'public050', over: 'public035' });
  }
}
