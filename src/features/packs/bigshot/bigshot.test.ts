/*
 * Checks the big shots from end to end in a started game: finding the treasure of a day, earning
 * and claiming, the ranking, and the mail for rewards left behind. All tests share one game and
 * one player, so their order matters: the last one relies on points earned and a reward claimed
 * earlier.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { LEFT } from '#activities/sample';
import { App } from '#core/App';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { endRuns } from '#server/core/activityBook';
import { give, pay } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { startGame, type TestGame } from '#test/startGame';
import { BigShotData } from './BigShotData.ts';
import type { BigShotFrame } from './BigShotFrame.ts';
import type { BigShotWeekView } from './BigShotWeekView.ts';
import world from './world.ts';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 9, chapter: 60 } });
});

const score = () => App.funny.bigShotData.getExchangScore();
/**
 * Tabs count from 0 in the order of the frame's activities: 1 is the page of rewards, 2 the week.
 */
async function page(tab: number): Promise<BigShotWeekView> {
  const frame = await game.open<BigShotFrame>('BigShotFrame', tab);
  await game.advance(500);
  return frame.currView as BigShotWeekView;
}

it('knows the treasure of a day by its times', () => {
  const today = DateUtil.curDateZero();
  const item = (startTime: number, endTime: number) => Object.assign(new FunnyVo(), { startTime, endTime });
  // One second too long for today, and it stands first in the list, so a search that looked only
  // at the start would pick it.
  const tooLong = item(today, today + DAY_SECONDS + 1);
  const now = item(today, today + DAY_SECONDS);
  // Its start is also the last second that counts as today; only its end keeps it out. Ending a
  // second before midnight is accepted just like ending on it.
  const next = item(today + DAY_SECONDS, today + 2 * DAY_SECONDS - 1);
  const told = vi.spyOn(App.funny, 'bigShotItem', 'get').mockReturnValue([tooLong, next, now]);
  const data = new BigShotData();
  expect([data.getTodayItemVo(), data.getTomorrowVo()]).toEqual([now, next]);
  told.mockRestore();
});

it('counts what is used of the treasure of today, and pays each reward once', async () => {
  const before = score();
  // Getting goods brings no points: 500 are given, but only the 100 that are paid count, at 2
  // points each, which makes the 200 below.
  give(game.player, { tid: StaticData.TID_GOODS_2, count: 500 });
  pay(game.player, { tid: StaticData.TID_GOODS_2, count: 100 });
  pay(game.player, { tid: StaticData.TID_GOODS_1, count: 0 });
  await game.advance(4000);
  expect(score()).toBe(before + 200);
  expect(RedPointUtils.checkBigShotRp()).toBe(true);
  await page(1);
  const [{ bagList }] = App.funny.bigShotScore;
  await game.press('bagList.0.actionBtn');
  // The status below is DONE after the same press, so a second claim has nothing to fetch.
  expect(game.sent).toEqual([[Outgoing.FunnyMsgProxy.sendReceiveReward, bagList[0].id]]);
  expect(bagList[0].status).toBe(BagStatus.DONE);
  // Too few points
  await game.press('bagList.4.actionBtn');
  expect(game.sent).toEqual([]);
  await game.press('closeBtn');
});

it('shows each place with its reward, also those that nobody holds', async () => {
  const view = await page(2);
  // The ranking that it asks for after what the player has done before.
  await game.advance(2000);
  const [{ bagList }] = App.funny.bigShotWeek;
  const holder = { uid: 7, name: 'Somebody', rank: 1, score: 900 };
  const tell = (type: string, list: object[]) =>
    game.receive(Incoming.RankMsgProxy.rankUpdateData, { type, list, order: 0, score: 5 });
  tell(RankType.MASTER_WEEK_RANK, [holder]);
  // An empty ranking of the month must not push the holder out of the page of the week.
  tell(RankType.MASTER_MONTH_RANK, []);
  await game.advance(300);
  expect(view.rankList.dataProvider?.length).toBe(bagList.length);
  expect([game.textOf('rankList.0.nameLab'), game.textOf('rankList.1.nameLab')]).toEqual([
    'Somebody',
    Language.getString('rank10'),
  ]);
  // The order of 0 told above stands for a player without a place.
  expect(game.textOf('myRankLab')).toBe(Language.getString('bigshot15', Language.getString('public042')));
});

it('sends by mail what a day has brought and nobody has fetched', () => {
  const [{ endTime, bagList }] = App.funny.bigShotScore;
  // Taken before the clock moves, as it depends on the points of the day that is about to end. The
  // reward claimed earlier is not among them.
  const left = bagList.filter((bag) => RedPointUtils.checkBigShotBagRp(bag));
  expect(left.length).toBeGreaterThan(0);
  vi.spyOn(game.world.game.clock, 'second').mockReturnValue(endTime + 60);
  // The second pass must add nothing: the comparison below would fail if any goods were mailed
  // twice.
  for (let day = 0; day < 2; day++) endRuns(game.player, world.activities);
  const mails = mailBook(game.player).mails.filter(({ title }) => title === LEFT.title);
  expect(mails.flatMap(({ goods }) => goods).map(({ tid }) => tid)).toEqual(
    left.flatMap(({ rewardList }) => rewardList.map(({ tempId }) => tempId)),
  );
});
