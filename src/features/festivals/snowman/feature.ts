/*
 * Ties the snow man and the feast of lights into the client: their activities, frames, tabs, red
 * dots and buttons on the top bar. The records in `App.funny` are the shared state, and nothing
 * here changes them; the functions only ask whether something waits for the player. The same check
 * usually serves a tab, a named rule and a button, so that all three agree. Checks are handed over
 * as functions and asked again when one of the listed events arrives. Importing `parts.ts` for its
 * effect alone registers the item classes that the skins name.
 */
import type { Activity } from '#activities/Activity';
import { gatesOf, priceOf } from '#activities/bags';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { amountsOf, enough } from '#core/goods/enough';
import { HELD_EVENTS } from '#core/goods/held';
import { purseField } from '#core/goods/money';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { isSold } from '#platform/game/isSold';
import { anyRed } from '#redpoint/anyRed';
import * as rows from './activities.ts';
import { BOXES, thresholdOf } from './boxes.ts';
import { isExchangeable } from './recycling.ts';
import './parts.ts';

/**
 * The held goods belong here because several dots compare prices with what the player owns: a
 * snowball picked up may light one without any change of a record. The candle button adds the task
 * event, since its rule reads tasks as well.
 */
const events = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, ...HELD_EVENTS];

/** The record of a kind while one can take part. */
const running = (row: Activity): FunnyVo | undefined =>
  App.funny.running(row).find(({ isProcessing }) => isProcessing);

/** A bag of a group buy is open, and costs only what there is for it. Nobody is called to spend money. */
const canBuyTogether = (row: Activity): boolean =>
  !!running(row)?.bagList.some((bag) => {
    // Bags without a price, or with one that is not in goods, never call the player. Of a price in
    // several goods, a single one kept in the purse rules the bag out; the search then goes on
    // with the next bag.
    const price = priceOf(bag);
    if (!price || !('goods' in price) || amountsOf(price.goods).some(({ tid }) => purseField(tid)))
      return false;
    // The gates are asked by `test()` directly and not through `passes`, as this runs for a dot
    // and not for a press. Being open is not enough: the goods for the price must be there too.
    return !bag.isExhausted && gatesOf(bag).every(({ test }) => test()) && enough(price.goods);
  });

/**
 * With `showTip` the question goes through `passes` with the text `s4`; without it, only the bare
 * answer is given. A missing record counts as closed either way.
 */
const isOn = (record: FunnyVo | null, showTip = true): boolean => {
  const isOpen = () => !!record?.isExist && !record.isExpired;
  return showTip ? passes(gate(isOpen, 's4')) : isOpen();
};

/**
 * Boxes count from 1, bags from 0, hence `index - 1`. With a full amount `p1` of 1000, box 3 asks
 * for 300: at a `p2` of 299 it stays shut, at 300 it waits until its bag is `DONE`.
 */
function checkSnowRewardBox(index: number): boolean {
  const { p1, p2, bagList = [] } = App.funny.snowmanVo ?? {};
  // Without a record both sides are 0 and the threshold counts as reached. What keeps the answer
  // at false is the empty bag list in the next line.
  const isReached = thresholdOf(Number(p1) || 0, index) <= (Number(p2) || 0);
  return isReached && !!bagList[index - 1] && bagList[index - 1].status !== BagStatus.DONE;
}

/** A box waits, or there is snow to throw. */
function checkSnowmanActive(): boolean {
  const { snowmanVo } = App.funny;
  if (!snowmanVo?.isExist) return false;
  // The ten boxes take the places 0 to 9, and the bag behind them, at place 10, is the throw. Its
  // condition goods are the snow that it costs.
  const ball = snowmanVo.bagList[BOXES];
  // Throwing needs a record that is still processing. The boxes are asked about without that, so
  // one that was reached still calls while the record exists.
  const isArmed = snowmanVo.isProcessing && !!ball && enough(ball.getConditionGoods());
  return isArmed || snowmanVo.bagList.slice(0, BOXES).some((_, place) => checkSnowRewardBox(place + 1));
}

