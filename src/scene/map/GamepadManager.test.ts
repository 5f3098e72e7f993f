/*
 * Drives the joystick through touches on the stage and reads where the pad and its knob come to
 * lie.
 */
import { expect, test } from 'vitest';
import { GConfig } from '#core/tables/GConfig';
import { type Bitmap, Shape, Texture } from '#engine';
import { startGame } from '#test/startGame';
import { GamepadManager } from './GamepadManager.ts';

test('comes up where a drag began, points where it leads, and goes with the finger', async () => {
  const game = await startGame();
  const { stage } = game;
  const ground = stage.addChild(new Shape());
  ground.fillRect(0, 0, stage.stageWidth, stage.stageHeight, 0);
  const pad = GamepadManager.instance;
  const [knob, base] = [40, 100].map((width) => Texture.from({ width, height: width }));
  pad.init(stage, knob, base);
  // The second call must change nothing; otherwise there would be four pictures.
  pad.init(stage, knob, base);
  const pictures = pad.children as Bitmap[];
  expect(pictures).toHaveLength(2);
  // Adds the knob's radius, half of 40, to its corner.
  const middle = () => [Math.round(pictures[1].x) + 20, Math.round(pictures[1].y) + 20];

  const far = GConfig.GAMEPAD_START_DIS;
  stage.touch('begin', 100, 200);
  // The way is measured along each axis, so this diagonal is still too short.
  stage.touch('move', 100 + far - 1, 200 + far - 1);
  expect(pad.stage).toBeNull();
  stage.touch('move', 100 + far, 200);
  await game.advance(100);
  // Angle 0 puts the knob's middle one radius to the right.
  expect([pad.x, pad.y, ...middle()]).toEqual([100, 200, 20, 0]);

  // Another finger has no part in it.
  stage.touch('begin', 300, 300, 1);
  stage.touch('end', 300, 300, 1);
  stage.touch('move', 100, 400);
  await game.advance(100);
  // Straight down is a quarter turn: 0, 20.
  expect(middle()).toEqual([0, 20]);

  stage.touch('cancel', 100, 400);
  expect(pad.stage).toBeNull();
  pad.enabled = false;
  // While the pad is off, a touch is not taken as its finger.
  stage.touch('begin', 100, 200);
  stage.touch('move', 300, 200);
  expect(pad.stage).toBeNull();
});
