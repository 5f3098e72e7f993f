/*
 * Checks the calendar in a started game, with the clock moved to the hour each case needs. The
 * first group covers the states of entries, the cards and the week, using the real table apart
 * from a few entries made up for the rules of day and condition. The second group swaps the table
 * for a handful of entries and watches what the heartbeat makes of them: alerts, bubbles and the
 * lit button. Both start a new game before each test.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { type CalendarEntry, StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { hourOfDay } from '#core/text/hours';
import { dayStart } from '#core/time/dayStart';
import { RightToolsBar } from '#hud/side/RightToolsBar';
import { startGame, type TestGame } from '#test/startGame';
import type { CalendarFrame } from './CalendarFrame.ts';
import type { CalendarWeekView } from './CalendarWeekView.ts';
import type { CopyCalendarRenderer } from './CopyCalendarRenderer.ts';
import type { CopyCalendarView } from './CopyCalendarView.ts';
import { weekRows } from './weekRows.ts';

const FRAME = 'CalendarFrame';
const HOUR = 3600;
/**
 * The opening of entry 6_2, at second 64800 of the day.
 */
const PALACE = 18 * HOUR;

let game: TestGame;

/** Moves the server's clock to a second of today, or of the day after. */
async function at(second: number): Promise<void> {
  // Time only moves forward. From 23:10 to second 600 the difference is 600 - 83400 = -82800, and
  // a day more makes it 3600, an hour ahead. The second that passes at the end gives the heartbeat
  // its turn.
  const { clock } = App;
  const left = second - clock.todaySecond;
  clock.serverTime += 1000 * (left < 0 ? left + 24 * HOUR : left);
  await game.advance(1000);
}

/**
 * Unless fields say otherwise, the entry runs all day on every weekday and its con asks for
 * nothing.
 */
const entry = (fields: Partial<CalendarEntry>): CalendarEntry => ({
  openTime: 0,
  endTime: 24 * HOUR,
  openDay: 0,
  week: [],
  con: {},
  bubbleTxt: '',
  jump: 0,
  awardDesc: '',
  timeDesc: '',
  ...fields,
});

