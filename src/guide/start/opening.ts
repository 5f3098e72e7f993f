import { App } from '#core/App';
import { whenConnected } from '#core/net/whenConnected';
import { awaitWelcome } from '#core/player/newcomer';
import { GuideConst } from '#core/tables/GuideConst';
import { OPENING_TASK } from '#core/tasks/opening';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import { SceneType } from '#scene/SceneType';

/** The first task of all, which ends with the opening. The server gives no other before. */
const isOpening = () => App.task.taskVo.tid === OPENING_TASK;

export function claimOpening(): void {
  if (!isOpening()) return;
  awaitWelcome(App.player);
  whenConnected(() => TaskMsgProxy.taskComplete(OPENING_TASK));
}

/** Goes on with an opening that has broken off: whoever left the page in the middle of it comes back to the road. */
export function resumeOpening(): void {
  const { ID_NEWBIE } = GuideConst;
  if (!isOpening() || App.scene.sceneType !== SceneType.CHAPTER) return;
  if (!App.playerVo.newbie) App.ui.popupByName(null, 'StartWorldFrame');
  else if (App.guide.currNovice?.tid !== ID_NEWBIE) {
    App.guide.do(ID_NEWBIE);
    // In the review build nobody is welcomed.
    if (!App.guide.isNoviceing) claimOpening();
  }
}

/**
 * Leads to the first boss whoever hasn't come there with the welcome: the page was loaded anew meanwhile, or another
 * lesson has come between.
 */
export function leadToFirstBoss(): void {
  const { tid, taskOver } = App.task.taskTurnVo;
  const isWaiting = tid === GuideConst.FIRST_BOSS_TASK && !taskOver && App.playerVo.chapter === 1;
  const isThere = App.scene.sceneType === SceneType.CHAPTER && !App.guide.isNoviceing;
  if (isWaiting && isThere) App.guide.do(GuideConst.ID_FIRST_BOSS);
}
