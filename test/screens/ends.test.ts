import { afterEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { clock, page as tab } from '#engine';
import { startGame } from '../startGame.ts';
import { changes, complaintsAfter } from './changes.ts';
import { lastDaysOf, viewer, wantedPages, wantedPopups } from './pages.ts';
import { Presses } from './presses.ts';

const HOUR = 3_600_000;
const NOON = Date.UTC(2024, 0, 1, 4);

afterEach(() => {
  vi.restoreAllMocks();
});

/** `PAGES` asks for these: they take long. */
const onLastDays = it.runIf(!!process.env.PAGES);

/** A page that is open over the last midnight of its event says that it is over, and offers nothing any more. */
onLastDays(
  'pages tell the truth after the last day of their events',
  async () => {
    const complaints: string[] = [];
    for (const page of [...wantedPages(), ...wantedPopups()])
      for (const day of new Set(lastDaysOf(page).flatMap(({ counts, shown }) => [counts, shown]))) {
        const complaint = await complaintsAfter(changes.midnight, page, { ...viewer, day });
        if (complaint) complaints.push(`${page.name} after day ${day}: ${complaint}`);
      }
    expect(complaints).toEqual([]);
  },
  HOUR,
);

/** While an event is only on show, its page offers nothing but what can be claimed. */
onLastDays(
  'pages of events that are over have no button that only refuses',
  async () => {
    const complaints: string[] = [];
    for (const page of [...wantedPages(), ...wantedPopups()])
      for (const day of new Set(
        lastDaysOf(page).flatMap((end) => (end.shown > end.counts ? end.shown : [])),
      )) {
        clock.setDate(NOON);
        const game = await startGame({ startAs: { ...viewer, day } });
        vi.spyOn(tab, 'reload').mockReturnValue();
        vi.spyOn(App.socket, 'leave').mockReturnValue();
        const found = await new Presses(game).complaints(page);
        complaints.push(...found.map((complaint) => `${page.name} on day ${day}: ${complaint}`));
        vi.restoreAllMocks();
      }
    expect(complaints).toEqual([]);
  },
  HOUR,
);
