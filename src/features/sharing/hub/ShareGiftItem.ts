/*
 * Draws one sharing task as a row with title, progress, goods and a button that claims or shares.
 * The task comes as row data, while its progress is read from `App.share.shareTasks` whenever
 * `goal` is asked for, so the row holds no copy that could grow old.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import type { ShareTaskTemp } from './records.ts';
import { ShareMsgProxy } from './ShareMsgProxy.ts';

/** The kinds of goals whose title has a second number: what each of the friends needs. */
const OF_FRIENDS = [3, 4, 6, 8, 9];
const KINDS = 10;

function titleOf({ type, value, p1 = 0 }: ShareTaskTemp): string {
  // Kinds outside 1 to `KINDS` get an empty title. Kind 3 with value 5 and `p1` 10 passes both
  // numbers to `share17_3`; kind 1 passes the value alone.
  if (!(type >= 1 && type <= KINDS)) return '';
  const key = `share17_${type}` as TextKey;
  return OF_FRIENDS.includes(type) ? Language.getString(key, value, p1) : Language.getString(key, value);
}

/** A task that is done by sharing. */
export class ShareGiftItem extends ClaimRow<ShareTaskTemp | undefined> {
  protected override get goal(): Goal | undefined {
    const { data: task } = this;
    if (!task) return undefined;
    const { tid, value, reward } = task;
    const { task: progress, finish } = App.share.shareTasks.tasks;
    // A value in `finish` marks the task as claimed and also stands as its progress; a task in
    // neither record counts as 0.
    return {
      title: titleOf(task),
      progress: finish[tid] || (progress[tid] ?? 0),
      target: value,
      claimed: !!finish[tid],
      goods: goodsList(reward),
      claim: (row) =>
        void sendOnce(row, () => ShareMsgProxy.requestShareTask(2, tid), GEvent.SHARE_TASK_UPDATE, {
          isQuick: true,
        }),
      go: () => App.share.share(),
    };
  }

  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish) this.actionBtn.label = Language.getString(this.canUpgrade ? 'funny4' : 'share1');
  }
}
