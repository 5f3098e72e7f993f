/*
 * Puts the posters into the game: as frames and popups loaded on demand, as a tab of the carnival,
 * and as buttons on the bars. Whether a button or the tab is offered is decided by small functions
 * that read clock, switches and activities when they are called. The events named beside an entry
 * are those on which its answer may change.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { OpenUrlConst } from '#core/tables/OpenUrlConst';
import { TopButtonType } from '#core/tables/TopButtonType';
import { DateUtil } from '#core/text/DateUtil';
import { isSold } from '#platform/game/isSold';
import { FRAME as CARNIVAL } from '../../../festivals/carnival/goals.ts';
import { isDoubleDay } from './gifts.ts';
import { godEnd } from './godEnd.ts';
import { spiritRootEntry } from './spiritRoot.ts';

/**
 * The fallback knows of no activity, which keeps the button for double merits hidden.
 */
const activities = neighbour('funny' as string, {
  getToDayFunnyListVo: (_type: number): FunnyVo | undefined => undefined,
});

const MERITS = 20073;
const WELFARE = 1013;
/** So long a server's players are asked to come again. */
const WELCOME_DAYS = 7;

export default defineFeature({
  frames: {
    ChristmasFrame: () => import('./ChristmasFrame.ts'),
    DoublePosterFrame: () => import('./DoublePosterFrame.ts'),
    LingGenFrame: () => import('./LingGenFrame.ts'),
    MoreWelfareFrame: () => import('./MoreWelfareFrame.ts'),
  },
  popups: {
    HigherUpsBehaviorPopUi: () => import('./HigherUpsBehaviorPopUi.ts'),
    MicroGiftPopUi: () => import('./MicroGiftPopUi.ts'),
  },
  tabs: {
    [CARNIVAL]: [
      {
        id: 'FunnyGodView',
        index: 11,
        button: 'godBtn',
        label: 'poster_god',
        view: () => import('./FunnyGodView.ts'),
        // Open while the end lies ahead; in the very second of the end it is closed. FunnyGodView
        // starts its countdown on the same condition.
        gates: () => [gate(() => godEnd() > App.clock.serverSecond)],
      },
    ],
  },
  entries: [
    spiritRootEntry,
    {
      bar: 'top',
      type: TopButtonType.CHRISTMAS,
      place: 820,
      label: 'poster_winter',
      open: () => App.ui.openMain('ChristmasFrame'),
      // Offered where the platform has a page for these days.
      show: () => !!OpenUrlConst.CHRISTMAS_DAY_URL,
    },
    {
      bar: 'top',
      type: 'double_poster',
      label: 'poster_double',
      open: () => App.ui.openMain('DoublePosterFrame'),
      show: () => {
        // Without an activity the start is 0, which lies far more than seven days back, so
        // isDoubleDay says no. With one, it says yes from six full days after the start until
        // seven are full.
        const { startTime = 0 } = activities.getToDayFunnyListVo(MERITS) ?? {};
        return isSold() && isDoubleDay(startTime, App.clock.serverSecond);
      },
      events: [GEvent.FUNNY_TEMP_UPDATE, GEvent.HIDE_IN_IOS],
    },
    {
      bar: 'top',
      type: TopButtonType.MORE_WELFARE,
      place: 260,
      label: 'poster_welfare',
      open: () => App.ui.openMain('MoreWelfareFrame'),
      // Both have to hold: the switch is on, and the day number is at most 7. Day 7 still counts,
      // day 8 does not.
      show: () => isopen(WELFARE, false) && DateUtil.getDayNumber() <= WELCOME_DAYS,
      events: [GEvent.SWITCH_CHANGE],
    },
  ],
});
