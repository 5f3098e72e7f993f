import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { game as sample } from '#content/load';
import { App } from '#core/App';
import { resources, page as tab } from '#engine';
import { startGame } from '../startGame.ts';
import { viewer, wantedPages } from './pages.ts';
import { Presses } from './presses.ts';

let presses: Presses;

beforeAll(async () => {
  const game = await startGame({ startAs: viewer });
  vi.spyOn(tab, 'reload').mockReturnValue();
  vi.spyOn(App.socket, 'leave').mockReturnValue();
  // Where goods come from, for one.
  const get = resources.get.bind(resources);
  vi.spyOn(resources, 'get').mockImplementation((key) => (sample.world.json[key] as never) ?? get(key));
  presses = new Presses(game);
});
afterAll(() => {
  vi.restoreAllMocks();
});

/** What a press changes is seen at once, and not only when the page is opened anew. */
it.each(wantedPages().map((page) => [page.name, page] as const))(
  '%s tells the truth after each press',
  async (_name, page) => {
    expect(await presses.complaints(page)).toEqual([]);
  },
);
