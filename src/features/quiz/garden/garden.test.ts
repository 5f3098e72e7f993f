/*
 * Tests the garden from its hours up to a whole visit. The first cases call the functions of
 * hours.ts directly; the others start a game with its server, move its clock and look at what the
 * player sees or owns. The tests of a visit share rest(), which brings a player there shortly
 * before the questions.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { held } from '#server/core/bag';
import { role } from '#server/core/records';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import type { BarrageRecord } from '../../social/comments/protocol.ts';
import { BarragePopUi } from './BarragePopUi.ts';
import { hoursOf, isWithin, stretchAt } from './hours.ts';
import { LeisureMsgProxy } from './LeisureMsgProxy.ts';
import { GARDEN_MAP } from './rules.ts';

let game: TestGame;

beforeEach(() => vi.restoreAllMocks());

/**
 * Milliseconds after midnight: 18:30 becomes 66,600,000.
 */
const at = (hour: number, minute = 0, second = 0) => 1000 * (hour * 3600 + minute * 60 + second);

// The end still belongs to the stretch, and one millisecond later doesn't. The second expectation
// also shows that stretchAt passes over the midday stretch to find the later one.
it.each([
  [at(18, 30), true],
  [at(18, 40), true],
  [at(18, 40) + 1, false],
])('at %i ms after midnight answers count: %s', (now, counts) => {
  expect(isWithin(hoursOf('18:30,18:40', 0), now)).toBe(counts);
  expect(stretchAt('12:00,13:00|18:30,18:40', 0, now)?.[0]).toBe(counts ? at(18, 30) : undefined);
});

it('keeps the last twenty comments of the garden', async () => {
  game = await startGame();
  expect(App.leisure.chatInfo).toEqual([]);
  // Of 22 comments the list keeps 20, so 0 and 1 fall out and 2 becomes the oldest. The type
  // counts by its thousands, so 2001 belongs to the garden and 3001 does not.
  for (let no = 0; no < 22; no++) game.receive(697, { type: 2001, uid: 5, name: 'A', text: `${no}` });
  game.receive(697, { type: 3001, uid: 5, name: 'A', text: 'elsewhere' });
  const texts = App.leisure.chatInfo.map(({ text }: BarrageRecord) => text);
  expect([texts.length, texts[0], texts.at(-1)]).toEqual([20, '2', '21']);
  // What people write stands there as they wrote it.
  game.receive(697, { type: 2001, uid: 5, name: "O'Neil", text: "<b>Don't</b>" });
  const history = App.ui.popup(null, BarragePopUi);
  await game.advance(100);
  // Tags and apostrophes must appear as typed, neither read as markup nor escaped.
  expect(history?.textLab.text).toMatch(/O'Neil: <b>Don't<\/b>\n$/);
});

/** Comes to the garden half a minute before the first question. */
async function rest(): Promise<void> {
  game = await startGame({ startAs: { chapter: 60, day: 5 } });
  // Seconds until the next 18:29:30. At 20:00 the difference is -5,430, and adding a day makes it
  // 80,970, the same time tomorrow; without that the remainder would be negative.
  const wait = (at(18, 29, 30) / 1000 - DateUtil.getTodaySecond() + 86_400) % 86_400;
  game.world.game.moveBy(1000 * wait);
  await game.advance(1500);
  SwitchHelps.openleisureHandler();
  await game.until(() => App.scene.sceneType === GARDEN_MAP, 'the garden');
}

it('lets nobody speak there whom a game master has silenced', async () => {
  await rest();
  const isHeard = async (words: string) => {
    LeisureMsgProxy.sendLeisureBarrage(words);
    await game.advance(200);
    return App.leisure.chatInfo.some(({ text }) => text === words);
  };
  // Heard once before the change, so the silence afterwards can only come from the flag and not
  // from a comment that never gets through.
  expect(await isHeard('Good evening')).toBe(true);
  role.change(game.player, { isforb: 1 });
  expect(await isHeard('Buy my jade')).toBe(false);
});

it('asks and pays also whoever loses his connection there', async () => {
  const won: number[] = [];
  // The test doesn't know which answer is right, so it plays one visit for each.
  for (const answer of [1, 2]) {
    await rest();
    await game.loseConnection(() => game.advance(3000));
    await game.advance(24_000);
    expect(game.textOf('questionLab')).toMatch(/\?$/);
    await game.press(`answerBtn_${answer}`);
    const before = held(game.player, StaticData.ENCHANT_STONE);
    // The connection is lost a second time after the answer, and the reward must arrive all the
    // same.
    await game.loseConnection(() => game.advance(26_000));
    won.push(held(game.player, StaticData.ENCHANT_STONE) - before);
  }
  // Sorted, because either answer may be the right one: exactly one of the two visits wins a
  // single stone.
  expect(won.sort()).toEqual([0, 1]);
});

it('pays for rest, asks its questions, and tells at the end what it all has brought', async () => {
  await rest();
  await game.advance(32_000);
  expect(game.textOf('questionLab')).toMatch(/\?$/);
  expect(App.leisure.isInAnswerTime).toBe(true);
  await game.press('answerBtn_1');
  await game.advance(28_000);
  // The answer may be right or wrong, so the start of either reply will do.
  expect(game.textOf('wordLab')).toMatch(/^(Right|That is|Not|Wrong)/);

  await game.press('exitBtn');
  // It is still answer time, so the warning has to be the one about the questions.
  expect(Alert.instance.contextLab.text).toContain('quiz');
  game.tap(Alert.instance.yesBtn);
  await game.advance(1500);
  await game.until(() => findPart(game.stage, 'receiveBtn'), 'the earnings');
  await game.advance(100);
  expect([0, 1, 2].map((line) => game.textOf(`itemList.${line}.amountLab`))).toEqual([
    expect.stringMatching(/^Coins/),
    expect.stringMatching(/^Experience/),
    expect.stringMatching(/^Skill Essence/),
  ]);
  expect(App.leisure.chatInfo).toEqual([]);
});
