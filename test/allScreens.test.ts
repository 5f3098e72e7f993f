import { beforeAll, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Button, type Container, type DisplayObject, page } from '#engine';
import { gameFeatures } from '../src/gameFeatures.ts';
import { experienced } from './experienced.ts';
import { dialogs, popupRecords } from './samplePopups.ts';
import { startGame, type TestGame } from './startGame.ts';

/**
 * Every screen and popup that a feature registers opens, hears a tap on each of its buttons, and closes, without a
 * logged error. Nobody adds one here: registering it is enough. A popup that can't do without a record has it in
 * `samplePopups`.
 */
const idsOf = (field: 'frames' | 'popups') =>
  Object.values(gameFeatures).flatMap((feature) => Object.keys(feature[field] ?? {}));
let game: TestGame;

beforeAll(async () => {
  game = await startGame({ art: true, startAs: experienced });
  // One button leads out of the game.
  vi.spyOn(App.socket, 'leave').mockReturnValue();
  vi.spyOn(page, 'reload').mockReturnValue();
}, 60_000);

const frames = idsOf('frames').map((id) => [id, () => game.open<DisplayObject>(id)] as const);
const popups = idsOf('popups').map(
  (name) =>
    [name, () => App.ui.popupByName(null, name, popupRecords[name]?.()) as Promise<DisplayObject>] as const,
);
const others = Object.entries(dialogs).map(([name, open]) => {
  const opened = async () => {
    open();
    return App.layer.topLayer.children.at(-1) as DisplayObject;
  };
  return [name, opened] as const;
});

it.each([...frames, ...popups, ...others])('%s opens, hears its buttons and closes', async (_name, open) => {
  const before = game.warnings.length;
  const opened = async () => {
    const view = await open();
    await game.advance(300);
    return view;
  };
  let view = await opened();
  expect(view.stage).not.toBeNull();
  for (const index of buttonsOf(view).keys()) {
    // A tap may have led elsewhere, or taken the button away.
    if (!view.stage) view = await opened();
    const button = buttonsOf(view)[index];
    if (!button?.isVisible) continue;
    game.tap(button);
    await game.advance(100);
  }
  App.ui.closeAll();
  const { topLayer, stageTopLayer } = App.layer;
  for (const left of [...topLayer.children, ...stageTopLayer.children]) GObj.disposeObject(left);
  await game.advance(300);
  expect(game.warnings.slice(before)).toEqual([]);
});

function buttonsOf(object: DisplayObject): Button[] {
  const children = (object as Container).children ?? [];
  const own = object instanceof Button ? [object] : [];
  return [...own, ...children.flatMap(buttonsOf)];
}
