/*
 * Plays the season through its screens in a test game, and checks what the player sees against
 * what the server holds. The first two groups each share one running game, so their tests build on
 * each other and on the days passed before them. The last group feeds hand-made activity records
 * to the client instead, to pin down single rules such as claimed bits, hours and which of two
 * seasons counts. Game time moves only when a helper advances it, so taps are followed by a settle
 * before results are read.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import type { ActData, BagRecord } from '#activities/records';
import { App } from '#core/App';
import { Incoming } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { SceneType } from '#scene/SceneType';
import { give, held, pay } from '#server/core/bag';
import { deed } from '#server/core/deed';
import { enterRoom, roomOf } from '#server/core/rooms';
import { findPart } from '#test/eyes';
import { hasDot, visibleIn } from '#test/hour/eyes';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { marketPrice } from '../shops/frame/goods.ts';
import { seasonBoss, seasonCopy, seasonOrder } from './core/activities.ts';
import { SeasonDeed } from './core/deeds.ts';
import { bossHours } from './core/dots.ts';
import { COIN } from './core/goods.ts';
import { coinsFor, costOf } from './core/prices.ts';
import { Quest } from './core/quests.ts';
import { recordOf } from './core/records.ts';
import { SeasonTab } from './core/tabs.ts';
import { openPlaces } from './hub/places.ts';
import { throne } from './rank/sample/books.ts';
import type { Contender } from './rank/throne.ts';
import type { WarQuest } from './war/SeasonWarTaskItem.ts';

const JADE = StaticData.TID_JADE_ID;

let game: TestGame;
/**
 * Texts of the tips shown since the last `play`, newest at the end. The array is shared, so `play`
 * empties it in place.
 */
const tips: string[] = [];
const isShown = (part: string) => !!findPart(game.stage, part);
/**
 * Gives undefined for a part that isn't there, so a missing label fails the comparison instead of
 * throwing.
 */
const textOf = (part: string) =>
  (findPart(game.stage, part) as unknown as { text: string } | undefined)?.text;
const settle = (time = 400) => game.advance(time);

async function play(start: object): Promise<void> {
  game = await startGame({ startAs: start as never });
  tips.length = 0;
  // The real tip is replaced, not just watched: its text goes to `tips` and nothing is drawn.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
}

const show = async (screen: string, ...values: unknown[]) => {
  // Closing everything first makes the screen open afresh, so it can't show what an earlier step
  // left behind.
  App.ui.closeAll();
  await game.open(screen, ...values);
  await settle(600);
};

/** Lets the fight go on until something has happened. */
async function fight(happened: () => boolean, what: string): Promise<void> {
  // Gives up after 600 steps of 500 ms, which is five minutes of game time. The condition is
  // tested before each step, so nothing is advanced once it holds.
  for (let half = 0; half < 600 && !happened(); half++) await game.advance(500);
  expect(happened(), what).toBe(true);
}

const pass = async (days: number) => {
  // The clock takes milliseconds, hence the factor 1000 on top of the seconds of a day.
  game.world.game.moveBy(days * DAY_SECONDS * 1000);
  await settle(800);
};