describe('the calendar', () => {
  beforeEach(async () => {
    game = await startGame({ startAs: { day: 40, chapter: 20 } });
  });

  it('has something open, something ahead, something over and something locked at any hour', async () => {
    const { calendar } = App;
    for (let hour = 0; hour < 24; hour++) {
      await at(hour * HOUR + 600);
      const states = calendar.today.map(([, entry]) =>
        calendar.getCanDesc(entry) ? 'locked' : calendar.timeCom(entry),
      );
      // The set drops repeats but keeps the order of first appearance, so this also checks how
      // today is sorted: open (1), ahead (0), locked, over (2).
      expect([hour, [...new Set(states)]]).toEqual([hour, [1, 0, 'locked', 2]]);
    }
  });

  it('knows whose day it is, and what a player lacks', () => {
    const { calendar } = App;
    const today = App.player.week;
    // The second and third name tomorrow's weekday, where 7 wraps round to 1. The third runs today
    // all the same, because its openDay is the server day the game was started on.
    const days = [{ week: [today] }, { week: [(today % 7) + 1] }, { week: [(today % 7) + 1], openDay: 40 }];
    expect(days.map((fields) => calendar.dayCon(entry(fields)))).toEqual([true, false, true]);
    // The player is at chapter 20 on day 40, so the first needs are just met. The third lacks
    // both, and getCanDesc gives the last refusal. Kind 9 has no condition and is passed over.
    const needs: CalendarEntry['con'][] = [{ 1: 20, 2: 40 }, { 1: 21 }, { 1: 21, 2: 41 }, { 9: 99 }];
    const refusals = needs.map((con) => calendar.getCanDesc(entry({ con })));
    expect(refusals).toEqual(['', 'Reach chapter 21 to unlock', 'Opens on server day 41', '']);
  });

  it('follows the clock on each card, and leads to what is open', async () => {
    await at(PALACE - 10);
    const frame = await game.open<CalendarFrame>(FRAME);
    await game.advance(100);
    const { cardList } = frame.currView as CopyCalendarView;
    const card = (cardList.children as unknown as CopyCalendarRenderer[]).find(
      ({ data }) => data?.index === '6_2',
    )!;
    // Reads the card anew at each call, so the same card can be compared before and after the
    // hour.
    const shown = () => [card.goBtn.visible, card.conditionLab.text, card.endImg.visible];
    expect(shown()).toEqual([false, 'Not open right now', false]);
    await at(PALACE);
    expect(shown()).toEqual([true, '', false]);
    game.tap(card.goBtn);
    await game.until(() => App.ui.getUIById(UIConst.BOSS), 'the palace');
  });

  it('names each war at the hour at which the server opens it, and what the way there asks for', async () => {
    const { calendar } = game.world.game;
    const windows = {
      harry_2: 'harry_13',
      fairyland_2: 'fairyland_2',
      devils_1: 'devil_1',
      ship_1: 'battleship_1',
    };
    const entries = StaticData.DAY_CALENDAR;
    for (const [key, name] of Object.entries({ ...windows, hunt_1: 'family_hunt', parade_4: 'parade_4' })) {
      const { start, end } = calendar.run(name);
      const { openTime, endTime } = entries[key];
      // The server's times are absolute. Taking off the start of the day in which the run begins
      // gives seconds of the day, as the table has them.
      expect([key, openTime, endTime]).toEqual([key, start - dayStart(start), end - dayStart(start)]);
    }
    const refusals = ['harry_1', 'couples_1'].map((key) => App.calendar.getCanDesc(entries[key]));
    expect(refusals).toEqual(['Reach chapter 22 to unlock', 'Reach god-script level 5 first']);
    // Raising the chapter alone clears the refusal, so harry_1 asks for nothing else that this
    // player lacks.
    App.playerVo.chapter = 22;
    expect(App.calendar.getCanDesc(entries.harry_1)).toBe('');
  });

  it('closes after the last second', async () => {
    await at(PALACE + HOUR - 1);
    const palace = StaticData.DAY_CALENDAR['6_2'];
    // The end is inclusive: at endTime itself the entry is still open (1), and one second later it
    // is over (2).
    expect([App.clock.todaySecond, App.calendar.timeCom(palace)]).toEqual([palace.endTime, 1]);
    await game.advance(1000);
    expect(App.calendar.timeCom(palace)).toBe(2);
  });

  it('shows the week with a row for each hour, today in view', async () => {
    const { currView } = await game.open<CalendarFrame>(FRAME, 1);
    const { timeList, dayList } = currView as CalendarWeekView;
    const rows = weekRows();
    // The hours have one entry more than there are rows, the blank one beside the day names.
    expect([timeList.dataProvider?.length, dayList.dataProvider?.length]).toEqual([rows.length + 1, 7]);
    const entries = Object.values(StaticData.DAY_CALENDAR);
    const hours = entries.map(({ openTime }) => hourOfDay(openTime));
    // Dropping the blanks takes away the heading and the repeated hours, so each hour is left
    // once, in ascending order.
    expect(timeList.dataProvider?.source.filter(Boolean)).toEqual([...new Set(hours)].sort());
    const shown = rows.flatMap(({ names }) => Object.values(names).filter(Boolean));
    // An entry with two weekdays is expected twice, one without weekdays seven times. Both sides
    // are sorted, as only the names and how often they occur matter here.
    const all = entries.flatMap(({ name = '', week }) => Array(week.length || 7).fill(name));
    expect(shown.sort()).toEqual(all.sort());
  });
});

