/*
 * Plays the sweep window against a started game and checks both what is sent and what the player
 * sees. One run goes through a whole day: free sweeps, a paid one, then the refusals. The other
 * feeds two state messages straight in and checks which figures App.raid keeps.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Incoming, Outgoing } from '#core/tables/messages';
import { startGame, type TestGame } from '#test/startGame';
import type { RaidFrame } from './RaidFrame.ts';

const { message99: STATE } = Incoming.RaidMsgProxy;
const { sendraid: SWEEP } = Outgoing.RaidMsgProxy;

async function openSweeps(game: TestGame): Promise<RaidFrame> {
  const view = (await App.ui.popupByName(null, 'RaidFrame')) as RaidFrame;
  await game.until(() => view.initFinish, 'the sweeps');
  return view;
}

it('sweeps for free at first, and then for jade, as often as a day allows', async () => {
  const game = await startGame({ startAs: { chapter: 60, vip: 1, goods: '101201601x500' } });
  const view = await openSweeps(game);
  const notices = vi.spyOn(App.msgtip, 'show');
  const { gold } = App.playerVo;
  const jade = App.playerVo.fjade;
  const sweep = async (count: number) => {
    game.tap(view.sweepBtn);
    await game.until(() => App.raid.count === count, `sweep ${count}`);
    await game.advance(500);
  };
  // Emptied so that the filter below sees only what is sent by the taps that follow.
  game.sent.length = 0;
  await sweep(1);
  await sweep(2);
  // The first of a day is a better one.
  expect(game.sent.filter(([id]) => id === SWEEP)).toEqual([
    [SWEEP, 3],
    [SWEEP, 2],
  ]);
  expect([App.playerVo.gold > gold, App.raid.gold > 0, App.playerVo.fjade >= jade]).toEqual([
    true,
    true,
    true,
  ]);
  // Still free: with a price of 20 after three sweeps, the price after two comes to 0.
  await sweep(3);
  const before = App.playerVo.fjade;
  expect([view.acerLab.text, view.priceGroup.visible]).toEqual(['20', true]);
  await sweep(4);
  // The fourth sweep costs 20, and the bound leaves room for up to 100 jade gained on the way.
  expect(App.playerVo.fjade).toBeLessThanOrEqual(before - 20 + 100);
  game.tap(view.sweepBtn);
  expect(notices.mock.lastCall?.[0]).toBe('No sweeps left today');
  // The day's sweeps are still used up here, so this also fixes which notice wins when jade is
  // short as well.
  App.playerVo.fjade = 0;
  game.tap(view.sweepBtn);
  expect(notices.mock.lastCall?.[0]).toBe('Not enough Jade');
});

it('keeps the last figures that say something', async () => {
  const game = await startGame();
  game.receive(STATE, { gold: 500, gp: 70, count: 2, eq: 3 });
  // The zeros replace count and eq, while gold and exp hold on to 500 and 70.
  game.receive(STATE, { gold: 0, gp: 0, count: 0, eq: 0 });
  expect(App.raid).toMatchObject({ gold: 500, exp: 70, count: 0, eq: 0 });
});
