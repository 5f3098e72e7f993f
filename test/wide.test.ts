/*
 * Plays in a wide window and gathers all words that stand too far to either side of the column. A
 * newcomer follows what the game asks for during the first minutes, then an experienced player
 * enters two special maps. Both games feed one map of findings, which is judged only at the end,
 * so one failure names everything found in either.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { StageManager } from '#core/time/StageManager';
import { type Stage, TextField } from '#engine';
import { BattleScene } from '#scene/BattleScene';
import { inner, mapOfLair } from '../src/features/bosses/monstercamp/sample.ts';
import { HARMONY_MAP_ID } from '../src/features/harmony/boss/rules.ts';
import { experienced } from './experienced.ts';
import { loadAllCode } from './hour/allCode.ts';
import { askedFor, canReach, nameOf, visibleIn } from './hour/eyes.ts';
import { type StartOptions, startGame, type TestGame } from './startGame.ts';

/** What a window of 1280 × 800 shows. */
const WIDE = [1408, 880] as const;
/** The broadest panel of a fight stands right beside the column of all bars. */
const BESIDE = 200;
const FIRST_MINUTES = 3;

/** Words far from the column, where nobody looks for them. Those on the map itself stand with whom they belong to. */
function farWords(stage: Stage): TextField[] {
  stage.layoutNow();
  const { sceneLayer, uiLayer, toolsLayer, topLayer, stageTopLayer } = App.layer;
  const views = [sceneLayer, uiLayer, toolsLayer, topLayer, stageTopLayer].flatMap(
    ({ children }) => children,
  );
  // The same distance is kept from both edges. Were the column to begin at 456 on a stage 1408
  // wide, `from` would be 256, and words would have to lie between 256 and 1152.
  const from = StageManager.columnLeft - BESIDE;
  return views
    .filter((view) => !(view instanceof BattleScene))
    .flatMap((view) => visibleIn(view))
    .filter((part) => part instanceof TextField)
    .filter((words) => {
      const { x, right } = words.getBoundsIn(stage);
      // Fields without text show nothing, so they don't count wherever they stand.
      return words.text && (x < from || right > stage.stageWidth - from);
    });
}

it('in a wide window no words stand far from the column, in the first minutes or in special fights', async () => {
  // Keyed by the field, so one that stays far off for many seconds is reported once, with the text
  // it had last.
  const far = new Map<TextField, string>();
  const watch = async (game: TestGame, seconds: number, act = () => {}) => {
    for (let second = 0; second < seconds; second++) {
      await game.advance(1000);
      for (const words of farWords(game.stage)) far.set(words, `${nameOf(words)}: ${words.text}`);
      // Acts only after the look, so what a tap changes is first seen a second of game time later.
      act();
    }
  };
  const begin = async (options: StartOptions) => {
    const game = await startGame(options);
    game.stage.resize(...WIDE);
    App.scene.enterWorld();
    return game;
  };

  const newcomer = await begin({ startAs: {}, isNew: true });
  await loadAllCode();
  await watch(newcomer, 60 * FIRST_MINUTES, () => {
    const target = askedFor(newcomer.stage);
    if (target && canReach(newcomer.stage, target)) newcomer.stage.tap(target);
  });
  // Proves that the taps led onward; a newcomer who got stuck at the start would have shown few
  // screens to look at.
  expect(App.playerVo.chapter).toBeGreaterThan(1);

  const fighter = await begin({ startAs: experienced, opensAll: true });
  for (const map of [mapOfLair(inner[0]), HARMONY_MAP_ID]) {
    App.scene.enter(map);
    // The five seconds of watching count only once the new map is the current one.
    while (App.scene.mapId !== map) await fighter.advance(1000);
    await watch(fighter, 5);
  }
  // Comparing the entries themselves makes a failure print each field's name and text.
  expect([...far.values()]).toEqual([]);
});
