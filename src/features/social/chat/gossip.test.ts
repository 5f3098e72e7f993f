/*
 * Lets minutes pass for a new player and looks at the lines of gossip in systemList: they must
 * come, grow in number and then stop.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { MaxLevel } from '#core/tables/MaxLevel';
import { role } from '#server/core/records';
import { startGame } from '#test/startGame';

const MINUTES = 60_000;

it('gossips with new players every few minutes, until they are no longer new', async () => {
  const game = await startGame({ startAs: { chapter: 2 } });
  const gossip = () => App.chat.systemList;
  await game.advance(5 * MINUTES);
  // The text still has [name] in it; the name travels beside it.
  expect(gossip()).toMatchObject([
    { op: 1, name: expect.stringMatching(/\w/), text: expect.stringMatching(/\[name\]/) },
  ]);
  await game.advance(5 * MINUTES);
  expect(gossip().length).toBeGreaterThan(1);

  const { length } = gossip();
  // Once this grade is reached, ten more minutes must add nothing.
  role.change(game.player, { grade: MaxLevel.FAKE_BULLETIN_LEVEL });
  await game.advance(10 * MINUTES);
  expect(gossip()).toHaveLength(length);
});
