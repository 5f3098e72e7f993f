/*
 * Feeds one suits message to a started game and checks the events, counts and gates that follow
 * from it.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { startGame } from '#test/startGame';

test('the suits hear of their grades, and open by levels of their dungeon', async () => {
  const game = await startGame();
  const heard: string[] = [];
  for (const event of [GEvent.DEVILSUIT_GRADE_UPDATE, GEvent.IMMOR_STEP_EVENT])
    DispatcherManager.addListener(event, () => heard.push(event));
  game.receive(31039, { devilGradeInfo: { 1: 3, 2: 0, 4: 1 }, devilSuitMasterGrade: 0 });
  expect(heard).toEqual([GEvent.DEVILSUIT_GRADE_UPDATE]);
  // Parts 1 and 4 reach grade 1, and only part 1 reaches grade 2. Part 2 has grade 0 and is not
  // counted.
  expect([1, 2].map((grade) => App.superSuit.devilSuitProByGrade(grade))).toEqual([2, 1]);
  expect(App.superSuit.devilMasterAddVal()).toBe(0);
  // Module 0 asks for no level, so it is open from the start.
  expect([0, 1, 9].map((module) => App.superSuit.checkModuleOpen(module))).toEqual([true, false, false]);
});
