/*
 * Registers the pool's frame and popup, each loaded on first use, and a jump from the calendar's
 * peaches entry to the frame. The jump is gated by the league's chapter, or by 0 if the table has
 * none.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { chapter } from '#core/gates/gates';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { calendarWay } from '#core/tasks/calendarWay';
import { gatedWay } from '#core/tasks/TaskHelp';
import './parts.ts';

export default defineFeature({
  frames: { YaoChiFrame: () => import('./YaoChiFrame.ts') },
  popups: { YaoChiPopFrame: () => import('./YaoChiPopFrame.ts') },
  jumps: {
    [calendarWay('peaches')]: gatedWay(
      () => [chapter(StaticData.FRAME_CHAPTER_CHECK[UIConst.LINGXIAO_LEAGUE] ?? 0, 'public065')],
      () => void App.ui.openMain('YaoChiFrame'),
    ),
  },
});
