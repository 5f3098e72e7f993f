import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { later } from '#core/time/later';
import { TabFrame } from '#widgets/base/TabFrame';
import { isTabHidden, tabsOf } from '#widgets/base/tabs';
import { closeAsOver } from '#widgets/dialogs/closeAsOver';
import { FRAME } from './goals.ts';

/** What the server is asked for whenever the carnival opens. */
const DATA = ['open_carnival', 'BossFrame'];

/** The first eight days of a server: first victories, collections, and rewards for all that players do anyway. */
export class NewRevelryFrame extends TabFrame {
  constructor(id?: string) {
    super(id);
    for (const key of DATA) CommonMsgProxy.getUiData(key);
  }

  /** Whoever led here may not have known that all is over. */
  override initData(): void {
    super.initData();
    later(this, 0, () => closeAsOver(this, () => tabsOf(FRAME).every(isTabHidden)));
  }
}
