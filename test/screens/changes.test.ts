import { describe, expect, it } from 'vitest';
import { changes, complaintsAfter } from './changes.ts';
import { viewer, wantedPages, wantedPopups } from './pages.ts';

const pages = wantedPages().map((page) => [page.name, page] as const);
const asked = Object.entries(changes).filter(([, change]) => process.env.PAGES || !('isRare' in change));

/** A page that was open when the day, an event or the connection ended says the same as one that is opened anew. */
describe.each(pages.length ? asked : [])('after %s', (_name, change) => {
  it.each(pages)('%s tells the truth', async (_page, page) => {
    expect(await complaintsAfter(change, page, viewer)).toBeUndefined();
  });
});

it.each(wantedPopups().map((page) => [page.name, page] as const))(
  '%s tells the truth after midnight, too',
  async (_page, page) => {
    expect(await complaintsAfter(changes.midnight, page, viewer)).toBeUndefined();
  },
);
