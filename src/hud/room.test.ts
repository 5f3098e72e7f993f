/*
 * Checks at four stages of a player's progress that the entry buttons around the screen fit on it
 * without covering each other, and that the buttons on show can be pressed.
 */
import { expect, it } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { StageManager } from '#core/time/StageManager';
import { Button } from '#engine';
import { isWithinReach } from '#guide/arrow/isWithinReach';
import type { MapData } from '#scene/MapData';
import { nameOf, visibleIn } from '#test/hour/eyes';
import { startGame } from '#test/startGame';
import { EntryBtn } from './base/EntryBtn.ts';

/** Of a plaque, without the shadow around it. */
const SIZE = 58;

it.each([
  { day: 1, chapter: 11 },
  { day: 5, chapter: 60 },
  { day: 8, chapter: 120 },
  { day: 16, chapter: 300 },
])('has room for all ways into features: $day, $chapter', async (startAs) => {
  const game = await startGame({ startAs });
  App.scene.$enter({ data: chapterMap(100_003) as MapData });
  // Unfolds the top bar, and a second is given for everything to reach its place before positions
  // are read.
  App.topToolsBar.displayState = true;
  await game.advance(1000);
  const { topToolsBar, topRightBar, leftToolBar, rightToolsBar } = App;
  const groups = [topToolsBar.container_1, topToolsBar.container_2, topRightBar.btnGroup];
  groups.push(leftToolBar.mainGroup, rightToolsBar.btnGroup, rightToolsBar.moreGroup);
  const places = groups.flatMap(({ children }) =>
    children
      .filter((button) => button instanceof EntryBtn)
      .map((button) => ({ type: button.btnType, ...button.contentGroup.localToGlobal(0, 0) })),
  );
  const isOff = ({ x, y }: { x: number; y: number }) =>
    x < 0 || y < 0 || x + SIZE > StageManager.stageWidth || y + SIZE > StageManager.stageHeight;
  // Two plaques collide when they are less than 58 apart both ways: 62 beside each other is fine,
  // 57 in the same row is not. With `j > i` a pair is looked at once, and its earlier button is
  // reported.
  const hidden = places.filter(
    (place, i) =>
      isOff(place) ||
      places.some((o, j) => j > i && Math.abs(o.x - place.x) < SIZE && Math.abs(o.y - place.y) < SIZE),
  );
  // Comparing with an empty list makes a failure print the types and places concerned.
  expect(hidden).toEqual([]);
  // A press hits what it shows, also where something else than another way lies on a button.
  const buttons = visibleIn(App.layer.uiLayer).filter((one) => one instanceof Button && one.touchEnabled);
  expect(buttons.filter((button) => !isWithinReach(button)).map(nameOf)).toEqual([]);
});
