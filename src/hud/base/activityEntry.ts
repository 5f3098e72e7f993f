import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { anyRed } from '#redpoint/anyRed';
import type { Entry } from './entries.ts';

/** The row of a kind of timed activity, as features bring it. */
export interface ActivityRow {
  type: number;
  group?: number | readonly number[];
}

interface Running {
  backicon?: string;
  endTime?: number;
}

const activities = neighbour('funny', {
  running: (_row: ActivityRow): readonly Running[] => [],
  isLit: (_row: ActivityRow): boolean => false,
});

const EVENTS = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE];

/** An entry with an `activity` shows and is lit as that says, beside its own tests. */
export function withActivity(entry: Entry): Entry {
  const { activity: row, type, show, dot, icon, until, events = [] } = entry;
  if (!row) return entry;
  return {
    ...entry,
    show: () => activities.running(row).length > 0 && (show?.() ?? true),
    dot: anyRed(() => activities.isLit(row), ...(dot ? [dot] : [])),
    icon: icon ?? (() => activities.running(row)[0]?.backicon || type),
    until: until ?? (() => activities.running(row)[0]?.endTime ?? 0),
    events: [...EVENTS, ...events],
  };
}
