/*
 * Reports through `followSeen` as soon as its data is set up, then fills the background picture
 * and the reward list. The list comes from the preview under PRE_REWARD_1204_1, the key that the
 * other follow screens use too.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { ArrayCollection, type Image, type List } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import { PrivilegeManager } from '../../privilege/PrivilegeManager.ts';
import { followSeen } from './follow.ts';

/** What following the game brings. */
export class AttentionRewardSyPopUi extends PopUI {
  declare bgImg: Image;
  declare rewardData: List;

  override initData(): void {
    followSeen();
    this.bgImg.source = IconManager.getAttentionIcon('attention_sy_bg');
    this.rewardData.dataProvider = new ArrayCollection(
      TemplateManager.getPreviewGInfoByKey(PrivilegeManager.PRE_REWARD_1204_1),
    );
  }
}
