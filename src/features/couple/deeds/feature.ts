/*
 * Adds the deeds to the couple's hub as a tab and tells where the ways of its tasks lead. The tab
 * is gated by marriage, and its dot is worked out by isDeedDone when one of two events arrives.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { coupleTabs } from '../hub/coupleTabs.ts';
import { isDeedDone } from './coupleDeeds.ts';
import { coupleWay } from './ways.ts';

export default defineFeature({
  tabs: {
    [UIConst.CPFRAME]: [
      {
        ...coupleTabs.achievement,
        id: 'CpAchievementView',
        // Imported on demand, so the view's code loads when the tab is first needed.
        view: () => import('./CpAchievementView.ts'),
        gates: () => [gate(() => App.cp.isMarried, 'CP55')],
        dot: { rule: isDeedDone, events: [GEvent.TASK_COUPLE_UPDATE, GEvent.CP_CPINFO] },
      },
    ],
  },
  jumps: {
    [coupleWay.copy]: () => App.ui.open('CpCopyView'),
    [coupleWay.tokens]: () => App.ui.open('CpTokenView'),
    [coupleWay.ring]: () => void App.ui.popupByName(UIConst.CPFRAME, 'CpRingPopUi'),
    // Days can't be hurried, so this way leads to no screen and just shows a tip.
    [coupleWay.time]: () => msgTip(Language.getString('deeds_tomorrow')),
  },
});
