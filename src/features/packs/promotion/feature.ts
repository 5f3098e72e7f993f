/*
 * Puts the promotions into the game: their activities, their frames and their buttons in the top
 * bar. The four buttons of the seven days come from one builder and differ by key, type and label.
 * What such a button shows is worked out anew at each call from the records that exist at that
 * moment, so icon, dot and end agree with each other. Thanks and payback hang on an activity
 * instead.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import type { TextKey } from '#core/text/TextTable';
import { isSold } from '#platform/game/isSold';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import {
  ceremony,
  dueSteps,
  getSevenDayVo,
  incentive,
  rebate,
  SevenDayKey,
  sevenDayLadder,
  sevenDays,
  useRebate,
  voucherCounter,
} from './activities.ts';
import './parts.ts';

const events = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE];

/**
 * The fallback knows of no activities. With an empty list a button of the seven days is hidden,
 * has no dot, and ends at 0.
 */
const activities = neighbour('funny' as string, { getSevenDayVo: (_key: number): readonly FunnyVo[] => [] });
const running = (key: SevenDayKey) => activities.getSevenDayVo(key).filter(({ isExist }) => isExist);

/** Each of the seven days has a way of its own. They take turns. */
const sevenDayEntry = (key: SevenDayKey, type: string, label: TextKey) => ({
  bar: 'top' as const,
  type,
  family: 'realm' as const,
  label,
  // An empty backicon counts as none too, hence || and not ??: the type then serves as the icon.
  icon: () => running(key)[0]?.backicon || type,
  events,
  open: () => App.ui.openMain('SevenDaysImmFrame', key),
  show: () => running(key).length > 0,
  // One record with a step due is enough, even if it is not the first, which gives icon and end.
  dot: () => running(key).some((record) => RedPointUtils.checkSevenDaysImmRed(record)),
  until: () => running(key)[0]?.endTime ?? 0,
});

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkSevenDaysImmRed(activity: object): boolean;
  }
}

export default defineFeature({
  activities: [sevenDays, sevenDayLadder, incentive, rebate, useRebate, voucherCounter, ceremony],
  funny: () => ({ getSevenDayVo, useRebateInfo: { _count: 0, _status: 0 } }),
  frames: {
    // Each frame's code is loaded when its function is first called, not together with this
    // feature.
    SevenDaysImmFrame: () => import('./SevenDaysImmFrame.ts'),
    IncentiveFrame: () => import('./IncentiveFrame.ts'),
    RebateFrame: () => import('./RebateFrame.ts'),
  },
  rules: { checkSevenDaysImmRed: (record) => dueSteps(record as FunnyVo).length > 0 },
  entries: [
    {
      ...sevenDayEntry(SevenDayKey.CHAPTER, TopButtonType.SEVEN_DAYS_CHAPTER, 'seven_chapter_entry'),
      place: 1140,
    },
    sevenDayEntry(SevenDayKey.LEVEL, 'seven_days_lv', 'seven_level_entry'),
    sevenDayEntry(SevenDayKey.BOSSES, 'seven_days_cam', 'seven_boss_entry'),
    sevenDayEntry(SevenDayKey.ALL, 'seven_days', 'seven_all_entry'),
    {
      bar: 'top',
      type: TopButtonType.INCENTIVE,
      place: 1020,
      label: 'incentive_entry',
      activity: incentive,
      open: () => App.ui.openMain('IncentiveFrame'),
    },
    {
      bar: 'top',
      type: TopButtonType.REBATE,
      place: 120,
      label: 'rebates_entry',
      activity: rebate,
      open: () => App.ui.openMain('RebateFrame'),
      show: isSold,
      events: [GEvent.HIDE_IN_IOS],
    },
  ],
});
