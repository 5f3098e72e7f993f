/*
 * Lets the server's midnight pass while the connection is lost, and expects the event of the new
 * day only after it is back.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { KsEvent } from '#core/tables/KsEvent';
import { clock } from '#engine';
import { startGame } from '#test/startGame';

/**
 * 16:00 UTC is midnight in UTC+8, where server days begin.
 */
const MIDNIGHT = Date.UTC(2024, 0, 1, 16);

it('begins a day for the game once the server can be asked again', async () => {
  // Ten seconds before midnight, so the 30 seconds offline cross it.
  clock.setDate(MIDNIGHT - 10_000);
  const game = await startGame({ startAs: {} });
  const begun: boolean[] = [];
  DispatcherManager.addListener(KsEvent.UPDATE_HOUR24, () => begun.push(App.socket.isConnected()));
  await game.loseConnection(async () => {
    await game.advance(30_000);
    expect([begun, App.clock.todaySecond < 60]).toEqual([[], true]);
  });
  expect(begun).toEqual([true]);
});
