import { beforeEach, describe, expect, it } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import { lessonTask } from '#core/tasks/sample/lessons';
import type { DisplayObject } from '#engine';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';
import { MainToolBar } from '#hud/main/MainToolBar';
import { TaskBar } from '#hud/task/TaskBar';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import type { MapData } from '#scene/MapData';
import { startGame, type TestGame } from '#test/startGame';
import { NoviceArrowManager } from '../arrow/NoviceArrowManager.ts';

let game: TestGame;

const target = () => NoviceArrowManager.instance.arrowView?.target;

/** The realm's task as the server would tell of it; all before it are done. */
function giveTask(tid: number, pro = 0): void {
  const done = Object.keys(App.task.turnupTaskDict).map((known) => ({ tid: Number(known), isComp: 1 }));
  game.receive(4, { turnup: [...done, { tid, pro, isComp: 0 }] });
}

function stages(done: number): void {
  const { taskTemplate } = App.task.taskVo;
  App.task.taskVo.taskTemplate = { ...taskTemplate, step: `1,Jade Ravine,${done},4` };
}

/** Taps what the arrow points at, and waits for the next arrow. */
async function follow(): Promise<DisplayObject | null | undefined> {
  const before = target();
  game.tap(before as DisplayObject);
  await game.advance(200);
  await game.until(() => target() !== before, 'the next arrow').catch(() => {});
  return target();
}

beforeEach(async () => {
  game = await startGame({ startAs: { chapter: 3, level: 30, goods: 'all' } });
  App.scene.watched = false;
  App.scene.$enter({ data: chapterMap(100_003) as MapData });
  await game.advance(200);
});

it('leads to better gear, to one tap that wears it, and out again', async () => {
  giveTask(lessonTask.wear);
  await game.advance(200);
  expect(target()).toBe(MainToolBar.instance.roleBtn);
  game.tap(MainToolBar.instance.roleBtn);
  const frame = (await game.until(() => App.ui.getUIById(UIConst.ROLE), 'the role screen')) as unknown as {
    currView: { oneKeyIntensifyBtn: DisplayObject };
    closeBtn: DisplayObject;
  };
  await game.until(() => target() === frame.currView?.oneKeyIntensifyBtn, 'the arrow at the button');
  expect(await follow()).toBe(frame.closeBtn);
});

it('leads through the skill book: placing, raising, leaving', async () => {
  giveTask(lessonTask.skill);
  await game.advance(200);
  expect(target()).toBe(BottomToolsBar.instance.encircleBtn);
  await game.open(UIConst.SEALEDBOOK);
  await game.advance(800);
  expect(target()?.stage).toBeTruthy();
  expect(App.guide.currNovice?.tid).toBe(GuideConst.ID_ACTSKILLUPGRADE_1);
});

describe('on the way to the boss', () => {
  it.each([
    ['waits while stages are left', 3, false],
    ['points at the task when the way is free', 4, true],
  ])('%s', async (_what, done, points) => {
    stages(done);
    giveTask(lessonTask.chapterBoss);
    await game.advance(200);
    expect(target() === TaskBar.instance.turnTaskBar?.backGroup).toBe(points);
  });
});

it('points at a reward that waits, and ends when there is none', async () => {
  giveTask(lessonTask.chapterBoss, 0);
  App.guide.do(GuideConst.ID_TU_TASKS_GET_REWARD);
  await game.advance(100);
  expect(App.guide.isNoviceing).toBe(false);
  giveTask(lessonTask.chapterBoss, 1);
  App.guide.do(GuideConst.ID_TU_TASKS_GET_REWARD);
  await game.advance(100);
  expect(target()).toBe(TurnUpToolsBar.instance);
});
