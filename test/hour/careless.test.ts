/*
 * Plays ten minutes of game time for each of three seeds, one action a second. The clock advances
 * and the stage is laid out before a target is sought, so reach is judged by current positions.
 * Rolls then decide between leaving, reconnecting, tapping what the game asks for and tapping a
 * random spot.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { seededRandom } from '#core/seededRandom';
import { KsEvent } from '#core/tables/KsEvent';
import { lessonTask } from '#core/tasks/sample/lessons';
import type { DisplayObject, Stage } from '#engine';
import { MainToolBar } from '#hud/main/MainToolBar';
import { SceneType } from '#scene/SceneType';
import { startGame } from '../startGame.ts';
import { loadAllCode } from './allCode.ts';
import { askedFor, canReach, popup, screen } from './eyes.ts';

const MINUTES = 10;
/** So many seconds a map may take to show its bars. */
const PATIENCE = 5;

/** Turns away from whatever is open, also in the middle of a lesson. */
function leave(stage: Stage): void {
  const { closeBtn } = (popup() ?? screen() ?? {}) as { closeBtn?: DisplayObject };
  if (closeBtn && canReach(stage, closeBtn)) stage.tap(closeBtn);
}

/**
 * Bars may be missing on other scenes and during a story, so neither counts as a loss.
 */
const hasLostBars = () =>
  App.scene.sceneType === SceneType.CHAPTER &&
  !App.story.storyInfo.currNameId &&
  !MainToolBar.instance.parent;

it.each([1, 2, 3])(
  'nothing breaks for somebody who taps anywhere and loses the connection: %i',
  async (seed) => {
    const luck = seededRandom(seed);
    const game = await startGame({ startAs: {}, isNew: true });
    await loadAllCode();
    App.scene.watched = false;
    App.scene.enterWorld();
    const { stage } = game;
    let lost = 0;
    for (let second = 0; second < 60 * MINUTES && lost < PATIENCE; second++) {
      await game.advance(1000);
      stage.layoutNow();
      const target = askedFor(stage);
      if (luck.chance(5)) leave(stage);
      else if (luck.chance(1)) DispatcherManager.dispatch(KsEvent.GAME_RECONNECTION);
      else if (luck.chance(70) && target && canReach(stage, target)) stage.tap(target);
      else {
        // Also comes here when the wanted target is out of reach. A spot with nothing under it
        // costs the second without a tap.
        const hit = stage.hitTest(luck.roll(stage.stageWidth), luck.roll(stage.stageHeight));
        if (hit) stage.tap(hit);
      }
      // Counts seconds in a row: four without bars and then one with them gives 0 again, while a
      // fifth ends the loop. Even a single missing second at the very end fails the test.
      lost = hasLostBars() ? lost + 1 : 0;
    }
    expect([game.warnings, lost]).toEqual([[], 0]);
    // The first lessons have come back until each was through.
    expect(App.task.taskTurnVo.tid).toBeGreaterThan(lessonTask.bigSkill);
  },
);
