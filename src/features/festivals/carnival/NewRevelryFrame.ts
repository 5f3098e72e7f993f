import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { TabFrame } from '#widgets/base/TabFrame';
import { isTabHidden, tabsOf } from '#widgets/base/tabs';
import { FRAME } from './goals.ts';

/** What the server is asked for whenever the carnival opens. */
const DATA = ['open_carnival', 'BossFrame'];

/** The first eight days of a server: first victories, collections, and rewards for all that players do anyway. */
export class NewRevelryFrame extends TabFrame {
  constructor(id?: string) {
    super(id);
    for (const key of DATA) CommonMsgProxy.getUiData(key);
  }

  override initEvent(): void {
    super.initEvent();
    this.listen(KsEvent.UPDATE_HOUR24, this.leaveWhenOver);
  }

  /** Whoever led here may not have known that all is over. */
  override initData(): void {
    super.initData();
    later(this, 0, () => this.leaveWhenOver());
  }

  private leaveWhenOver(): void {
    if (this.disposed || !tabsOf(FRAME).every(isTabHidden)) return;
    msgTip(Language.getString('revelry19'));
    GObj.disposeObject(this);
  }
}
