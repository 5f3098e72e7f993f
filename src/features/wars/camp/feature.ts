/*
 * Joins the camp to the game: its service `App.ac`, its messages, frame, tabs, popups, map, red
 * dots and the button that leads there. Frames, views and popups are given as functions that
 * import them, so their code loads when first asked for. The bare import of the parts is needed
 * for its effect, since loading it registers them.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { GEvent } from '#core/tables/GEvent';
import { anyRed } from '#redpoint/anyRed';
import { ActiveCampManager } from './ActiveCampManager.ts';
import { ActiveCampMsgProxy } from './ActiveCampMsgProxy.ts';
import { activeBoss, activeGood } from './activities.ts';
import {
  CAMP_EVENTS,
  checkActiveBuyRedPoint,
  checkActiveCall,
  checkActiveHelpRedPoint,
} from './redPoints.ts';
import { CAMP_FRAME, CAMP_MAP } from './rules.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    ac: ActiveCampManager;
  }
}

/**
 * These names must match the keys under `rules` below and the strings given to `anyRed`.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkActiveBuyRedPoint(): boolean;
    checkActiveCall(): boolean;
    checkActiveHelpRedPoint(): boolean;
  }
}

/**
 * The order of the tabs is part of the contract: the ways to the goods and the way back from a
 * fight name a tab by its index. A tab put in between shifts those after it.
 */
export default defineFeature({
  services: { ac: ActiveCampManager },
  proxies: [ActiveCampMsgProxy],
  activities: [activeBoss, activeGood],
  frames: { [CAMP_FRAME]: () => import('./ActiveCampFrame.ts') },
  popups: {
    ACDamageRankPopui: () => import('./ACDamageRankPopui.ts'),
    ActiveCampPrePopui: () => import('./ActiveCampPrePopui.ts'),
    ActiveCampResultPopui: () => import('./ActiveCampResultPopui.ts'),
    ActiveCampRecordPopui: () => import('./ActiveCampRecordPopui.ts'),
  },
  tabs: {
    [CAMP_FRAME]: [
      {
        id: 'ActiveCampView',
        label: 'camp_posters',
        view: () => import('./ActiveCampView.ts'),
        dot: { rule: checkActiveCall, events: CAMP_EVENTS },
      },
      {
        id: 'ActiveHelpView',
        label: 'camp_help',
        view: () => import('./ActiveHelpView.ts'),
        dot: { rule: checkActiveHelpRedPoint, events: CAMP_EVENTS },
      },
      { id: 'ActiveCampRankView', label: 'camp_hunters', view: () => import('./ActiveCampRankView.ts') },
      {
        id: 'ActiveCampShopView',
        label: 'camp_shop',
        view: () => import('./ActiveCampShopView.ts'),
        dot: { rule: checkActiveBuyRedPoint, events: CAMP_EVENTS },
      },
    ],
  },
  entries: [
    {
      bar: 'top',
      type: 'active_camp',
      label: 'camp_entry',
      open: () => App.ui.openMain(CAMP_FRAME),
      activity: activeBoss,
      // The button follows the same check as the frame. That check depends on the chapter, which
      // is why `CHAPTER_CHANGE` joins the events below.
      show: () => isFrameOpen(CAMP_FRAME),
      dot: anyRed('checkActiveHelpRedPoint', 'checkActiveBuyRedPoint', 'checkActiveCall'),
      events: [...CAMP_EVENTS, GEvent.CHAPTER_CHANGE],
    },
  ],
  maps: {
    [CAMP_MAP]: {
      server: true,
      observer: () => import('./MapActiveObiter.ts'),
      exitText: 'exit_try',
      bars: ['MainToolBar', 'BottomToolsBar'],
      dungeon: { list: 'team', revival: () => ({ waiting: 'pboss27' }) },
    },
  },
  rules: { checkActiveBuyRedPoint, checkActiveCall, checkActiveHelpRedPoint },
});
