/*
 * Tries out how the guide starts, ends and replaces lessons, both when asked through `do` and by
 * itself as tasks of the main line change. Before each test a small class of lesson is registered
 * under two free ids and under the negative id of a task. Tests then report tasks as the server
 * would, let beats of time pass and read which lesson runs. Two of the guide's events are recorded
 * in order, along with the callbacks that a test adds.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { FIRST_RUN_MAP } from '#scene/mapIds';
import { SceneType } from '#scene/SceneType';
import { startGame, type TestGame } from '#test/startGame';
import { NoviceArrowData } from './arrow/NoviceArrowData.ts';
import { NoviceArrowManager } from './arrow/NoviceArrowManager.ts';
import { NewPlotPopUi } from './NewPlotPopUi.ts';
import { NoviceNodeBase } from './NoviceNodeBase.ts';

/** A realm task, and lessons of its own and of others. */
const TASK = 14_011;
const [FIRST, SECOND] = [900_001, 900_002];
/**
 * In milliseconds; the tests give the guide one or more of these to act by itself.
 */
const BEAT = 1000;

/** Points at the map for as long as it runs. */
class Pointing extends NoviceNodeBase {
  /**
   * Without a time limit the arrow never taps, so the lesson stays until something ends it.
   */
  override next(): void {
    const data = Object.assign(new NoviceArrowData(), { followTarget: App.layer.sceneLayer, waitTime: 0 });
    NoviceArrowManager.instance.showArrowView(data);
  }
}

let game: TestGame;
let events: string[];
/**
 * 0 stands for no lesson at all.
 */
const running = () => App.guide.currNovice?.tid ?? 0;

/** Another task of the realm's main line takes its turn. */
async function reach(tid: number): Promise<void> {
  // The present task is reported as complete in the same message that brings the next, which
  // starts with no progress.
  game.receive(4, {
    turnup: [
      { tid: App.task.taskTurnVo.tid, isComp: 1 },
      { tid, pro: 0 },
    ],
  });
  await game.advance(100);
}

beforeEach(async () => {
  game = await startGame();
  App.scene.watched = false;
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
  for (const id of [FIRST, SECOND, -TASK]) App.guide.addNoviceClass(id, Pointing);
  events = [];
  for (const name of [GEvent.GUIDE_START, GEvent.GUIDE_END]) {
    DispatcherManager.addListener(name, () => events.push(name));
  }
});

// The first lesson has ended before its callback runs, so that sees 0. `GUIDE_END` is sent only
// when no other lesson follows: none comes between the two. Disposing twice tells of the end once.
it('runs one lesson at a time, and tells whoever started it of its end', () => {
  const ended = vi.fn(() => events.push(`ended, ${running()} runs`));
  App.guide.do(FIRST, ended);
  App.guide.do(SECOND, ended);
  expect(events).toEqual(['GUIDE_START', 'ended, 0 runs', 'GUIDE_START']);
  events = [];
  const lesson = App.guide.currNovice;
  lesson?.dispose();
  lesson?.dispose();
  expect(events).toEqual(['ended, 0 runs', 'GUIDE_END']);
  expect([App.guide.isNoviceing, App.guide.execute('anything')]).toEqual([false, null]);
});

// Ending the lesson calls back, and the callback starts another in the middle of `do(SECOND)`. The
// second lesson must still win, and none of those started on the way may be left running.
it('leaves no lesson behind that a callback has started', () => {
  const lessons: (NoviceNodeBase | null)[] = [];
  const startAgain = () => {
    App.guide.do(FIRST, startAgain);
    lessons.push(App.guide.currNovice);
  };
  startAgain();
  App.guide.do(SECOND);
  expect(running()).toBe(SECOND);
  expect(lessons.length).toBeGreaterThan(1);
  expect(lessons.every((lesson) => lesson?.disposed)).toBe(true);
});

// Neither an unknown id nor a blocked start disturbs the lesson that runs. Registering a second
// class under an id gives a warning, and the next `do` uses the new class.
it('starts nothing in the review build or under an unknown id, and keeps the last of two classes', () => {
  App.guide.do(FIRST);
  App.guide.do(77);
  StaticData.BANSHU = true;
  App.guide.do(SECOND);
  expect(running()).toBe(FIRST);
  StaticData.BANSHU = false;
  class Later extends Pointing {}
  App.guide.addNoviceClass(FIRST, Later);
  expect(game.warnings).toEqual([`存在相同任务id指引,tid:${FIRST}`]);
  App.guide.do(FIRST);
  expect(App.guide.currNovice).toBeInstanceOf(Later);
});