/** A present waits for the points that there are, or a task to be handed in. */
function checkHolidayRed(): boolean {
  // Points come first: with 20 of them, an open bag that asks for 20 lights the dot and one that
  // asks for 30 does not. Finished tasks matter only while a bag is left to be opened, for their
  // points would bring nothing more.
  const { holidayVo, holidayVNum } = App.funny;
  if (!holidayVo?.isExist || !holidayVo.bagList.length) return false;
  const open = holidayVo.bagList.filter(({ status }) => status !== BagStatus.DONE);
  if (open.some(({ totalFinish }) => totalFinish <= holidayVNum)) return true;
  return open.length > 0 && App.task.holidayTaskList.some((task) => task.taskOver && !task.isComp);
}

/**
 * Returns a function, so that the record is looked up when the dot is asked for and not once while
 * the module loads.
 */
const lit = (row: Activity) => () => App.funny.isLit(row);

/**
 * The type of the activity tells the frame which of its tabs to show.
 */
const openHoliday = (type: number) => () => App.ui.openMain('HolidayFrame', type);

/** A record may ask for another look of its button. */
const variantOf = (type: string, row: Activity) => () => {
  // Takes the first record even if it is not processing, unlike the checks above. A `p5` of 2
  // turns the type into `type_2`; an empty or missing one leaves the usual look.
  const { p5 } = App.funny.running(row)[0] ?? {};
  return p5 ? `${type}_${p5}` : type;
};

/**
 * Makes the names known to the compiler, so that `dot: 'checkHolidayRed'` and the names given to
 * `anyRed` are checked. They have to be spelled as under `rules` below, mixed capitals included.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkHolidayGroupBuy(): boolean;
    checkHoliDayRecycle(): boolean;
    checkHoliDayTurnTable(): boolean;
    checkSnowmanRedpoint(): boolean;
    checkHolidayRed(): boolean;
    checkSnowmanActive(): boolean;
    checkSnowmanGift(): boolean;
    checkSnowmanGroupBuy(): boolean;
    checkSnowRewardBox(index: number): boolean;
  }
}

/**
 * Rows that get a dot are copied by the spread, so the objects in `activities.ts` stay as they are
 * and can still be passed to `lit` and `running`.
 */
