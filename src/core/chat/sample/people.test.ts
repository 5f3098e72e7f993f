/*
 * Checks whom `whoCould` picks: players who are online, then made-up ones, and nobody blocked.
 */
import { expect, it } from 'vitest';
import { GameServer } from '#server/GameServer';
import { block } from '../world.ts';
import { whoCould } from './people.ts';

it('names real players who are there before anybody made up, but nobody who was blocked', () => {
  const game = new GameServer({ features: [] });
  const [asker, first, second, away] = ['Asker', 'First', 'Second', 'Away'].map((name) =>
    game.createRole(130, name),
  );
  // Away gets no connection, so the role exists without being online.
  for (const one of [asker, first, second])
    game.connect(game.players.issueKey(one), { send() {}, close() {} });
  const found = () => whoCould(asker, { count: 4 }).map(({ name }) => name);
  expect(found().slice(0, 2)).toEqual(['First', 'Second']);
  expect(found()).toHaveLength(4);
  expect(found()).not.toContain('Away');
  // Here the other one blocks the asker, which counts as well.
  block(second, asker.id);
  expect(found()).not.toContain('Second');
  // Naming `played` admits somebody offline, and without made-up people nobody fills the rest.
  expect(whoCould(asker, { count: 4, played: [away], madeUp: [] }).map(({ name }) => name)).toEqual(['Away']);
});