describe('its announcements', () => {
  const first = entry({ bubbleTxt: 'First', jump: 1 });
  const second = entry({ bubbleTxt: 'Second', jump: 2 });
  const silent = entry({ jump: 3 });

  // The calendar reads the table afresh on each look, so the new entries count from the next
  // heartbeat on.
  function run(entries: Record<string, CalendarEntry>): void {
    StaticData.DAY_CALENDAR = entries;
  }

  beforeEach(async () => {
    game = await startGame({ startAs: { chapter: 20 } });
    App.scene.watched = false;
    App.scene.enterWorld();
    await game.until(() => RightToolsBar.instance.stage, 'the bars');
    // A lesson would come first, and so would a fight.
    vi.spyOn(App.guide, 'isPointing', 'get').mockReturnValue(false);
    vi.spyOn(App.scene, 'isFighting', 'get').mockReturnValue(false);
    await game.advance(100);
  });

  it('come one at a time, and each once', async () => {
    run({ '1_1': first, '1_2': second });
    const popups = vi.spyOn(App.ui, 'popupByName');
    await game.advance(3000);
    // Both entries run, but after three seconds only the first has an alert. The second has to
    // wait until that one is gone.
    expect(popups.mock.calls).toEqual([[null, 'FunnyAlertPopUi', '1_1', 1]]);
    GObj.disposeObject(await popups.mock.results[0].value);
    await game.advance(1000);
    expect(popups.mock.lastCall).toEqual([null, 'FunnyAlertPopUi', '1_2', 2]);
    GObj.disposeObject(await popups.mock.results[1].value);
    await game.advance(3000);
    // Both entries are still running, yet three more seconds bring no third alert.
    expect(popups).toHaveBeenCalledTimes(2);
  });

  it('leave with what they tell of, and make room for what begins next', async () => {
    // The first is open up to and including PALACE and the second from a second later, so they
    // never run together.
    run({ '1_1': entry({ endTime: PALACE }), '1_2': entry({ openTime: PALACE + 1 }) });
    const popups = vi.spyOn(App.ui, 'popupByName');
    const { clock } = game.world.game;
    // Moves to five seconds before PALACE. At 20:00 the difference is -7200 seconds, which the
    // added day and the remainder turn into 79200, the next evening. The ten seconds that follow
    // then take in both the end and the beginning.
    game.world.game.moveBy(
      ((clock.today() + PALACE - clock.second() + 24 * HOUR) % (24 * HOUR)) * 1000 - 5000,
    );
    await game.advance(10_000);
    // Other windows may open through the same method, so only the alerts are counted.
    const alerts = popups.mock.calls.filter(([, name]) => name === 'FunnyAlertPopUi');
    expect(alerts.map(([, , key]) => key)).toEqual(['1_1', '1_2']);
  });

  it('wait until the player has closed what is open', async () => {
    await game.open(FRAME);
    run({ '1_1': first });
    await game.advance(2000);
    expect(App.calendar.isShow).toBe(false);
    App.ui.closeAll();
    await game.advance(1000);
    expect(App.calendar.isShow).toBe(true);
  });

  it('are repeated each second where no alert may tell of them, and end with a tap on the bubble', async () => {
    run({ '9_1': silent, '7_1': first, '6_1': second });
    const bar = RightToolsBar.instance;
    const told = vi.spyOn(bar, 'showCalensarTip');
    await game.advance(1000);
    // Twice in a second is once.
    DispatcherManager.dispatch(KsEvent.HEARTBEAT);
    await game.advance(1000);
    // Three entries in two seconds make six calls. The extra heartbeat adds none, because the
    // handler returns while serverSecond is unchanged.
    expect(told.mock.calls.map(([, key]) => key)).toEqual(['9_1', '7_1', '6_1', '9_1', '7_1', '6_1']);
    // 9_1 is told first but has no text, so the bubble shows that of 7_1.
    expect([App.calendar.isShow, bar.copyTipLable.text]).toEqual([false, 'First']);
    game.tap(bar.copyTipGroup);
    await game.advance(1000);
    // The tap silenced 7_1 alone, so the next in turn takes its place.
    expect(bar.copyTipLable.text).toBe('Second');
    run({});
    await game.advance(1000);
    expect(App.calendar.isHadFunnyOpen).toBe(false);
  });

  it('light the button of the calendar until the player has looked', async () => {
    const heard = vi.fn();
    DispatcherManager.addListener(GEvent.CALENDAR_SHOW, heard);
    const button = RightToolsBar.instance.getBtnByType('calendar')!;
    // Also what the player can't join yet is on.
    run({ '9_1': entry({ con: { 1: 99 } }) });
    await game.advance(2000);
    // The event comes once a second while something runs, whether or not the player may join,
    // hence two in two seconds.
    expect([heard.mock.calls.length, button.isBtnMc]).toEqual([2, true]);
    game.tap(button);
    await game.advance(1000);
    // The tap notes the running keys as known. 9_1 still runs and the event comes again in the
    // next second, but the button stays dark.
    expect([!!App.ui.getUIById(FRAME), button.isBtnMc]).toEqual([true, false]);
  });
});
