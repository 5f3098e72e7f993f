/*
 * Checks how messages of the server become the records in App.funny, and which events tell of it.
 * Each test starts a fresh game with four made-up kinds of activity, one for each way of filing: a
 * single slot, a list, a table by key, and lists by key. Messages go in through game.receive, and
 * results are read from App.funny or from listeners. Listeners have to be added before the message
 * whose events they count.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { contributions, defineFeature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import type { Activity } from './Activity.ts';
import type { FunnyVo } from './FunnyVo.ts';

const { funnyTemp, funnyUserUpdate, oneTwelfth, freeGiftInfo, goldBeanCode } = Incoming.FunnyMsgProxy;

/**
 * Types only: the rows below may name just fields that FunnyRecords knows, so the made-up ones are
 * added to it.
 */
declare module './FunnyManager.ts' {
  interface FunnyRecords {
    testVo: FunnyVo | null;
    testList: FunnyVo[];
    testTable: Record<number, FunnyVo | undefined>;
    testLists: Record<number, FunnyVo[] | undefined>;
  }
}

const single: Activity = { type: 90001, slot: 'testVo' };
/**
 * Shares its type with the next row. Having no group, it takes what that one doesn't: a record
 * with p3 of 1 lands here, one with p3 of '7' goes to the table.
 */
const listed: Activity = {
  type: 90002,
  list: 'testList',
  // Leaves a mark in the record, by which a test sees that settling has run.
  settle: ({ actData }) => {
    actData.p4 = 'set';
  },
};
const grouped: Activity = { type: 90002, group: 7, table: 'testTable', key: ({ p1 }) => Number(p1) };
/**
 * Two records with the same key are kept side by side here, where a table has one place for each
 * key.
 */
const several: Activity = { type: 90003, lists: 'testLists', key: ({ p1 }) => Number(p1) };
const kinds = defineFeature({ activities: [single, listed, grouped, several] });

let game: TestGame;
beforeEach(async () => {
  game = await startGame({ feature: kinds });
});

const heard = (name: string) => {
  const ear = vi.fn();
  DispatcherManager.addListener(name, ear);
  return ear;
};
/**
 * Index 0 begins a new delivery and drops what was listed before; a higher index adds to it.
 */
const deliver = (index: number, ...allAct: object[]) => game.receive(funnyTemp, { index, allAct });

it('has a number of its own for each kind', () => {
  // A group may be missing, one number or several. Wrapping and flattening turns each case into a
  // list, so a row with two groups gives two entries.
  const numbers = contributions('activities').flatMap(({ type, group }) =>
    [group].flat().map((one) => `${type} ${one ?? ''}`),
  );
  // Keeps just the repeats, whose first place lies before their own, so that a failure names the
  // numbers that clash.
  expect(numbers.filter((number, index) => numbers.indexOf(number) < index)).toEqual([]);
});

