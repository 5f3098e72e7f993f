/*
 * Shows the player's grade, progress and reward track, and starts claims, the jump to the tasks
 * and the sale of the advanced track. `initData` redraws all of it from the shared record and runs
 * again on every offer event. Claims only send a request; what the player sees follows from the
 * record.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { levelProgress } from '#core/growth/levelProgress';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type ProgressBar } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDue } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import type { RewardTrack } from '#widgets/goals/RewardTrack';
import { AchievementElevatePopUI } from './AchievementElevatePopUI.ts';
import { OFFER_EVENTS } from './AchievementManager.ts';
import { AchievementMsgProxy } from './AchievementMsgProxy.ts';
import { Claim, claimableRewards, getAchievementExp, lastGrade } from './AchievementVo.ts';
import { claimRewards, rewardTrack, writeGrade } from './rewardTrack.ts';

/** The player's grade, and the rewards of all grades. */
export class AchievementRewardView extends BaseUI {
  /**
   * `declare` emits no field, so the parts put in by the skin are not overwritten with undefined
   * when the class is constructed.
   */
  declare captionLab: Label;
  declare gradeLab: Label;
  declare countTimeLab: TimeLabel;
  declare proBar: ProgressBar;
  declare proLab: Label;
  declare getTaskBtn: Button;
  declare track: RewardTrack;
  declare oneKeyBtn: Button;
  // All that offers the advanced track
  declare elevateBtn: Button;
  declare elevateBtn1: Button;
  declare elevateImg: DisplayObject;
  /** What the track was built for. */
  private built = '';

  override initEvent(): void {
    this.getTaskBtn.addEventListener(Events.TOUCH_TAP, this.__taskHandler, this);
    this.oneKeyBtn.addEventListener(Events.TOUCH_TAP, this.__oneKeyHandler, this);
    for (const button of [this.elevateBtn, this.elevateBtn1])
      button.addEventListener(Events.TOUCH_TAP, this.__elevateHandler, this);
    // These events include the record itself, so one listener covers claimed rewards, new points
    // and a changed offer.
    this.listen(OFFER_EVENTS, this.initData);
  }

  override initData(): void {
    const own = App.achievement.achievementVo;
    // The last grade depends on the record, since the advanced track goes further than the normal
    // one.
    const top = lastGrade(own);
    const { percent, text } = levelProgress(own.cgp, own.g, top, getAchievementExp);
    // Held at the top: a player at 32 on a track that ends at 30 reads 30.
    writeGrade(this, Math.min(own.g, top));
    this.proBar.value = percent;
    this.proLab.text = text;
    this.countTimeLab.countTo(own.et, { left: 'public050', over: 'public035' });
    const isOnSale = App.achievement.isOpenBuy();
    // Hides the ways to the popup together once the track is bought or not on sale, so that no
    // button leads to an offer that is gone.
    for (const part of [this.elevateBtn, this.elevateBtn1, this.elevateImg]) showPart(part, isOnSale);
    this.showRewards();
    showDue(this.oneKeyBtn, RedPointUtils.checkAchievementRewardPoint());
  }

  /** Another series has other rewards, and the advanced track has more grades. */
  private showRewards(): void {
    const { sa, sc } = App.achievement.achievementVo;
    // With `sc` 3 and `sa` 1 this is `3_1`. The underscore keeps the two apart, and it also makes
    // the first call differ from the empty `built`, so the track is built before it is ever just
    // updated.
    const needed = `${sc}_${sa}`;
    if (needed === this.built) this.track.update();
    else this.track.show(rewardTrack(this));
    // Remembered only after the track was shown, as the next call compares against it to choose
    // the cheaper update.
    this.built = needed;
  }

  private __taskHandler(): void {
    // The view does not know its frame; `AchievementFrame` listens for this event and turns to the
    // tasks tab.
    DispatcherManager.dispatch(GEvent.ACHIEVEMENT_SKIP_TASK);
  }

  private __elevateHandler(): void {
    App.ui.popup(UIConst.ACHIEVEMENT, AchievementElevatePopUI);
  }

  private __oneKeyHandler(): void {
    // Worked out at the tap from the present record. With nothing to claim, the player gets a tip
    // and no request is sent.
    const rewards = claimableRewards(App.achievement.achievementVo);
    if (rewards.length) claimRewards(this, rewards, () => AchievementMsgProxy.sendReward(Claim.ALL));
    else msgTip(Language.getString('achievement7'));
  }
}
