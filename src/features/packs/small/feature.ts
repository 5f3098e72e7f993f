/*
 * Contributes the packs of this folder to the game: their activities, the frames that show them,
 * three buttons on the bars and the rules behind the red dots. The rules build on one another,
 * from a single bag to a record to all running records of the two work activities, and the work
 * button names the widest of them as its dot. Frames are imported only when their function is
 * called, whereas the parts are registered as soon as this module loads.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { offers, runs } from '#hud/side/activities';
import { isSold } from '#platform/game/isSold';
import { isWaiting, smallOffers, teamBuy, tenTimes, workFunny, workshop } from './activities.ts';
import { TenTimesBtn } from './TenTimesBtn.ts';
import './parts.ts';

/**
 * A record that does not exist stays dark even if one of its bags waits, and an empty bag list
 * gives false as well.
 */
const isLit = (record: FunnyVo) => record.isExist && record.bagList.some(isWaiting);

/**
 * The arguments are typed as plain objects, so the rules below cast them; nothing checks their
 * shape at run time.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkWorkFunnyPage(activity: object): boolean;
    checkWorkRp(): boolean;
    checkWorkItemRp(bag: object): boolean;
  }
}

export default defineFeature({
  activities: [...smallOffers, teamBuy, tenTimes],
  frames: {
    WorkFunnyFrame: () => import('./WorkFunnyFrame.ts'),
    TeamBuyFrame: () => import('./TeamBuyFrame.ts'),
    TenTimesFrame: () => import('./TenTimesFrame.ts'),
  },
  ways: {
    openTenTimes: () => {
      // Without a record, ?. yields undefined, !! turns that into false, and the frame stays shut.
      if (passes(gate(() => !!App.funny.tenTimesVo?.isExist, 'public035'))) App.ui.openMain('TenTimesFrame');
    },
  },
  /** The banner over what was recharged in the snow. */
  icons: { getSnowRes: () => 'relic/ingots.png' },
  rules: {
    checkWorkItemRp: (bag) => isWaiting(bag as FunnyBagData),
    checkWorkFunnyPage: (record) => isLit(record as FunnyVo),
    // Both activities sit behind one button, so one waiting bag in either is enough. With nothing
    // running the answer is false.
    checkWorkRp: () => [workFunny, workshop].some((row) => App.funny.running(row).some(isLit)),
  },
  entries: [
    {
      bar: 'left',
      type: TopButtonType.TEN_TIMES,
      place: 40,
      label: 'ten_times_entry',
      icon: 'ten_times_left',
      open: () => SwitchHelps.openTenTimes(),
      show: () => runs(offers.tenTimesVo),
      // One of the boxes is free.
      dot: () => App.funny.isLit(tenTimes),
      events: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.HIDE_IN_IOS],
      button: TenTimesBtn,
    },
    {
      bar: 'top',
      type: TopButtonType.WORK_FUNNY,
      place: 960,
      label: 'work_entry',
      open: () => App.ui.openMain('WorkFunnyFrame'),
      // All of them have their days together.
      activity: workFunny,
      show: isSold,
      dot: 'checkWorkRp',
      effect: true,
    },
    {
      bar: 'top',
      type: 'team_buy',
      label: 'team_entry',
      open: () => App.ui.openMain('TeamBuyFrame'),
      activity: teamBuy,
    },
  ],
});
