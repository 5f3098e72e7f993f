/*
 * Tests the earnings from the absence to the payout, with a client and a server in one process.
 * Some tests play through the popup; others use comeBack, which skips the screen and reads the
 * messages that the server sends at login and after each request. Time is moved by hand, so hours
 * of absence take no waiting.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import type { OfflineRevenueInfo } from '#core/player/OfflineRevenueInfo';
import { Outgoing } from '#core/tables/messages';
import ground from '#server/core/world';
import { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import { unpackMessage } from '#server/wire';
import { startGame } from '#test/startGame';
import type { OfflineRevenueFrame } from './OfflineRevenueFrame.ts';
import world from './world.ts';

/**
 * The message by which comeBack picks the earnings out of all that a login sends.
 */
const EARNINGS = 31_086;
const RECEIVE = Outgoing.PlayerMsgProxy.message31008;

/** Leaves and comes back after some seconds. Answers what a client then hears of its earnings, first and last. */
function comeBack(player: Player, seconds: number, ...requests: number[]): OfflineRevenueInfo[] {
  const { game } = player;
  const told: [number, OfflineRevenueInfo][] = [];
  // The session has to be lost before the clock moves: the seconds in between are the absence. A
  // player without a session skips this.
  player.session?.lost();
  game.moveBy(1000 * seconds);
  const send = (frame: Uint8Array) => void told.push(unpackMessage(frame) as [number, OfflineRevenueInfo]);
  // Logging in already sends the earnings, so the first answer comes from here and each request
  // adds its own after it.
  const session = game.connect(game.players.issueKey(player), { send, close() {} });
  for (const request of requests) session?.receive(request, []);
  return told.filter(([id]) => id === EARNINGS).map(([, earnings]) => earnings);
}

it('pays out once what waits, shows the levels gained and closes', async () => {
  const game = await startGame({ startAs: { chapter: 10, level: 1, away: 3725 } });
  const record = App.player._offlineRevenueInfo;
  // 3725 s are about 1.03 hours and amounts are rounded down, so 6 stones an hour give 6.2 and
  // thus 6.
  expect(record).toMatchObject({ time: 3725, grade: 1, isFirst: 0, stone: 6, gwz: 1 });
  const guide = vi.spyOn(App.guide, 'execute');
  const popup = (await App.ui.popupByName(null, 'OfflineRevenueFrame', record, 0)) as OfflineRevenueFrame;
  expect(guide).toHaveBeenCalledWith('type_offline', 2, popup.receiveBtn, 'Tap here');
  // The popup hides afterLab and gainedLab while the grade is unchanged, and hidden labels read as
  // undefined here.
  const levels = () => ['beforeLab', 'afterLab', 'gainedLab'].map((label) => game.textOf(label));
  expect([levels(), popup.goldCardBtn.visible]).toEqual([['Lv.1', undefined, undefined], true]);

  game.sent.length = 0;
  const { gold } = App.playerVo;
  // Read before the tap, because the payout empties this very record: its time is 0 afterwards.
  const earned = record.gold ?? 0;
  game.tap(popup.receiveBtn);
  // A second tap before the answer must not lead to a second request.
  game.tap(popup.receiveBtn);
  await game.advance(200);
  expect(game.sent).toEqual([[RECEIVE]]);
  expect([App.playerVo.gold - gold, record.time]).toEqual([earned, 0]);
  const { grade } = App.playerVo;
  // Lv.1 is still known because the server writes the old grade into the emptied record before it
  // gives the experience.
  expect(levels()).toEqual(['Lv.1', `Lv.${grade}`, `Levels gained: ${grade - 1}`]);
  // Longer than the 2000 ms for which the popup stays after the payout.
  await game.advance(2500);
  expect(popup.disposed).toBe(true);
});

it('keeps the earnings at the server until they are received', async () => {
  const { player } = await startGame({ startAs: { away: 30 } });
  // One second short of the minute that counts as an absence.
  expect(comeBack(player, 59)).toMatchObject([{ time: 0 }]);
  expect(comeBack(player, 600)).toMatchObject([{ time: 600, isFirst: 0 }]);
  // Five seconds add nothing, but the 600 that wait are told again.
  expect(comeBack(player, 5)).toMatchObject([{ time: 600 }]);
  // A million seconds are cut to 12 hours, 43,200 s. The three answers are the login, the payout
  // and the second request, which finds nothing left to pay.
  expect(comeBack(player, 1e6, RECEIVE, RECEIVE)).toMatchObject([
    { time: 600 + 43_200 },
    { time: 0 },
    { time: 0 },
  ]);
  // The payout set isFirst to 1, and later absences leave it so; the guide's hand then stays away.
  expect(comeBack(player, 100)).toMatchObject([{ time: 100, isFirst: 1 }]);
});

it('pays more coins to holders of the cards that the popup offers', async () => {
  const coins: (number | undefined)[] = [];
  for (const privileges of [0, 2, 3]) {
    const { player } = await startGame({ startAs: { chapter: 10, privileges } });
    coins.push(comeBack(player, 3600)[0].gold);
  }
  // At chapter 10 an hour brings 2400 + 240 * 10 = 4800; the others are 10 and 30 percent more.
  expect(coins).toEqual([4800, 5280, 6240]);
});

it('pays for the time since a server was killed to which the player was connected', () => {
  // The file is all that the two servers share, and a new directory keeps it empty at the start.
  const dataFile = join(mkdtempSync(join(tmpdir(), 'away-')), 'world.jsonl');
  const options = { dataFile, features: [ground, world] };
  const killed = new GameServer(options);
  const { id } = killed.createRole(1, 'Wanderer');
  killed.connect(killed.players.issueKey(killed.players.get(id)!), { send() {}, close() {} });
  killed.moveBy(600_000);
  // The session is not lost first, so no second of leaving is noted; the next server has to go by
  // the last one that the old run recorded.
  killed.clock.stop();

  const game = new GameServer(options);
  game.moveBy(3_600_000);
  const player = game.players.get(id)!;
  const [{ time = 0 }] = comeBack(player, 0);
  // A run notes its time once a minute, so the end it left behind can be about 60 s too early.
  expect(Math.abs(time - 3600)).toBeLessThan(70);
  // To have been there is no absence.
  expect(comeBack(player, 30)).toMatchObject([{ time }]);
  game.stop();
});

it('shows idle earnings that are paid already, and only one popup at a time', async () => {
  const game = await startGame();
  const show = (record: OfflineRevenueInfo) =>
    App.ui.popupByName(null, 'OfflineRevenueFrame', record) as Promise<OfflineRevenueFrame>;
  const first = await show({ time: 60, grade: 0 });
  // Showing this one disposes the first, through the manager's take.
  const popup = await show({ isLeisure: 1, gold: 5, time: 60 });
  expect([first.disposed, popup.disposed]).toEqual([true, false]);
  expect([popup.titleLab.text, popup.offlineLab.text]).toEqual(['Well Rested', 'Time at rest']);
  game.tap(popup.receiveBtn);
  // The button just closes the popup for idle earnings, so nothing is sent.
  expect([popup.disposed, game.sent]).toEqual([true, []]);
});
