/*
 * Registers the video event: a window with one tab for tasks and one for gifts, and a button in
 * the top bar. Window and tabs are loaded through functions, when they are asked for. `isTaskDone`
 * serves as the rule for the button's dot and for the tasks tab, so both agree.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { isSold } from '#platform/game/isSold';
import { shareVideo } from './activity.ts';

/**
 * Done but unclaimed; once `isComp` is set the task lights no dot.
 */
const isTaskDone = () => App.task.shareVTaskList.some((task) => task.taskOver && !task.isComp);
/** Where the event is on, and there is anybody to share with. */
const isHere = () =>
  (StaticData.SHARE_VIDEO_GO || App.tavrelSDK.wanbaSDK.isTxVideo()) && App.tavrelSDK.isOpenShare();

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkShareVideo(): boolean;
  }
}

export default defineFeature({
  activities: [shareVideo],
  frames: { [UIConst.SHARE_VIDEO]: () => import('./ShareVideoFrame.ts') },
  tabs: {
    [UIConst.SHARE_VIDEO]: [
      {
        id: 'ShareVideoTaskView',
        label: 'video_tasks',
        view: () => import('./ShareVideoTaskView.ts'),
        dot: { rule: isTaskDone, events: [GEvent.TASK_HOLIDAY_UPDATE] },
      },
      {
        id: 'ShareVideoGiftView',
        label: 'video_gifts',
        view: () => import('./ShareVideoGiftView.ts'),
        // The gifts cost real money, so their tab depends on `isSold`.
        gates: () => [{ test: isSold }],
      },
    ],
  },
  rules: { checkShareVideo: isTaskDone },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.SHARE_VIDEO,
      label: 'video_entry',
      open: () => SwitchHelps.openShareVideo(),
      // Sharing has to be open and the level reached; exactly `SHARE_VIDEO` is enough.
      // `LEVEL_CHANGE` stands among the events because this answer can change while playing.
      show: () => isHere() && standing.level() >= StaticData.SHARE_VIDEO,
      activity: shareVideo,
      dot: 'checkShareVideo',
      events: [GEvent.TASK_HOLIDAY_UPDATE, GEvent.LEVEL_CHANGE],
    },
  ],
});
