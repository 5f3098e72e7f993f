/*
 * Shows the treasures and the notices about them in two lists. Both lists keep their collections
 * for the life of the frame, and update swaps the contents from App.wulinLeague. On opening it
 * asks for new data, and PAVILION_INFO then draws again.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { PavilionRow } from '../protocol.ts';

/** The treasury of the league. */
export class PavilionFrame extends BaseUI {
  declare rewardList: List;
  declare noticeList: List;
  private readonly rewards = new ArrayCollection<PavilionRow>();
  private readonly notices = new ArrayCollection<string>();

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.rewardList.dataProvider = this.rewards;
    this.noticeList.dataProvider = this.notices;
  }

  override initEvent(): void {
    this.listen(GEvent.PAVILION_INFO, this.update);
  }

  override initData(): void {
    // Others have taken some since the log-in.
    CommonMsgProxy.getUiData('PavilionFrame');
    // Shows what is already known, so the lists aren't empty while the answer is on its way.
    this.update();
  }

  private update(): void {
    const { plist, slist } = App.wulinLeague;
    this.rewards.replaceAll(plist);
    this.notices.replaceAll(slist);
  }
}
