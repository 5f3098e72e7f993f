/*
 * Runs a `SceneView` inside a started game and reads its labels back. The tests cover how words of
 * several views are laid over the scene's own, how they go and return with their view, and when a
 * note and its number share a line.
 */
import { beforeEach, expect, it, onTestFinished } from 'vitest';
import { Group, TextField } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { SceneView, setScene } from './SceneView.ts';

class Land extends Group {
  /**
   * `setScene` climbs the parents until one has a `sceneView`, so this field name is what lets
   * views inside find it.
   */
  readonly sceneView = new SceneView();
}

let game: TestGame;
let land: Land;
beforeEach(async () => {
  game = await startGame();
  land = new Land();
  land.addChild(land.sceneView);
  land.sceneView.show({ name: 'Pavilion', relic: 'letter' });
  game.stage.addChild(land);
});

const shown = () => {
  const { nameLab, noteLab, valueLab } = land.sceneView;
  return [nameLab.text, noteLab.text, valueLab.text];
};

it('shows what a view says only as long as that is there', () => {
  const [frost, help] = [new Group(), new Group()];
  land.addChild(frost);
  setScene(frost, { name: 'Mister Frost', note: 'Snowballs' });
  // Adds to what the view said before: name and note stay.
  setScene(frost, { value: '193' });
  expect(shown()).toEqual(['Mister Frost', 'Snowballs', '193']);

  land.removeChild(frost);
  land.addChild(help);
  setScene(help, { note: 'Help' });
  expect(shown()).toEqual(['Pavilion', 'Help', '']);

  land.removeChild(help);
  land.addChild(frost);
  // What a view said outlives its removal and shows again once it is back.
  expect(shown()).toEqual(['Mister Frost', 'Snowballs', '193']);
});

it('adds what a part says to the words of the view around it', () => {
  const [view, part] = [new Group(), new Group()];
  land.addChild(view);
  view.addChild(part);
  setScene(part, { value: '12' });
  setScene(view, { name: 'Fox' });
  expect(shown()).toEqual(['Fox', '', '12']);
});

it('writes a word and its number on one line beside round tabs if both fit there', () => {
  const { sceneView } = land;
  sceneView.skinState = 'aloft';
  const isOneLine = (note: string, value: string | number) => {
    sceneView.show({ note, value });
    // Gives the layout and the rolling number time to settle.
    game.advance(500);
    // Side by side, the value stands right of the note; in rows it starts at 0.
    return sceneView.valueLab.x > 0;
  };
  // As the start page has it.
  TextField.offset_size = 2;
  // The offset is static, so it would leak into later tests.
  onTestFinished(() => {
    TextField.offset_size = 0;
  });
  expect(isOneLine('+3  Kampfkraft', 240)).toBe(true);
  expect(isOneLine('Kampfkraft', '1.925')).toBe(true);
  expect(isOneLine('+3  Kampfkraft', 24_000)).toBe(false);
  expect(isOneLine('Power once active', 240)).toBe(false);
});
