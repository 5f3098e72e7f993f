import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { Language } from '#core/text/Language';
import { startGame } from '#test/startGame';
import { BaseUI } from '#widgets/base/BaseUI';

const fail = () => {
  throw new Error('a record that is missing');
};
class Sound extends BaseUI {}
class Unmade extends BaseUI {
  readonly record = fail();
}
class Unfed extends BaseUI {
  override preData = fail;
}

it.each([
  ['is made', Unmade],
  ['takes its parameters', Unfed],
])('a frame that fails as it %s leaves the way to others open', async (_when, Broken) => {
  const frames = { Broken: async () => Broken, Sound: async () => Sound };
  const game = await startGame({ feature: defineFeature({ frames }) });
  const notice = vi.spyOn(App.msgtip, 'show').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  App.ui.open('Broken', 1);
  await game.until(() => notice.mock.calls.length, 'the notice');
  expect([notice.mock.lastCall?.[0], App.ui.existUI]).toEqual([
    Language.getString('screen_not_loaded'),
    false,
  ]);
  expect(await game.open('Sound')).toBeInstanceOf(Sound);
});
