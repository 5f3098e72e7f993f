/*
 * Ties the archery range into the client: its messages, activity, red dots, views and the button
 * in the top bar. Importing `parts.ts` for its effect registers the drawer's row before a view
 * needs it.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { ArcheryMsgProxy } from './ArcheryMsgProxy.ts';
import { archery, hasArrowTask } from './activities.ts';
import './parts.ts';

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkArcheryRed(): boolean;
    checkArcheryTaskRed(): boolean;
  }
}

/**
 * Views and popups are imported by functions, so their code loads when one is first opened.
 */
export default defineFeature({
  proxies: [ArcheryMsgProxy],
  activities: [archery],
  // Empty until the server tells the ranges, so `stage` may be undefined.
  funny: () => ({ archeryInfo: {} }),
  frames: { [UIConst.ARCHERY]: () => import('./ArcheryView.ts') },
  popups: {
    ArcheryPopui: () => import('./ArcheryPopui.ts'),
    ArcheryPreviewPop: () => import('./ArcheryPreviewPop.ts'),
    ArcheryTaskPopui: () => import('./ArcheryTaskPopui.ts'),
  },
  rules: { checkArcheryRed: () => App.funny.isLit(archery), checkArcheryTaskRed: hasArrowTask },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.ARCHERY,
      place: 760,
      label: 'archery_entry',
      open: UIConst.ARCHERY,
      activity: archery,
      events: [GEvent.TASK_ARCHERY_UPDATE],
    },
  ],
});
