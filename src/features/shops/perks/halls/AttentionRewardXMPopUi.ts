import { App } from '#core/App';
import { type Button, Events, type Image } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { followPicture, followSeen } from './follow.ts';

/** Has the platform show the code of the game's account. */
export class AttentionRewardXMPopUi extends PopUI {
  declare bgIcon: Image;
  declare sureBtn: Button;

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, () => App.tavrelSDK.showFocus());
  }

  override initData(): void {
    followSeen();
    this.bgIcon.source = followPicture('attention_', 'zoneKey');
  }
}
