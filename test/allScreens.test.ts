import { beforeAll, expect, it } from 'vitest';
import { App } from '#core/App';
import { Button, type Container, type DisplayObject } from '#engine';
import { gameFeatures } from '../src/gameFeatures.ts';
import { startGame, type TestGame } from './startGame.ts';

/**
 * Every screen that a feature registers opens, hears a tap on each of its buttons, and closes, without a logged error.
 * Nobody adds a screen here: registering it is enough.
 */
const frames = Object.values(gameFeatures).flatMap((feature) => Object.keys(feature.frames ?? {}));
let game: TestGame;

beforeAll(async () => {
  game = await startGame({
    art: true,
    startAs: { day: 30, chapter: 300, level: 200, vip: 10, realm: 60, goods: 'all' },
  });
}, 60_000);

it.each(frames)('%s opens, hears its buttons and closes', async (id) => {
  const before = game.warnings.length;
  await game.open(id);
  await game.advance(300);
  for (const button of buttonsOf(App.ui.getUIById(id))) {
    if (!App.ui.hasUI(id)) await game.open(id);
    // A tap may have led elsewhere, or taken the button away.
    if (button.stage && button.isVisible) {
      game.tap(button);
      await game.advance(100);
    }
  }
  App.ui.closeAll();
  await game.advance(300);
  expect(game.warnings.slice(before)).toEqual([]);
});

function buttonsOf(object: DisplayObject | undefined): Button[] {
  const children = (object as Container | undefined)?.children ?? [];
  const own = object instanceof Button ? [object] : [];
  return [...own, ...children.flatMap(buttonsOf)];
}
