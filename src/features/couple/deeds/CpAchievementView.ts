/*
 * Shows the couple's deeds as a list, with a count of those done. Order and content are kept
 * apart: `lineUp` sorts when the view is filled or comes on stage, while `updateView` runs on each
 * task update and redraws the rows where they stand.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ArrayCollection, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import './CpAchievementItem.ts';
import { toMarriage } from '../tokens/toMarriage.ts';
import { coupleDeeds } from './coupleDeeds.ts';

/** What two have done together, and what still waits for them. */
export class CpAchievementView extends BaseUI {
  declare deedList: List;
  private readonly deeds = new ArrayCollection<TaskVO>([]);

  override initView(): void {
    this.deedList.dataProvider = this.deeds;
  }

  override initEvent(): void {
    this.addEventListener(Events.ADDED_TO_STAGE, this.lineUp, this);
    this.listen(GEvent.TASK_COUPLE_UPDATE, this.updateView);
    // The event may come while the view is off stage; then it must not lead anybody away.
    this.listen(GEvent.CP_CPINFO, () => this.stage && toMarriage());
  }

  override initData(): void {
    this.lineUp();
  }

  /** Rewards that wait come first, and what is done last. Nothing moves under the finger afterwards. */
  private lineUp(): void {
    const rank = (task: TaskVO) => (App.task.checkCpAchTask(task) ? 0 : task.isComp ? 2 : 1);
    this.deeds.replaceAll(coupleDeeds().sort((a, b) => rank(a) - rank(b)));
    this.updateView();
  }

  private updateView(): void {
    const all = coupleDeeds();
    // Only a changed number of deeds replaces the list. Otherwise the order from `lineUp` stays,
    // even when a reward has just been taken.
    if (all.length !== this.deeds.length) this.deeds.replaceAll(all);
    this.deeds.refresh();
    const done = all.filter(({ isComp }) => isComp).length;
    setScene(this, {
      note: Language.getString('deeds_done'),
      value: Language.getString('public022', done, all.length),
    });
  }
}
