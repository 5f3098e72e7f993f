/*
 * Runs the started game to check what the layers do around a screen: where the veil lies, what a
 * touch reaches while a frame is open or has just closed, and how a text input on a dimmed layer
 * ends. The tests go by child order and hit tests, so `layoutNow` comes before points are probed.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { type Button, Shape, TextInput } from '#engine';
import { startGame } from '#test/startGame';
import { LayerManager } from './LayerManager.ts';

it('dims what lies under an open frame, and lets the player reach it', async () => {
  const game = await startGame({ startAs: {} });
  const { uiLayer } = App.layer;
  const bar = () => new Shape().fillRect(0, 0, 60, 20, 0);
  const [early, late] = [bar(), bar()];
  App.layer.addToLayer(early, LayerManager.UI);
  const frame = await game.open(UIConst.BAG);
  late.x = 100;
  App.layer.addToLayer(late, LayerManager.UI);
  // `late` comes after the frame and still goes below the veil: with `early` at n, it has n + 1,
  // the veil n + 2 and the frame n + 3.
  const places = [early, late, frame].map((view) => uiLayer.getChildIndex(view as Shape));
  // The veil lies between the bars and the frame.
  expect(places).toEqual([places[0], places[0] + 1, places[0] + 3]);
  game.stage.layoutNow();
  expect([game.stage.hitTest(5, 5), game.stage.hitTest(105, 5)]).toEqual([early, late]);
  App.ui.closeAll();
  expect(uiLayer.isVeiled(late)).toBe(false);
});

it('opens nothing below for one more tap on a close button', async () => {
  const game = await startGame({ startAs: {} });
  const below = new Shape().fillRect(0, 0, 496, 880, 0);
  App.layer.addToLayer(below, LayerManager.UI);
  const { closeBtn } = (await game.open(UIConst.BAG)) as unknown as { closeBtn: Button };
  game.stage.layoutNow();
  // Measured before the tap, because the button leaves the stage with its frame.
  const { x, y } = closeBtn.localToGlobal(closeBtn.width / 2, closeBtn.height / 2);
  game.tap(closeBtn);
  expect(game.stage.hitTest(x, y)).not.toBe(below);
  // The shield reaches only 10 beyond the button, so 100 to the left is free.
  expect(game.stage.hitTest(x - 100, y)).toBe(below);
  // Outlasts the 1000 ms of the shield.
  await game.advance(1100);
  expect(game.stage.hitTest(x, y)).toBe(below);
});

it('takes a tap beside a popup for the end of writing, and only the next for its close', async () => {
  const game = await startGame();
  const words = Object.assign(new TextInput(), { x: 100, y: 100, width: 200, height: 40 });
  App.layer.addToLayer(words, LayerManager.TOP, LayerManager.BLCAK_BLOCKGOUND);
  words.type('Dear elders');
  const tapBeside = async () => {
    game.stage.touch('begin', 5, 5);
    game.stage.touch('end', 5, 5);
    await game.advance(500);
  };
  await tapBeside();
  expect([words.focused, words.parent]).toEqual([false, App.layer.topLayer]);
  await tapBeside();
  expect(words.parent).toBeNull();
});