describe('a delivery', () => {
  it('files records by their rows, and keeps what stands alone', async () => {
    const changed = heard(GEvent.FUNNY_TEMP_UPDATE);
    deliver(0, { id: 1, type: 90001 }, { id: 2, type: 90002, p3: 1 });
    deliver(1, { id: 3, type: 90002, p3: '7', p1: '12' }, { id: 2, type: 90002, p3: 1, describe: 'again' });
    deliver(1, { id: 4, type: 90003, p1: 5 }, { id: 5, type: 90003, p1: 5 });
    // Three deliveries in a row are told of by one event, which comes with a delay.
    await game.advance(400);
    expect(changed).toHaveBeenCalledTimes(1);
    const { funny } = App;
    // Id 2 came twice and is still one entry, with the later text.
    expect([funny.testVo?.id, funny.testList.map(({ describe }) => describe)]).toEqual([1, ['again']]);
    expect([funny.testTable[12]?.id, funny.testLists[5]?.map(({ id }) => id)]).toEqual([3, [4, 5]]);
    expect(funny.testList[0].actData.p4).toBe('set');

    // An empty first part clears the lists and the table, and record 1 can't be found by its id
    // any more. Its slot still holds it, and the player's hooks stay as well.
    funny.hookInfo[8] = 1;
    deliver(0);
    expect([funny.allList, funny.testList, funny.testTable]).toEqual([[], [], {}]);
    expect([funny.findFunnyVoById(1), funny.testVo?.id, funny.getHook(8)]).toEqual([undefined, 1, true]);
  });

  it('brings known records up to date, since popups may have been opened with them', () => {
    deliver(0, { id: 1, type: 90001, p1: 1, bagList: [{ id: 10, haveGet: 1, p4: 7 }] });
    const record = App.funny.findFunnyVoById(1);
    const bag = record?.bagList[0];
    // What the second delivery leaves out goes back to its default instead of keeping its old
    // value: haveGet from 1 to 0, p4 from 7 to undefined. Progress messages work the other way and
    // touch only what they name.
    deliver(0, { id: 1, type: 90001, p1: 2, bagList: [{ id: 11 }, { id: 10, totalGet: 3 }] });
    expect([App.funny.findFunnyVoById(1) === record, record?.p1]).toEqual([true, 2]);
    // So may their rows.
    expect(record?.bagList.indexOf(bag!)).toBe(1);
    expect([bag?.haveGet, bag?.totalGet, bag?.p4]).toEqual([0, 3, undefined]);
  });

  it('sets the clock, unless it brings no activities', () => {
    const before = App.clock.serverSecond;
    // Without allAct the seconds are ignored; an empty list is enough for them to count.
    game.receive(funnyTemp, { secs: before + 500 });
    expect(App.clock.serverSecond).toBe(before);
    game.receive(funnyTemp, { secs: before + 500, allAct: [] });
    expect(App.clock.serverSecond).toBe(before + 500);
  });

  it('is ignored where activities are hidden', () => {
    game.receive(80, { 6012: { grade: 0, start: 0, end: 0 } });
    deliver(0, { id: 1, type: 90001 });
    expect(App.funny.allList).toEqual([]);
  });
});

it('takes progress field by field, and names what changed', async () => {
  const bagList = [{ id: 10, haveGet: 1, totalGet: 3 }, { id: 11 }];
  const record = await runActivity(game, single, { id: 9, actData: { p1: 4, p2: 1 }, bagList });
  const changed = heard(GEvent.FUNNY_USER_UPDATE);
  // Keys are ids, of activities outside and of bags inside. Here p2 and bag 10 aren't named and
  // stay as they are. Nobody knows 404, which does no harm and is still named in the event.
  game.receive(funnyUserUpdate, { 9: { actData: { p1: 5 }, bags: { 11: { status: 1 } } }, 404: { p1: 3 } });
  expect(record.actData).toEqual({ p1: 5, p2: 1 });
  expect(record.bagList.map(({ haveGet, status }) => [haveGet, status])).toEqual([
    [1, 0],
    [0, 1],
  ]);
  // The listener was called once, with one argument, the list of ids; hence the three brackets.
  expect([record.hasReceiveBag, changed.mock.calls]).toEqual([true, [[[9, 404]]]]);
  // The player does not want to hear of this one.
  game.receive(Incoming.FunnyMsgProxy.hookInfo, { 11: 1 });
  expect(record.hasReceiveBag).toBe(false);
});

it('goes from running to ended to gone', async () => {
  const record = await runActivity(game, single, { endTime: App.clock.serverSecond + 10 });
  const state = () => [record.isExist, record.isExpired];
  // Replaces the clock for one reading. It is restored each time, so that the next second starts
  // from the real getter.
  const at = (second: number) => vi.spyOn(App.clock, 'serverSecond', 'get').mockReturnValue(second);
  // Both ends are inclusive: the activity still runs in the second endTime and is still on show in
  // the second showEnd. One second later each state flips.
  const states = [record.endTime, record.endTime + 1, record.showEnd, record.showEnd + 1].map((second) => {
    const clock = at(second);
    const now = state();
    clock.mockRestore();
    return now;
  });
  expect(states).toEqual([
    [true, false],
    [true, true],
    [true, true],
    [false, true],
  ]);
});

it('finds the activity of today among those that take turns', () => {
  const today = App.clock.midnightTime;
  // The entries have no more than an id and two times, in seconds from midnightTime.
  const day = (id: number, from: number, to: number) =>
    Object.assign(Object.create(null), { id, startTime: today + from, endTime: today + to }) as FunnyVo;
  const entries = [day(1, -9, -1), day(2, -9, 0), day(3, 0, 99)];
  Object.assign(App.funny, { dragonList: entries });
  // The second of midnight belongs to entry 2, which ends on it, and to entry 3, which starts on
  // it; the earlier one in the list is found. Entry 1 ended a second before.
  expect(App.funny.getToDayFunnyListVo(20086)?.id).toBe(2);
  // Other types get nothing from dragonList, even while an entry there fits the day.
  expect([App.funny.getToDayFunnyListVo(20088), App.funny.getToDayFunnyListVo(1)]).toEqual([
    undefined,
    undefined,
  ]);
});

