/*
 * Opens the sharing tabs, asking for tasks and red bags by way of `askIfOlder` with the time of
 * their last arrival, and for the ranking. The beast's tab comes first until `ina` is above 0;
 * after that the day's tab does.
 */
import { App } from '#core/App';
import { askIfOlder } from '#core/net/askIfOlder';
import { TabFrame } from '#widgets/base/TabFrame';
import { askInviteRank, FRESH } from './askInviteRank.ts';
import { ShareMsgProxy } from './ShareMsgProxy.ts';

/** The places of the tabs. */
const ShareTab = { BEAST: 0, TASKS: 1, DAY: 2, HELP: 3, RED_BAGS: 4 } as const;

/** Sharing the game, and all that it brings. */
export class ShareFrame extends TabFrame {
  override initData(): void {
    const { shareTasks, redbagList, dogzShareVo } = App.share;
    askIfOlder(shareTasks.utime, () => ShareMsgProxy.requestShareTask(1), FRESH);
    askIfOlder(redbagList.utime, () => ShareMsgProxy.receiveShareRedbag(1), FRESH);
    askInviteRank();
    this.showTab(dogzShareVo.ina > 0 ? ShareTab.DAY : ShareTab.BEAST);
  }
}
