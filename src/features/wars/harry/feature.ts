/*
 * Hooks the war into the game: its service and proxy, the button in the top bar, the tab in the
 * sports window, its popups, its map and the rules for its red dots. The rules read `App.harry`,
 * which the proxy fills, and the listed events say when to ask them again. The chapter decides
 * about most of it, and the button also waits for the gifts and ends after a number of days.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { chapter } from '#core/gates/gates';
import { standing } from '#core/gates/standing';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { calendarWay } from '#core/tasks/calendarWay';
import { gatedWay } from '#core/tasks/TaskHelp';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { anyRed } from '#redpoint/anyRed';
import { SceneType } from '#scene/SceneType';
import { sportsTabs } from '../hub/sportsTabs.ts';
import { HarryManager } from './HarryManager.ts';
import { HarryMsgProxy } from './HarryMsgProxy.ts';
import { DayReward } from './rules.ts';

/**
 * Gives `App.harry` its type. The name has to match the key under `services` below.
 */
declare module '#core/App' {
  interface Services {
    harry: HarryManager;
  }
}

/**
 * The cast widens the literal; without it the type would be `false` and the flag could never be
 * typed as true.
 */
const gifts = neighbour('funny', { hasFirstGiftsLeft: false as boolean });

const isGrown = () => standing.chapter() >= StaticData.HARRY_CH;

/** A war is on, and it would be the player's first one today. */
const checkHarryOpen = () => {
  // A missing `nsecs` becomes 0, and the test for more than 0 keeps that from passing for a start
  // that has already come. `dbval` gets no default, so it stays undefined until the server has
  // told it.
  const { nsecs = 0, dbval } = App.harry.harryVo;
  const isFirst = isGrown() && !!App.playerVo.fid && dbval === DayReward.NONE;
  return isFirst && nsecs > 0 && App.clock.hasCome(nsecs);
};

/**
 * Shared by the button and the tab, so both show the same dot.
 */
const dot = {
  rule: anyRed('checkHarryDayReward', 'checkWorship', 'checkHarryOpen'),
  events: [GEvent.HARRY_INFO_UPDATE, GEvent.HARRY_BOX_RES, GEvent.MARTIALT_INFO],
};

/**
 * The last day itself still counts.
 */
const isContestOpen = () => isGrown() && DateUtil.getDayNumber2() <= StaticData.HARRY3_DAY_NUM;
/** The two gifts of the first minutes come first, and the free one keeps its place. */
const areGiftsAhead = () =>
  !!App.topRightBar.getBtnByType(TopButtonType.FREE_GIFT) || gifts.hasFirstGiftsLeft;

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkHarryOpen(): boolean;
  }
}

export default defineFeature({
  jumps: {
    [calendarWay('harry')]: gatedWay(
      () => [chapter(StaticData.HARRY_CH, 'public065')],
      () => void App.ui.openMain(UIConst.HARRY),
    ),
  },
  entries: [
    {
      bar: 'topRight',
      type: TopButtonType.HARRY2,
      place: 50,
      label: 'harry_entry',
      open: UIConst.HARRY,
      show: () => !areGiftsAhead() && isContestOpen(),
      // With `secs` at 500 the caption is `harry45` up to second 499 and `harry46` from 500 on.
      // The few seconds of grace in `HarryView` are not added here.
      caption: () =>
        Language.getString((App.harry.harryVo.secs ?? 0) > App.clock.serverSecond ? 'harry45' : 'harry46'),
      until: () => App.harry.harryVo.secs ?? 0,
      dot: dot.rule,
      events: dot.events,
    },
  ],
  services: { harry: HarryManager },
  proxies: [HarryMsgProxy],
  frames: {
    // The popups are imported when they are asked for, not along with this module.
    [UIConst.HARRYBOX]: () => import('./popups/HarryBoxFrame.ts'),
    [UIConst.HARRYTOTAL]: () => import('./popups/HarryTotalFrame.ts'),
    [UIConst.HARRY_RESULTS]: () => import('./popups/ResultsHarryFrame.ts'),
  },
  tabs: {
    [UIConst.SPORTS]: [
      {
        ...sportsTabs.harry,
        id: UIConst.HARRY,
        view: () => import('./HarryView.ts'),
        gates: () => [chapter(StaticData.HARRY_CH)],
        dot,
      },
    ],
  },
  maps: {
    [SceneType.SECT_BATTLE]: {
      server: true,
      observer: () => import('./map/MapHarryObiter.ts'),
      bars: ['MainToolBar', 'BottomToolsBar'],
      dungeon: { revival: () => ({ waiting: 'pboss27' }) },
    },
  },
  rules: {
    checkHarryOpen,
    checkHarryDayReward: () => isGrown() && App.harry.harryVo.dbval === DayReward.WAITS,
    // The same two conditions under which `HarryView` sends a worship, so the dot does not call
    // for a bow that would be refused there.
    checkWorship: () => isGrown() && !!App.harry.harryVo.winner.name && !!App.harry.harryVo.an,
  },
});
