import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import type { PlatformResult } from '#platform/game/TavrelSDKManager';
import { PopUI } from '#widgets/base/PopUI';
import { Alert } from '#widgets/dialogs/Alert';

/** Invites to share the game for a reward. It stays until it is closed, or sharing no longer pays. */
export class WxSharePopUi extends PopUI {
  declare bigBtn: Button;

  override initEvent(): void {
    this.bigBtn.addEventListener(Events.TOUCH_TAP, () => App.tavrelSDK.shareMessage(this.shared, this));
    this.listen(GEvent.PRIVILEGE_REWARD_UPDATE, this.check);
  }

  private shared(result?: PlatformResult): void {
    if (result?.retCode === 0) DispatcherManager.dispatch(GEvent.SHARED_SUCCESS);
    else Alert.show(Language.getString('share22'), null, Alert.YES);
  }

  private check(): void {
    if (!App.tavrelSDK.isWXShare) this.dispose();
  }
}
