/*
 * Plays the opening from the first map to the fall of the first boss, and tries its gates and
 * lessons one by one. The helpers read the shared game variable, so a test has to fill it first,
 * by arrive or by startGame. Time passes only in the steps that a test asks for, and the checks
 * look at the story, the tasks, the pointer and the messages sent.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { OPENING_TASK } from '#core/tasks/opening';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';
import { MainToolBar } from '#hud/main/MainToolBar';
import { ResourcesBar } from '#hud/resources/ResourcesBar';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { FIRST_RUN_MAP } from '#scene/mapIds';
import { SceneType } from '#scene/SceneType';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { NoviceArrowManager } from '../arrow/NoviceArrowManager.ts';
import { IntoWorldFrame } from './IntoWorldFrame.ts';
import { NoviceNodeNewBieSkill2 } from './skillLessons.ts';

const FIRST_TASK = 14_001;

let game: TestGame;
/**
 * These are functions because the state changes with time and with each new game, so every call
 * has to look again.
 */
const part = (name: string) => findPart(game.stage, name);
const story = () => App.story.storyInfo.currNameId;
const realmTask = () => App.task.taskTurnVo.tid;
const pointedAt = () => NoviceArrowManager.instance.arrowView?.target;

async function arrive(from?: TestGame): Promise<void> {
  // With a game given, its player loads the page anew; without one, a new player begins.
  game = from ? await startGame({ reload: from }) : await startGame({ startAs: {}, isNew: true });
  App.scene.watched = false;
  App.scene.enterWorld();
  await game.until(() => App.scene.scene, 'the first map');
  await game.advance(100);
}

/** The dream, and whatever is told in it. */
async function dream(): Promise<void> {
  for (let second = 0; second < 120 && App.scene.mapId === FIRST_RUN_MAP; second++) {
    await game.advance(1000);
    // Stories are skipped only on the map of the first run, so the welcome that follows it is
    // still there for the tests to see.
    if (App.scene.mapId === FIRST_RUN_MAP && story()) App.story.skipStory();
  }
  await game.advance(100);
}

/** A hand leads to the first boss as soon as the way is free. */
async function expectWayToBoss(): Promise<void> {
  for (let second = 0; second < 60 && !pointedAt(); second++) {
    // The gift that welcomes him stays until he answers.
    const gift = part('receiveBtn');
    if (gift) game.tap(gift);
    await game.advance(1000);
  }
  // The loop may also end because its 60 rounds are over, and then this check fails.
  expect(pointedAt()).toBe(TurnUpToolsBar.instance.backGroup);
}

it('wakes a new player with a story, and asks nothing before its end', async () => {
  await arrive();
  expect(App.scene.mapId).toBe(FIRST_RUN_MAP);
  await dream();
  // The 0 shows that no realm task is given before the opening is claimed.
  expect([story(), App.task.taskVo.tid, realmTask()]).toEqual(['novice_6', OPENING_TASK, 0]);

  // Whoever leaves now is welcomed anew.
  await arrive(game);
  expect([story(), App.task.taskVo.tid, realmTask()]).toEqual(['novice_6', OPENING_TASK, 0]);
  App.story.skipStory();
  await game.until(() => realmTask() === FIRST_TASK, 'the first realm task');
  const main = App.task.taskVo.tid;
  // A second claim of the same task must change neither the main task nor the realm task.
  TaskMsgProxy.taskComplete(OPENING_TASK);
  await game.advance(100);
  expect([App.task.taskVo.tid, realmTask()]).toEqual([main, FIRST_TASK]);

  // The pointer leads to the first master, and takes nobody there who only watches.
  await expectWayToBoss();
  await game.advance(30_000);
  expect([pointedAt(), App.scene.sceneType]).toEqual([TurnUpToolsBar.instance.backGroup, SceneType.CHAPTER]);
  // Whoever follows fells him, and the road tells of the victory.
  for (let second = 0; second < 200 && !story(); second++) {
    // Tapping only what the pointer shows proves that the lessons alone lead through the road and
    // the fight.
    const shown = pointedAt();
    if (shown?.isVisible) game.tap(shown);
    await game.advance(1000);
  }
  expect([story(), App.scene.sceneType]).toEqual(['novice_7', SceneType.CHAPTER]);
  await game.advance(20_000);
  // No lesson goes on behind it.
  expect([story(), realmTask()]).toEqual(['novice_7', FIRST_TASK]);
});

it('still waits for whoever loads the page anew before the dream has begun', async () => {
  // The inner game is reloaded before the test has let it enter the world.
  await arrive(await startGame({ startAs: {}, isNew: true }));
  expect(App.scene.mapId).toBe(FIRST_RUN_MAP);
});

it('goes on for a newcomer whose connection had gone silent at the end of the story', async () => {
  await arrive();
  await dream();
  // From here on whatever the client sends through this socket is lost without an error, the claim
  // after the story included. The test passes only if the client gets through again by itself
  // within 40 seconds.
  Reflect.get(Reflect.get(game, 'wire'), 'socket').send = () => {};
  App.story.skipStory();
  for (let second = 0; second < 40 && realmTask() !== FIRST_TASK; second++) await game.advance(1000);
  expect(realmTask()).toBe(FIRST_TASK);
});

