/*
 * Plays whole lessons against the test's server as somebody who taps what the hand points at, and
 * requires that the reward is claimed in the end. A game is first brought to the lesson's task
 * with a player who may have grown less than the chapter suggests; then one tap at most is made
 * per second until the test's condition holds or the time is up.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { lessonTask } from '#core/tasks/sample/lessons';
import { enterChapter } from '#core/tasks/world';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { role } from '#server/core/records';
import { advanceTask, claimTask, offerTasks, passTasks, taskTemplate } from '#server/core/taskBook';
import type { Player } from '#server/Player';
import { loadAllCode } from '#test/hour/allCode';
import { askedFor, canReach, popup } from '#test/hour/eyes';
import { startGame, type TestGame } from '#test/startGame';

const FIRST = 14_001;
/** A fight is part of some lessons. */
const SECONDS = 90;
const LEVELS = 1.5;

/** Comes to a task by claiming the one before it, which gives what the lesson takes. */
function reach(player: Player, tid: number): void {
  // For 14004 the candidates are 14001 to 14003; numbers without a template drop out, and the last
  // one left is claimed below instead of being passed.
  const past = Array.from({ length: tid - FIRST }, (_, index) => FIRST + index).filter(taskTemplate);
  const before = past.pop() ?? FIRST;
  passTasks(player, 'turnup', past);
  offerTasks(player, 'turnup', [before], past);
  // More than any goal, so the task is complete whatever it counts.
  advanceTask(player, before, Number.MAX_SAFE_INTEGER);
  claimTask(player, before);
}

/** Walks on without growing, so that what the lesson is about is still to be done. */
function walkOn(player: Player, chapter: number): void {
  // Chapter 8 gives grade 12, and chapter 25 gives 37.5, rounded to 38.
  role.change(player, { grade: Math.round(chapter * LEVELS) });
  enterChapter(player, chapter);
}

async function follow(game: TestGame, isDone: () => boolean): Promise<void> {
  for (let second = 0; second < SECONDS && !isDone(); second++) {
    await game.advance(1000);
    // Positions have to be up to date before anything is looked for or tapped.
    game.stage.layoutNow();
    const target = askedFor(game.stage);
    // A target that can't be reached is left for the next second. If the time runs out, nothing
    // fails here; the caller's expectation does.
    if (target && canReach(game.stage, target)) game.stage.tap(target);
  }
}

async function begin(
  lesson: keyof typeof lessonTask,
  chapter: number,
  grown: number,
  further = {},
): Promise<TestGame> {
  const game = await startGame({ startAs: { chapter: grown, ...further } });
  await loadAllCode();
  // With equal numbers the player stays as he was started.
  if (chapter > grown) walkOn(game.player, chapter);
  reach(game.player, lessonTask[lesson]);
  await game.advance(300);
  App.scene.watched = false;
  App.scene.enterWorld();
  // Makes sure that the lesson starts from its own task and still open, or a later success would
  // prove nothing.
  expect([App.task.taskTurnVo.tid, App.task.taskTurnVo.taskOver]).toEqual([lessonTask[lesson], false]);
  return game;
}

/**
 * Claiming brings on the next task, so a changed id is the sign of it.
 */
const hasClaimed = (lesson: keyof typeof lessonTask) => App.task.taskTurnVo.tid !== lessonTask[lesson];

it.each<[lesson: keyof typeof lessonTask, chapter: number, grown: number, further?: object]>([
  ['strengthen', 8, 4],
  ['mount', 14, 4],
  ['petLevel', 16, 6],
  ['bigSkills', 22, 8],
  ['secondPet', 25, 8],
  ['collection', 29, 8],
  ['demonTower', 31, 8],
  ['dish', 38, 30],
  ['fairyClimb', 42, 30, { climb: 0 }],
  ['immortalSuit', 43, 20],
  ['higherClimb', 44, 44, { climb: 6 }],
  ['stores', 46, 46],
  ['tales', 60, 60],
  ['gems', 61, 14],
  ['cardTrial', 66, 30],
  ['petStar', 76, 30],
  ['sect', 86, 4],
  ['provoke', 91, 90],
])(
  'leads whoever follows the hand through "%s", and back to the reward',
  async (lesson, chapter, grown, further) => {
    const game = await begin(lesson, chapter, grown, further);
    await follow(game, () => hasClaimed(lesson));
    // The player must also be back outside, with no screen left open.
    expect([hasClaimed(lesson), App.ui.existUI]).toEqual([true, false]);
  },
);

it('leads somebody in again who has left in the middle, and out again in the end', async () => {
  const game = await begin('petLevel', 16, 6);
  await follow(game, () => App.ui.hasUI(UIConst.IMM_PET));
  game.tap('closeBtn');
  await follow(game, () => hasClaimed('petLevel'));
  expect([hasClaimed('petLevel'), App.ui.existUI]).toEqual([true, false]);
});

it('leads on somebody whom a fight has called away from a lesson that comes once a day', async () => {
  const game = await begin('family', 30, 30, { family: 0 });
  await follow(game, () => !!game.part('familyBtn'));
  // Takes the popup away without a tap and then reports a change of scene, as a fight would in the
  // middle of the lesson.
  GObj.disposeObject(popup() as never);
  DispatcherManager.dispatch(GEvent.SCENE_SWITCH);
  await game.advance(10_000);
  // Tapped without waiting for the hand, to take the task up again.
  game.stage.tap(TurnUpToolsBar.instance.infoGroup);
  await follow(game, () => hasClaimed('family'));
  expect(hasClaimed('family')).toBe(true);
});
