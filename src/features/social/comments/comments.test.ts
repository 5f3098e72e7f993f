/*
 * Feeds comments to a started game as the server would send them, then reads back the queues, the
 * labels on the screen and the texts that listeners hear. Unless told otherwise, `say` sends a
 * comment of kind 1 from player 9. The view takes from the queue only when a frame passes, so the
 * tests call `frame` before they look at labels.
 */
import { beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { parseMarkup } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import type { BarrageLabel } from './BarrageLabel.ts';
import type { BarrageRecord } from './protocol.ts';

const COMMENT = 697;
const WIDTH = 496;

let game: TestGame;

beforeEach(async () => {
  game = await startGame();
});

const say = (...records: Partial<BarrageRecord>[]) => {
  for (const record of records) game.receive(COMMENT, { type: 1000, uid: 9, text: 'Well done!', ...record });
};
const shown = () => App.barrage.curView.children as BarrageLabel[];
const places = () => shown().map(({ row, x, y }) => [row, Math.round(x), y]);
/** One frame of the game. */
const frame = () => game.advance(16);

it('keeps comments for the kind of their map, and expands nothing but what the server says', () => {
  Object.assign(TemplateManager.allTemplateData?.noticetemp ?? {}, {
    7: { tid: 7, text: '[name] has won [count] in a row' },
  });
  const heard: string[] = [];
  DispatcherManager.addListener(GEvent.BARRAGE_UPDATE, (record: BarrageRecord) =>
    heard.push(
      parseMarkup(App.barrage.getBarrageStr(record))
        .map(({ text }) => text)
        .join(''),
    ),
  );
  game.receive(71, { blacklist: [{ uid: 13, name: 'Rude' }] });
  const [typed, server] = [
    { uid: 9, name: '<i>Mei' },
    { uid: 0, name: '<i>Mei' },
  ];
  // Three of the six get through. The first tells of a single victory, 7000 leads to a kind that
  // has no queue, and uid 13 is on the blacklist. The text '7' becomes the notice when uid is 0,
  // and stays a 7 when a player has typed it.
  say(
    { type: 5005, cc: 1, text: '7', ...server },
    { type: 5005, cc: 2, text: '7', ...server },
    { type: 2001, text: '7', ...typed },
    { type: 2001, text: '<b>[name] {"ac":1}', ...typed },
    { type: 7000, ...typed },
    { type: 2001, uid: 13 },
  );
  expect(heard).toEqual(['[<i>Mei] has won 2 in a row', '<i>Mei: 7', '<i>Mei: <b>[name] {"ac":1}']);
  // No frame has passed since, so the queues are still full: two typed comments for kind 2 and the
  // victories for kind 5.
  const waiting = Object.entries(App.barrage.barrgageDict).map(([kind, queue]) => [kind, queue?.length]);
  expect(waiting).toEqual([
    ['1', 0],
    ['2', 2],
    ['3', 0],
    ['4', 0],
    ['5', 1],
  ]);
});

it('lets them pass on the lane that is free first', async () => {
  App.barrage.changType(1);
  await frame();
  say({}, {});
  await frame();
  // Both are placed at 496 and moved by 2 within the same frame. The first takes lane 0, so the
  // second goes to lane 1, at 1 * 34 + 160 = 194.
  expect(places()).toEqual([
    [0, WIDTH - 2, 160],
    [1, WIDTH - 2, 194],
  ]);
  App.barrage.curView.limitTopBarrage(true);
  say({});
  await frame();
  // With the five top lanes kept free, lane 5 is the first to be had: 5 * 34 + 160 = 330.
  expect(places()[2]).toEqual([5, WIDTH - 2, 330]);
  App.barrage.curView.limitTopBarrage(false);
  // The first ones have passed the edge, so their lanes are free again.
  const { width } = shown()[0];
  // At 2 pixels in a sixtieth of a second, a comment moves by its own width in width / 2
  // sixtieths. Two more give some slack.
  await game.advance(Math.ceil(((width / 2 + 2) * 1000) / 60));
  say({});
  await frame();
  expect(places()[3][0]).toBe(0);
});

it('shows twenty at a time, keeps up with a thousand, and forgets the last map', async () => {
  App.barrage.changType(4);
  await frame();
  say(...Array.from({ length: 1000 }, (_, index) => ({ type: 4000, text: `No. ${index}` })));
  await frame();
  // Of the thousand, 200 are kept: 20 on the screen and 180 waiting.
  expect([shown().length, App.barrage.barrgageDict[4]?.length]).toEqual([20, 180]);
  const [first] = shown();
  // Six seconds are 360 steps, or 720 pixels: enough for a short label to cross the 496 of the
  // screen and leave it.
  await game.advance(6000);
  expect([first.disposed, shown().length]).toEqual([true, 20]);
  App.barrage.changType(0);
  await frame();
  expect([shown().length, game.warnings]).toEqual([0, []]);
});

it.each([
  [18, 1],
  [20, 1],
  [37, 2],
  [10, 3],
  [44, 5],
  [1, 4],
])('on entering a scene of type %i shows kind %i', (sceneType, kind) => {
  // Starting from kind 4 lets the last row show that a scene type without an entry changes
  // nothing.
  App.barrage.changType(4);
  Object.defineProperty(App.scene, 'sceneType', { value: sceneType, configurable: true });
  DispatcherManager.dispatch(GEvent.SCENE_SWITCH);
  expect(App.barrage.curType).toBe(kind);
});
