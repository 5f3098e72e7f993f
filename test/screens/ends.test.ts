import { expect, it } from 'vitest';
import { changes, complaintsAfter } from './changes.ts';
import { lastDaysOf, viewer, wantedPages } from './pages.ts';

const HOUR = 3_600_000;

/**
 * A page that is open over the last midnight of its event says that it is over, and offers nothing any more. Takes long:
 * `PAGES` asks for it.
 */
it.runIf(!!process.env.PAGES)(
  'pages tell the truth after the last day of their events',
  async () => {
    const complaints: string[] = [];
    for (const page of wantedPages())
      for (const day of lastDaysOf(page)) {
        const complaint = await complaintsAfter(changes.midnight, page, { ...viewer, day });
        if (complaint) complaints.push(`${page.name} after day ${day}: ${complaint}`);
      }
    expect(complaints).toEqual([]);
  },
  HOUR,
);
