import { afterEach, beforeEach, expect, test } from 'vitest';
import { engineLog, Stage, theme } from '#engine';
import { skins as controls } from '../../src/widgets/look/controls.skin.tsx';
import { skins } from './Showroom.skin.tsx';
import { Showroom } from './Showroom.ts';

let stage: Stage;
let room: Showroom;
beforeEach(() => {
  // Nobody serves pictures here.
  engineLog.set(() => {});
  theme.add({ ...controls, ...skins });
  stage = new Stage();
  room = stage.addChild(new Showroom());
});
afterEach(() => stage.dispose());

test('each tab shows its own part of the screen', () => {
  expect([room.rewardList.isVisible, room.codeInput.isVisible]).toEqual([true, false]);
  stage.tap(room.piecesBtn);
  expect([room.rewardList.isVisible, room.codeInput.isVisible]).toEqual([false, true]);
  stage.tap(room.sendBtn);
  expect(room.codeInput.focused).toBe(true);
});

test('of 10,000 ranks only those in view exist, wherever the list stands', () => {
  stage.tap(room.rankBtn);
  stage.layoutNow();
  room.rankList.scrollV = 240_000;
  stage.layoutNow();
  expect(room.rankList.numChildren).toBeLessThan(40);
  expect(room.rankList.getRendererAt(5005)?.isVisible).toBe(true);
});
