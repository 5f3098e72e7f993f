import { expect, it, vi } from 'vitest';
import { defineWorld } from '#server/defineWorld';
import { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import { Outgoing } from '../tables/messages.ts';
import world from './world.ts';

it('reckons what each role has once, however often a ranking is asked for', () => {
  const scoreOf = vi.fn((player: Player) => player.id);
  const game = new GameServer({ features: [world, defineWorld({ ranks: { age: scoreOf } })] });
  const roles = Array.from({ length: 50 }, (_, index) => game.createRole(1, `Role_${index}`));
  for (let second = 0; second < 20; second++) {
    for (const role of roles.slice(0, 5)) game.answer(role, Outgoing.RankMsgProxy.getRankList, ['age']);
    game.moveBy(1000);
  }
  // One for each question, and two for each role: whoever is read for the first time gets empty records.
  expect(scoreOf.mock.calls.length).toBeLessThanOrEqual(20 * 5 + 2 * 50);
});
