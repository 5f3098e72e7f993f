/*
 * Plays the chapter goal through a started test game: messages come in with game.receive, buttons
 * are tapped, time is moved on with game.advance, and then the state in App and the visible parts
 * are compared. The pure lookup of a stretch is tested first without a game. The rest covers
 * rolling ahead, the way forward that the panel offers, the map and the popup with the winnings.
 * App is shared by all of them, so a fresh game is started before a test touches it.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { ChapterBand } from '#core/tasks/chapterLimit';
import { firstTaskOf } from '#core/tasks/sample/chapters';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { ChapterMapPopUi, type TaskMapItem } from './ChapterMapPopUi.ts';
import { stretchOf } from './stretchOf.ts';
import { TaskGoPopUi } from './TaskGoPopUi.ts';
import type { TaskLeaderView } from './TaskLeaderView.ts';

/**
 * Message id for game.receive. The tests use it to put the player on a given main task, with tid
 * for the task and pro for its progress.
 */
const TASKS = 4;
const ATTRIBUTES = 31_003;

/**
 * A small table of its own, so the expected numbers do not hang on the game's data. A pair holds
 * the last chapter of a stretch and the power that goes with it.
 */
const bands: ChapterBand[] = [
  [20, 1000],
  [50, 8000],
];

describe('the road', () => {
  // The upper end belongs to the stretch: chapter 20 still gives index 0. The last band has no
  // successor, so nextPower repeats its own 8000 and last is true. A chapter past the table, such
  // as 90, falls back to that last band instead of giving nothing.
  it.each([
    [
      'a chapter within the first stretch',
      3,
      { index: 0, chapter: 20, power: 1000, nextPower: 8000, last: false },
    ],
    [
      'the last chapter of a stretch',
      20,
      { index: 0, chapter: 20, power: 1000, nextPower: 8000, last: false },
    ],
    ['the end of the road', 50, { index: 1, chapter: 50, power: 8000, nextPower: 8000, last: true }],
    ['a chapter beyond the table', 90, { index: 1, chapter: 50, power: 8000, nextPower: 8000, last: true }],
  ])('knows the stretch of %s', (_where, chapter, stretch) => {
    expect(stretchOf(chapter, bands)).toEqual(stretch);
  });
});

describe('rolling ahead', () => {
  let game: TestGame;
  let panel: TaskLeaderView;

  // The panel has to be open before a test rolls, because the tests read its parts and close it in
  // the middle.
  beforeEach(async () => {
    game = await startGame({ startAs: { chapter: 23, vip: 5 } });
    await game.open(UIConst.TASK);
    panel = App.ui.getUIById(UIConst.TASK) as unknown as TaskLeaderView;
  });

  // Starts rolling without the dialog. The number is set before the event goes out, so that
  // listeners already find it.
  function roll(times: number): void {
    App.task.rollTimes = times;
    DispatcherManager.dispatch(GEvent.CHAPTER_ROLL);
  }

  // Two rolls bring at least one chapter each, so from chapter 23 the player reaches 25 or more.
  // The draw is left to chance, hence the lower bound instead of an exact chapter.
  it('carries the player further, roll after roll, with what the chapters bring', async () => {
    const { gold } = App.playerVo;
    expect(App.task.taskTurnVo.taskTemplate.title).toBe('Beat 2 chapter masters');
    roll(2);
    await game.advance(8000);
    // Compares ids alone and ignores order and other messages, since more than these two may be
    // sent along the way.
    expect(game.sent.map(([id]) => id)).toEqual(
      expect.arrayContaining([Outgoing.TaskMsgProxy.sendTaskRollingLv, Outgoing.TaskMsgProxy.sendTaskJumpLv]),
    );
    const { chapter } = App.playerVo;
    expect(chapter).toBeGreaterThanOrEqual(25);
    expect(App.playerVo.gold).toBeGreaterThan(gold);
    // What souls begin with lay in chapter 24.
    expect(App.goods.getGoodsCount(StaticData.TID_GOODS_305801601)).toBe(3);
    expect(App.task.mainChapter).toBe(chapter);
    // The side goal asked for two masters, which two rolls fulfil at the least. The main task has
    // moved on to the new chapter and is therefore still open.
    expect([App.task.taskTurnVo.taskOver, App.task.taskVo.taskOver]).toEqual([true, false]);
    // After the last roll nothing may linger, or the next one would be taken for a roll already
    // running. Two rolls also end in a single popup, not in one for each.
    expect([App.task.rollTimes, App.task.isRolling, App.task.rollChapter]).toEqual([0, 0, 0]);
    expect(panel.rollGroup.visible).toBe(false);
    const shown = App.layer.stageTopLayer.children.filter((popup) => popup instanceof TaskGoPopUi);
    expect(shown).toHaveLength(1);
  });

  it('gives no more than was drawn, whatever is asked for', async () => {
    // The jump is sent with no roll drawn before it, so nothing is due and the chapter stays at
    // 23, whatever number is passed.
    App.socket.sendArgs(Outgoing.TaskMsgProxy.sendTaskJumpLv, 0, 100);
    await game.advance(500);
    expect(App.playerVo.chapter).toBe(23);
  });

  it('keeps the rolls that are left when the player turns to the boss, also with a full bag', () => {
    vi.spyOn(App.player, 'emptyEquipBagSize', 'get').mockReturnValue(0);
    vi.spyOn(App.scene, 'isCanSwitc').mockReturnValue(true);
    const notice = vi.spyOn(App.msgtip, 'show');
    // Puts the player before the boss of chapter 23: the first task plus 4 is the fifth and last
    // stage.
    game.receive(TASKS, { main: { tid: firstTaskOf(23) + 4 } });
    App.task.rollTimes = 2;
    game.tap(panel.challengeBtn);
    game.tap(Alert.instance.yesBtn);
    expect(notice.mock.lastCall?.[0]).toBe('A chapter roll is already running');
    // The attempt at the boss ends in a notice. Both rolls are still there, and the panel is still
    // on the stage.
    expect([App.task.rollTimes, panel.stage !== null]).toEqual([2, true]);
  });

  // Both ways out are checked without advancing the time, so the reset has to happen at once. The
  // second roll starts from the state that the refusal left behind.
  it('is free again when the server refuses, and when the panel closes in the middle', async () => {
    roll(3);
    game.receive(Incoming.CommonMsgProxy.serverAlert, ['kelb_task_9']);
    expect([App.task.rollTimes, App.task.isRolling]).toEqual([0, 0]);
    roll(3);
    App.ui.close(UIConst.TASK);
    expect([App.task.rollTimes, App.task.isRolling]).toEqual([0, 0]);
  });
});

