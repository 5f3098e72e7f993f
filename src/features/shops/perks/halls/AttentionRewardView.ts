import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { ArrayCollection, type DisplayObject, Events, type Image, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import { PrivilegeManager } from '../../privilege/PrivilegeManager.ts';
import { followCode, followSeen } from './follow.ts';

/** The code of the game's account, and what following it brings. One platform has all of that in a picture of its own. */
export class AttentionRewardView extends BaseUI {
  declare rewardData: List;
  declare codeImg: Image;
  declare bgImg: Image;
  /** All around the code. */
  declare codeGroup: DisplayObject;

  override initData(): void {
    followSeen();
    const isPoster = App.tavrelSDK.isQQGame();
    const code = followCode();
    showPart(this.codeGroup, !isPoster);
    showPart(this.bgImg, isPoster);
    (isPoster ? this.bgImg : this.codeImg).source = code;
    if (isPoster) return;
    this.rewardData.dataProvider = new ArrayCollection(
      TemplateManager.getPreviewGInfoByKey(PrivilegeManager.PRE_REWARD_1204_1),
    );
    // The platform's viewer can save or read it.
    if (code) this.codeImg.addEventListener(Events.TOUCH_TAP, () => App.tavrelSDK.previewImage(code));
  }
}
