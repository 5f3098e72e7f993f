/*
 * Plays the notices through a started game: messages of the server, task events and map changes go
 * in, and the tests read what the views show. Time moves by game.advance, so rounds, ages and
 * delays can be checked to the second. The first tests follow the bulletins and their queues, the
 * later ones the bubble, the free gift and the private notices. Each test starts a game of its own
 * before it uses the helpers, since they share the variable that holds it.
 */
import { expect, it, vi } from 'vitest';
import { arenaMap, chapterMap } from '#content/maps';
import { App } from '#core/App';
import type { Feature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { ChatVO } from '#core/player/ChatVO';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { MapData } from '#scene/MapData';
import { startGame, type TestGame } from '#test/startGame';
import { BottomToolsBar } from '../bottom/BottomToolsBar.ts';
import { TopToolsBar } from '../top/TopToolsBar.ts';
import { ChatNoticeView } from './ChatNoticeView.ts';
import { TipPopManager } from './TipPopManager.ts';
import { TopBulletinBar } from './TopBulletinBar.ts';

let game: TestGame;

const tell = (op: number, ...texts: string[]) =>
  game.receive(
    21,
    texts.map((text) => ({ op, text })),
  );

/** What passes, once for each of its rounds. */
async function watch(): Promise<string[]> {
  const bar = TopBulletinBar.instance;
  const seen: string[] = [];
  // Below any position, so that the first look counts as the start of a round.
  let last = Number.NEGATIVE_INFINITY;
  // The bar takes itself off its parent once both of its queues are empty, which ends the loop.
  while (bar.parent) {
    // A line runs to the left, so its x falls from look to look. It grows again just when a round
    // begins, even if the text is the same as before.
    if (bar.msgTxt.x > last) seen.push(bar.msgTxt.text);
    last = bar.msgTxt.x;
    await game.advance(500);
  }
  return seen;
}

it('lets news pass in turn, those of the server first', async () => {
  game = await startGame();
  tell(2, 'Hello');
  expect(TopBulletinBar.instance.parent).toBeNull();
  tell(1, 'one', 'two');
  tell(16, 'three');
  tell(7, 'rest');
  // The first line starts before anything else waits and so gets two rounds. The notice of the
  // server then overtakes the rest with its three. While 'two' passes, 'three' still waits, which
  // leaves it a single round; 'three' is the last and gets two again.
  expect(await watch()).toEqual(['one', 'one', 'rest', 'rest', 'rest', 'two', 'three', 'three']);
});

it('tells news once: on the road above, on other maps in the line of the chat', async () => {
  game = await startGame({ startAs: { chapter: 11 } });
  const hear = async (map: MapData, text: string) => {
    App.scene.$enter({ data: map });
    await game.advance(500);
    tell(1, text);
    return [TopBulletinBar.instance.msgTxt?.text, BottomToolsBar.instance.chatLab1.text];
  };
  expect(await hear(chapterMap(100_003) as MapData, 'one')).toEqual(['one', '']);
  // The bulletin still holds the text from the road, because a line heard elsewhere is turned away
  // before it is queued.
  expect(await hear(arenaMap(9002, 961) as MapData, 'two')).toEqual(['one', 'two']);
});

it('lets no old news pass after a long fight elsewhere', async () => {
  game = await startGame({ startAs: { chapter: 11 } });
  const enter = async (map: MapData, wait: number) => {
    App.scene.$enter({ data: map });
    await game.advance(wait);
  };
  await enter(chapterMap(100_003) as MapData, 500);
  // All three lines carry this same second, so they grow old together: the first while it passes,
  // the others while they wait.
  const rtime = App.clock.serverSecond;
  game.receive(
    21,
    [1, 2, 3].map((count) => ({ op: 1, text: `news ${count}`, rtime })),
  );
  expect(TopBulletinBar.instance.msgTxt.text).toBe('news 1');
  // The bar is hidden here and its line stands still, but the age goes on to 90 seconds, beyond
  // the 60 that news may have.
  await enter(arenaMap(9002, 961) as MapData, 90_000);
  await enter(chapterMap(100_003) as MapData, 4000);
  // The first frame back on the road empties the queue and ends the line that was passing, so
  // nothing is left to show.
  expect(TopBulletinBar.instance.parent === null).toBe(true);
});

it('drops the oldest when too many wait', async () => {
  game = await startGame();
  // The first of the twelve passes at once, and the next ten fill the queue. The twelfth pushes
  // out the oldest that waits, 'news 1', which leaves eleven to be seen.
  tell(1, ...Array.from({ length: 12 }, (_, index) => `news ${index}`));
  const seen = new Set(await watch());
  expect([seen.size, seen.has('news 0'), seen.has('news 1')]).toEqual([11, true, false]);
});

const { GOAL, WEALTH_DISH } = TopButtonType;
const finish = (task: number) => DispatcherManager.dispatch(GEvent.COMPLETE_TASK, task);

const feature: Feature = {
  entries: [
    { bar: 'topRight', type: GOAL, open: () => {} },
    { bar: 'top', type: WEALTH_DISH, open: () => {} },
  ],
};

it('points at one button at a time, until it is tapped or time is up', async () => {
  game = await startGame({ feature });
  App.ui.$enterMap(1);
  const bubble = TipPopManager.instance;
  const shown = () => (bubble.stage ? bubble.msgTxt.text : '');
  const opened = (days: number) => {
    App.playerVo.openServerTime = (App.clock.serverSecond - days * DAY_SECONDS) * 1000;
  };
  // There are goals for a week. Then a race has the place of their button.
  opened(7);
  // Task 38 asks for the bubble at the goal button, and that one also depends on the age of the
  // server.
  finish(38);
  expect(shown()).toBe('');
  opened(6);
  finish(38);
  expect(shown()).toBe('Look at your next goal!');
  game.tap(TopToolsBar.instance.getBtnByType(GOAL)!);
  expect(shown()).toBe('');

  finish(58);
  await game.advance(15_000);
  finish(38);
  await game.advance(15_000);
  // It is 30 seconds since the first bubble but 15 since this one: a new hint starts the time
  // anew.
  expect(shown()).toBe('Look at your next goal!');
  await game.advance(6000);
  expect(shown()).toBe('');

  // Whatever has no button to show ends the one on show all the same.
  finish(38);
  // Task 122 leads to the hint for the shop, which has no entry among the targets.
  finish(122);
  expect(shown()).toBe('');
  TopToolsBar.instance.displayState = false;
  finish(38);
  expect(shown()).toBe('');
});

it('opens the free gift once, as soon as nobody fights', async () => {
  game = await startGame({ startAs: { day: 3, chapter: 60 } });
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
  // The getter is replaced, so the fight lasts until the test ends it.
  const isFighting = vi.spyOn(App.scene, 'isFighting', 'get').mockReturnValue(true);
  const begin = () => DispatcherManager.dispatch(GEvent.GET_NEW_TASK, -14030);
  begin();
  await game.advance(3000);
  expect(App.ui.hasUI(UIConst.PACKS)).toBe(false);
  isFighting.mockReturnValue(false);
  await game.advance(2000);
  await game.until(() => App.ui.getUIById(UIConst.PACKS), 'the gift');
  App.ui.close(UIConst.PACKS);
  begin();
  await game.advance(2000);
  expect(App.ui.hasUI(UIConst.PACKS)).toBe(false);
});

it('keeps what the server tells the player alone for a minute', async () => {
  game = await startGame();
  const say = (text: string) => ChatNoticeView.show(Object.assign(new ChatVO(), { text }));
  const notices = () =>
    App.layer.stageTopLayer.children.flatMap((view) =>
      view instanceof ChatNoticeView ? view._txt.text : [],
    );
  say('one');
  await game.advance(30_000);
  say('two');
  await game.advance(40_000);
  // 'one' is 70 seconds old by now and 'two' 40. After the next 21 seconds 'two' has passed its
  // minute as well.
  expect(notices()).toEqual(['two']);
  await game.advance(21_000);
  expect(notices()).toEqual([]);
});
