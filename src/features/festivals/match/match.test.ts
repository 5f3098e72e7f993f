/*
 * Checks the rules of the board by themselves, then the whole garden in a started game with client
 * and server. The first test uses a fixed board and a predictable supply of gems. The others move
 * the game clock by whole days and change the server's state through its slices, to see what
 * happens to moves, score and rewards at the turn of a day and at the end of a run.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { TemplateManager } from '#core/data/TemplateManager';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS } from '#core/time/dayStart';
import { mailBook } from '#server/core/mailBook';
import { startGame } from '#test/startGame';
import { secretGarden, stagesOf } from './activities.ts';
import type { EliminateFrame } from './EliminateFrame.ts';
import { areNeighbours, freshBoard, hasMove, matchesOf, play, swapped } from './gems.ts';

/** Kinds in turn, without a row anywhere. */
const plain = Array.from({ length: 49 }, (_, cell) => 1 + ((cell + 2 * Math.floor(cell / 7)) % 5));

// Along a row the kind goes up by one and down a column it drops by one, in a cycle of five, so
// plain has no equal neighbours. Kind 6 does not occur in it and can be placed freely.
it('clears rows and columns together, lets the rest fall, and counts what follows', () => {
  // Positions 6 and 7 follow each other but lie at the end of one row and the start of the next. 6
  // and 13 share a column.
  expect([matchesOf(plain).cells, areNeighbours(6, 7), areNeighbours(6, 13)]).toEqual([[], false, true]);
  const board = [...plain];
  // A corner of fives, to which one gem is missing.
  for (const cell of [28, 35, 43, 44]) board[cell] = 6;
  board[42] = 1;
  board[36] = 6;
  // Swapping 0 and 1 brings no row, so play has to hand back the board as it was, not the swapped
  // one.
  expect(play(board, 0, 1, () => 1)).toEqual({ gems: board, steps: [] });
  board[45] = 6;
  const next = (() => {
    let kind = 0;
    return () => 1 + (kind++ % 5);
  })();
  // The swap puts a six into the corner 42, which completes the column 28, 35, 42 and the row 42
  // to 45. Only the first step is checked, since later ones depend on the gems dealt by next.
  const first = play(board, 42, 36, next).steps[0];
  // The corner belongs to both lines but is listed once, and longest is the four of the row, not
  // the six cells in all.
  expect(first).toMatchObject({ longest: 4, combo: 1, cells: [28, 35, 42, 43, 44, 45] });
  // New gems enter at the top of their columns: three in column 0, at 0, 7 and 14, and one each in
  // columns 1 to 3. Object.keys lists whole numbers in ascending order, whatever the order of
  // filling.
  expect(Object.keys(first.add).map(Number)).toEqual([0, 1, 2, 3, 7, 14]);
});