export default defineFeature({
  activities: [
    ...[rows.snowman, rows.snowmanGift, rows.snowmanGroup, rows.snowmanPlayers, rows.snowmanServers],
    ...[rows.snowmanDirect, rows.snowmanAddUp],
    { ...rows.holidayTasks, dot: checkHolidayRed },
    { ...rows.holidayGroup, dot: () => canBuyTogether(rows.holidayGroup) },
    rows.holidayTurntable,
    { ...rows.holidayRecycle, dot: ({ bagList }) => bagList.some(isExchangeable) },
  ],
  funny: () => ({
    // A getter, because the points change while the game runs: a plain value would freeze them at
    // the moment of setup. Without a record there are 0.
    get holidayVNum() {
      return App.funny.holidayVo?.actData.p1 ?? 0;
    },
    hadGotHolidayturntableArr: [],
    // Filters and numbers in one step: with the bags 1 and 4 done it gives `[1, 4]`. Slot 0 is
    // kept too, since only the empty list drops an entry.
    getholidayTurntableHadGet: () =>
      (App.funny.holiDayTurntable?.bagList ?? []).flatMap(({ status }, slot) =>
        status === BagStatus.DONE ? slot : [],
      ),
    // A prize is known by its slot, so the first entry of what was drawn is already the place on
    // the wheel.
    getholidayTurntableIdxById: ([slot]) => slot,
    checkSnowMan: () => passes(gate(() => !!App.funny.snowmanVo?.isExist, 'public035')),
    checkHoliDayTurntable: (showTip) => isOn(App.funny.holiDayTurntable, showTip),
    checkHoliDayRecycle: (showTip) => isOn(App.funny.holidayRecycleVo, showTip),
  }),
  frames: {
    // Loaded when the frame is first asked for, which keeps its code out of the start of the game.
    [UIConst.SNOW_MAN]: () => import('./SnowManFrame.ts'),
    HolidayFrame: () => import('./HolidayFrame.ts'),
  },
  tabs: {
    [UIConst.SNOW_MAN]: [
      {
        id: 'SnowManView',
        button: 'activeBtn',
        label: 'snowman_active',
        view: () => import('./SnowManView.ts'),
        dot: { rule: checkSnowmanActive, events },
      },
      {
        id: 'SnowManGiftView',
        button: 'giftBtn',
        label: 'snowman_gift',
        view: () => import('./SnowManGiftView.ts'),
        dot: { rule: lit(rows.snowmanGift), events },
      },
      {
        id: 'SnowManGroupBuyView',
        button: 'buyBtn',
        label: 'snowman_group',
        view: () => import('./SnowManGroupBuyView.ts'),
        dot: { rule: () => canBuyTogether(rows.snowmanGroup), events },
      },
      {
        id: 'SnowManRankView',
        button: 'rankBtn',
        label: 'snowman_rank',
        view: () => import('./SnowManRankView.ts'),
      },
      {
        id: 'SnowManHelpView',
        button: 'helpBtn',
        label: 'snowman_help',
        view: () => import('./SnowManHelpView.ts'),
      },
      {
        id: 'SnowDirectView',
        button: 'directBtn',
        label: 'snowman_direct',
        view: () => import('./SnowDirectView.ts'),
        dot: { rule: lit(rows.snowmanDirect), events },
      },
      {
        id: 'AddUpView',
        button: 'addUpBtn',
        label: 'snowman_add_up',
        // It closes a day before the rest.
        gates: () => [{ test: isSold }, { test: () => !!running(rows.snowmanAddUp) }],
        // The view is borrowed from the small packs. Its tab has gates of its own, so it can
        // disappear while the others stay.
        view: () => import('../../packs/small/AddUpView.ts'),
        dot: { rule: lit(rows.snowmanAddUp), events },
      },
    ],
  },
  rules: {
    checkSnowRewardBox,
    checkSnowmanActive,
    checkSnowmanGift: lit(rows.snowmanGift),
    // Uses the same function as the tab, so the tab and the button that sums up the rules cannot
    // disagree.
    checkSnowmanGroupBuy: () => canBuyTogether(rows.snowmanGroup),
    checkSnowmanRedpoint: anyRed(
      ...['checkSnowmanActive' as const, 'checkSnowmanGift' as const, 'checkSnowmanGroupBuy' as const],
      lit(rows.snowmanDirect),
      lit(rows.snowmanAddUp),
    ),
    checkHolidayRed,
    checkHoliDayTurnTable: lit(rows.holidayTurntable),
    checkHolidayGroupBuy: () => canBuyTogether(rows.holidayGroup),
    checkHoliDayRecycle: lit(rows.holidayRecycle),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.SNOWMAN,
      place: 790,
      label: 'snowman_entry',
      icon: variantOf(TopButtonType.SNOWMAN, rows.snowman),
      open: () => SwitchHelps.openFunnyById(rows.snowman.type),
      activity: rows.snowman,
      dot: 'checkSnowmanRedpoint',
      events,
    },
    {
      bar: 'top',
      type: TopButtonType.HOLIDAY_S,
      place: 620,
      label: 'holiday_entry',
      icon: variantOf(TopButtonType.HOLIDAY_S, rows.holidayTasks),
      open: openHoliday(rows.holidayTasks.type),
      activity: rows.holidayTasks,
      dot: 'checkHolidayRed',
      events: [GEvent.TASK_HOLIDAY_UPDATE, ...events],
    },
    {
      bar: 'top',
      type: TopButtonType.HOLIDAYBUY,
      place: 50,
      label: 'holiday_hall_entry',
      open: openHoliday(rows.holidayGroup.type),
      activity: rows.holidayGroup,
      dot: anyRed('checkHolidayGroupBuy', 'checkHoliDayTurnTable', 'checkHoliDayRecycle'),
      litAtFirst: true,
      events,
    },
  ],
});
