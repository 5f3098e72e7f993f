/*
 * Plays the festival from the first throw to the last day, in one game that all the tests after
 * the first share. What a test throws, claims or buys stays for the next, so their order counts:
 * the gift is open because snow was thrown before. The last test moves the clock beyond the end of
 * the sale and has to stay last.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { buyBag } from '#activities/bags';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { LEFT } from '#activities/sample';
import { App } from '#core/App';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import { endRuns } from '#server/core/activityBook';
import { give, held } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { SNOW_GROUP, snowmanDirect } from './activities.ts';
import { BOXES, thresholdOf } from './boxes.ts';
import { SnowManRewardPopui } from './SnowManRewardPopui.ts';
import { snowWorld } from './sample/snow.ts';
import { SNOWBALL } from './sample.ts';

it('puts a box at each tenth, rounded down', () => {
  // Three tenths of 95 are 28.5 and become 28, while the tenth box needs exactly the whole 95.
  expect([1, 2, 3, 10].map((index) => thresholdOf(95, index))).toEqual([9, 19, 28, 95]);
});

let game: TestGame;
beforeAll(async () => {
  // The run begins with 8 and has four days, so on day 9 snow can be thrown.
  game = await startGame({ startAs: { day: 9, chapter: 60 } });
});

it('grows by the snow that is thrown, and its boxes open for everybody', async () => {
  const man = () => App.funny.snowmanVo as FunnyVo;
  const { player } = game;
  await game.hold(SNOWBALL, 30);
  await game.open(UIConst.SNOW_MAN, 1, man().type);
  // The personal list is asked for first.
  expect(game.sent.filter(([id]) => id === 106).map(([, , , , type]) => type)).toEqual([
    RankType.SNOW_MAN_PERSONAL_RANK,
    RankType.SNOW_MAN_GROUP_RANK,
  ]);
  const before = Number(man().p2);
  // The goal is 4200, so the first box needs 420. The rivals have thrown that much before the
  // player throws anything.
  expect(before).toBeGreaterThan(thresholdOf(Number(man().p1), 1));
  await game.press('throwBtn');
  // One press throws all 30 at once, so none may be left.
  await game.until(() => !held(player, SNOWBALL), 'the throw');
  // At least, not exactly: the rivals may have gone on throwing in the meantime.
  expect(Number(man().p2)).toBeGreaterThanOrEqual(before + 30);

  const box = { index: 10, rewardData: man().bagList[9] };
  const popup = App.ui.popup(UIConst.SNOW_MAN, SnowManRewardPopui, null, box) as SnowManRewardPopui;
  game.tap(popup.getBtn);
  // The tenth box needs the whole goal, so the tap must not change its status.
  expect(box.rewardData.status).toBe(0);
  popup.preData({ index: 1, rewardData: man().bagList[0] });
  // A claim that got lost has brought nothing.
  game.silence('requests');
  game.tap(popup.getBtn);
  await game.loseConnection();
  const shown = () => ['getBtn', 'getImg'].map((part) => !!game.part(part));
  // Without an answer the box stays claimable, and the popup keeps its button instead of the
  // claimed label.
  expect([man().bagList[0].status, shown()]).toEqual([1, [true, false]]);
  game.tap(popup.getBtn);
  await game.until(() => man().bagList[0].status === 2, 'the first box');
  expect(shown()).toEqual([false, true]);
  popup.dispose();
});

it('shows what others have thrown meanwhile to whoever comes back to the shop of all', async () => {
  const frame = (App.ui.getUIById(UIConst.SNOW_MAN) ?? (await game.open(UIConst.SNOW_MAN))) as TabFrame;
  const show = async (tab: number) => {
    frame.showTab(tab);
    await game.advance(1000);
    // Drops whatever isn't a digit, separators too, so the label may hold no second number.
    return Number(game.textOf('totalCount')?.replace(/\D/g, ''));
  };
  const before = await show(2);
  const friend = await game.friend();
  give(friend.player, { tid: SNOWBALL, count: 300 });
  // The boxes take the places 0 to BOXES - 1, so the bag that throws snow comes right behind them.
  const ball = App.funny.snowmanVo!.bagList[BOXES].id;
  for (let throws = 0; throws < 3; throws++) friend.does(() => FunnyMsgProxy.sendReceiveReward(ball, 100));
  await show(0);
  // The best of a realm are looked up every five seconds.
  await game.advance(5000);
  expect((await show(2)) - before).toBe(300);
  App.ui.closeAll();
});

it('grows also by the snow of those who are too many for the list', async () => {
  const ball = App.funny.snowmanVo!.bagList[BOXES].id;
  const before = Number(App.funny.snowmanVo!.p2);
  // Forty times 5 makes 200, little enough each to stand low in a ranking that lists 50.
  const [THROWERS, SNOW] = [40, 5];
  for (let index = 0; index < THROWERS; index++) {
    const friend = await game.friend({ chapter: 1 }, `Thrower ${index}`);
    give(friend.player, { tid: SNOWBALL, count: SNOW });
    friend.does(() => FunnyMsgProxy.sendReceiveReward(ball, SNOW));
    friend.leave();
  }
  // The best of a realm are looked up every five seconds.
  await game.advance(6000);
  await game.hold(SNOWBALL, 1);
  // A throw of one's own makes the server look at the total again; p2 keeps its old value until
  // then.
  FunnyMsgProxy.sendReceiveReward(ball, 1);
  await game.advance(300);
  // With the own ball it is 201 at least, if nobody has been left out.
  expect(Number(App.funny.snowmanVo!.p2) - before).toBeGreaterThan(THROWERS * SNOW);
});

it('gives one of three things for the own snow', async () => {
  const gift = () => App.funny.snowmanGiftVo?.bagList[0];
  const [, second] = gift()?.getGoods() ?? [];
  const { player } = game;
  const before = held(player, second.tid);
  expect(gift()?.status).toBe(1);
  // Choices count from 0, so 1 means the second of the three goods.
  FunnyMsgProxy.sendReceiveReward(gift()?.id ?? 0, 1, { choice: 1 });
  await game.until(() => gift()?.status === 2, 'the gift');
  expect(held(player, second.tid)).toBe(before + second.count);
});

it('sells together what all have opened', async () => {
  const { player } = game;
  await game.hold(StaticData.TID_JADE_ID, 5000);
  const record = App.funny.snowmanGroupVo as FunnyVo;
  FunnyMsgProxy.sendReceiveReward(record.bagList[0].id);
  FunnyMsgProxy.sendReceiveReward(record.bagList[3].id);
  await game.advance(500);
  // The first bag is open from 0 snow on, the fourth from 3200. That much isn't there yet, so just
  // the 60 jade of the first are paid.
  expect(record.bagList.map(({ haveGet }) => haveGet)).toEqual([1, 0, 0, 0]);
  expect(held(player, StaticData.TID_JADE_ID)).toBe(5000 - 60);
});

it('names the first one of the ranking that is in sight', async () => {
  App.ui.closeAll();
  await game.open('SnowManRankView');
  const firsts: unknown[] = [];
  for (const tab of ['personBtn', 'serverBtn', 'personBtn']) {
    game.lookElsewhere();
    game.tap(tab);
    await game.advance(900);
    firsts.push(game.textOf('sceneView.nameLab'));
  }
  const [player, server] = firsts;
  // The boards have different leaders, and the way back must bring the first name again.
  expect([player === server, firsts[2]]).toEqual([false, player]);
  App.ui.closeAll();
});

it('brings the boxes that others have opened meanwhile to whoever has not come back', async () => {
  const { bagList, endTime } = App.funny.snowmanVo as FunnyVo;
  const best = bagList[BOXES - 1];
  expect(best.status).toBe(BagStatus.UNMET);
  const { player } = await game.friend();
  // Two days after the end he has melted. From then on the server counts the final total and no
  // longer just what the player last saw.
  vi.spyOn(game.world.game.clock, 'second').mockReturnValue(endTime + 2 * DAY_SECONDS);
  endRuns(player, snowWorld.activities);
  // At once, since the next test needs the real clock.
  vi.restoreAllMocks();
  const left = mailBook(player).mails.flatMap(({ title, goods }) => (title === LEFT.title ? goods : []));
  const tids = left.map(({ tid }) => tid);
  expect(tids).toEqual(expect.arrayContaining(best.rewardList.map(({ tempId }) => tempId)));
});

it('has its present also on the last day, when nothing is sold any more', async () => {
  const record = () => App.funny.getFunnyP3Type(SNOW_GROUP, snowmanDirect.type) as FunnyVo;
  game.world.game.moveBy((record().endTime - App.clock.serverSecond + 60) * 1000);
  await game.advance(300);
  expect([record().isExpired, record().hasReceiveBag]).toEqual([true, true]);
  // The first basket is free, the second costs money. After the end the free one is still given,
  // the other refused.
  for (const bag of record().bagList.slice(0, 2)) buyBag({ disposed: false }, bag);
  await game.advance(300);
  expect(record().bagList.map(({ haveGet }) => haveGet)).toEqual([1, 0, 0, 0]);
  expect(record().hasReceiveBag).toBe(false);
});
