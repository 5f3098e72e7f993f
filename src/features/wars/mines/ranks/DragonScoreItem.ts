/*
 * Draws one score target with its rewards, the progress towards it, and either a button to claim
 * it or a mark that it has been claimed. draw sets the rewards and leaves the rest to updateState,
 * which the score and mine events also run, so the row follows the server without its goods being
 * rebuilt.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { DragonMsgProxy } from '../DragonMsgProxy.ts';
import { SCORE_REWARD } from '../rules.ts';

/** A score of the day, and what it brings. */
export class DragonScoreItem extends BaseItemRenderer<number> {
  declare descLabel: Label;
  declare goodsList: List;
  declare getBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.claim, this);
    this.listen([GEvent.DRAGON_CRAFT_SCORE_EVENT, GEvent.DRAGON_CRAFT_MINE_INFO], this.updateState);
  }

  protected override draw(data: number): void {
    this.goodsList.dataProvider = new ArrayCollection(TemplateManager.getPreviewGInfo(SCORE_REWARD, data));
    this.updateState();
  }

  private updateState(): void {
    const { data: target } = this;
    // An event can arrive while the row has no data or isn't set up yet. A target of 0 counts as
    // no data, too.
    if (!this.initFinish || !target) return;
    const { dragon } = App;
    const { dayscore = 0 } = dragon.dragonMineInfo();
    // With a target of 100, a score of 120 shows the button; once status contains 100, the mark
    // takes its place. At 80 unclaimed, neither is shown.
    const isReached = dayscore >= target;
    const isClaimed = dragon.status.includes(target);
    const colour = isReached ? Color.B_S : Color.C_S;
    this.descLabel.textFlow = Language.getFlow('dragoncraft82', colour, dayscore, target);
    showPart(this.getBtn, isReached && !isClaimed);
    showPart(this.getImg, isClaimed);
    showDot(this.getBtn, RedPointUtils.checkSingleReward(target));
  }

  private claim(): void {
    const { data: target } = this;
    if (!target) return;
    const send = () =>
      sendOnce(this, () => DragonMsgProxy.getDayScore(target), GEvent.DRAGON_CRAFT_SCORE_EVENT, {
        isQuick: true,
      });
    // The request is passed on as a callback through both checks, so nothing is sent unless
    // withBagRoom and then checkIncome go on.
    withBagRoom(TemplateManager.getPreviewGInfo(SCORE_REWARD, target), () => App.indulge.checkIncome(send));
  }
}
