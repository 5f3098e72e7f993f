/*
 * Checks how goods become mails: split by fours, gathered while a claim runs, and titled by where
 * they come from. Each test makes a role that never connects and reads its `mailBook` directly.
 */
import { expect, it, vi } from 'vitest';
import type { TextKey } from '#core/text/TextTable';
import { GameServer } from '../GameServer.ts';
import { give } from './bag.ts';
import { claimByMail, mailBook, sendLeft, sendMail } from './mailBook.ts';

it('sends goods four at a time, and tells of each mail without what is in it', () => {
  const player = new GameServer({ features: [] }).createRole(130, 'Mei');
  const send = vi.spyOn(player, 'send');
  const goods = [1, 2, 3, 4, 5].map((index) => ({ tid: 300100000 + index, count: index }));
  sendMail(player, { title: 'Prizes', text: 'For you', goods });
  sendMail(player, { title: 'Hello', text: 'How are you?', kind: 7 });
  expect(mailBook(player).mails.map(({ eid, goods }) => [eid, goods.length])).toEqual([
    [1, 4],
    [2, 1],
    [3, 0],
  ]);
  // One `send` carries all mails of one `sendMail`, so two calls hold three briefs.
  const told = send.mock.calls.flatMap(([, mails]) => mails as { hasannex: boolean; send_type: number }[]);
  expect(told.map(({ hasannex, send_type }) => [hasannex, send_type])).toEqual([
    [true, 1],
    [true, 1],
    [false, 7],
  ]);
  expect(told.every((mail) => !('goods' in mail || 'text' in mail))).toBe(true);
});

it('writes once for all that ends together', () => {
  const player = new GameServer({ features: [] }).createRole(130, 'Mei');
  // The inner calls find the player already marked and post nothing; only the outermost one
  // writes, after both goods are in.
  claimByMail(player, () => {
    for (const count of [1, 2]) claimByMail(player, () => give(player, { tid: 300100000 + count, count }));
  });
  expect(mailBook(player).mails.map(({ goods }) => goods.length)).toEqual([2]);
});

it.each([
  ['en_us', ['Fairyland, Ladder', 'Rewards', 'Family', 'Rewards']],
  ['de_de', ['Feenland, Leiter', 'Belohnungen', 'Familie', 'Belohnungen']],
])('names what is in a letter of what was left, as far as its title has room: %s', (language, names) => {
  const player = new GameServer({ features: [] }).createRole(130, 'Mei');
  player.record.language = language;
  // Goods 1 and 2 come from two places but fill one slot each, so the letters hold 1 to 4, 5 to 8,
  // 9 to 12, and 13 with 14. The second has too many names for its title, and the last holds
  // something nameless, so both fall back to the general word.
  const left: [TextKey | undefined, string][] = [
    ['fairyland_title', '1|2|3|4|5'],
    ['sports_cross', '1|2'],
    ['hall_title', '6'],
    ['league_title', '7'],
    ['mines_title', '8'],
    ['family_title', '9|10|11|12|13'],
    [undefined, '14'],
  ];
  // Without this bracket each `sendLeft` would post a letter of its own here.
  claimByMail(player, () => {
    for (const [name, goods] of left) sendLeft(player, goods, name);
  });
  expect(mailBook(player).mails.map(({ params }) => params)).toEqual(names.map((name) => [name]));
});
