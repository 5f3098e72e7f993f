/*
 * Lists the score stages of the garden with their progress and rewards, and claims them. The rows
 * are worked out anew from the shared state whenever the server tells of it, so a claimed stage
 * changes with the server's answer and not with the tap.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { TemplateManager } from '#core/data/TemplateManager';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { Goal } from '#widgets/goals/ClaimRow';
import { stagesOf } from './activities.ts';

const REWARDS = 192;

/** Rewards for points in the garden. */
export class EliminateStageFrame extends PopUI {
  declare itemList: List;
  private readonly stages = new ArrayCollection<Goal>();

  override initView(): void {
    // Bound once; later updates replace only the contents of the collection.
    this.itemList.dataProvider = this.stages;
  }

  override initEvent(): void {
    this.listen(GEvent.ELIMINATE_INFO, this.initData);
  }

  override initData(): void {
    const { steps, value } = stagesOf(App.common.eliminateInfo);
    this.stages.replaceAll(
      steps.map(({ index, need, state }) => ({
        title: Language.getString('elim3', need),
        progress: value,
        target: need,
        claimed: state === 'claimed',
        goods: TemplateManager.getPreviewGInfo(REWARDS, index + 1),
        // Stages count from 0 here, but from 1 for the server and the reward templates: the first
        // stage is claimed as 1. The state event is what sendOnce is given to wait for.
        claim: (row) =>
          void sendOnce(row, () => CommonMsgProxy.eliminateAward(index + 1), GEvent.ELIMINATE_INFO, {
            isQuick: true,
          }),
      })),
    );
  }
}
