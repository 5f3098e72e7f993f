/*
 * Plays the encounters in a started game together with its server side. `meet` begins most of the
 * tests: it puts the given encounters on the board and walks to the fairy's screen, after which a
 * test presses buttons and moves the clock by hand. The tests cover the hands, a talk and its
 * daily limit, fights with an interruption or a reload, and the sale of an envoy. They share
 * `game` and `tips`, which `meet` renews.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { MapRoom } from '#server/core/mapRoom';
import { roomOf } from '#server/core/rooms';
import { lastOrder, payOut } from '#server/platform/orders';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { HANDS, Outcome, play } from './rules.ts';

/**
 * A reload puts a new game here, too, so nothing may hold on to the old one across it.
 */
let game: TestGame;
const tips: string[] = [];

/** Whoever is named waits on the way. */
async function meet(...board: number[]): Promise<void> {
  // Chapter 60 lies beyond OPENS, which is 25; below that the server puts nobody on the board.
  game = await startGame({ startAs: { chapter: 60 } });
  tips.length = 0;
  // Tips are collected instead of shown, so that a test can compare their words.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  // The server checks a request against its own board, while the client shows the list from the
  // message. Both need the same encounters.
  game.player.slice('askFairy', () => ({ board: [] as number[] })).board = board;
  game.receive(1246, { meetList: board });
  await game.open(UIConst.TASK);
  await game.advance(300);
  await game.press('fairyBtn');
  await game.until(() => findPart(game.stage, 'previewBtn'), 'the fairy');
  await game.advance(300);
}

beforeEach(() => vi.restoreAllMocks());

it('lets each hand beat the next one', () => {
  // From hand 0: the same hand draws, hand 1 loses to it because (0 + 1) % 3 is 1, and hand 2
  // beats it.
  expect(HANDS.map((_, hand) => play(0, hand))).toEqual([Outcome.DRAW, Outcome.WON, Outcome.LOST]);
});

it('gives something for a talk, and no more than so many a day', async () => {
  await meet(10_001, 10_002);
  const { askFairy } = App;
  await game.press('itemList.0.doBtn');
  expect([askFairy.usedCount, askFairy.awardList.length]).toEqual([1, 1]);
  expect((findPart(game.stage, 'leaveBtn') as { label?: string })?.label).toMatch(/\(5s\)/);
  // The countdown starts at five seconds, yet the popup is still there after 5.2 and closes within
  // the next one.
  await game.advance(5200);
  expect(findPart(game.stage, 'leaveBtn')).toBeDefined();
  await game.advance(1000);
  expect(findPart(game.stage, 'leaveBtn')).toBeUndefined();
  // Six is the usual number for a day. The empty `sent` shows that the client refuses by itself
  // and doesn't ask the server.
  game.receive(1246, { usedCount: 6 });
  await game.press('itemList.0.doBtn');
  expect([tips, game.sent]).toEqual([['No more today'], []]);
});

it('drives a demon away on its map, and comes back with the award', async () => {
  await meet(20_001);
  await game.press('itemList.0.doBtn');
  await game.until(() => App.scene.mapId === StaticData.ASK_TYPE_2_MAPID, 'the demon');
  // The fight may take up to 60 seconds of game time. The bound makes a fight without an end fail
  // the test instead of hanging it.
  for (let second = 0; second < 60 && !findPart(game.stage, 'confirmBtn'); second++) await game.advance(1000);
  await game.press('confirmBtn');
  await game.advance(1000);
  await game.until(() => App.ui.getUIById(UIConst.TASK), 'the way back');
  expect([App.askFairy.usedCount, App.askFairy.event]).toEqual([1, []]);
});

it('leads home from a demon also who has greeted somebody else meanwhile', async () => {
  await meet(20_001, 10_001);
  await game.press('itemList.0.doBtn');
  await game.until(() => App.scene.mapId === StaticData.ASK_TYPE_2_MAPID, 'the demon');
  await game.advance(600);
  await game.open(UIConst.TASK);
  await game.press('fairyBtn');
  await game.press('itemList.1.doBtn');
  await game.press('leaveBtn');
  App.ui.closeAll();
  for (let second = 0; second < 60 && !findPart(game.stage, 'confirmBtn'); second++) await game.advance(1000);
  // The talk in between must neither keep the result of the fight from appearing nor leave the
  // event behind.
  expect([!!game.part('confirmBtn'), App.askFairy.event]).toEqual([true, []]);
});

it('has the award also for whoever has reloaded the page in the fight', async () => {
  await meet(20_001);
  await game.press('itemList.0.doBtn');
  await game.until(() => App.scene.mapId === StaticData.ASK_TYPE_2_MAPID, 'the demon');
  await game.advance(500);
  // The new client starts from the old game's state, so what it knows of the fight has to come
  // from there.
  game = await startGame({ reload: game });
  App.scene.enterWorld();
  for (let second = 0; second < 60 && !findPart(game.stage, 'confirmBtn'); second++) await game.advance(1000);
  expect([App.askFairy.usedCount, App.askFairy.event]).toEqual([1, []]);
});

it('has the award of a demon that fell in the moment in which the page was lost', async () => {
  await meet(20_001);
  await game.press('itemList.0.doBtn');
  await game.until(() => App.scene.mapId === StaticData.ASK_TYPE_2_MAPID, 'the demon');
  await game.advance(1500);
  // The client has to be gone before the blow; otherwise it would hear of the victory in the usual
  // way.
  App.socket.leave();
  const room = roomOf(game.player) as MapRoom;
  // The blow is struck straight in the player's room, with damage far beyond need. The room then
  // notes the victory in `hasWon`, which a later fight request uses up.
  game.world.game.turns.run('the last blow', () =>
    room.hit(game.player, 10 * StaticData.ASK_TYPE_2_MAPID + 1, 10_000, 1e9),
  );
  game = await startGame({ reload: game });
  App.scene.enterWorld();
  await game.advance(6000);
  expect([App.askFairy.event, App.askFairy.usedCount]).toEqual([[], 1]);
  await game.press('confirmBtn');
});

it('sells an envoy, who wins at once and has an award', async () => {
  await meet(10_001, 20_002);
  await game.press('itemList.0.doBtn');
  await game.press('leaveBtn');
  const wait = App.askFairy.lastTime;
  // A chapter takes 8 encounters and the talk was the first, so 7 remain.
  expect(game.textOf('nameLab')).toBe('Envoy for 7 more encounters');
  await game.press('buyBtn');
  // Pressing the button only places the order. The envoy is delivered once it is paid.
  payOut(game.world.game, lastOrder(game.player)!);
  await game.advance(300);
  // The envoy also shortens a wait that has already begun. At VIP grade 0 that is 5 minutes, so
  // the time moves forward by 300 seconds.
  expect((wait - App.askFairy.lastTime) / 60).toBe(App.askFairy.getReducedTimeByVipLevel());
  // The dot shows while an envoy is bought and the award of its chapter isn't claimed; claiming it
  // below puts the dot out.
  expect([App.askFairy.getIsBuy(), RedPointUtils.CheckAskFairyRedPoint()]).toEqual([true, true]);
  await game.press('awardBtn');
  await game.press('getBtn');
  expect(App.askFairy.getIsGot(App.askFairy.lv)).toBe(true);
  expect(RedPointUtils.CheckAskFairyRedPoint()).toBe(false);
});
