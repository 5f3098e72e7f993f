/*
 * Joins a button that calls the platform's showFocus with a preview of the reward. Setting up the
 * data also reports through `followSeen`, before picture and list are filled.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { ArrayCollection, type Button, Events, type Image, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { PrivilegeManager } from '../../privilege/PrivilegeManager.ts';
import { closeWhenFollowed, followPicture, followSeen } from './follow.ts';

/** Has the platform show the code of the game's account. */
export class AttentionRewardXMPopUi extends PopUI {
  declare bgIcon: Image;
  declare rewardData: List;
  declare sureBtn: Button;

  override initEvent(): void {
    // The tap leaves the popup open. Closing is left to `closeWhenFollowed`, which receives the
    // popup below.
    this.sureBtn.addEventListener(Events.TOUCH_TAP, () => App.tavrelSDK.showFocus());
    closeWhenFollowed(this);
  }

  override initData(): void {
    followSeen();
    this.bgIcon.source = followPicture('attention_', 'zoneKey');
    this.rewardData.dataProvider = new ArrayCollection(
      TemplateManager.getPreviewGInfoByKey(PrivilegeManager.PRE_REWARD_1204_1),
    );
  }
}
