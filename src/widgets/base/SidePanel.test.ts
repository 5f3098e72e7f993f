/*
 * Places a panel 100 wide at each edge, 4 away from it, and checks where both stand at three
 * screen widths.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { startGame } from '#test/startGame';
import { SidePanel } from './SidePanel.ts';

it.each([
  ['a phone', 496, 4, 392],
  ['a screen with little room beside the column', 596, 4, 492],
  ['a wide screen', 1496, 396, 1000],
])('stands on %s at the edge, or beside the column', async (_screen, width, left, right) => {
  const { stage } = await startGame();
  const panels = [{ left: 4 }, { right: 4 }].map((edge) =>
    Object.assign(new SidePanel(), { width: 100, ...edge }),
  );
  for (const panel of panels) App.layer.addToLayer(panel, LayerManager.UI);
  stage.resize(width, 880);
  stage.layoutNow();
  expect(panels.map(({ x }) => x)).toEqual([left, right]);
});
