/*
 * Puts invented duels before `canHaveEnded` and checks which victories and defeats it believes,
 * with strengths written as multiples of the player's own power.
 */
import { expect, it } from 'vitest';
import { GameServer } from '../GameServer.ts';
import { canHaveEnded } from './duel.ts';
import { attributesOf } from './records.ts';
import ground from './world.ts';

type Row = [what: string, duel: { rival: number; own?: number; seconds: number }, isBelieved: boolean];

// Odds of 3 or more are refused at any length, odds from 2 need three seconds, lower ones need
// one. The partner brings the giant down to 3.5 / 3, about 1.17, so ten seconds are plenty.
it.each<Row>([
  ['a weak rival falls at once', { rival: 0.05, seconds: 1 }, true],
  ['an equal one, by the first blow', { rival: 1.01, seconds: 1 }, true],
  ['an equal one, before anybody could strike', { rival: 1.01, seconds: 0 }, false],
  ['one twice as strong, by all arts at once', { rival: 2, seconds: 4 }, true],
  ['the same with no time for it', { rival: 2, seconds: 2 }, false],
  ['a giant', { rival: 3.5, seconds: 60 }, false],
  ['a giant, with a strong partner', { rival: 3.5, own: 3, seconds: 10 }, true],
])('believes a victory that there can be: %s', (_what, { rival, own = 1, seconds }, isBelieved) => {
  const game = new GameServer({ features: [ground, { attributes: () => ({ cap: 20_000 }) }] });
  const player = game.createRole(1, 'Wanderer');
  const { cap } = attributesOf(player);
  // `from` lies back by the wanted seconds, since the length is reckoned from the server's clock.
  const duel = { from: game.clock.second() - seconds, rival: rival * cap, own: own * cap };
  const believed = [true, false].map((won) => canHaveEnded(player, duel, won));
  game.stop();
  // Whoever says that he has lost is believed as soon as there was a fight.
  expect(believed).toEqual([isBelieved, seconds > 0]);
});
