import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { shareGame } from './shareGame.ts';

/** Invites to share the game for a reward. It stays until it is closed, or sharing no longer pays. */
export class WxSharePopUi extends PopUI {
  declare bigBtn: Button;

  override initEvent(): void {
    this.bigBtn.addEventListener(Events.TOUCH_TAP, () => shareGame());
    this.listen(GEvent.PRIVILEGE_REWARD_UPDATE, this.check);
  }

  private check(): void {
    if (!App.tavrelSDK.isWXShare) this.dispose();
  }
}
