/*
 * Checks that a page which was cut off for hours ends up with the same buttons and attributes as
 * one loaded anew. Meanwhile goods are taken away on the server and its clock moves on, so the
 * page has something to catch up with.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { contributions } from '#core/contributions';
import { type Entry, isShown } from '#hud/base/entries';
import { isRed } from '#redpoint/anyRed';
import { pay, stacksOf } from '#server/core/bag';
import { startGame } from '../startGame.ts';

const HOUR = 3600_000;

/** All buttons of the bars, whether they are there and lit, and the player's attributes. */
function standing(): Record<string, unknown> {
  const entries = contributions('entries').flat();
  const stateOf = (entry: Entry) => isShown(entry) && (entry.dot && isRed(entry.dot) ? 'lit' : 'there');
  // Attributes without a value are dropped, so one told as 0 equals one not told at all.
  return {
    ...Object.fromEntries(entries.map((entry) => [`${entry.type} ${entry.label}`, stateOf(entry)])),
    ...Object.fromEntries(Object.entries(App.player.playerAttrsInfo).filter(([, value]) => value)),
  };
}

it('a page that had no connection for a day keeps nothing that a new one does not have', async () => {
  const game = await startGame({
    startAs: { day: 10, chapter: 120, vip: 8, family: 1, goods: 'all' },
    opensAll: true,
  });
  await game.loseConnection(() => {
    // Pays away every second stack in full; the filter has made its own list before the first
    // payment changes the bag.
    for (const { tid, count } of stacksOf(game.player).filter((_, index) => index % 2))
      pay(game.player, { tid, count });
    game.world.game.moveBy(20 * HOUR);
  });
  // Read before the reload, since both readings go through the same App.
  const kept = standing();
  const anew = await startGame({ reload: game });
  await anew.advance(3000);
  expect(kept).toEqual(standing());
});
