import { App } from '#core/App';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import { openRules } from './openRules.ts';
import { WAR } from './records.ts';

/** Between two auctions: when the next one begins, and what such lots are. */
export class AuctionNoneView extends BaseUI {
  declare descLabel: Label;
  declare timeGroup: DisplayObject;
  declare timeLabel: Label;
  declare helpBtn: Button;
  readonly isShort = true;

  override initEvent(): void {
    this.helpBtn.addEventListener(Events.TOUCH_TAP, openRules);
    this.listen(KsEvent.HEARTBEAT, this.initData);
  }

  override initData(): void {
    const { number, left } = App.auction.stateOf(WAR);
    // Only members of a family have lots to bid for.
    this.descLabel.text = Language.getString(App.family.info.isJoin ? 'auction03' : 'dragoncraft52');
    this.timeLabel.text = DateUtil.formatDateBySec5(left);
    showPart(this.timeGroup, !number);
  }
}
