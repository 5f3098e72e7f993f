/*
 * Walks through the bags of every activity that the server's features contribute and looks for
 * goods without a template.
 */
import { expect, test } from 'vitest';
import { amountsOf } from '#core/goods/enough';
import { GameServer } from '../GameServer.ts';
import { goodsTemplate } from './bag.ts';

test('every bag of an activity gives goods that exist, whoever looks at it', () => {
  const game = new GameServer();
  const players = ['chapter:5', 'day:30,chapter:150,vip:5'].map((start, index) =>
    game.createRole(130, `Guest ${index}`, 1, start),
  );
  const books = game.contributions('activities').flat();
  const unknown = books.flatMap((book) =>
    players.flatMap((player) =>
      book
        .bags(player)
        .flatMap(({ goods }) => amountsOf(goods))
        .filter(({ tid }) => !goodsTemplate(tid))
        .map(({ tid }) => `${book.name}: ${tid}`),
    ),
  );
  // Without books the list of unknown goods would be empty too, and the test would pass having
  // checked nothing.
  expect(books.length).toBeGreaterThan(50);
  expect(unknown).toEqual([]);
  game.stop();
});
