/*
 * Shows the steps of one reward ladder and claims them one at a time. A subclass names the ladder,
 * and that name picks the steps, the goods and the event that redraws the page. A tap claims the
 * first waiting step; the ladder's event then leads back to showSteps, which decides whether
 * button or note is seen.
 */
import { App } from '#core/App';
import { grownPreview } from '#core/goods/grownGoods';
import type { RewardStep } from '#core/growth/rewardSteps';
import { sendOnce } from '#core/net/sendOnce';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { setScene } from '#widgets/figure/SceneView';
import { EVENTS } from './events.ts';
import { type LadderName, ladders } from './ladders.ts';
import type { RewardHallManager } from './RewardHallManager.ts';
import type { StepData } from './StepCell.ts';

/** A page of the hall with the steps of a way. Its one button takes what waits, the first thing first. */
export abstract class LadderView extends BaseUI {
  declare stepList: List;
  declare getBtn: Button;
  /** Takes the place of the button while nothing waits. */
  declare noteLab: TimeLabel;

  protected abstract get ladder(): LadderName;

  /** Whose rewards these are: of the hall, or of the reduced one. */
  protected get hall(): Pick<RewardHallManager, 'steps' | 'claim'> {
    // Steps and claims both go through this getter, so a subclass that overrides it moves the
    // whole page to another set of rewards.
    return App.rewardHall;
  }

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen(EVENTS[this.ladder], this.showSteps);
  }

  override initData(): void {
    this.showSteps();
  }

  protected titleOf({ need }: RewardStep): string {
    return Language.getString('rewardhall9', need);
  }

  protected showSteps(): void {
    const { steps, claimable } = this.hall.steps(this.ladder);
    const cells = steps.map(
      (step): StepData => ({
        title: this.titleOf(step),
        goods: this.goodsOf(step.index)[0] ?? null,
        state: step.state,
      }),
    );
    this.stepList.dataProvider = new ArrayCollection(cells);
    const taken = steps.filter(({ state }) => state === 'claimed').length;
    setScene(this, {
      note: Language.getString('activity_claimed'),
      value: Language.getString('public022', taken, steps.length),
    });
    // Button and note hang on the same count, so exactly one of them is asked to show.
    showPart(this.getBtn, claimable.length > 0);
    showDot(this.getBtn, claimable.length > 0);
    showPart(this.noteLab, claimable.length === 0);
  }

  /**
   * Steps count from 0 and the preview keys from 1, so index 2 reads the goods of the box's entry
   * 3.
   */
  private goodsOf(index: number) {
    return grownPreview(`${ladders[this.ladder].box}_${index + 1}`);
  }

  private __getHandler(): void {
    const { ladder } = this;
    // Read afresh at the tap, since the steps may have changed after the last drawing; with
    // nothing waiting the index is undefined.
    const [index] = this.hall.steps(ladder).claimable;
    if (index === undefined) return;
    const claim = () => this.hall.claim(ladder, index);
    withBagRoom(this.goodsOf(index), () => void sendOnce(this, claim, EVENTS[ladder], { isQuick: true }));
  }
}