it('always has a move, and plays each to the board that the server knows', async () => {
  const game = await startGame({ startAs: { day: 9, chapter: 60 } });
  const frame = await game.open<EliminateFrame>('EliminateFrame');
  await game.advance(1000);
  const { eliminateInfo: info } = App.common;
  const gems = Object.values(info.map ?? {});
  // The map is keyed by position, and its values come in ascending order of those keys, so gems
  // can be used as a board.
  expect([gems.length, hasMove(gems), matchesOf(gems).cells]).toEqual([49, true, []]);
  const { moves = 0 } = info;

  // Right and lower neighbours are enough to meet each pair once. Some pairs run over the end of a
  // row or the board, which is why the searches below test the bounds and areNeighbours.
  const pairs = gems.flatMap((_, cell) => [cell + 1, cell + 7].map((other) => [cell, other] as const));
  const brings = ([one, other]: readonly [number, number]) =>
    other < 49 && areNeighbours(one, other) && matchesOf(swapped(gems, one, other)).cells.length > 0;
  // Time advances before the first look at isBusy, so at least one step passes even if the grid is
  // not busy yet.
  async function rest() {
    do await game.advance(500);
    while (frame.grid.isBusy);
  }
  // itemArr is indexed by column first and then by row, unlike the positions, which run row by
  // row.
  async function swap([one, other]: readonly [number, number]) {
    for (const cell of [one, other]) {
      game.tap(frame.grid.itemArr[cell % 7][Math.floor(cell / 7)]);
      await game.advance(100);
    }
    await rest();
  }
  // Nothing comes of it: both go back, and no move is gone.
  await swap(pairs.find((pair) => pair[1] < 49 && areNeighbours(...pair) && !brings(pair))!);
  expect([info.moves, frame.grid.isTrue]).toEqual([moves, true]);
  // A finger drags one to the other.
  const [from, to] = pairs.find(brings)!.map((cell) => {
    // 40 is about the middle of a gem of 79. The grid is shown scaled, so the point must be
    // converted to stage coordinates before touching.
    const { x, y } = frame.grid.itemArr[cell % 7][Math.floor(cell / 7)];
    return frame.grid.localToGlobal(x + 40, y + 40);
  });
  game.stage.touch('begin', from.x, from.y);
  game.stage.touch('move', to.x, to.y);
  game.stage.touch('end', to.x, to.y);
  await rest();
  // One swap costs one move, however many removals follow from it.
  expect([info.moves, frame.grid.isTrue]).toEqual([moves - 1, true]);
  expect(info.score).toBeGreaterThan(0);
  // What was found covers nothing: the next gem can be chosen at once.
  const [[gem]] = frame.grid.itemArr;
  game.tap(gem);
  await game.advance(100);
  expect(frame.grid.selImg_1.parent).toBe(gem);
  game.tap(gem);
  expect(freshBoard(() => 1 + Math.floor(Math.random() * 6))).toHaveLength(49);

  // The first place with a great score brings what the list of places promises for it.
  const [run] = game.player.slice('contest_garden', () => ({ runs: [] as { score: number }[] })).runs;
  // The contest and the garden each keep a score, and a swap adds to both, so both are raised
  // here.
  run.score = 1_000_000;
  game.player.slice('matchGarden', () => ({ own: { score: 0 } })).own.score = 1_000_000;
  // Day 9 is the last day of this run, so the next day settles the contest.
  game.world.game.moveBy(DAY_SECONDS * 1000);
  await game.advance(300);
  const goods = mailBook(game.player).mails.flatMap((mail) => mail.goods);
  const [best] = TemplateManager.getPreviewGInfoByKey('193_1_1');
  expect(goods).toContainEqual(expect.objectContaining({ tid: best.tid, count: best.count }));

  // The rewards of its stages wait for another day.
  expect(App.funny.running(secretGarden)[0]?.isExpired).toBe(true);
  // Stages count from 1 in the message and from 0 in the bit field: stage 1 sets bit 0, which
  // makes award 1.
  CommonMsgProxy.eliminateAward(1);
  await game.advance(300);
  expect(App.common.eliminateInfo.award).toBe(1);
});

it('gives no moves back on the next days that were bought and used', async () => {
  const game = await startGame({ startAs: { day: 6, chapter: 60 } });
  const { eliminateInfo: info } = App.common;
  const { own } = game.player.slice('matchGarden', () => ({ own: { moves: 0 } }));
  await game.hold(StaticData.TID_JADE_ID, 1000);
  const before = info.moves;
  CommonMsgProxy.eliminateBuy();
  await game.advance(300);
  own.moves = 0;
  // The second day shows that the count of paid moves was corrected too, and not just the moves of
  // the first day.
  for (const _ of ['first', 'second']) {
    game.world.game.moveBy(DAY_SECONDS * 1000);
    await game.advance(300);
    expect(info.moves).toBe(before);
  }
});

it('keeps moves that were bought over midnight, and sends in the end what nobody has claimed', async () => {
  const game = await startGame({ startAs: { day: 8, chapter: 60 } });
  const { eliminateInfo: info } = App.common;
  const { own } = game.player.slice('matchGarden', () => ({ own: { moves: 0, score: 0 } }));
  await game.hold(StaticData.TID_JADE_ID, 1000);
  const before = info.moves ?? 0;
  CommonMsgProxy.eliminateBuy();
  await game.advance(300);
  const bought = (info.moves ?? 0) - before;
  // Those of the day are gone, and one of the others.
  own.moves = bought - 1;
  own.score = 5000;
  const nextDay = async () => {
    game.world.game.moveBy(DAY_SECONDS * 1000);
    await game.advance(300);
  };
  await nextDay();
  // Of the bought moves one was used, so the rest is added to the full number of a new day.
  expect([bought > 1, info.moves]).toEqual([true, before + bought - 1]);
  // This day the run is over but its rewards can still be claimed; on the day after, they go out
  // by mail.
  await nextDay();
  const { steps } = stagesOf(info);
  const reached = steps.filter(({ state }) => state === 'claimable');
  expect(reached.length).toBeGreaterThan(1);
  // Counting the mails beforehand lets the check look at new ones alone.
  const letters = mailBook(game.player).mails.length;
  await nextDay();
  const sent = mailBook(game.player)
    .mails.slice(letters)
    .flatMap((mail) => mail.goods);
  for (const { index } of reached)
    for (const { tid } of TemplateManager.getPreviewGInfo(192, index + 1))
      expect(sent).toContainEqual(expect.objectContaining({ tid }));
});