it('brings back the lesson of an unfinished task, when no screen is open', async () => {
  await reach(TASK);
  expect(running()).toBe(-TASK);
  App.guide.currNovice?.dispose();
  await game.open(UIConst.BAG);
  await game.advance(3 * BEAT);
  expect(running()).toBe(0);
  App.ui.closeAll();
  await game.advance(BEAT);
  expect(running()).toBe(-TASK);

  // An arrow that has been seen for a while and is gone
  const lost = App.guide.currNovice;
  // With its arrow in sight the lesson outlasts four beats.
  await game.advance(4 * BEAT);
  expect(App.guide.currNovice).toBe(lost);
  // The hold of 1.5 beats accounts for a missing arrow, so after one beat the lesson is still
  // kept. After two the hold is over, and a fresh lesson of the same id takes its place.
  App.announcements.hold(1.5 * BEAT);
  App.guide.currNovice?.visibleArrowView(false);
  await game.advance(BEAT);
  expect(App.guide.currNovice).toBe(lost);
  await game.advance(BEAT);
  expect([lost?.disposed, running()]).toEqual([true, -TASK]);
});

it('leads to the reward of a finished task, once the fight that has finished it is told of', async () => {
  App.guide.addNoviceClass(GuideConst.ID_TU_TASKS_GET_REWARD, Pointing);
  await reach(TASK);
  App.guide.currNovice?.dispose();
  // On the boss map the finished task starts nothing; the lesson about its reward waits until the
  // player is back on the other map.
  App.scene.$enter({ data: { mapId: 7002, type: SceneType.CHAPTER_BOSS, w: 2000, h: 2000 } });
  game.receive(4, { turnup: [{ tid: TASK, pro: 99 }] });
  await game.advance(BEAT);
  expect(running()).toBe(0);
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
  await game.advance(BEAT);
  expect(running()).toBe(GuideConst.ID_TU_TASKS_GET_REWARD);
});

// The base class alone shows no arrow. `arrowView` is emptied too, so the guide has to notice this
// without an arrow to ask.
it('takes the place of a lesson that shows nothing, whether or not there ever was an arrow', async () => {
  App.guide.addNoviceClass(FIRST, NoviceNodeBase);
  await reach(TASK);
  NoviceArrowManager.instance.arrowView = null;
  App.guide.do(FIRST);
  await game.advance(4 * BEAT);
  expect(running()).toBe(-TASK);
});

it('starts none by itself on the first run', async () => {
  App.scene.$enter({ data: { mapId: FIRST_RUN_MAP, type: SceneType.FIRST_RUN, w: 2000, h: 2000 } });
  await reach(TASK);
  App.guide.currNovice?.dispose();
  await game.advance(3 * BEAT);
  expect(running()).toBe(0);
});

// With the popup open no lesson runs; that of the task starts only after the player has tapped to
// go on. A tap before the task arrives opens the popup without further waiting, otherwise three
// beats are allowed for it.
it.each([
  ['at once for whoever has just tapped', true, 0],
  ['a little later for whoever looks on', false, 3 * BEAT],
])('waits until a new part of the story has been read, which opens %s', async (_, hasTapped, after) => {
  GuideConst.ID_NEW_PLOT_ARRAY = [TASK];
  const popup = vi.spyOn(App.ui, 'popup');
  if (hasTapped) game.tap(App.layer.sceneLayer);
  await reach(TASK);
  await game.advance(after);
  expect([running(), popup.mock.calls.length]).toEqual([0, 1]);
  // The spy lets the real `popup` run, so its first result is the open screen.
  const plot = popup.mock.results[0].value as NewPlotPopUi;
  expect(plot).toBeInstanceOf(NewPlotPopUi);
  game.tap(plot.goOnBtn);
  await game.advance(BEAT);
  expect([plot.stage, running()]).toEqual([null, -TASK]);
  // The page is loaded anew.
  GuideConst.ID_NEW_PLOT_DICT = {};
  // Even with the record of what was read emptied, starting another lesson opens no second popup:
  // the count stays at 1.
  App.guide.do(FIRST);
  expect([running(), popup.mock.calls.length]).toEqual([FIRST, 1]);
});
