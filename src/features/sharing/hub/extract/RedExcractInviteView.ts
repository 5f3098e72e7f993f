import { App } from '#core/App';
import { type Button, Events } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** How friends come to bring red bags. */
export class RedExcractInviteView extends BaseUI {
  declare inviteBtn: Button;

  override initEvent(): void {
    this.inviteBtn.addEventListener(Events.TOUCH_TAP, () => App.share.share());
  }
}