describe('a season', () => {
  // Day 13 is two days before the season opens, which lets the first test see both the locked and
  // the open hub.
  beforeAll(() => play({ day: 13, chapter: 60 }));

  it('is announced, begins on its day, and has a gift for whoever comes first', async () => {
    await game.open('SeasonFrame');
    await settle();
    const isLit = () => RedPointUtils.checkSeasonTopBtnRed();
    expect([isShown('lockView'), isShown('goBtn'), isLit()]).toEqual([true, false, false]);
    // Two days on, the lock is gone, nine places are open and the dot is lit.
    await pass(2);
    expect([isShown('lockView'), openPlaces().length, isLit()]).toEqual([false, 9, true]);
    const before = held(game.player, COIN);
    game.tap('goBtn');
    await settle(800);
    game.tap('dayList.0.receiveBtn');
    game.tap('dayList.1.receiveBtn');
    await settle();
    // The first day pays its 20 coins. The second asks for more log-ins, so it adds nothing and
    // leaves a tip.
    expect([held(game.player, COIN) - before, tips.at(-1)]).toEqual([20, 'Log in for more days first']);
  });

  it('takes a seal a day', async () => {
    await show('SeasonSignFrame');
    // A second tap happens only if the button is still there, and even then p1 has to end at 1.
    for (let taps = 0; taps < 2; taps++) if (isShown('signBtn')) game.tap('signBtn');
    await settle();
    expect([recordOf(30514)?.actData.p1, isShown('signBtn')]).toEqual([1, false]);
    await pass(1);
    expect(isShown('signBtn')).toBe(true);
  });

  it('pays levels of the war order once, and those of the paid track to whoever has it', async () => {
    await show(UIConst.SEASON_BOSS, SeasonTab.ORDER);
    const order = () => App.season.warVo(1)!;
    const isDue = () => RedPointUtils.CheckSeasonWarReward(1);
    // Nothing is due at the start, which makes the later changes of `isDue` the work of the steps
    // between.
    expect([order().bagList.length, App.funny.seasonWarGrade(1).length, isDue()]).toEqual([81, 40, false]);
    // The first day with a log-in is a step of a quest.
    const points = order().actData.p1 ?? 0;
    // Quests that can be handed in are sorted to the top, so row 0 is the one the log-in has
    // fulfilled.
    game.tap('questList.0.submitBtn');
    await settle();
    expect((order().actData.p1 ?? 0) - points).toBe(50);
    deed(game.player, SeasonDeed.HUNT, 5);
    // Jade for the paid track, given before `before` is read so that the difference shows the
    // price alone.
    give(game.player, `${JADE},3000`);
    await settle();
    expect(isDue()).toBe(true);
    game.tap('oneKeyBtn');
    await settle();
    expect(isDue()).toBe(false);
    game.tap('elevateBtn');
    await settle();
    const before = held(game.player, JADE);
    game.tap('sureBtn');
    await settle();
    // Levels already reached now owe their paid boxes as well, so something is due again right
    // after everything was claimed.
    expect([App.funny.seasonIsActive(1), isDue(), before - held(game.player, JADE)]).toEqual([
      true,
      true,
      980,
    ]);
    game.tap('oneKeyBtn');
    await settle();
    expect(isDue()).toBe(false);
    // With nothing left, the button answers with a tip instead of a claim.
    game.tap('oneKeyBtn');
    expect(tips.at(-1)).toBe('Nothing to claim yet');
  });

  it('leads from a task of the war order to the page of the same frame where it is done', async () => {
    await show(UIConst.SEASON_BOSS, SeasonTab.ORDER);
    const quests = (game.part('questList') as List).dataProvider!.source as WarQuest[];
    // The row is looked up by quest key, since its position depends on which quests are due at the
    // moment.
    game.tap(`questList.${quests.findIndex(({ key }) => Number(key) === Quest.CLIMB)}.submitBtn`);
    await settle(600);
    // The quest list is gone while the frame is still open: the page was switched, not the window.
    expect([isShown('questList'), App.ui.hasUI(UIConst.SEASON_BOSS)]).toEqual([false, true]);
  });

  it('is climbed a chapter at a time', async () => {
    const climb = () => recordOf(30515)!.actData;
    await show(UIConst.SEASON_BOSS, SeasonTab.COPY);
    expect([textOf('nameTxt'), climb().p1 ?? 0]).toEqual(['Chapter 1 Level 1', 0]);
    // The second floor can't be chosen before the first is cleared, so this tap must leave a tip
    // and change nothing.
    game.tap('floorList.1.nameLab');
    expect(tips.at(-1)).toBe('Clear the earlier floors first');
    game.tap('grindBtn');
    // Long enough for the fight on the first floor to end before its reward is taken.
    await settle(6000);
    game.tap('receiveBtn');
    await settle();
    // One cleared floor moves the label on to level 2 and sets both p1 and p3 to 1.
    expect([textOf('nameTxt'), climb().p1, climb().p3]).toEqual(['Chapter 1 Level 2', 1, 1]);
    // The tasks have heard of it.
    await show('SeasonTaskFrame');
    game.tap('kindList.1.titleTxt');
    await settle();
    // The single level climbed above already counts, hence 1 of 3.
    expect([textOf('goalLab'), textOf('goalProLab')]).toEqual(['Clear levels of the Sky Climb', '1/3']);
  });
});

