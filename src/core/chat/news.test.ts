/*
 * Follows news and talk from the server's books to the client's tabs. The first test records deeds
 * on the server and compares `newsOf` with the bulletins that the client shows, also after a
 * reload and a repeated delivery. The second puts the same words into the mouths of a made-up and
 * a real player and reads what `talkFor` gives a German listener.
 */
import { expect, it } from 'vitest';
import { Deed, deed } from '#server/core/deed';
import { newsOf, reportFinds, talkFor, tellLine } from '#server/core/news';
import { role } from '#server/core/records';
import { inTongueOf } from '#server/core/tongue';
import { startGame } from '#test/startGame';
import { App } from '../App.ts';
import { MaxLevel } from '../tables/MaxLevel.ts';
import { Channel } from './channels.ts';
import { SAYINGS } from './sample/news.ts';
import { company, speaker, speakerOf } from './sample/people.ts';
import { words } from './sample/words.ts';

const HOURS = 3 * 3_600_000;
const COMMON = 301901601;

it('tells news only of what has happened here, and the latest of it to whoever comes later', async () => {
  // Those who are new hear some gossip besides.
  const game = await startGame({ startAs: { chapter: 6, level: MaxLevel.FAKE_BULLETIN_LEVEL } });
  const { realm } = game.player;
  // The house and made-up players talk for hours, and nobody wins anything.
  await game.advance(HOURS / 60);
  expect([App.chat.systemList, newsOf(realm)]).toEqual([[], []]);

  reportFinds(game.player, [{ tid: COMMON, count: 1 }]);
  // Of these chapters only 10 and 20 make news; neither 9 nor the common find before does. Two
  // entries are therefore awaited below.
  for (const chapter of [9, 10, 20]) {
    role.change(game.player, { chapter });
    deed(game.player, Deed.CHAPTER_BOSS);
  }
  const told = () => App.chat.systemList.map(({ name, count, rtime }) => ({ name, count, rtime }));
  await game.until(() => told().length === 2, 'the news');
  const book = newsOf(realm).map(({ name, count, rtime }) => ({ name, count, rtime }));
  expect(told()).toEqual(book);
  expect(book.map(({ name, count }) => [name, count])).toEqual([
    ['Wandering Cloud', 10],
    ['Wandering Cloud', 20],
  ]);

  const again = await startGame({ reload: game });
  expect(told()).toEqual(book);
  // A log-in after a lost connection brings them once more.
  again.receive(21, newsOf(realm));
  expect(told()).toEqual(book);
});

it('lets made-up players speak the language of each who hears them, and leaves typed words alone', async () => {
  const game = await startGame({ startAs: { chapter: 6 } });
  game.player.record.language = 'de_de';
  const [somebody] = company(game.player.realm);
  tellLine(game.player.realm, { ...speakerOf(somebody), op: Channel.WORLD, text: SAYINGS[0] });
  // The same words as above, but from the real player, so they must stay English although a
  // translation exists.
  tellLine(game.player.realm, { ...speaker(game.player), op: Channel.WORLD, text: SAYINGS[0] });
  const heard = talkFor(game.player).map(({ text }) => text);
  expect(heard).toEqual(['Hallo zusammen!', SAYINGS[0]]);
  // Codes of emoticons are the same in every language and need no phrase.
  const said = [...SAYINGS, ...Object.values(words).flat()].filter((text) => !text.startsWith('##'));
  // Whatever comes back unchanged has no German phrase, so a failure lists the sayings and words
  // that lack one.
  expect(said.filter((text) => inTongueOf(game.player, text) === text)).toEqual([]);
});
