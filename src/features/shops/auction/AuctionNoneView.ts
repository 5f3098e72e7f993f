import { App } from '#core/App';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { type Button, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { openRules } from './openRules.ts';
import { WAR } from './records.ts';

/** Between two auctions: when the next one begins, and what such lots are. */
export class AuctionNoneView extends BaseUI {
  declare timeLabel: Label;
  declare helpBtn: Button;

  override initEvent(): void {
    this.helpBtn.addEventListener(Events.TOUCH_TAP, openRules);
    this.listen(KsEvent.HEARTBEAT, this.initData);
  }

  override initData(): void {
    const { number, left } = App.auction.stateOf(WAR);
    this.timeLabel.text = number ? '' : DateUtil.formatDateBySec5(left);
  }
}
