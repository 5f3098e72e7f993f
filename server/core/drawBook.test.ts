/*
 * Draws from a small wheel, made anew for each test, and compares the places told to `won` with
 * what the player's bag gains or keeps.
 */
import { beforeEach, expect, it } from 'vitest';
import { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import { give, held } from './bag.ts';
import { type DrawBook, drawBook } from './drawBook.ts';

const [TICKET, COMMON, GREAT] = [300100001, 300100002, 300100003];
const DRAWS = 1000;

let player: Player;
let drawn: number[];
let book: DrawBook;

beforeEach(() => {
  drawn = [];
  book = drawBook({
    name: 'wheel',
    // Of a weight sum of 10, place 1 gets a tenth; place 2 never comes, or its nine pieces would
    // break the exact count below.
    prizes: () => [
      { goods: `${COMMON},1`, weight: 9 },
      { goods: `${GREAT},1`, weight: 1, great: true },
      { goods: `${GREAT},9`, weight: 0 },
    ],
    price: (_player, count) => `${TICKET},${count}`,
    won: (_player, places) => void drawn.push(...places),
  });
  player = new GameServer({ features: [] }).createRole(130, 'Lucky');
});

it('gives prizes at their rates, and each as often as it was drawn', () => {
  give(player, `${TICKET},${DRAWS}`);
  book.draw(player, DRAWS);
  const great = drawn.filter((place) => place === 1).length;
  // About 100 are expected with a deviation near 9.5, so chance hardly ever leaves 50 to 150.
  expect(great).toBeGreaterThan(DRAWS * 0.05);
  expect(great).toBeLessThan(DRAWS * 0.15);
  expect([TICKET, COMMON, GREAT].map((tid) => held(player, tid))).toEqual([0, DRAWS - great, great]);
  expect(book.wins(player)[0]).toMatchObject({ name: 'Lucky', tid: GREAT, count: 1 });
});

it('draws nothing for those who lack the price', () => {
  // The price is ten, so `pay` fails before `won` is called.
  give(player, `${TICKET},9`);
  book.draw(player, 10);
  expect([drawn, held(player, TICKET)]).toEqual([[], 9]);
});
