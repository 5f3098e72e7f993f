import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { TabFrame } from '#widgets/base/TabFrame';

/** The bosses that come back at their hours, a tab each. */
export class BossFrame extends TabFrame {
  override initData(): void {
    CommonMsgProxy.getUiData(this.id);
    super.initData();
  }
}
