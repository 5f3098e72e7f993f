/*
 * Plays whole games against the made-up server and checks what the client then knows and shows:
 * goods spent, ranking, stages, prizes and the button beside the map. Payments go in through the
 * server's `pay`, while results are read from `App`, the race helpers and the open views, so both
 * sides must agree. One game on day 20 is shared by the tests, and their order matters: the test
 * of the last hour spends goods which the first one left over. The final test needs another day
 * and starts a game of its own.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { contributedTable } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { partsOf } from '#core/growth/attributes';
import { costOf, headroom } from '#core/growth/raiseState';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { MapData } from '#scene/MapData';
import { pay } from '#server/core/bag';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import { soaring } from './activities.ts';
import { dayRace, prizesOf, secondRace, stageOf } from './races.ts';
import { SoaringRewView } from './SoaringRewView.ts';
import { CLOUD_GOODS, DAY_GOODS, dayWay, SECOND_GOODS } from './sample.ts';

let game: TestGame;
beforeAll(async () => {
  // Behind the moon they race on this day.
  game = await startGame({ startAs: { day: 20, chapter: 60 } });
});

it('counts what is spent, in the race of the day and in the second one', async () => {
  const { player } = game;
  const goods = Number(App.funny.newFeiSheng?.p1);
  // The server picks the goods by weekday, counted from 1, while the array starts at 0. The client
  // must have received the same goods in `p1`.
  expect(DAY_GOODS[App.player.week - 1]).toBe(goods);
  expect(stageOf(dayRace)).toMatchObject({ have: 0, need: 10, isReached: false });
  // More is held than is paid below: 15 of these 60 stay in the bag, and a later test spends 5 of
  // them.
  await game.hold(goods, 60);
  await game.hold(SECOND_GOODS, 10);
  // One payment with two kinds of goods has to reach two races at once, 45 in the race of the day
  // and 6 in the second one.
  pay(player, [
    { tid: goods, count: 45 },
    { tid: SECOND_GOODS, count: 6 },
  ]);
  await game.until(() => stageOf(dayRace)?.isReached && stageOf(secondRace)?.isReached, 'the first rewards');
  await game.open('SoaringRankView');
  await game.advance(500);
  // Until when, by the player's own clock.
  expect(game.textOf('nextTitleTxt')).toMatch(/ \d\d:\d\d$/);
  await game.press('receiveBtn');
  // With 45 spent, the stages at 10 and at 40 are both reached. Taking the first moves the way on
  // to the next one, which can be claimed at once; the count itself isn't used up by claiming.
  await game.until(() => stageOf(dayRace)?.need === 40, 'the next reward');
  expect(stageOf(dayRace)).toMatchObject({ have: 45, isReached: true });
  // The best of the day has more than the others, and each place its own prize.
  const standing = App.rank.getNewFeiShengRank();
  expect([standing?.myscore, prizesOf(dayRace, 1)[0]?.count, prizesOf(dayRace, 3)[0]?.count]).toEqual([
    ...[45, 200, 120],
  ]);
  await game.open(UIConst.SOARINGTWO);
  await game.advance(500);
  // The second race counts its own goods, so it stands at 6 and not at 51, the sum of both
  // payments.
  expect(App.rank.getGeneralRankByType(RankType.SOARING_RANK_TWO, App.funny.soaringTwoVo?.id)?.myscore).toBe(
    6,
  );
  // Place 51 is past the last tier of the second race, and the answer is an empty list rather than
  // the prize of the nearest tier.
  expect(prizesOf(secondRace, 51)).toEqual([]);
  expect(game.warnings).toEqual([]);
});

it('is about what players can go on using up', () => {
  // Adds up what the coming steps of all contributed growths would cost in one kind of goods. Each
  // part begins at its present grade.
  const usable = (goods: number) =>
    Object.values(contributedTable('growth'))
      .flatMap((growth) =>
        partsOf(growth).flatMap((part) => {
          const { grade, room } = headroom(growth, part);
          // A part without room costs nothing more. The others count for 50 steps at most: a room
          // of 120 is taken as 50, a room of 8 as 8.
          return room ? costOf(growth, part, grade, Math.min(room, 50)) : [];
        }),
      )
      .reduce((sum, { tid, count }) => sum + (tid === goods ? count : 0), 0);
  // The bound is the need of the second stage of the day, so a player who goes on growing can get
  // beyond it with each of these goods.
  for (const goods of [CLOUD_GOODS, ...DAY_GOODS]) expect(usable(goods)).toBeGreaterThan(dayWay[1][0]);
});

it('ranks nobody any higher in the last hour, while the own way goes on', async () => {
  const { player } = game;
  const score = () => App.rank.getNewFeiShengRank()?.myscore;
  const goods = Number(App.funny.newFeiSheng?.p1);
  // Read before the clock moves, since the score must stay the same while the own count grows by
  // exactly 5.
  const before = [score(), stageOf(dayRace)?.have ?? 0] as const;
  // Goes to 1800 seconds before the end, which is inside the closed last hour while the activity
  // still runs. The clock of the server counts in seconds and `moveBy` takes milliseconds.
  game.world.game.moveBy((App.funny.newFeiSheng!.endTime - App.clock.serverSecond - 1800) * 1000);
  pay(player, { tid: goods, count: 5 });
  await game.advance(3500);
  // Asks for the ranking again after the payment, so that an unchanged score comes from the server
  // and isn't just what the client knew before.
  RankMsgProxy.sendGeneralRank(dayRace.rank);
  await game.advance(500);
  expect([score(), stageOf(dayRace)?.have]).toEqual([before[0], before[1] + 5]);
});

it('shows the first reward that is still there, and asks for none too early', async () => {
  const tips = vi.spyOn(App.msgtip, 'show');
  // The first bag is already taken, so the view has to pass over it to the second. That one stands
  // at 30 of 80, and its status is what the two cases differ in.
  const bags = (status: 0 | 2) => [
    { status: 2 as const, haveFinish: 30, totalFinish: 20 },
    { status, haveFinish: 30, totalFinish: 80, rewardList: [{ tempId: 301_901_601, count: 1 }] },
  ];
  const show = async (status: 0 | 2) => {
    await runActivity(game, soaring, { bagList: bags(status) });
    const popup = GObj.create(SoaringRewView);
    popup.show();
    await game.advance(300);
    return popup;
  };
  const open = await show(0);
  expect(open.descTxt.text).toBe('Soar 30/80 times');
  // Forgets the messages sent so far, so that the empty list below speaks for this tap alone.
  game.sent.length = 0;
  game.tap(open.getBtn);
  expect([tips.mock.lastCall?.[0], game.sent]).toEqual(['Not reached yet', []]);
  open.dispose();
  // Now both bags are taken. The view still opens, but with the mark of a taken reward in place of
  // the button.
  const done = await show(2);
  expect([done.getBtn.visible, done.getedImg.visible]).toEqual([false, true]);
  done.dispose();
});

it('says beside the map who leads, for how long, and that a reward waits', async () => {
  App.ui.closeAll();
  // The button is looked up beside the map, so a scene is entered first. Its map has no nodes, as
  // none are needed here.
  App.scene.$enter({ data: { ...chapterMap(100_003), nodes: {} } as unknown as MapData });
  const shown = async (haveFinish: number, name: string) => {
    const endTime = App.clock.serverSecond + 7200;
    const { id } = await runActivity(game, soaring, { endTime, bagList: [{ haveFinish, totalFinish: 20 }] });
    const first = { uid: 1, name, rank: 1, score: 9 };
    // The ranking is filed under the id of the activity just started. Each call of `shown` starts
    // a new one, so the name of an earlier leader can't pass for the new one.
    App.rank.addGeneralRank({ rankType: RankType.cross_fly_rank, aid: id, rank: [first] });
    DispatcherManager.dispatch(GEvent.GENERAL_RANK_UPDATE, RankType.cross_fly_rank);
    await game.advance(100);
    const button = App.topRightBar.getBtnByType(TopButtonType.GOAL);
    return [button?.nameTxt.text, button?.timeTxt.text !== '', button?.showRedPoint];
  };
  // The calls run one after the other. At 19 of 20 no reward waits, at 20 of 20 one does, and the
  // red point follows.
  expect([await shown(19, 'Mist'), await shown(20, 'Cloud')]).toEqual([
    ['Mist', true, false],
    ['Cloud', true, true],
  ]);
});

it('takes away the score boxes of a race behind which another one has begun', async () => {
  // Hides the shared game of the same name: this test begins on day 17 and moves its clock a whole
  // day on.
  const game = await startGame({ startAs: { day: 17, chapter: 60 } });
  await game.open(UIConst.SOARING);
  await game.advance(500);
  await game.press('boxBtn');
  const boxes = () => App.layer.topLayer.children.some((one) => one instanceof SoaringRewView);
  expect(boxes()).toBe(true);
  game.world.game.moveBy(DAY_SECONDS * 1000);
  await game.advance(1500);
  // The view of the race stays open over the change of day, while the score boxes that belonged to
  // the earlier race must be gone.
  expect([App.ui.hasUI(UIConst.SOARING), boxes()]).toEqual([true, false]);
});
