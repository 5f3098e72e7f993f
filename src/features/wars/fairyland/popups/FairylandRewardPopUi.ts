/*
 * Lists two weekly tracks and the day's tasks, each as a goal that a row can show and claim.
 * gradeGoal builds the goals of the tracks from what App.fairyland holds, while
 * FairylandRewardItem makes its own from a TaskVO. Claims don't touch the lists:
 * TASK_FAIRYLAND_UPDATE and FAIRYLAND_REWARD_INFO have them filled again. The way out of a task
 * row closes the popup through SKIP_TO_CLOSE.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { claimBox } from '#widgets/dialogs/boxes';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { taskGoal } from '#widgets/goals/taskGoal';
import { TRACK_GRADES, type TrackVO, trackPreview } from '../rules.ts';

const BOX = 597;

/** The next grade of a track, and what it brings. */
function gradeGoal(track: 1 | 2, { lv, rlv }: TrackVO): Goal {
  const isDone = rlv >= TRACK_GRADES;
  // Rewards are taken one grade after another. With 3 taken the next is 4; with all 10 taken it
  // stays at 10, and the goal counts as claimed.
  const grade = Math.min(rlv + 1, TRACK_GRADES);
  const name = Language.getString(`fairyland_track_${track}`);
  // Track and grade go into one id: grade 4 of track 2 is 204. trackPreview builds its key by the
  // same sum, so both have to change together.
  const box = { type: BOX, progress: lv, total: grade, id: track * 100 + grade, p2: track };
  return {
    title: `${name}: ${Language.getString('fairyland_grade', grade)}`,
    progress: Math.min(lv, grade),
    target: grade,
    claimed: isDone,
    goods: TemplateManager.getPreviewGInfoByKey(trackPreview(track, grade)),
    claim: (row) => void sendOnce(row, () => claimBox(box), GEvent.FAIRYLAND_REWARD_INFO, { isQuick: true }),
  };
}

/** What the week's grades and the day's tasks bring. */
export class FairylandRewardPopUi extends PopUI {
  declare trackList: List;
  declare taskList: List;
  private readonly tracks = new ArrayCollection<Goal>();
  private readonly tasks = new ArrayCollection<TaskVO>();

  override initView(): void {
    this.trackList.dataProvider = this.tracks;
    this.taskList.dataProvider = this.tasks;
  }

  override initEvent(): void {
    this.listen([GEvent.TASK_FAIRYLAND_UPDATE, GEvent.FAIRYLAND_REWARD_INFO], this.updateView);
    this.listen(GEvent.SKIP_TO_CLOSE, () => this.__closeHandler());
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { temVo1, temVo2 } = App.fairyland;
    this.tracks.replaceAll([gradeGoal(1, temVo1), gradeGoal(2, temVo2)]);
    this.tasks.replaceAll(App.task.fairylandTaskList);
  }
}

/** A task of the day. Its way leads out of the popup. */
export class FairylandRewardItem extends ClaimRow<TaskVO | undefined> {
  protected override get goal(): Goal | undefined {
    if (!this.data) return undefined;
    const goal = taskGoal(this.data, GEvent.TASK_FAIRYLAND_UPDATE);
    // The original functions are kept by name, since the new ones below take their places and
    // still call them.
    const { go, claim } = goal;
    return {
      ...goal,
      reward: Language.getString('funny60', this.data.taskTemplate.p1 ?? 0),
      claim: (row) => {
        // The message follows the call at once and doesn't wait for an answer.
        claim(row);
        msgTip(Language.getString('magic_practice39'));
      },
      go:
        go &&
        (() => {
          go();
          // Sent after go, and only from rows whose task has a way; without one go stays
          // undefined.
          DispatcherManager.dispatch(GEvent.SKIP_TO_CLOSE);
        }),
    };
  }
}
