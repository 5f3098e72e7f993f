/*
 * Tests the ranking of roles on a bare server, without a client. The first case counts how often
 * scores are reckoned, the second checks the order among equals.
 */
import { expect, it, vi } from 'vitest';
import { defineWorld } from '#server/defineWorld';
import { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import { Outgoing } from '../tables/messages.ts';
import world, { rankingOf } from './world.ts';

it('reckons what each role has once, however often a ranking is asked for', () => {
  const scoreOf = vi.fn((player: Player) => player.id);
  const game = new GameServer({ features: [world, defineWorld({ ranks: { age: scoreOf } })] });
  const roles = Array.from({ length: 50 }, (_, index) => game.createRole(1, `Role_${index}`));
  for (let second = 0; second < 20; second++) {
    // Reckoning all 50 roles for each of the 100 questions would take 5000 calls. Scores are kept
    // while a role's `changes` stays the same, which holds it to 200.
    for (const role of roles.slice(0, 5)) game.answer(role, Outgoing.RankMsgProxy.getRankList, ['age']);
    game.moveBy(1000);
  }
  // One for each question, and two for each role: whoever is read for the first time gets empty records.
  expect(scoreOf.mock.calls.length).toBeLessThanOrEqual(20 * 5 + 2 * 50);
});

it('gives each place to one of those who have the same score, players before made-up ones', () => {
  const game = new GameServer({
    features: [world, defineWorld({ ranks: { deeds: () => 5 }, rivals: { deeds: () => 5 } })],
  });
  const roles = Array.from({ length: 3 }, (_, index) => game.createRole(1, `Role_${index}`));
  const ranks = roles.map((role) => rankingOf(role, 'deeds'));
  // Equal scores are ordered by id, so the role made first stands first, whoever asks.
  expect(ranks.map(({ place }) => place)).toEqual([1, 2, 3]);
  for (const { list } of ranks)
    expect(list.slice(0, 3).map(({ uid }) => uid)).toEqual(roles.map(({ id }) => id));
});
