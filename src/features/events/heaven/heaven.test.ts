/*
 * Checks the feature from the client's side. Three tests hand messages to the client with
 * game.receive; the other four start with `startAs`, let deeds and the moving clock act on the
 * sample world, and read what the client then knows. `game` is shared and replaced at the start of
 * each test, so the helpers work on the current one. After a deed or a move of the clock,
 * answers() must be awaited before the client's state is read.
 */
import { expect, it, vi } from 'vitest';
import { LEFT } from '#activities/sample';
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { Incoming } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { entriesOf, isLit } from '#hud/base/entries';
import { held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { startGame, type TestGame } from '#test/startGame';
import { ActivityMsgProxy } from './ActivityMsgProxy.ts';
import { previews, rechargeDays } from './sample/prizes.ts';
import type { TreasureHeavenFrame } from './TreasureHeavenFrame.ts';
import type { TreasureHeavenItem } from './TreasureHeavenItem.ts';
import { boxIdOf } from './TreasureHeavenVO.ts';

const { treasureHeavenInfo, dayliyChg } = Incoming.ActivityMsgProxy;
const RANK = Incoming.RankMsgProxy.rankUpdateData;

let game: TestGame;
/**
 * The rivals all get a score of 9, since the tests look at their names and places; `score` is the
 * player's own and stands outside the list.
 */
const rank = (score: number, ...names: string[]) =>
  game.receive(RANK, {
    type: RankType.treasure_heaven_rank,
    list: names.map((name, index) => ({ uid: index, name, rank: index + 1, score: 9 })),
    score,
  });
const inAnHour = () => App.clock.serverSecond + 3600;
const answers = () => game.advance(100);

it('merges the race: what is shared, and boxes taken', async () => {
  game = await startGame();
  game.receive(treasureHeavenInfo, { share: { wave: 2, state: 1, str: inAnHour(), rounds: 3 } });
  // This message has no `share`, so wave, status and rounds of the one before have to survive it.
  game.receive(treasureHeavenInfo, { user: { reward_3_100: 1, other: 1 } });
  const { treasureHeavenVO: race } = App.activity;
  expect(race).toMatchObject({ wave: 2, status: 1, rounds: 3, rewardState: { reward_3_100: 1 } });
  // In wave 2 the third box is 4 + 3 = 7. Wave 0 counts as the first, which gives 3.
  expect([boxIdOf(race, 1000), boxIdOf({ wave: 0 }, 1000)]).toEqual([7, 3]);
});

it('shows five places, and the boxes that the own score has opened', async () => {
  game = await startGame();
  game.receive(treasureHeavenInfo, {
    share: { wave: 1, state: 1, str: inAnHour(), rounds: 1 },
    user: { reward_1_100: 1 },
  });
  const frame = await game.open<TreasureHeavenFrame & Record<string, { icon: unknown; visible: boolean }>>(
    UIConst.TREASUREHEAVEN,
  );
  rank(500, 'Bao', 'Mei');
  game.stage.layoutNow();
  const rows = frame.itemGroup.children as unknown as TreasureHeavenItem[];
  expect([rows.length, rows[1].playerNameLab.text, rows[4].playerNameLab.text]).toEqual([5, 'Mei', 'Vacant']);
  const boxes = [1, 2, 3, 4].map((index) => [
    frame[`getImg_${index}`].visible,
    !!frame[`boxBtn_${index}`].icon,
  ]);
  // A score of 500 reaches two boxes. The first is taken and shows its mark, the second waits with
  // a dot, and the last two show neither.
  expect(boxes).toEqual([
    [true, false],
    [false, true],
    [false, false],
    [false, false],
  ]);
  expect(frame.winCountProgBar.value).toBe(25);
});

it('knows the times of the palace and of families', async () => {
  game = await startGame();
  TemplateManager.setConfigValue('FAMILYHUNT_OPEN_TIME', '1230,1330|2030,2130');
  // The times are configured already, but the switch is still closed, and that alone empties the
  // list.
  expect(App.activity.FamilyHunterActivity).toEqual([]);
  expect(App.activity.palaceActivity).toMatchObject([{ type: 5 }, { type: 5 }]);
  game.receive(80, { 1141: { grade: 0, start: 0, end: 0 } });
  const { midnightTime } = App.clock;
  // 1230 becomes half past twelve, 12.5 hours after midnight, and the window to 1330 lasts 3600
  // seconds.
  expect(App.activity.FamilyHunterActivity).toEqual([
    { type: 12, st: midnightTime + 12.5 * 3600, cd: 3600 },
    { type: 12, st: midnightTime + 20.5 * 3600, cd: 3600 },
  ]);
});

it('races against others, pays each box once, and what was left at the end of the round', async () => {
  game = await startGame({ startAs: {} });
  const { calendar, clock } = game.world.game;
  // Into the middle of a round.
  while (
    !App.activity.treasureHeavenVO.status ||
    App.activity.treasureHeavenVO.endTime - clock.second() > 7200
  ) {
    // Steps of ten minutes, until a round runs that has two hours left at most. The later move by
    // two hours relies on this to pass its end.
    game.world.game.moveBy(600_000);
    await answers();
  }
  expect(calendar.isOpen(`treasure_heaven_${App.activity.treasureHeavenVO.rounds}`)).toBe(true);
  deed(game.player, Deed.BOSS, 50);
  await answers();
  const known = App.rank.getData(RankType.treasure_heaven_rank)!;
  expect([known.score, known.list[0].score > 500, known.list.length > 5]).toEqual([500, true, true]);

  const isButtonLit = () =>
    entriesOf('top')
      .filter(isLit)
      .some(({ type }) => type === TopButtonType.TREASURE_HEAVEN);
  deed(game.player, Deed.KILL);
  await answers();
  // The server tells the score on reaching a target and again on the first step beyond it. So 501
  // arrives, too, and the record fetched earlier still says 500.
  expect([known.score, App.rank.getData(RankType.treasure_heaven_rank)?.score, isButtonLit()]).toEqual([
    500,
    501,
    true,
  ]);

  // The first number of a preview is the id of its first goods. The counts below hold for wave 1,
  // whose boxes bring this theme.
  const [theme] = previews['407_1'].split(',').map(Number);
  const before = held(game.player, theme);
  const tips = vi.spyOn(App.msgtip, 'show');
  // One box is paid: the second request for 100 finds it taken, and 501 is short of 1000.
  for (const target of [100, 100, 1000]) CommonMsgProxy.getTreasureHeaven(target);
  await answers();
  expect(held(game.player, theme)).toBe(before + 1);
  game.world.game.moveBy(7_200_000);
  await answers();
  // The box for 500 was left and brings two more at the end, which makes three. A prize for the
  // place may add to that, hence no exact number.
  expect(held(game.player, theme)).toBeGreaterThanOrEqual(before + 3);
  // Until the next round everybody sees how this one has ended.
  const { score, order } = App.rank.getData(RankType.treasure_heaven_rank)!;
  expect([score, isButtonLit()]).toEqual([501, false]);
  expect(tips.mock.calls.join()).toContain(`you are number ${order}`);
  // The next round begins with nothing.
  while (!App.activity.treasureHeavenVO.status) {
    game.world.game.moveBy(600_000);
    await answers();
  }
  // The start of a round sends the race and the score, so the old 501 is gone without any request.
  expect([App.rank.getData(RankType.treasure_heaven_rank)?.score, isButtonLit()]).toEqual([0, false]);
});

it('tells the score as a round begins and as a box opens, and writes to whoever was away at its end', async () => {
  game = await startGame({ startAs: {} });
  const friend = await game.friend();
  const race = () => App.activity.treasureHeavenVO;
  const pass = async (seconds: number) => {
    game.world.game.moveBy(1000 * seconds);
    await answers();
  };
  const toNextRound = async () => {
    // Goes a minute past the end first, as otherwise the loop below would stop in the round that
    // still runs.
    if (race().status) await pass(race().endTime - App.clock.serverSecond + 60);
    while (!race().status) await pass(600);
  };
  await toNextRound();
  const score = () => App.rank.getData(RankType.treasure_heaven_rank)?.score;
  // The first deed lands exactly on the target 100, the second goes one beyond. Both are told, so
  // the client knows 101.
  for (const gathered of [100, 1]) deed(game.player, Deed.KILL, gathered);
  deed(friend.player, Deed.KILL, 100);
  await answers();
  expect(score()).toBe(101);
  friend.leave();
  await toNextRound();
  // The client keeps reward keys from before, so the server sends a 0 for each box of the new
  // round.
  expect([score(), race().rewardState[`reward_${race().rounds}_100`]]).toEqual([0, 0]);
  const letters = () => mailBook(friend.player).mails.filter(({ title }) => title === LEFT.title).length;
  // Nothing is written at the end of the round itself. The letter comes when the friend returns
  // and the old race is settled.
  expect(letters()).toBe(0);
  friend.enter();
  await answers();
  expect(letters()).toBe(1);
});

it('redeems a gift code once, however it is written', async () => {
  game = await startGame({ startAs: {} });
  const jade = held(game.player, 101201601);
  // The first two are the same code once spaces and case are set aside. `__proto__` is a name that
  // plain objects answer to, and it must bring nothing, like any unknown code.
  for (const code of [' cloud ', 'CLOUD', 'nothing', '__proto__']) ActivityMsgProxy.takeGift(code);
  await answers();
  expect(held(game.player, 101201601)).toBe(jade + 50);
});

it('counts days with a recharge, and pays their boxes', async () => {
  game = await startGame({ startAs: {} });
  for (const paid of [6, 30]) deed(game.player, Deed.CHARGE, paid);
  await answers();
  // Two payments on one day count as a single day.
  expect(App.activity.evDayReChgVO).toMatchObject({ cd: 1, r: 1, hr: 0 });
  ActivityMsgProxy.getAward();
  // With one day reached, the box for two days is refused, so only bit 0 of `hr` is set.
  for (const days of [1, 2]) ActivityMsgProxy.getDayCount(days);
  await answers();
  expect(App.activity.evDayReChgVO).toMatchObject({ cd: 1, r: 0, hr: 1 });
  deed(game.player, Deed.CHARGE, 6);
  for (let day = 0; day < 2; day++) {
    game.world.game.moveBy(86_400_000);
    deed(game.player, Deed.CHARGE, 6);
  }
  await answers();
  // That of the day before came by mail.
  const reward = amountsOf(rechargeDays['406_0']);
  const letters = mailBook(game.player).mails.filter(
    ({ goods }) => JSON.stringify(goods) === JSON.stringify(reward),
  );
  // The reward of the first day was taken by hand, that of the second came by mail, and that of
  // the third still waits.
  expect([App.activity.evDayReChgVO.r, letters.length]).toEqual([1, 1]);
  // A message with a single field leaves the others as they were, so `hr` stays 1.
  game.receive(dayliyChg, { cd: 5 });
  expect(App.activity.evDayReChgVO).toMatchObject({ cd: 5, hr: 1 });
});
