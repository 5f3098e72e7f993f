/*
 * Shows the goals for a day's shares, the number of shares, and a box for the whole day. The goal
 * rows are built once, and `ShareItem` listens to `SHARED_INFO_UPDATE` by itself, so `update`
 * redraws only the scene and the box.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import type { StepBox } from '#widgets/gifts/StepBox';
import { daySteps, isDayRewardWaiting, Reward } from './records.ts';
import { type DayGoal, ShareItem } from './ShareItem.ts';

/** What the shares of a day bring. */
export class ShareDayView extends BaseUI {
  declare goalList: List;
  declare dayBox: StepBox;
  declare shareBtn: Button;

  override initView(): void {
    this.goalList.itemRenderer = ShareItem;
    // Each row gets its index, a bar and its goods, the form that `awardOf` takes apart in
    // `ShareItem`. The index counts from 0 but the preview from 1: index 0 reads preview 1.
    const goals = daySteps(App.share.vo).steps.map(
      ({ index }): DayGoal => ({
        award: `${index}|${TemplateManager.getPreviewByTypeId(Reward.DAY_GOAL, index + 1)}`,
      }),
    );
    this.goalList.dataProvider = new ArrayCollection(goals);
  }

  override initEvent(): void {
    this.shareBtn.addEventListener(Events.TOUCH_TAP, () => App.share.share());
    this.listen(GEvent.SHARED_INFO_UPDATE, this.update);
  }

  override initData(): void {
    // The view is drawn at once from what is known, and again when the answer raises the event.
    App.share.requestUpdateCount();
    this.update();
  }

  private update(): void {
    const { vo } = App.share;
    const { steps } = daySteps(vo);
    const claimed = steps.filter(({ state }) => state === 'claimed').length;
    setScene(this, {
      name: Language.getString('share_day_name'),
      note: Language.getString('share_shared'),
      value: vo.allSharedCount,
      relic: 'letter',
    });
    // A waiting reward comes before the `dayReward` mark, and without either the box is open. With
    // two of five steps claimed, the label gets 2 and 5.
    this.dayBox.data = {
      index: 0,
      need: steps.length,
      state: isDayRewardWaiting(vo) ? 'claimable' : vo.dayReward ? 'claimed' : 'open',
      rewards: {
        preview: () => Reward.DAY,
        claim: () => App.share.getDayShareReward(),
        answer: [GEvent.SHARED_INFO_UPDATE],
        label: ({ need }) => Language.getString('share_day_goals', claimed, need),
      },
    };
  }
}
