/*
 * Runs the diary against a started game, first with messages made by hand and then with the game's
 * own server. The first two tests check how lists and results are read. The others write, claim,
 * block and read through real requests, and advance the clock after each so that the answer can
 * arrive.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { company } from '#core/chat/sample/people';
import { block } from '#core/chat/world';
import { Language } from '#core/text/Language';
import type { List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { DiaryFrame } from './DiaryFrame.ts';
import { DiaryMsgProxy } from './DiaryMsgProxy.ts';

const [RESULT, LIST] = [1198, 1199];
const [CLAIM, WRITE, READ] = [86, 1033, 1034];
const CHEST = 500100001;

const notice = () => App.msgtip.msgTxt.text;
const linesOf = (game: TestGame) => {
  // Rows are laid out first, so that the list's children match the latest lines.
  game.stage.layoutNow();
  const { children } = findPart(game.stage, 'lineList') as List;
  return children.map((row) => (row as unknown as { wordsLab: { text: string } }).wordsLab.text);
};

it('makes a line of each entry, whatever its writer has typed', async () => {
  const game = await startGame();
  game.receive(LIST, [
    { n: 'A', s: 'hi' },
    { n: "<b>'", s: '&lt;' },
    { n: 'C', s: '' },
  ]);
  // The typed `&lt;` is escaped once more, so it is shown as typed and does not turn into a
  // bracket.
  expect(App.diary.diaryInfoList.slice(0, 2)).toEqual([
    "<font color='#0dbafa'>A</font>:hi",
    "<font color='#0dbafa'>&lt;b&gt;&#39;</font>:&amp;lt;",
  ]);
  // A second list replaces the first instead of adding to it, and one without a body empties the
  // diary.
  game.receive(LIST, [{ n: 'A', s: 'hi' }]);
  expect(App.diary.diaryInfoList).toHaveLength(1);
  game.receive(LIST);
  expect(App.diary.diaryInfoList).toEqual([]);
});

it.each([
  [{ code: 1 }, 'supervip06', [[READ]]],
  [{ code: 2 }, 'diary_3', []],
  [{ code: 3 }, 'diary_4', []],
  [{ code: 4 }, 'diary_5', []],
  [{ code: 0 }, '', []],
  [{}, '', []],
] as const)('answers the result %j', async (result, text, sent) => {
  const game = await startGame();
  // Forgets what was sent at the start, so that only the requests caused by the result are
  // compared.
  game.sent.length = 0;
  game.receive(RESULT, result);
  expect([notice(), game.sent]).toEqual([text && Language.getString(text), sent]);
});

it('takes what a player writes, and rewards it once a day', async () => {
  const game = await startGame({ startAs: { chapter: 20 } });
  // A gift for yesterday waits.
  expect(RedPointUtils.checkDiaryPoint()).toBe(true);
  const frame = await game.open<DiaryFrame>('DiaryFrame');
  await game.advance(100);
  const others = linesOf(game).length;
  frame.sendLab.text = '<b>9000001</b> [name]';
  game.tap('sendBtn');
  // Sent past the frame, as a second entry on the same day.
  App.socket.sendArgs(WRITE, null, null, null, 'Another one');
  await game.advance(200);
  expect(linesOf(game).slice(0, 2)).toEqual([
    `${game.player.name}: Another one`,
    `${game.player.name}: <b>9000001</b> [name]`,
  ]);
  // Two lines were added, but `p1` is 2 because yesterday counted 1 and today adds 1, however many
  // entries are written.
  expect([linesOf(game).length - others, App.funny.diaryVo?.actData.p1]).toEqual([2, 2]);

  const chests = App.goods.getGoodsCount(CHEST);
  // Takes the gifts for 1 and 4 days and skips the one for 2.
  const [bag, , later] = App.funny.diaryVo!.bagList;
  game.tap('stepBar.boxGroup.children.0.boxBtn');
  await game.advance(100);
  expect(App.goods.getGoodsCount(CHEST) - chests).toBe(1);
  // The first has just been fetched through the frame, and the other needs 4 days where the player
  // has 2. Neither gives another chest, as the count below shows.
  for (const { id } of [bag, later]) {
    App.socket.sendArgs(CLAIM, null, id);
    await game.advance(100);
    expect(notice()).toBe(Language.getString(id === bag.id ? 'diary_3' : 'diary_4'));
  }
  expect(App.goods.getGoodsCount(CHEST) - chests).toBe(1);

  const writer = company(game.player.realm).find(({ name }) => App.diary.diaryInfoList[2].includes(name))!;
  // The name stands between the tags of its font, so the brackets keep it from matching part of a
  // longer name.
  const isHeard = () => App.diary.diaryInfoList.some((line) => line.includes(`>${writer.name}<`));
  expect(isHeard()).toBe(true);
  block(game.player, writer.id);
  // Blocking alone does not change the list that the client holds; the server leaves the lines out
  // when it is asked again.
  App.socket.sendArgs(READ);
  await game.advance(100);
  expect(isHeard()).toBe(false);
});

it('shows what somebody else writes while it is open', async () => {
  const game = await startGame({ startAs: { chapter: 20 } });
  const friend = await game.friend();
  await game.open('DiaryFrame');
  await game.advance(100);
  friend.does(() => DiaryMsgProxy.sendFriendListReq('Somebody is reading this'));
  // Nothing tells the reader of the new line at once, so time passes until the open frame has
  // asked again.
  await game.advance(15_000);
  expect(linesOf(game)[0]).toBe(`${friend.player.name}: Somebody is reading this`);
});