it.each([
  ['a tap', () => game.tap(part('startWorldBtn')!)],
  ['ten seconds', () => game.advance(11_000)],
])('begins by %s for whoever has left the first run', async (_, wait) => {
  await arrive();
  // The first arrival enters the first run and the reload breaks it off, which is how the player
  // comes to stand before the gate.
  await arrive(game);
  await game.until(() => part('startWorldBtn'), 'the button');
  expect([App.scene.mapId === FIRST_RUN_MAP, App.scene.scene?.pause]).toEqual([false, true]);
  // The gift for newcomers would open and end behind the gate.
  await game.advance(3000);
  expect(App.player.isNewFirst).toBe(false);
  // Emptied so that the list begins with what the closing gate sends.
  game.sent.length = 0;
  await wait();
  // The order is that of dispose in StartWorldFrame, with the claim at the end. Messages after the
  // seventh are left out of the comparison.
  expect(game.sent.slice(0, 7)).toEqual([
    ...[20, 30, 40].map((point) => [Outgoing.PlayerMsgProxy.noviceProgress, point]),
    [Outgoing.CommonMsgProxy.newbie],
    [76, null],
    [Outgoing.PlayerMsgProxy.noviceProgress, 50],
    [Outgoing.TaskMsgProxy.taskComplete, null, OPENING_TASK],
  ]);
  expect([App.scene.scene?.pause, App.playerVo.newbie]).toEqual([false, true]);
  await game.until(() => realmTask() === FIRST_TASK, 'the first realm task');
  await expectWayToBoss();

  // The opening is claimed by now, so no welcome runs after this reload, and leadToFirstBoss has
  // to bring the pointer back.
  await arrive(game);
  await expectWayToBoss();
});

it('opens the gate by itself, and leaves the pointer to the lessons', async () => {
  game = await startGame();
  const entered = vi.fn();
  DispatcherManager.addListener(GEvent.INTO_WORLD, entered);
  App.ui.popup(null, IntoWorldFrame);
  const { arrowView } = NoviceArrowManager.instance;
  expect(arrowView?.stage).toBeTruthy();
  await game.advance(12_000);
  expect(entered).toHaveBeenCalledTimes(1);
  // The frame is gone and the pointer has left the stage, but its view must not be disposed along
  // with its parent.
  expect([arrowView?.stage, arrowView?.disposed]).toEqual([null, false]);
});

it('covers any window with the sky around the gate', async () => {
  game = await startGame();
  App.ui.popup(null, IntoWorldFrame);
  // In the first window the width decides the scale, in the second the height: 1300 / 1240 is
  // about 1.05, while 496 / 1700 stays far below 1.
  for (const [width, height] of [
    [2560, 1440],
    [496, 1300],
  ]) {
    game.stage.resize(width, height);
    await game.advance(600);
    const sky = part('skyImg')!.getBoundsIn(game.stage);
    expect([sky.x <= 0, sky.y <= 0, sky.right >= width, sky.bottom >= height]).not.toContain(false);
  }
});

it('walks through the settings, to the name and out again', async () => {
  game = await startGame({ startAs: {} });
  App.scene.watched = false;
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
  App.guide.do(GuideConst.ID_SETTING_FRAME);
  // Kept here so that its end can be checked on the lesson itself, whatever currNovice holds by
  // then.
  const lesson = App.guide.currNovice;
  await game.advance(100);
  expect(pointedAt()).toBe(ResourcesBar.instance.headItem);
  await game.open(UIConst.SETNAME);
  expect(pointedAt()).toBe(part('renameBtn'));
  game.tap(part('renameBtn')!);
  await game.advance(100);
  expect(pointedAt()).toBe(part('closeBtn'));
  game.tap(part('closeBtn')!);
  expect([App.ui.existUI, lesson?.disposed]).toEqual([false, true]);
});

it.each([
  ['on the road', 7001, SceneType.CHAPTER, undefined],
  ['against an early master, with the big one to follow', 7002, SceneType.CHAPTER_BOSS, 'mapSkillBtn'],
])('teaches to cast the first skill %s', async (_, mapId, type, next) => {
  // Chapter 2 lies within the 2 to 4 that goOn asks for and the limit of 3 in NoviceNewBieSkill1,
  // which turns chapter 1 away.
  game = await startGame({ startAs: { chapter: 2 } });
  App.scene.watched = false;
  App.scene.$enter({ data: { mapId, type, w: 2000, h: 2000 } });
  // The feature's guides don't list this class, so it gets a number of its own before it can be
  // started.
  App.guide.addNoviceClass(1, NoviceNodeNewBieSkill2);
  App.guide.do(1);
  await game.advance(100);
  const [skill] = BottomToolsBar.instance.skillList;
  expect(pointedAt()).toBe(skill);
  game.tap(skill);
  await game.advance(100);
  // The table is built before any game runs, so it can't hold the button itself; its string only
  // says that one is expected. On the road next is undefined, and a null target is turned into
  // undefined to match.
  expect(pointedAt() ?? undefined).toBe(next && MainToolBar.instance.mapSkillBtn);
});
