import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { startGame } from '#test/startGame';
import { ResultFrame } from '#widgets/results/ResultFrame';
import { BattleScene } from '../BattleScene.ts';
import { rolls } from '../battle/rolls.ts';
import { RobotVO } from '../fighters/RobotVO.ts';
import type { MapData } from '../MapData.ts';
import { DuelObiter } from './DuelObiter.ts';
import { trial } from './sample/roads.ts';

it.each([
  ['a weak rival', 0.3, true],
  ['a giant', 30, false],
])('ends once when one side has fallen: against %s', async (_whom, strength, won) => {
  const game = await startGame({ startAs: { chapter: 60 } });
  rolls.seed = 1;
  const rival = new RobotVO();
  const own = App.player.playerAttrsInfo;
  const attr = Object.entries(own).map(([name, value]) => [name, Number(value) * strength || 0]);
  rival.attr.setAttrTemp(Object.fromEntries(attr));
  const over = vi.fn();
  const home = vi.spyOn(App.scene, 'resultsReturn').mockReturnValue();
  const popup = vi.spyOn(App.ui, 'popup');
  const data = { ...trial(9901, 950), nodes: {} } as MapData;
  const row = { duel: { rivals: () => [rival], over } };
  App.scene.$enter({ data, row, scene: BattleScene, observer: DuelObiter });
  await game.advance(40_000);
  expect(over.mock.calls).toEqual([[won]]);
  const results = popup.mock.results.map(({ value }) => value).filter((one) => one instanceof ResultFrame);
  expect([results.length, home.mock.calls.length, game.warnings]).toEqual([1, 1, []]);
});
