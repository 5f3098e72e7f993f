import { describe, expect, it } from 'vitest';
import { changes, complaintsAfter } from './changes.ts';
import { viewer, wantedPages } from './pages.ts';

const pages = wantedPages().map((page) => [page.name, page] as const);

/** A page that was open when the day, an event or the connection ended says the same as one that is opened anew. */
describe.each(Object.entries(changes))('after %s', (_name, change) => {
  it.each(pages)('%s tells the truth', async (_page, page) => {
    expect(await complaintsAfter(change, page, viewer)).toBeUndefined();
  });
});
