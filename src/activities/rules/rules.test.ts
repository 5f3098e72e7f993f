/*
 * Checks the shared rules through `App.funny`, mostly on activities that `runActivity` puts into a
 * newly started game. The tests set the player's figures, templates, switches or clock directly,
 * then compare answers at a limit and just beyond it. Some rules also write into the record they
 * are given, so the tests of tracks and compositions look at its bags and `actData` too.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { App, provide } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import type { FunnyVo } from '../FunnyVo.ts';
import type { BagRecord } from '../records.ts';

const OFFER = { type: 99001 };

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});

const preview = (texts: Record<string, string>) =>
  Object.assign(TemplateManager.allTemplateData?.previewtemp ?? {}, texts);

describe('the conditions that open activities', () => {
  // A row holds a label, the kind of condition, the value reached and the step that reaches it.
  // Equality is enough, so the value itself passes and one more fails.
  it.each([
    ['level', 8, 30, () => Object.assign(App.playerVo, { grade: 30 })],
    ['chapter', 9, 7, () => Object.assign(App.playerVo, { chapter: 7 })],
    ['VIP grade', 1, 4, () => Object.assign(App.playerVo, { vipGrade: 4 })],
    ['realm', 3, 9, () => Object.assign(App.player.turnupInfo, { grade: 9 })],
  ])('compare the %s', (_what, kind, value, reach) => {
    reach();
    // Strings go in because conditions parsed from `p4` arrive as strings.
    const isOpen = (need: number) => App.funny.checkOpenCondit(String(kind), String(need));
    expect([isOpen(value), isOpen(value + 1)]).toEqual([true, false]);
  });

  it('read the grade of a suit or of a growth system, or of nothing', () => {
    Object.assign(App.player.suitInfo, { 12: 5 });
    // Numbers above 1000 are looked up here, smaller ones such as 12 in `suitInfo`; part 0 asks
    // for nothing and passes.
    vi.spyOn(App.goods, 'getUpgradeGrade').mockImplementation((id) => (id === 1001 ? 6 : 0));
    const isOpen = (need: number, system: number) => App.funny.checkOpenCondit(7, need, 0, system);
    expect([isOpen(5, 0), isOpen(5, 12), isOpen(6, 12), isOpen(6, 1001), isOpen(7, 1001)]).toEqual([
      true,
      true,
      false,
      true,
      false,
    ]);
  });

  it('compare powers in tens of thousands, rounded down', () => {
    provide({
      imm: () => ({ getImmInfoByType: (line: number) => (line === 47 ? { cap: 129_999 } : undefined) }),
    });
    const isOpen = (need: number) => App.funny.checkOpenCondit(11, need, 1);
    expect([App.funny.getUpgradeCapByType(1), isOpen(12), isOpen(13)]).toEqual([12, true, false]);
    // Takes the provided neighbour off `App` again, so that its power doesn't reach later tests.
    Reflect.deleteProperty(App, 'imm');
  });

  it('say why not, if asked to', () => {
    const told: string[] = [];
    vi.spyOn(App.msgtip, 'show').mockImplementation((text) => void told.push(String(text)));
    // Of three failing calls only the second speaks: the first doesn't ask to be told, and kind 9
    // has no tip.
    App.funny.checkOpenCondit(1, 99);
    App.funny.checkOpenCondit(1, 99, 0, 0, undefined, true);
    App.funny.checkOpenCondit(9, 99, 0, 0, undefined, true);
    expect(told).toEqual([Language.getString('public087', 99)]);
  });
});

describe('a direct offer', () => {
  const now = () => App.clock.serverSecond;
  // The given fields come last, so a test can replace the single claimable bag.
  const offer = (fields: object) => runActivity(game, OFFER, { bagList: [{ status: 1 }], ...fields });

  it('is made to those who have paid once, until it is bought', async () => {
    const record = await offer({});
    expect(App.funny.checkDirectBuy(record)).toBe(false);
    App.vip.hasFirstCharge = true;
    expect(App.funny.checkDirectBuy(record)).toBe(true);
    record.bagList[0].status = 2;
    expect(App.funny.checkDirectBuy(record)).toBe(false);
    // Without a first bag there is nothing to buy, even for those who have paid.
    expect(App.funny.checkDirectBuy(await offer({ id: 1, bagList: [] }))).toBe(false);
  });

  it('lasts some seconds from its trigger on, or as long as the activity', async () => {
    App.vip.hasFirstCharge = true;
    // With `p3` the end is `actData.p1 + p3`, and `endTime` is ignored: the first case ends at now
    // + 100 although its activity is over, the second ended at now - 400. The third has no `p3`,
    // so `endTime` decides.
    const cases = [
      { p3: 3600, actData: { p1: now() - 3500 }, endTime: now() - 99 },
      { p3: 3600, actData: { p1: now() - 4000 } },
      { endTime: now() - 99 },
    ];
    const made: boolean[] = [];
    for (const [id, fields] of cases.entries())
      made.push(App.funny.checkDirectBuy(await offer({ id: 100 + id, ...fields })));
    expect(made).toEqual([true, false, false]);
  });

  it('asks for all its conditions', async () => {
    App.vip.hasFirstCharge = true;
    Object.assign(App.playerVo, { grade: 10, chapter: 3 });
    // Entries may be short, as missing fields are filled with '0'. Level 10 and chapter 3 meet
    // both; a need of chapter 4 then fails the whole offer.
    const record = await offer({ p4: '8,10|9,3,0,0' });
    expect(App.funny.checkDirectBuy(record)).toBe(true);
    Object.assign(record, { p4: '8,10|9,4' });
    expect(App.funny.checkDirectBuy(record)).toBe(false);
  });
});

it('counts a flash sale as sold out without its packs of all', async () => {
  // The number of groups is read from `p1` of the last bag's first condition: 2 groups of four
  // make the eight bags below.
  const bag = (status: 0 | 2): Partial<BagRecord> => ({ status, conditionList: [{ value: 0, p1: 2 }] });
  const sale = (...open: number[]) =>
    runActivity(game, OFFER, {
      id: 50,
      bagList: Array.from({ length: 8 }, (_, place) => bag(open.includes(place) ? 0 : 2)),
    });
  // Places 3 and 7 close their groups and aren't looked at. Place 6 is a single offer, so leaving
  // it open keeps the sale on.
  await sale(3, 7);
  expect(App.funny.determineSeckillFunnyBuy('50')).toBe(true);
  await sale(3, 6, 7);
  expect(App.funny.determineSeckillFunnyBuy(50)).toBe(false);
  expect(App.funny.determineSeckillFunnyBuy(51)).toBe(true);
});

describe('the tracks of a growth system', () => {
  const pattern = { id: 7, conditionList: [{ value: 0 }], p2: 0 };

  it('are made of one bag as a pattern', async () => {
    // Keys read system, track, level. The first row of a text gives the need and an extra value,
    // the others goods and counts; a doubled bar counts as one.
    const further = Object.fromEntries(['1_2', '1_3', '2_2', '2_3'].map((key) => [`5_${key}`, '20,0|301,4']));
    preview({ ...further, '5_1_1': '10,3||301,2|302,1', '5_2_1': '10,0|303,1' });
    const record = await runActivity(game, OFFER, {
      p1: 3,
      p2: 8,
      p4: 5,
      actData: { p1: 15, p5: { 1: [0b10], 2: [0] } },
      bagList: [pattern],
    });
    // The second run must not add bags again. Only a list of exactly one bag is filled up: the
    // pattern and 3 levels of 2 tracks make 7.
    App.funny.advanceStatus(record);
    App.funny.advanceStatus(record);
    expect(record.bagList).toHaveLength(7);
    // The pattern stays in front, followed by free and paid bags level by level. With a progress
    // of 15, level 1 of the free track is claimed by bit 1 of its word, the paid one needs 10 and
    // is claimable, and level 2 needs 20.
    const [, free, paid, next] = record.bagList;
    expect([free.status, paid.status, next.status]).toEqual([2, 1, 0]);
    expect(free.conditionList[0]).toMatchObject({ value: 10, p1: 1, p2: 1, p3: 3, p4: 8 });
    expect(free.rewardList).toEqual([
      { tempId: 301, count: 2 },
      { tempId: 302, count: 1 },
    ]);
    // Only who has bought the paid track hears of it.
    expect(record.actData.red).toBe(false);
    paid.p2 = 1;
    App.funny.advanceStatus(record);
    expect(record.actData.red).toBe(true);
  });

  it('keep what was claimed in words of 32 bits', async () => {
    // Level 33 is bit 1 of the second word, since 33 = 32 + 1. Two bags are no pattern, so none
    // are added.
    const bagList = [1, 33].map((p1) => ({ conditionList: [{ value: 99, p1, p2: 2 }] }));
    const record = await runActivity(game, OFFER, { actData: { p5: { 2: [0, 0b10] } }, bagList });
    App.funny.advanceStatus(record);
    expect(record.bagList.map(({ status }) => status)).toEqual([0, 2]);
  });
});

it('opens the bags of a composition day by day, some only for those who paid', async () => {
  const bag = (p2: number) => ({ p1: 5, conditionList: [{ value: 0, p1: 5, p2 }] });
  const states = async (type: number, p2: number) => {
    const record = await runActivity(game, { type }, { actData: { p1: 2, p2 }, bagList: [bag(2), bag(3)] });
    const days = App.funny.composeFunnySettle(record);
    expect(record.actData.bagDict).toBe(days);
    return Object.entries(days).map(([day, bags]) => [day, bags[0].status]);
  };
  // Today is day 2 and both bags have the 5 they need, so only the day keeps the second one shut.
  const open = [
    ['2', 1],
    ['3', 0],
  ];
  expect(await states(20178, 0)).toEqual(open);
  expect(await states(20184, 1)).toEqual(open);
  // This type needs `actData.p2` to be 1; without it even the bag of day 2 stays unmet.
  expect((await states(20184, 0))[0]).toEqual(['2', 0]);
  expect(App.funny.composeFunnySettle(null)).toEqual({});
});

it('knows the least scores of the draws', () => {
  TemplateManager.setConfigValue('ACT_LIMIT_SCORE', '5,10|6,20,30');
  const { getMinScoreByFunnyType: least } = App.funny;
  // Type 5 has no second score and type 7 no row at all; both give 0.
  expect([least(5), least(5, true), least(6, true), least(7)]).toEqual([10, 0, 30, 0]);
});

it('tells when red bags rain next', () => {
  const record = { p4: '43200,43800|72000,72600' } as FunnyVo;
  const at = (second: number) => {
    vi.spyOn(App.clock, 'todaySecond', 'get').mockReturnValue(second);
    return App.funny.getRedPacketRainTime(record)?.map((time) => time - App.clock.midnightTime);
  };
  // A window that has begun still counts, but its end doesn't: at 43,800 the next one is due.
  // After the last window the first of tomorrow is given.
  expect([at(0), at(43_500), at(43_800), at(82_800)]).toEqual([
    [43_200, 43_800],
    [43_200, 43_800],
    [72_000, 72_600],
    [DAY_SECONDS + 43_200, DAY_SECONDS + 43_800],
  ]);
  expect(App.funny.getRedPacketRainTime({} as FunnyVo)).toBeUndefined();
});

it('shows the recharge gifts for as many days as the switch has stages', () => {
  const onDay = (day: number, grade: number) => {
    TemplateManager.changeSwitches({ 1057: { grade } });
    // The opening day is day 1, so day 3 puts the opening two days back, in milliseconds.
    App.playerVo.openServerTime = (App.clock.serverSecond - (day - 1) * DAY_SECONDS) * 1000;
    return App.funny.isShowRechargeBtn();
  };
  const { RECHARGEGIFT_DAY: first, RECHARGEGIFT_DAY1: second } = StaticData;
  // A stage lasts through its end day and needs its own grade: the day after the first end is shut
  // with grade 1.
  expect([onDay(first, 0), onDay(first, 1), onDay(first + 1, 1), onDay(second, 2)]).toEqual([
    false,
    true,
    false,
    true,
  ]);
  // From grade 11 on the other set of days applies, with 11 as its first stage and 12 as its
  // second.
  StaticData.NEWRECHARGEGIFT_DAY = 2;
  expect([onDay(2, 11), onDay(3, 11), onDay(3, 12)]).toEqual([true, false, true]);
});
