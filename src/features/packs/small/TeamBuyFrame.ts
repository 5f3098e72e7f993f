import { ActivityFrame } from '#activities/ActivityFrame';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import type { Tab } from '#widgets/base/tabs';
import { teamBuy } from './activities.ts';

/** Purchases in teams. How these stand is asked for whenever somebody comes to look. */
export class TeamBuyFrame extends ActivityFrame {
  protected override readonly activities = [teamBuy];

  protected override tabShown(tab: Tab): void {
    super.tabShown(tab);
    CommonMsgProxy.getUiData('activity_type', null, teamBuy.type);
  }
}