describe('its beast', () => {
  beforeAll(async () => {
    await play({ day: 37, chapter: 60 });
    // Opens the beast's event at once instead of waiting for its hours.
    game.world.game.calendar.openNow('season_beast_1');
    await settle(1500);
  });

  it('is fought by many, pays for damage and places, and sleeps for all when it has fallen', async () => {
    // A second player who never enters the fight; what he is told and allowed is compared with the
    // fighter at the end.
    const friend = await game.friend();
    await show(UIConst.SEASON_BOSS, SeasonTab.BOSS);
    const boss = () => recordOf(30516)!.actData;
    // Before the fight p1 is 2 and p4 is 1. The fight takes p1 down to 1, and the fall of the
    // beast sets p4 to 0.
    expect([boss().p1, boss().p4, isShown('challengeBtn')]).toEqual([2, 1, true]);
    game.tap('challengeBtn');
    // The map is read from the record, as the scene changes some time after the tap and has to be
    // waited for.
    const map = Number(recordOf(30516)!.p2);
    await game.until(() => App.scene.mapId === map, 'the map of the beast');
    const damage = () => App.rank.getData(RankType.boss_damage)?.score ?? 0;
    // The damage has to pass 300,000 before the first stage can be claimed.
    await fight(() => damage() > 300_000, 'the first stage');
    game.tap('stageBtn');
    await settle();
    // Read once and used until the end of the test, so the later sums include the 5 coins of this
    // stage.
    const before = held(game.player, COIN);
    game.tap('itemList.0.getBtn');
    await settle();
    expect([held(game.player, COIN) - before, App.funny.seasonStage]).toEqual([5, 1]);
    // What was won so far is listed on the map, and a weary beast drops something to roll for.
    App.ui.closeAll();
    game.tap('rewardBtn');
    await settle();
    expect(game.part('goodsList.0')).toBeDefined();
    await fight(() => !!App.campaign.luckyInfo.name_roll, 'the rolls');
    await settle();
    expect(isShown('itemList.0.rollBtn')).toBe(true);
    await fight(() => !Number(boss().p4), 'the fall of the beast');
    await fight(() => isShown('confirmBtn'), 'the result');
    // Who hasn't been there isn't sent to a beast that isn't there, either.
    const told = friend.told<Record<number, { actData: ActData }>>(Incoming.FunnyMsgProxy.funnyUserUpdate);
    // The friend hears of the fall through p4 = 0 but keeps his p1 of 2, since he spent nothing.
    expect(told?.[recordOf(30516)!.id].actData).toMatchObject({ p1: 2, p2: boss().p2, p4: 0 });
    // No room comes back, so the map of a fallen beast can't be entered.
    expect(enterRoom(friend.player, map, 0, 0)).toBeUndefined();
    expect([boss().p1, held(game.player, COIN) - before]).toEqual([1, expect.any(Number)]);
    // A lower bound, because rolls depend on luck and may add to the total.
    expect(held(game.player, COIN) - before).toBeGreaterThanOrEqual(30);
    game.tap('confirmBtn');
    await fight(() => isShown('revivalTxt'), 'the way back');
    await settle();
    expect([textOf('revivalTxt'), isShown('challengeBtn')]).toEqual([
      expect.stringContaining('Revives in'),
      false,
    ]);
    // Having fought, the player must wait: more than 280 seconds are still left before he may
    // return.
    expect(App.season.checkTime - App.clock.serverSecond).toBeGreaterThan(280);
    // With luck his roll was the highest: then he reads it now.
    if (isShown('confirmBtn')) await game.press('confirmBtn');
    expect(isShown('confirmBtn')).toBe(false);
  });

  it.each([
    [30523, costOf, UIConst.SEASON_BOSS, SeasonTab.TRADE],
    [30518, coinsFor, 'SeasonShopFrame', undefined],
  ])('lights the wares that can be paid for: %i', async (type, priceOf, frame, tab) => {
    // One price function may give a single good and the other a list; wrapping and flattening
    // makes both a list.
    const price = [priceOf(recordOf(type)!.bagList[1])].flat();
    const isLit = async () => {
      await show(frame, tab);
      return visibleIn(game.part('bagList.1')!).some(hasDot);
    };
    // All that is held of each good is taken away, so the ware can't be paid for. Giving back
    // exactly the price must then be enough to light it.
    for (const { tid } of price) pay(game.player, { tid, count: held(game.player, tid) });
    expect(await isLit()).toBe(false);
    give(game.player, price);
    expect(await isLit()).toBe(true);
  });

  it('has no ware that takes twice the coins of others of its worth', () => {
    // Worth in jade per coin: two goods of 30 jade for 3 coins give 20. A good without a market
    // price makes the sum NaN, and such a ware is left out, as is one worth nothing.
    const worth = recordOf(30518)!.bagList.flatMap((bag) => {
      const prices = bag.getGoods().map(({ tid, count }) => count * (marketPrice(tid, 'jade') ?? Number.NaN));
      const each = prices.reduce((sum, price) => sum + price, 0) / coinsFor(bag).count;
      return each ? [each] : [];
    });
    // Guards the comparison below, which would say little with just a few wares left.
    expect(worth.length).toBeGreaterThan(3);
    expect(Math.max(...worth) / Math.min(...worth)).toBeLessThan(2);
  });

  it('has a throne that everybody may like once, and that pays when the season is over', async () => {
    await show('SeasonRankFrame');
    const first = () => App.rank.getData(RankType.rank_cross_four_boss)?.list[0] as Contender;
    const likes = first().clicklike ?? 0;
    game.tap('likeBtn');
    // The like travels to the server and comes back with a new ranking, so the count is awaited.
    await game.until(() => (first().clicklike ?? 0) > likes, 'the like');
    await settle();
    game.tap('likeBtn');
    await settle();
    // The second tap adds no like, so the difference stays at 1 and a tip explains why.
    expect([(first().clicklike ?? 0) - likes, tips.at(-1)]).toEqual([
      1,
      'You have already liked this player',
    ]);
    // Nobody else has ever hurt it that much.
    throne.earn(game.player, 10 ** 12);
    await show('SeasonRankFrame');
    // The player now leads, yet the prize counts as taken until the season is over, so the button
    // stays hidden.
    expect([Number(first().uid), isShown('getBtn')]).toEqual([game.player.id, false]);
    await pass(2);
    await show('SeasonRankFrame');
    const before = held(game.player, JADE);
    game.tap('getBtn');
    await settle();
    // The 2000 jade are those of the first row of prizes. The button goes with the claim, so it
    // can't be taken twice.
    expect([held(game.player, JADE) - before, isShown('getBtn')]).toEqual([2000, false]);
  });

  it('sells the levels of the war order that lack when it is over', async () => {
    await show(UIConst.SEASON_BOSS, SeasonTab.ORDER);
    // A level takes 120 points here, so 250 points are level 2.
    const level = () => Math.floor((App.season.warVo(1)?.actData.p1 ?? 0) / 120);
    const before = level();
    game.tap('accelerateBtn');
    game.tap(Alert.instance.yesBtn);
    await settle();
    // The test before has moved past the end of the season. One purchase adds exactly one level,
    // and the paid track is no longer offered.
    expect([level() - before, isShown('elevateBtn')]).toEqual([1, false]);
  });
});

