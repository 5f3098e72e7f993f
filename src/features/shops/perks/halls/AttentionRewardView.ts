import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { ArrayCollection, type DisplayObject, Events, type Image, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import { PrivilegeManager } from '../../privilege/PrivilegeManager.ts';
import { followPicture, followSeen } from './follow.ts';

/** The code of the game's account, and what following it brings. One platform has all of that in a picture of its own. */
export class AttentionRewardView extends BaseUI {
  declare rewardData: List;
  declare codeImg: Image;
  declare bgImg: Image;
  /** All around the code. */
  declare codeGroup: DisplayObject;

  override initData(): void {
    followSeen();
    const isQQGame = App.tavrelSDK.isQQGame();
    showPart(this.codeGroup, !isQQGame);
    showPart(this.bgImg, isQQGame);
    if (isQQGame) {
      this.bgImg.source = followPicture('bg_', 'snKey');
      return;
    }
    const code = followPicture('code_', 'zoneKey');
    this.rewardData.dataProvider = new ArrayCollection(
      TemplateManager.getPreviewGInfoByKey(PrivilegeManager.PRE_REWARD_1204_1),
    );
    this.codeImg.source = code;
    // The platform's viewer can save or read it.
    if (code) this.codeImg.addEventListener(Events.TOUCH_TAP, () => App.tavrelSDK.previewImage(code));
  }
}
