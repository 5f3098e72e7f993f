/*
 * Checks, with a stubbed page and a mocked `Stage.start`, that the loader reads the address at
 * once, leaves the engine alone until a channel hands itself over, and then calls back each
 * channel while starting one engine.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { tavrel } from '#boot/tavrel';
import { Stage } from '#engine';
import { openSdk } from './game/openSdk.ts';
import { startWebLoader } from './webLoader.ts';

afterEach(() => {
  openSdk().platformSdk = null;
  tavrel.urlParam = {};
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('a channel that hands itself over twice has one engine, and hears of it each time', async () => {
  vi.stubGlobal('location', { search: '?ios=1' });
  // Stubbing the names first lets `vi.unstubAllGlobals` take away what `startWebLoader` writes to
  // them.
  for (const name of ['tavrelOpenSdk', 'TavrelWeb']) vi.stubGlobal(name, undefined);
  const start = vi.spyOn(Stage, 'start').mockResolvedValue({ addChild: () => {} } as unknown as Stage);
  startWebLoader(async () => {});
  expect([tavrel.urlParam?.ios, start.mock.calls.length]).toEqual(['1', 0]);
  const ready = vi.fn();
  for (const channel of [{}, {}]) openSdk().setPlatformSdk(channel, ready);
  await vi.waitFor(() => expect(ready).toHaveBeenCalledTimes(2));
  expect(start).toHaveBeenCalledOnce();
});
