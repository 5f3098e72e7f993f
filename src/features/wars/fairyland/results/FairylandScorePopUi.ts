/*
 * Lists the scores that bring a reward in this kind of match and marks those the player has
 * reached. The popup builds the steps in initData, from the rules and the previews. The rows
 * follow the battle by themselves: each listens for battle updates and compares its step with the
 * player's current score, so the list needn't be rebuilt for that.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { PopUI } from '#widgets/base/PopUI';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { Kind, scoreSteps } from '../rules.ts';

interface ScoreStep {
  /**
   * The score that has to be reached, not a level.
   */
  lv: number;
  reward: readonly GoodsInfo[];
}

/** What the player's own score brings in a match. */
export class FairylandScorePopUi extends PopUI {
  declare titleLab: Label;
  declare scoreList: List;

  override initData(): void {
    const { myType } = App.fairyland;
    this.titleLab.text = Language.getString(myType === Kind.INVASION ? 'dragoncraft12' : 'fairysland2');
    const steps = scoreSteps(myType).map(
      ({ score, preview }): ScoreStep => ({
        lv: score,
        reward: TemplateManager.getPreviewGInfoByKey(preview),
      }),
    );
    // map has made a new array, so sorting in place changes nothing shared. The lowest step comes
    // first.
    this.scoreList.dataProvider = new ArrayCollection(steps.sort((one, other) => one.lv - other.lv));
  }
}

export class FairylandScoreItem extends BaseItemRenderer<ScoreStep> {
  declare titleLab: Label;
  declare descLab: Label;
  declare rewardList: PreviewList;

  override initEvent(): void {
    this.listen(GEvent.FAIRYLAND_BATTLE_INFO_UPDATE, this.updateStatus);
  }

  protected override draw(data: ScoreStep): void {
    this.rewardList.goods = data.reward;
    this.updateStatus();
  }

  private updateStatus(): void {
    if (!this.initFinish || !this.data) return;
    const { lv } = this.data;
    // Without a standing the score counts as 0.
    const score = App.fairyland.own?.score ?? 0;
    // Reaching the step exactly is enough: 300 points open the step of 300, 299 don't.
    const isReached = score >= lv;
    const color = isReached ? Color.B_S : Color.C_S;
    this.skinState = isReached ? 'reached' : undefined;
    this.descLab.text = Language.getString(isReached ? 'fairysland19' : 'shop41');
    this.titleLab.textFlow = Language.getFlow('fairysland17', lv, color, score, lv);
  }
}
