/*
 * Plays server messages into a started game and checks what becomes of them: state, events, texts
 * shown and requests sent. Before each test the shared lists are emptied, a game starts, and its
 * neighbours for tips, alerts and log-in texts are replaced by functions that only record. Tests
 * then pass a message id and body to game.receive and compare the lists, or let the game's own
 * server do the talking and wait for the result.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { App, provide } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { isopen } from '#core/gates/switches';
import { ComConst } from '#core/tables/ComConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { startGame, type TestGame } from '#test/startGame';
import type { TextKey } from '../text/TextTable.ts';
import { CommonMsgProxy } from './CommonMsgProxy.ts';

let game: TestGame;
const told: string[] = [];
const asked: string[] = [];
const ended: string[] = [];
const campaign = { animalMaxLevel: 0 };
const souls = { isAutoFlash: false };

// The lists are emptied in place because the recording functions hold on to them. GAME_REPLACE
// outlives a test, so it is reset before the start. The neighbours are provided after the start,
// here and in the test of a second log-in.
beforeEach(async () => {
  for (const list of [told, asked, ended]) list.length = 0;
  ComConst.GAME_REPLACE = false;
  game = await startGame();
  hearNeighbours();
});

/** Puts ears in place of what higher rooms show. */
function hearNeighbours(): void {
  // campaign and souls are handed out as the same objects each time, so a test can read what the
  // code wrote to them. Only code 3 has a log-in text; the others make the code fall back on its
  // own texts.
  provide({
    msgtip: () => ({ show: (text: string) => told.push(text) }),
    alert: () => ({ show: (text: string) => asked.push(text) }),
    connectionNotice: () => ({ lost() {}, back() {}, ended: (text: string) => ended.push(text) }),
    login: () => ({ getMsgPrompt: (code: number) => (code === 3 ? 'A forbidden word' : '') }),
    campaign: () => campaign,
    controlSoulManager: () => souls,
  });
}

/**
 * The returned list keeps growing as events arrive, each entry being the event's name followed by
 * its values.
 */
function listen(...names: string[]): unknown[][] {
  const heard: unknown[][] = [];
  for (const name of names) DispatcherManager.addListener(name, (...values) => heard.push([name, ...values]));
  return heard;
}

describe('server alerts', () => {
  it('fill a text with the values that follow its key', () => {
    game.receive(93, ['23', 'Yun', 5]);
    expect(told).toEqual([Language.getString('23', 'Yun', 5)]);
    // Comparing with getString alone would also pass if both sides dropped the values.
    expect(told[0]).toMatch(/Yun.*5/);
  });

  it('have keys that mean something else', () => {
    game.receive(93, ['s23']);
    game.receive(93, ['s21']);
    expect(souls.isAutoFlash).toBe(true);
    game.receive(93, ['s22']);
    // Only s23 shows a tip, in the words of shop49; s21 and s22 just turn the flag on and off.
    expect([souls.isAutoFlash, told]).toEqual([false, [Language.getString('shop49')]]);
  });
});

it('tells how operations ended, each in its own way', () => {
  const heard = listen(GEvent.UPSTAR_FAIL, GEvent.GET_CASTSOUL_INFO, GEvent.SMELTING_PROMPT);
  // The pairs [3, 1] and [99, 1] must leave no trace.
  for (const [c, r] of [
    [3, 1],
    [3, 2],
    [4, 7],
    [5, 0],
    [6, 0],
    [6, 1],
    [99, 1],
  ]) {
    game.receive(8888, { c, r });
  }
  // Without a body the handler must not run, since it would throw on taking c from undefined.
  game.receive(8888);
  expect(heard).toEqual([
    [GEvent.UPSTAR_FAIL, 2],
    [GEvent.GET_CASTSOUL_INFO, 7],
    [GEvent.SMELTING_PROMPT, 0],
  ]);
  expect(asked).toEqual([Language.getString('platform22_2'), Language.getString('platform22_1')]);
});

// Code 50 has no text of its own, yet the event still reports the failure.
it.each([
  [1, [], true],
  [105, ['You changed your name too recently'], false],
  [3, ['A forbidden word'], false],
  [50, [], false],
])('answers a renaming with %i', (res, texts, success) => {
  const heard = listen(GEvent.RENAME_RES_UI);
  game.receive(123, { res });
  expect(asked).toEqual(texts);
  expect(heard).toEqual([[GEvent.RENAME_RES_UI, success]]);
});

