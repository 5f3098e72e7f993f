/*
 * Drives the egg game through the test harness, from the client's frame to the world and back. The
 * first test holds ten songs, draws ten times, claims a growth reward and then feeds in a message
 * by hand to see how the client merges it. The second checks the lines about lucky players.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { visibleIn } from '#test/hour/eyes';
import { runActivity } from '#test/runActivity';
import { startGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { cradle, eggRewards, gradeOf, songOf } from './activities.ts';
import type { LuckyEggsFrame } from './LuckyEggsFrame.ts';

it('rocks the egg, which grows, and rewards its growth once', async () => {
  const game = await startGame({ startAs: { day: 5, chapter: 60 } });
  const frame = await game.open<LuckyEggsFrame>('LuckyEggsFrame');
  await game.hold(songOf(), 10);
  game.tap(frame.tenBtn.drawBtn);
  await game.advance(3000);
  const result = App.layer.topLayer.children.find((one) => one instanceof TreasureResultFrame);
  expect(result?.goodsList.dataProvider?.length).toBe(10);
  result?.dispose();
  const egg = App.luckyEggs.luckyEggsVO;
  // Ten draws at ten points each make 100, which reaches the first target exactly, so the text
  // already counts towards 300.
  expect([heldCount(songOf()), egg.score, frame.culTxt.text]).toEqual([0, 100, '100/300']);

  await game.press('rewardBtn');
  await game.press('actionBtn');
  // Status is a bit mask: 2 has bit 1 set, which is reward number 2, and a claimed reward moves
  // behind the open ones.
  expect([egg.status, eggRewards().map(({ index }) => index)]).toEqual([2, [1, 3, 4, 5, 2]]);
  const { notices } = egg;
  // This message carries nothing but the status, so score and notices must stay as they were. 5 is
  // 1 + 4, so rewards 1 and 3 count as claimed.
  game.receive(Incoming.LuckyEggsMsgProxy.luckyEggsUpdate, { egg_status: 5 });
  expect([egg.status, egg.score, egg.notices]).toEqual([5, 100, notices]);
  expect(eggRewards().map(({ index }) => index)).toEqual([2, 4, 5, 1, 3]);
  expect([0, 150, 800, 900].map(gradeOf)).toEqual([
    { grade: 1, target: 100 },
    { grade: 2, target: 300 },
    { grade: 4, target: 800 },
    { grade: 4, target: 800 },
  ]);
});

it('tells who was lucky, also when some of them are missing', async () => {
  const game = await startGame();
  await runActivity(game, cradle);
  // The list holds a hole and an entry without goods. The angle brackets in the name must reach
  // the screen as plain text.
  const redis_egg_roll = [null, { name: 'Lone <Pine>', gid: StaticData.TID_STAR_1 }, { name: 'Nobody' }];
  game.receive(Incoming.LuckyEggsMsgProxy.luckyEggsUpdate, { redis_egg_roll });
  await game.open('LuckyEggsFrame');
  await game.advance(300);
  const lines = visibleIn(game.stage).map((part) => (part as { text?: string }).text);
  expect(lines).toContain('Lone <Pine> got Perfect Star Stone');
});