it('lets nobody roll past the chapters that teach the game', async () => {
  const game = await startGame({ startAs: { chapter: 3, level: 40, vip: 5 } });
  const { jumpBtn } = await game.open<TaskLeaderView>(UIConst.TASK);
  // Hiding the button is not enough. The request is sent directly as well, and rollChapter stays 0
  // because nothing is drawn.
  App.socket.sendArgs(Outgoing.TaskMsgProxy.sendTaskRollingLv);
  await game.advance(500);
  expect([jumpBtn.visible, App.task.rollChapter, App.playerVo.chapter]).toEqual([false, 0, 3]);
});

// The columns are chapter, stage, progress and what is shown: the stage group, the label of the
// button and the text beside it. Stage 4 is the boss, and progress 1 there means it is defeated.
// The power of 10 is enough in chapter 1 but not in chapter 21, where the game's own table applies
// and not the small one above.
it.each([
  ['stages to go', 1, 3, 0, [true, '', '']],
  ['the way free', 1, 4, 0, [false, 'Challenge', '']],
  ['the boss defeated', 1, 4, 1, [false, 'Claim', '']],
  ['not the power for the chapter', 21, 4, 0, [false, '', 'Needs power 13,000']],
])('shows the way forward with %s', async (_, chapter, stage, pro, shown) => {
  const game = await startGame();
  game.receive(ATTRIBUTES, { cap: 10 });
  game.receive(TASKS, { main: { tid: firstTaskOf(chapter) + stage, pro } });
  const { stageGroup, challengeBtn, challengeLab } = await game.open<TaskLeaderView>(UIConst.TASK);
  // A hidden button counts as an empty label, so one string tells both whether it is there and
  // what it says.
  const way = challengeBtn.visible ? challengeBtn.label : '';
  expect([stageGroup.visible, way, challengeLab.text]).toEqual(shown);
});

it('opens the map where the player walks', async () => {
  const game = await startGame({ startAs: { chapter: 12 } });
  const map = App.ui.popup(null, ChapterMapPopUi);
  await game.advance(100);
  // Looks for the row by its data and not by its index, as a virtual list need not hold its
  // children in the order of the lands. Chapter 12 lies on land 2.
  const second = (map.mapList.children as TaskMapItem[]).find(({ data }) => data === 2);
  expect(map.mapScroller.scrollV).toBe(second?.y);
});

// Three chapters stay for 27,000 ms, which is 9000 for each, and a tap shortens this to 9100. The
// popup must still be there 100 ms before the end and gone 100 ms after it. With nothing won it is
// disposed as soon as it has opened.
it.each([
  ['nothing', 0, false, 0],
  ['three chapters', 3, false, 27_000],
  ['three chapters to a player who taps', 3, true, 9100],
])('shows what a roll has brought: %s', async (_, chapters, taps, ms) => {
  const game = await startGame();
  const won = Object.fromEntries(Array.from({ length: chapters }, (_, i) => [i + 4, [{ tid: 1, count: 5 }]]));
  const popup = (await App.ui.popupByName(null, 'TaskGoPopUi', won)) as TaskGoPopUi;
  expect(popup.disposed).toBe(!chapters);
  if (taps) game.stage.tap(popup.goItem);
  await game.advance(ms - 100);
  expect(popup.disposed).toBe(!chapters);
  await game.advance(200);
  expect([popup.disposed, popup.stage]).toEqual([true, null]);
});