describe('function switches', () => {
  it('change before anyone hears of them, with the constants that follow them', () => {
    const heard: unknown[] = [];
    // Reading the values inside the listener proves the order: they must already be new when the
    // event comes.
    DispatcherManager.addListener(GEvent.SWITCH_CHANGE, (ids) => {
      heard.push(ids, isopen(1047), StaticData.GOAL_RANK_DAY_NUM, campaign.animalMaxLevel);
    });
    game.receive(80, { 1047: { grade: 2 }, 6018: { grade: 80 } });
    game.receive(80, { 1047: null, 6018: { grade: 0 } });
    expect(heard).toEqual([[1047, 6018], true, 5, 80, [1047, 6018], false, 7, 60]);
    expect(StaticData.GOAL_SHOP_DAY_NUM).toBe(8);
  });
});

it('takes new configuration texts, also in place of values that were read', () => {
  // Reading the value first matters, as it shows that a value already handed out as the number 6
  // gives way to 77.
  const before = App.config.getDataByName('ASKED_TOTAL_CHAPTER');
  game.receive(530, { ASKED_TOTAL_CHAPTER: '77' });
  expect([before, App.config.getDataByName('ASKED_TOTAL_CHAPTER')]).toEqual([6, 77]);
  expect(TemplateManager.getConfigValue('ASKED_TOTAL_CHAPTER')).toBe('77');
});

it('follows the time of the server, and corrects a clock that slept', () => {
  game.receive(28, { t: 2_000_000_000 });
  expect(App.clock.serverSecond).toBe(2_000_000_000);
  const { serverTime } = App.clock;
  // One second off leaves the clock alone, even its milliseconds; an hour off sets it.
  game.receive(10007, { t: 2_000_000_001 });
  expect(App.clock.serverTime).toBe(serverTime);
  game.receive(10007, { t: 2_000_003_600 });
  expect(App.clock.serverSecond).toBe(2_000_003_600);
});

it('keeps the match-three state in one record, whichever message brings it', () => {
  // The reference is taken once, so the test fails if a message replaces the record instead of
  // filling it.
  const { eliminateInfo } = App.common;
  game.receive(10703, { score: 5, award: 1 });
  game.receive(10698, { map: { 0: 3 }, add: {} });
  game.receive(10699, { award: 3 });
  expect(eliminateInfo).toEqual({ score: 5, award: 3, map: { 0: 3 }, add: {} });
});

describe('the end of the connection', () => {
  it.each([
    ['a log-in elsewhere', 10000, undefined, 'connection_replaced'],
    ['the server', 10001, undefined, 'connection_ended'],
    ['a key that ran out', 10004, { c: 9 }, 'connection_refused'],
  ])('by %s is final until the player comes back', async (_by, id, body, key) => {
    game.receive(id, body);
    expect(ended).toEqual([Language.getString(key as TextKey)]);
    // A minute passes to show that the game does not connect again by itself.
    await game.advance(60_000);
    expect(App.socket.isConnected()).toBe(false);
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    // A request made now is neither sent nor passed over in silence: it leaves a warning.
    CommonMsgProxy.sendBulletinInfo();
    expect(game.sent).toEqual([]);
    expect(game.warnings.at(-1)).toContain('Not connected');
  });
});

it('leaves the game to a second log-in of the same player', async () => {
  const first = await startGame({ startAs: { chapter: 5 } });
  hearNeighbours();
  const { player } = first;
  const link = { send() {}, close() {} };
  // A second link for the same player on the same server pushes out the first. The session must
  // still be there afterwards, because it now belongs to the second link.
  player.game.connect(player.game.players.issueKey(player), link);
  await first.until(() => ended.length, 'the notice');
  await first.advance(60_000);
  expect([App.socket.isConnected(), ended, player.session !== undefined, App.enterFrame.resting]).toEqual([
    false,
    [Language.getString('connection_replaced')],
    true,
    true,
  ]);
});

it('writes shared requests as the server reads them', () => {
  // Arguments left out of getUiData travel as null so that the key keeps its place.
  CommonMsgProxy.getUiData('BossFrame');
  CommonMsgProxy.receiveStageBoxReward(12);
  CommonMsgProxy.reNameAndSex(1, null, { ult: 1 });
  expect(game.sent).toEqual([
    [21, null, null, null, 'BossFrame'],
    [30061, 12],
    [30058, 1, null, { ult: 1 }],
  ]);
});

it('knows when a log-in has told everything', async () => {
  const world = await startGame({ startAs: { chapter: 5 } });
  expect([App.common.sendOver, world.warnings]).toEqual([true, []]);
  CommonMsgProxy.sendBulletinInfo();
  await world.until(() => App.common.bulletinInfo.t, 'the bulletin');
});
