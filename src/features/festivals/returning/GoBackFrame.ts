/*
 * Brings the tabs up to date at each GOBACK_INFO, then lets `closeAsOver` check whether the return
 * has ended.
 */
import { GEvent } from '#core/tables/GEvent';
import { TabFrame } from '#widgets/base/TabFrame';
import { closeAsOver } from '#widgets/dialogs/closeAsOver';
import { isReturnOpen } from './GoBackMsgProxy.ts';

/** Welcomes a player who was away for long. */
export class GoBackFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.GOBACK_INFO, () => {
      this.updateTabs();
      closeAsOver(this, () => !isReturnOpen());
    });
  }
}
