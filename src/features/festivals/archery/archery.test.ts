/*
 * Plays the archery range from the first arrow to the next run, against a game with its own server
 * and clock. The tests share one game and build on each other: arrows spent, boxes caught and days
 * passed in one are the start of the next, so they can't be reordered or run singly. Shots go
 * through the view where aiming matters and straight through the socket where the server's rules
 * do. What came of them is read from the record that the client holds.
 */
import { beforeAll, expect, it } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import { Deed, deed } from '#server/core/deed';
import { isLeft } from '#test/leftGoods';
import { startGame, type TestGame } from '#test/startGame';
import type { ArcheryView } from './ArcheryView.ts';
import { boxesOf, fallingBags, isHeld, layerOf, qualityOf, Shot, WAIT } from './activities.ts';

const { sendArchery } = Outgoing.PlayerMsgProxy;
let game: TestGame;
let view: ArcheryView;
// The range has to be running on the day chosen here, since the first test shoots at once.
beforeAll(async () => {
  game = await startGame({ startAs: { day: 9, chapter: 60 } });
  view = await game.open<ArcheryView>(UIConst.ARCHERY);
});

/**
 * Read anew at each call, so that a test sees the record as it is after the last message. Between
 * two runs it may be null, which is why the loop further down asks with `?.`.
 */
const record = () => App.funny.archeryVo!;
const shots = () => game.sent.filter(([id]) => id === sendArchery);

it('lets an arrow fly by, or hit a single box', async () => {
  await game.advance(2500);
  const arrows = Number(record().p1);
  // Forgets what was sent while opening, so that `shots` holds nothing but the taps that follow.
  game.sent.length = 0;
  const { boxGroup, itemArr } = view;
  // Takes the range's own units and lets the group turn them into stage points, scale included.
  const tapAt = (x: number, y: number) => {
    const point = boxGroup.localToGlobal(x, y);
    for (const kind of ['begin', 'end'] as const) game.stage.touch(kind, point.x, point.y);
  };
  // Below the line nothing is shot, and above it one arrow at a time.
  tapAt(30, 380);
  expect(view.arrowGroup.y).toBe(494);
  // The boxes go to the right edge and the arrow to x 20 on the left, so it can't meet one.
  for (const item of itemArr) item.x = 390;
  tapAt(20, 320);
  tapAt(20, 320);
  await game.advance(1200);
  // Two taps, one message. A miss names a box as well, because the server drops a shot whose box
  // it doesn't know.
  expect(shots()).toEqual([[sendArchery, fallingBags(record(), 1)[0].id, Shot.MISS]]);
  expect(record().p1).toBe(arrows - 1);
});

it('aims at a box that falls', async () => {
  await game.advance(2500);
  for (const item of view.itemArr) item.y = 60;
  game.sent.length = 0;
  game.tap(view.shootBtn);
  await game.advance(1200);
  expect(shots().map(([, , shot]) => shot)).toEqual([Shot.HIT]);
});

it('catches great boxes, which open later, until there is no room', async () => {
  const great = record().bagList.filter(isHeld)[0].id;
  const send = (shot: number) => App.socket.sendArgs(sendArchery, great, shot);
  const caught = () => boxesOf(record()).map(({ bag }) => bag);
  // The arrow before may have hit such a box.
  const before = caught();
  // Fills the room of three. That stays below the four catches of a day, so the next refusal comes
  // from the room alone.
  for (let box = before.length; box < 3; box++) send(Shot.HIT);
  await game.advance(300);
  expect(caught()).toEqual([...before, great, great, great].slice(0, 3));
  // One more was falling already. It costs nothing.
  const arrows = record().p1;
  send(Shot.HIT);
  await game.advance(300);
  expect([record().p1, boxesOf(record()).length]).toEqual([arrows, 3]);
  expect(fallingBags(record(), 1).some(isHeld)).toBe(false);
  // Room is counted by range: nothing is held on the second, and three of four catches are used.
  expect(fallingBags(record(), 2).some(isHeld)).toBe(true);
  // Far too early, as the wait is 7200 seconds, so the three boxes stay.
  send(Shot.OPEN);
  await game.advance(300);
  expect(boxesOf(record())).toHaveLength(3);
  expect(WAIT).toBe(7200);
});

it('gives arrows for tasks', async () => {
  const arrows = Number(record().p1);
  deed(game.player, Deed.BOSS, 3);
  await game.advance(300);
  await game.press('addBtn');
  await game.press('itemList.0.actionBtn');
  expect(record().p1).toBe(arrows + 3);
  expect(App.task.archeryTaskList.filter(({ isComp }) => isComp)).toHaveLength(1);
  // Nobody fetches the next ones before midnight. They come beside those of the day, and so do the first ones.
  deed(game.player, Deed.KILL, 100);
  // The second task is done but left unfetched, to see it paid out when the day changes.
  await game.advance(300);
  game.world.game.moveBy(DAY_SECONDS * 1000);
  await game.advance(300);
  // 11 arrows of the new day, 3 fetched by hand and 2 from the task left lying. The arrows shot so
  // far came out of the first day's own.
  expect(record().p1).toBe(11 + 3 + 2);
});

it('opens on the day after what was caught in the last hours', async () => {
  const held = boxesOf(record()).length;
  // Goes to the end of the run and two hours further, so that even a box caught in the last second
  // is ready.
  game.world.game.moveBy((record().endTime - App.clock.serverSecond + WAIT) * 1000);
  await game.advance(300);
  expect([record().isProcessing, record().isExist, held]).toEqual([false, true, 3]);
  App.socket.sendArgs(sendArchery, boxesOf(record())[0].bag, Shot.OPEN);
  await game.advance(300);
  expect(boxesOf(record())).toHaveLength(held - 1);

  // Nobody comes for the others: each brings one of the things that may be in it.
  const contents = boxesOf(record()).map(({ bag }) => {
    const box = record().bagList.find(({ id }) => id === bag)!;
    return TemplateManager.getPreviewGInfoByKey(`598_${layerOf(box)}_${qualityOf(box)}`);
  });
  game.world.game.moveBy(DAY_SECONDS * 1000);
  await game.advance(300);
  // Which of the things arrives is rolled, so one match among the possible goods is enough.
  for (const goods of contents)
    expect(goods.some(({ tid, count }) => isLeft(game.player, { tid, count }))).toBe(true);
});

it('keeps the arrows that tasks have brought for the next range', async () => {
  while (!record()?.isProcessing) {
    game.world.game.moveBy(DAY_SECONDS * 1000);
    await game.advance(300);
  }
  // The 5 arrows won outlast the run, and 11 new ones join them; opening a box has cost none.
  expect(record().p1).toBe(11 + 3 + 2);
});

it('opens with the furthest range, which is the richest', async () => {
  App.ui.closeAll();
  // Set on the client alone. The view was closed before, so that opening it chooses the range
  // afresh.
  App.funny.archeryInfo.stage = 2;
  await game.open(UIConst.ARCHERY);
  expect(game.textOf('sceneLab')).toBe('River Range');
});
