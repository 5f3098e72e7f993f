/*
 * Lets one `Cuts` press through the wanted pages in turn, expecting no complaints.
 */
import { afterAll, expect, it, vi } from 'vitest';
import { Cuts } from './cuts.ts';
import { viewer, wantedPages } from './pages.ts';

/**
 * Shared, since it skips button names already pressed on earlier pages.
 */
const cuts = new Cuts(viewer);

// `Cuts` drops its spies only as another game begins, so the last ones remain.
afterAll(() => {
  vi.restoreAllMocks();
});

/** Takes long: `PAGES` asks for it. */
it.runIf(!!process.env.PAGES).each(wantedPages().map((page) => [page.name, page] as const))(
  '%s loses and repeats nothing when the connection breaks off after a press',
  async (_name, page) => {
    expect(await cuts.complaints(page)).toEqual([]);
  },
);