describe('single messages', () => {
  it('fill the wheel for every twelfth recharge', () => {
    // The count '4' becomes a number, and the key that isn't a number is dropped. Totals that the
    // message leaves out become 0, while an Award of 0 becomes -1.
    game.receive(oneTwelfth, { CanGetAward: 2, Award: 0, ChangeMap: { 301: '4', odd: 1 } });
    expect(App.funny.oneTwelfthData).toEqual({
      canGetAward: 2,
      totalMoney: 0,
      count: 0,
      award: -1,
      eachMoney: 100,
      packageIDList: { 301: 4 },
    });
  });

  it('time the free gift by the minutes online', () => {
    game.receive(freeGiftInfo, { onlineTime: 600 });
    expect(App.funny.freeGiftInfo.firstTime).toBe(App.clock.serverSecond);
  });

  // Each case is a message, the event it has to cause and the fields it has to fill. Types without
  // a field of their own, like 1234, are kept in numericalDict under their type; a missing value
  // counts as 0.
  it.each([
    [{ type: 20130, value: 3, allmoney: 9 }, GEvent.GOLD_BEAN_CODE, { goldBeanNum: 3, totalGold: 9 }],
    [
      { type: 20140, score_: { a: 1 }, use: { b: 2 } },
      GEvent.ACTIVE_DISCOUNT_UPDATE,
      { numericalDict: { a: 1, b: 2 } },
    ],
    [
      { type: 20145, value: 7, max: 8 },
      GEvent.REDENVELOPE_MONEY_UPDATE,
      { goldBeanNum: 7, goldBeanCount: 8 },
    ],
    [{ type: 20214 }, GEvent.GUI_XU_ITEM_UPDATE, { rozErLuckItemNum: 0 }],
    [{ type: 1234, value: 5 }, GEvent.GOLD_BEAN_CODE, { numericalDict: { 1234: 5 } }],
  ])('keep the counter %j', (counter, event, kept) => {
    const changed = heard(event);
    game.receive(goldBeanCode, counter);
    expect(App.funny).toMatchObject(kept);
    expect(changed).toHaveBeenCalledTimes(1);
  });
});

it('gives every kind of activity a row of its own', () => {
  // A row without groups counts as 'all', so it doesn't clash with a grouped row of the same type.
  const keys = contributions('activities').flatMap(({ type, group }) =>
    [group ?? 'all'].flat().map((one) => `${type} ${one}`),
  );
  expect(keys).toEqual([...new Set(keys)]);
});

it('settles again what depends on other things', async () => {
  // Three of one and two of the other: with seven and four of them, two exchanges.
  const held: Record<number, number> = { 301: 7, 302: 4 };
  // Has to stand before the record arrives, since its bags are settled against these counts. The
  // mock reads `held` at each call, so changing the object later is enough.
  vi.spyOn(App.goods, 'getGoodsCount').mockImplementation((tid) => held[Number(tid)] ?? 0);
  const conditionList = [
    { value: 301, p1: 3 },
    { value: 302, p1: 2 },
  ];
  const bagList = [{ conditionList }, { conditionList, haveGet: 1, totalGet: 1 }];
  const record = await runActivity(game, { type: 10003 }, { bagList });
  const states = () => record.bagList.map(({ status, haveFinish }) => [status, haveFinish]);
  // Seven allow two times three and four allow two times two, so the first bag can be exchanged
  // twice. The second one was used up, and is done whatever the player holds.
  expect(states()).toEqual([
    [1, 2],
    [2, 0],
  ]);
  held[302] = 1;
  const changed = heard(GEvent.FUNNY_USER_UPDATE);
  DispatcherManager.dispatch(GEvent.GOODS_UPDATE);
  DispatcherManager.dispatch(GEvent.GOODS_UPDATE);
  // One piece is less than the two needed, so the bag closes at once, before any time passes. Only
  // the event waits, and two changes of goods share it.
  expect(states()[0]).toEqual([0, 0]);
  await game.advance(100);
  expect(changed).toHaveBeenCalledTimes(1);
});