it('tells whoever fights the beast until its hours end what that has brought', async () => {
  await play({ day: 20, chapter: 60 });
  const { end } = bossHours();
  // Stops 45 seconds before the end, which leaves time to settle, close windows and enter the
  // fight.
  game.world.game.moveBy(1000 * (end - App.clock.serverSecond - 45));
  // The connection is back, and with it the news of the day.
  await settle(9000);
  while (isShown('closeBtn')) await game.press('closeBtn');
  await show('SeasonBossView');
  await game.press('challengeBtn');
  await settle(3000);
  const { foes } = roomOf(game.player) as unknown as { foes: { attr: Record<string, number> }[] };
  // Health this large keeps the foes standing, so it is the clock that ends the fight and not
  // their fall.
  for (const { attr } of foes) attr.lefthp = attr.maxhp = 1e15;
  // Runs to the end of the hours and five seconds beyond, for the result to arrive.
  await settle(1000 * (end - App.clock.serverSecond) + 5000);
  expect([isShown('confirmBtn'), isShown('goodsList')]).toEqual([true, true]);
  await game.press('confirmBtn');
  await settle(2500);
  // Confirming the result leads back out of the beast's map.
  expect(App.scene.sceneType).toBe(SceneType.CHAPTER);
}, 30_000);

describe('with a server that only speaks', () => {
  beforeAll(async () => {
    game = await startGame();
  });

  // A level box with the least a test needs: its number, its track and the points it asks for.
  const bag = (sort: number, track: number, need: number): Partial<BagRecord> => ({
    sort,
    conditionList: [{ value: 0, p1: track, p2: need }],
  });

  it('knows claimed levels beyond the first word, and by words of either sign', async () => {
    // Claimed boxes are bits in words of 32. The lowest 32-bit number has just bit 31 set, so box
    // 31 is claimed; in the other track, 2 in the second word is bit 1, so box 32 + 1 = 33.
    const bitMap = { 0: [-(2 ** 31)], 1: [0, 2] };
    const bagList = [bag(31, 0, 10), bag(33, 1, 10), bag(32, 0, 100), bag(34, 1, 101)];
    const record = await runActivity(game, seasonOrder, {
      p1: 1,
      actData: { p1: 100, p5: { bitMap } },
      bagList,
    });
    // Status 2 is claimed, 1 can be claimed, 0 is not reached. With 100 points a need of 100 is
    // met exactly, and 101 is not.
    expect(record.bagList.map(({ sort, status }) => [sort, status])).toEqual([
      [31, 2],
      [32, 1],
      [33, 2],
      [34, 0],
    ]);
    // The paid track is not active, so the dot comes from box 32 of the free one.
    expect([App.funny.seasonIsActive(1), RedPointUtils.CheckSeasonWarReward(1)]).toEqual([false, true]);
  });

  // The bits of 7 mark three steps as handed in; the next one is due at a progress of 10 but not
  // at 9. With ten bits set, even 1000 leaves nothing to hand in.
  it.each([
    [7, 9, []],
    [7, 10, [Quest.CLIMB]],
    [2 ** 10 - 1, 1000, []],
  ])('with the bits %i and a progress of %i the quests %j wait', async (status, process, due) => {
    await runActivity(game, seasonOrder, { p1: 1, actData: { p5: { [Quest.CLIMB]: { status, process } } } });
    expect(App.season.getSeasonTaskGetArr(1)).toEqual(due);
  });

  it('lights the boss in its hours alone, while it stands and can be challenged', async () => {
    const midnight = DateUtil.curDateZeroClock() / 1000;
    await runActivity(game, seasonBoss, {
      p1: 1,
      actData: { p1: 1, p4: 1 },
      showStart: midnight,
      showEnd: midnight + DAY_SECONDS,
      endTime: midnight + DAY_SECONDS,
    });
    // The getter itself is replaced, so each check sets its own time without moving the game.
    const now = vi.spyOn(App.clock, 'serverTime', 'get');
    const isLit = (second: number) => {
      now.mockReturnValue((midnight + second) * 1000);
      return RedPointUtils.CheckSeasonBossFightPoint(1);
    };
    // From 12:00 on and up to, but not including, 22:00, in seconds after midnight.
    expect([43_199, 43_200, 79_199, 79_200].map(isLit)).toEqual([false, true, true, false]);
    // Whoever has just left it can't come right back.
    App.season.checkTime = midnight + 50_000;
    // The wait ends with the very second that checkTime names.
    expect([49_999, 50_000].map(isLit)).toEqual([false, true]);
    // Both the wait and the clock are shared with later tests, so they are put back.
    App.season.checkTime = 0;
    now.mockRestore();
  });

  it('shows the season that ends later while two are there', async () => {
    const day = App.clock.serverSecond + DAY_SECONDS;
    await runActivity(game, seasonCopy, { id: 1, p1: 3, endTime: day });
    // The one that ends sooner arrives last, so the result can't come from the newest delivery
    // simply replacing the older.
    await runActivity(game, seasonCopy, { id: 2, p1: 2, endTime: day - 100 });
    expect(recordOf(seasonCopy.type)?.p1).toBe(3);
  });
});
