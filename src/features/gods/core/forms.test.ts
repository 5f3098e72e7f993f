/*
 * Checks the forms through the running game's own objects. Some tests write levels and grades
 * straight into the records and read what is derived from them; others let the game's clock run or
 * send events and look at the state and messages that follow. `game` is shared, started anew
 * before each test, and replaced where a test needs another player or a new log-in.
 */
import { beforeEach, expect, it } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Outgoing } from '#core/tables/messages';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import { startGame, type TestGame } from '#test/startGame';
import { formTemplate } from './forms.ts';

const { FlashMsgProxy: Ask } = Outgoing;

let game: TestGame;
/**
 * Position becomes the form's number: `levels(1, 1, 1, 0, 1)` is `{ 1: 1, 2: 1, 3: 1, 4: 0, 5: 1
 * }`.
 */
const levels = (...given: number[]) => Object.fromEntries(given.map((level, index) => [index + 1, level]));

beforeEach(async () => {
  game = await startGame();
});

it('helps a form with the strongest of the others', () => {
  const { flash } = App;
  flash.upInfo = levels(1, 1, 1, 0, 1);
  // Form 1 can't help itself and form 4 stands at level 0, so both are left out.
  expect(flash.getMaxHelpList(1)).toEqual([2, 3, 5]);
  flash.getBetterHelpList = () => [1, 2, 3, 4, 5, 6, 7].map((subType) => ({ subType }));
  flash.upInfo = levels(9, 1, 2, 3, 4, 5, 0);
  // Nobody knows the seventh, so it is the weakest.
  expect(flash.getMaxHelpList(8)).toEqual([1, 6, 5, 4, 3, 2]);
});

it('tells what awakening and training open next', () => {
  const { flash } = App;
  expect(flash.getTalActSkill(0)).toEqual({ tarLv: 1, subArr: [1, 2] });
  flash.talSkillInfo = { 1: 1, 2: 1 };
  // Whatever was left at a lower level comes with the next.
  expect(flash.getTalActSkill(4)).toEqual({ tarLv: 5, subArr: [3, 4, 5, 6] });
  // Once nothing more opens, the level asked for comes back with an empty list.
  expect(flash.getTalActSkill(10)).toEqual({ tarLv: 10, subArr: [] });
  expect([0, 10, 100].map((level) => flash.getTraActSkill(level))).toEqual([
    { tarLv: 10, subArr: [1] },
    { tarLv: 30, subArr: [2] },
    { tarLv: 100, subArr: [] },
  ]);
  expect(flash.getTraActSkillName(95)).toBe('');
});

it('wakes a memory once its god and its form are far enough', () => {
  const { flash, godwill } = App;
  const memory = flash.abhijnanaDict[1];
  const { godS, godGrade, flashS, flashGrade } = memory;
  godwill.gwStepDic[godS] = godGrade;
  flash.getAbhijnanaGod(godS);
  // The god is far enough by now, but the form is one level short, and that alone keeps the dot
  // away.
  flash.upInfo[flashS] = flashGrade - 1;
  flash.updateMemories();
  expect(memory.isRed).toBe(false);
  memory.flashLv = flashGrade;
  expect([memory.isRed, memory.isSkillRed]).toEqual([true, false]);
  // Exactly the points needed are enough; one fewer, below, is not.
  flash.abhijnanaNum = memory.nextskill?.needgp ?? 0;
  memory.grade = 1;
  expect([memory.isRed, memory.isSkillRed, memory.isRedAll]).toEqual([false, true, true]);
  flash.abhijnanaNum--;
  memory.updateSkillRed();
  expect(memory.isSkillRed).toBe(false);
  flash.abhijnanaNum = 10_000;
  memory.skillLv = 5;
  // There is no skill after level 5, so even 10,000 points light no dot.
  expect([memory.isSkillRed, memory.nextskill]).toEqual([false, undefined]);
  // Without the god in its template it never comes.
  Object.assign(memory, { temp: { ...memory.temp, p5: 'lord_tiger' } }).upSubType();
  // Back to 0, as a memory that is already awake shows no dot anyway and the check would prove
  // nothing.
  memory.grade = 0;
  expect(memory.isRed).toBe(false);
});

it('ends a form by itself, whatever the server says', async () => {
  const { flash, clock } = App;
  const start = () => {
    Object.assign(flash, { use: 1, ot: 15_000, cd: 60_000 });
    flash.playSkill();
    App.playerVo.bs = 'tiger';
    App.player.playerAttrsInfo.isbs = 1;
    // Emptied in place, so that only messages sent after the start are compared.
    game.sent.length = 0;
  };
  const time = clock.serverTime;
  start();
  expect([flash.using, flash.ontime - time, flash.cdtime - time]).toEqual([true, 15_000, 60_000]);
  // One second past the form's 15,000, yet well within the cooldown of 60,000.
  await game.advance(16_000);
  expect([flash.using, App.playerVo.isBs, App.playerVo.bs, game.sent]).toEqual([
    false,
    false,
    '',
    [[Ask.useFlash, 2, 0]],
  ]);
  for (const event of [GEvent.SCENE_SWITCH, KsEvent.GAME_RECONNECTION]) {
    start();
    DispatcherManager.dispatch(event);
    expect([flash.using, App.playerVo.bs, flash.cdtime > clock.serverTime]).toEqual([false, '', true]);
  }
});

it('takes the form of a god in a fight, and keeps the cooldown over a new log-in', async () => {
  game = await startGame({ startAs: { day: 10, chapter: 289, vip: 9, gods: 3 } });
  const { flash } = App;
  expect([flash.use, flash.isShowFlashBtn(), flash.using]).toEqual([1, true, false]);
  const plain = Number(formTemplate(3, 997)?.p1);
  // The player's clock is behind, and the server's cooldown counts.
  App.clock.serverTime -= 300;
  // Read after the clock was set back, so the cooldown must end at least 60,000 + 300 later.
  const begun = App.clock.serverTime;
  PlayerSKillAI.instance.playFlashSkill();
  await game.advance(200);
  expect([flash.using, App.playerVo.bs, App.player.playerAttrsInfo.isbs]).toEqual([true, 'tiger', 1]);
  expect(flash.cdtime - begun).toBeGreaterThanOrEqual(60_300);
  // All forms strike as hard as their skill says.
  expect(PlayerSKillAI.instance.getPreFlashSkill().skill?.p1).toBeGreaterThan(plain);
  // Kept before the reload, after which `App` holds the state of the new game.
  const { cdtime } = flash;
  game = await startGame({ reload: game });
  expect([App.playerVo.bs, App.flash.using, App.flash.upInfo[1] > 0]).toEqual(['', false, true]);
  expect(Math.abs(App.flash.cdtime - cdtime)).toBeLessThan(1000);
  PlayerSKillAI.instance.playFlashSkill();
  // The cooldown still runs after the new log-in, so the attempt must change nothing.
  expect(App.flash.using).toBe(false);
});
