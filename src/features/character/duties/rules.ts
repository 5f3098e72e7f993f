/*
 * Decides when the daily tasks show a red dot: for a box that can be opened or a task that can be
 * claimed. The rule for the page checks the boxes itself and reaches the tasks through isDaily,
 * which asks the rule for one list after the other.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { hasBit } from '#core/hasBit';
import { StaticData } from '#core/tables/StaticData';
import { anyRed } from '#redpoint/anyRed';
import type { RedPointRules } from '#redpoint/RedPointRules';

const DAILY = 2;
const TIMED = 10;

const isDaily = anyRed(['checkDailyRedpoint', DAILY], ['checkDailyRedpoint', TIMED]);

export const dutyRules: Partial<RedPointRules> = {
  /** The server does not count the first word in the chat; whoever asks for the daily tasks does. */
  checkDailyRedpoint: (kind) => {
    if (App.playerVo.fid <= 0) return false;
    const tasks = kind === TIMED ? App.task.timeLmtTaskList : App.task.dayTaskList;
    return tasks.some((task) => {
      // Claimed tasks are passed over first, so a claimed chat task neither lights the dot nor
      // gets its progress written.
      if (task.isComp) return false;
      const spoken = kind === DAILY && task.tid === StaticData.FIRST_CHAT && App.chat.alreadySendOnceChat;
      if (spoken) task.pro = 1;
      return spoken || task.taskOver;
    });
  },
  checkDayTaskRedPoint: () => {
    if (standing.chapter() < StaticData.EVERYDAY_TASK) return false;
    const { acvalue = 0, acbox = 0 } = App.playerVo;
    const boxes = StaticData.MARTIALT_ACVALUE_LIST;
    // A box counts once its need is met and its bit is unset: needs up to 60 with acbox 0b011
    // leave the third to open.
    return (
      boxes.some((need, box) => acvalue >= need && !hasBit(acbox, box)) || isDaily() // asked last: it may write
    );
  },
};
