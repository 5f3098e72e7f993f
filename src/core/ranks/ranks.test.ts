/*
 * Tests rankings from the view's question to the server's answer, with a game started for each
 * case. Some cases feed answers in by hand with `receive` and read the questions from `game.sent`;
 * the last lets the server rank real roles. Time moves only by `advance`, so ages and delays can
 * be stepped over exactly.
 */
import { expect, it, vi } from 'vitest';
import { Container } from '#engine';
import { role } from '#server/core/records';
import { startGame } from '#test/startGame';
import { App } from '../App.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { sendOnce } from '../net/sendOnce.ts';
import { RankType } from '../tables/RankType.ts';
import { askGeneralRank, askRank } from './askRank.ts';
import { RankMsgProxy } from './RankMsgProxy.ts';
import type { RankVO } from './records.ts';

/**
 * Never put on a stage, so outdated rankings don't make it ask again by itself.
 */
const view = Object.assign(new Container(), { listen: DispatcherManager.addListener });
const row = (uid: number) => ({ uid, name: `P${uid}`, rank: 1, score: 5 });

it('asks for a ranking when it is missing or old, and redraws on its own list only', async () => {
  const game = await startGame();
  const redraw = vi.fn();
  askRank(view, RankType.cap, redraw);
  expect(game.sent).toEqual([[30036, 'cap']]);
  game.receive(31085, { type: 'grade', list: [row(1)] });
  game.receive(31085, { type: 'cap', list: [row(2)], order: 3 });
  // The first call shows that nothing is known yet; the list of grades causes none.
  expect(redraw.mock.calls.map(([rank]) => rank?.list[0].uid)).toEqual([undefined, 2]);

  askRank(view, RankType.cap, redraw);
  await game.advance(1000);
  askRank(view, RankType.cap, redraw, { age: 500 });
  // The second view finds a list younger than five minutes and sends nothing. For the third, 1000
  // ms is more than the 500 it allows, which makes two questions in all.
  expect(game.sent).toHaveLength(2);
});

it('asks for a ranking anew after what the player did himself, while somebody looks at it', async () => {
  const game = await startGame();
  const shown = Object.assign(new Container(), { listen: DispatcherManager.addListener });
  game.stage.addChild(shown);
  askRank(shown, RankType.grade, () => {});
  game.receive(31085, { type: 'grade', list: [row(1)] });
  game.sent.length = 0;
  for (let deed = 0; deed < 3; deed++) {
    sendOnce(shown, () => {}, 'answer');
    DispatcherManager.dispatch('answer');
  }
  // Each deed starts the wait of 1500 ms anew, so three in a row end in one question.
  await game.advance(2000);
  expect(game.sent).toEqual([[30036, 'grade']]);
  // Out of sight it waits until it is shown again.
  game.receive(31085, { type: 'grade', list: [row(1)] });
  shown.removeFromParent();
  game.sent.length = 0;
  sendOnce(shown, () => {}, 'answer');
  DispatcherManager.dispatch('answer');
  await game.advance(2000);
  expect(game.sent).toEqual([]);
  game.stage.addChild(shown);
  // No time has to pass here: the deed already made the list old, and coming back to the stage
  // asks at once.
  expect(game.sent).toEqual([[30036, 'grade']]);
  // Others do something, too.
  game.receive(31085, { type: 'grade', list: [row(1)] });
  game.sent.length = 0;
  // Five minutes without a deed make the list old, and 1.5 seconds later the view is told: 301.5
  // seconds at most.
  await game.advance(302_000);
  expect(game.sent.filter(([id]) => id === 30036)).toEqual([[30036, 'grade']]);
});

it('keeps the rankings of activities apart', async () => {
  const game = await startGame();
  const redraw = vi.fn();
  askGeneralRank(view, RankType.SNOW_MAN_GROUP_RANK, redraw, { activity: 7 });
  expect(game.sent).toEqual([[106, null, null, null, 'snow_man_group_rank']]);
  game.receive(109, { rankType: 'snow_man_group_rank', aid: 7, rank: [row(7)], myrank: 2 });
  expect(redraw).toHaveBeenLastCalledWith(expect.objectContaining({ myrank: 2 }));
  // The list stands under `snow_man_group_rank_7` alone, so the bare type finds nothing.
  expect(App.rank.getGeneralRankByType(RankType.SNOW_MAN_GROUP_RANK)).toBeNull();
  expect(App.rank.getGeneralRankByType('snow_man_group_rank_7')?.aid).toBe(7);
});

it('ranks the roles of a server', async () => {
  const game = await startGame({ startAs: { chapter: 5 } });
  game.player.game.createRole(1, 'Rival', 1, { chapter: 300, level: 1 });
  // Whoever is new stands there a little later.
  await game.advance(5000);
  const redraw = vi.fn();
  askRank(view, RankType.grade, redraw);
  // The answer to this one goes to `App.task` and not to the callback, which is why it does
  // nothing.
  askRank(view, RankType.rank_main_chapter, () => {});
  await game.advance(100);
  const { list, order } = redraw.mock.lastCall?.[0] ?? {};
  const places = ['Wandering Cloud', 'Rival'].map((own) =>
    list.findIndex(({ name }: RankVO) => name === own),
  );
  // The server finds a place in the list by sorting and the asker's own place by counting who is
  // ahead; both must agree.
  expect([places[0] < places[1], list[places[0]].rank]).toEqual([true, order]);
  expect(App.task.rankInfo[0]).toMatchObject({ name: 'Rival', level: 300 });
  // Others play, too, and hold all of the first places.
  expect([App.task.rankInfo.length, App.task.oneRankVo.score]).toEqual([20, 5]);
  const place = Number(App.task.myrank);
  // The server may keep scores for five seconds, but reads the asker's own anew for each question,
  // so chapter 20 counts at once.
  role.change(game.player, { chapter: 20 });
  RankMsgProxy.getRankList(RankType.rank_main_chapter);
  await game.advance(100);
  expect(Number(App.task.myrank)).toBeLessThan(place);
});
