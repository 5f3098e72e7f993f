/*
 * Checks the journey from both ends. Single cards are drawn from made-up data to compare their
 * exact words, then a whole game is played in which the server writes the cards and pays the gift.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { enterChapter } from '#core/tasks/world';
import type { List } from '#engine';
import { Deed, deed } from '#server/core/deed';
import { startGame } from '#test/startGame';
import type { RoadYouFrame } from './RoadYouFrame.ts';
import { RoadYouItem } from './RoadYouItem.ts';

const DAY = 86_400;
/**
 * Six in the morning UTC is the first of May in every time zone from six hours west of UTC
 * eastwards, so the dates expected below hold there, although cards use the local calendar.
 */
const MAY = Date.UTC(2026, 4, 1, 6) / 1000;

// Chapter 25 is 12.50% of a reference of 200. Chapter 300 would be 150% and is cut to 100.00%. The
// last row has a topic without a text rule: its words stay empty, but its picture is still asked
// for by type.
it.each([
  [
    'create_role',
    { ctime: MAY, lday: MAY + 9 * DAY },
    'Wen, you set out on 2026-05-01. Up to 2026-05-10 you have travelled for 9 days.',
  ],
  [
    'main_customs',
    { chapter: 25, kboss: 7 },
    'You reached chapter 25 and defeated 7 bosses. That is 12.50% of the road that legends tell of.',
  ],
  [
    'main_customs',
    { chapter: 300, kboss: 299 },
    'You reached chapter 300 and defeated 299 bosses. That is 100.00% of the road that legends tell of.',
  ],
  [
    'collection7',
    { appell: 1, head: 2, hfarme: 3, chat_bubble: 4 },
    'You own 1 title, 2 portraits, 3 portrait frames and 4 chat bubbles.',
  ],
  ['over', {}, 'Thank you for this journey. The road goes on!'],
  ['elsewhere', { chapter: 1 }, ''],
])('tells of %s', async (type, pkg, text) => {
  await startGame();
  App.playerVo.name = 'Wen';
  const card = GObj.create(RoadYouItem);
  card.completeSkin();
  card.data = { type, pkg };
  expect([card.descLab.text, card.bannerImg.source]).toEqual([text, expect.stringContaining(type)]);
});

it('looks back with what the player has done, and gives its gift once', async () => {
  const game = await startGame({ startAs: { day: 31, chapter: 40 } });
  const frame = await game.open<RoadYouFrame>('RoadYouFrame');
  game.stage.layoutNow();
  const [first, second] = (frame.cardList as List).children as unknown as RoadYouItem[];
  // The days between the two dates, wherever the player lives.
  const [, from, to, days] = /on (\S+)\. Up to (\S+) .* (\d+) days/.exec(first.descLab.text) ?? [];
  // Dates without a time are parsed as UTC, so their difference is a whole number of days even
  // across a change to summer time.
  expect((Date.parse(to) - Date.parse(from)) / 86_400_000).toBe(Number(days));
  // A player who starts at chapter 40 counts as having beaten the boss of each chapter before it,
  // which makes 39.
  expect(second.descLab.text).toContain('chapter 40 and defeated 39 bosses');
  enterChapter(game.player, 41);
  // The rise is what makes the server write the cards anew while the page is open.
  deed(game.player, Deed.RISE);
  await game.advance(300);
  expect(second.descLab.text).toContain('chapter 41');
  const lit = () => App.funny.isRecordLit(App.funny.roadYouVo!);
  expect(lit()).toBe(true);
  const jade = App.playerVo.fjade;
  // The second tap comes before the answer to the first. The jade must still grow by 300 once, not
  // by 600.
  game.tap(frame.getBtn);
  game.tap(frame.getBtn);
  await game.advance(100);
  expect([App.playerVo.fjade - jade, lit(), frame.getBtn.visible]).toEqual([300, false, false]);
});
