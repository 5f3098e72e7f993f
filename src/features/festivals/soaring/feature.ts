/*
 * Registers the races with the rest of the game: activities, lookups on `App.funny`, frames, tabs
 * and red dot rules. Views and frames are imported by functions, so their code loads only when
 * these are called. The rules work from the live records through `stageOf`, so no dot has a state
 * of its own to keep up to date.
 */
import type { Activity } from '#activities/Activity';
import { priceOf } from '#activities/bags';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { enough } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { TabRow } from '#widgets/base/tabs';
import * as rows from './activities.ts';
import { entries } from './entries.ts';
import { cloudRace, isStageDue, presentRace, secondRace } from './races.ts';

const events = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE];

/** Something there can be bought now. */
const sellsTo = (row: Activity) => (): boolean =>
  App.funny.running(row).some(
    ({ isProcessing, bagList }) =>
      isProcessing &&
      bagList.some((bag) => {
        // A bag lights the dot only if it isn't exhausted, has a price in goods, and the player
        // has enough of them. A missing price doesn't count as free.
        const price = priceOf(bag);
        return !bag.isExhausted && !!price && 'goods' in price && enough(price.goods);
      }),
  );

/** The race that is on: the great one, or that of the day. */
const race = (id: string): TabRow => ({
  id,
  index: 0,
  label: 'soaring_race',
  view: () => import('./SoaringRankView.ts'),
  // Either race opens the tab, matching the choice that `presentRace` makes.
  gates: () => [gate(() => App.funny.hasSoaringGift || !!App.funny.newFeiSheng?.isExist)],
  dot: { rule: isRaceDue, events },
});

/**
 * `race` reads this constant when it is called, so it has to be initialised before `defineFeature`
 * below builds the tabs.
 */
const isRaceDue = (): boolean => isStageDue(presentRace());

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkSoaringRew(): boolean;
    checkSoaringTwoDiscount(): boolean;
    checkSoaringTwoPack(): boolean;
  }
}

export default defineFeature({
  entries,
  activities: [
    ...[rows.soaring, rows.weekdaySoaring, rows.weekdayStages],
    { ...rows.soaringTwo, dot: () => isStageDue(secondRace) },
    ...[rows.soaringTwoStages, rows.soaringTwoShop, rows.soaringTwoOffers],
  ],
  funny: () => ({
    // A getter, so each read searches the records anew; a plain value would freeze the answer at
    // the time of setup.
    get hasSoaringGift() {
      return !!App.funny.findCurrSoaringFunny();
    },
    findCurrSoaringFunny: () => App.funny.soaringGift.find(({ isExist }) => isExist),
    findCurrFunny: () => {
      // A record that is there but doesn't exist in the sense of `isExist` gives 0, as does a `p1`
      // that is no number.
      const record = presentRace().record();
      return record?.isExist ? Number(record.p1) || 0 : 0;
    },
    // `p1` is the last place a bag covers, and the first fit wins, so the bags have to stand in
    // rising order. With limits 1, 3 and 10, place 7 gets the third bag and place 11 gets
    // undefined.
    getSoaringTwoData: (place) =>
      App.funny.soaringTwoVo?.bagList.find(({ conditionList: [first] }) => (first?.p1 ?? 0) >= place),
  }),
  frames: {
    [UIConst.SOARING]: () => import('./SoaringFrame.ts'),
    [UIConst.SOARINGTWO]: () => import('./SoaringTwoFrame.ts'),
  },
  tabs: {
    [UIConst.SOARING]: [
      race('SoaringRankView'),
      {
        id: 'SoaringHeaven',
        index: 1,
        label: 'exchange_heaven',
        opens: () => App.ui.openObiterClose('SoaringPackView', UIConst.SOARING),
        gates: () => [gate(RedPointUtils.extremeDataIsOpen)],
        dot: { rule: () => RedPointUtils.extremeDataRedPoint(), events: [GEvent.SHOP_VIP, ...events] },
      },
    ],
    [UIConst.PACKS]: [race('PacksSoaring')],
  },
  rules: {
    checkSoaringRew: () => App.funny.hasSoaringGift && isStageDue(cloudRace),
    // Race and rewards are separate records, so a reached reward alone doesn't light the dot once
    // the race itself is gone.
    checkSoaringTwoRew: () => !!App.funny.soaringTwoVo?.isExist && isStageDue(secondRace),
    checkSoaringTwoPack: sellsTo(rows.soaringTwoShop),
    checkSoaringTwoDiscount: sellsTo(rows.soaringTwoOffers),
  },
});
