import { DAY_SECONDS, dayStart, weekday } from '#core/time/dayStart';

/** Parts of the week. */
export const Phase = { SIEGE: 1, WAR: 2, WORSHIP: 3, SIEGE_NEWS: 4, WAR_NEWS: 5, SUPPORT: 6 } as const;

/** What a week follows. */
export interface Week {
  now: number;
  /** Seconds after Monday's midnight; a missing one counts as 0. */
  offsets: readonly number[];
  /** When the server has moved this week's war: its second. */
  moved?: number;
  /** The player has not seen the news of this week yet. */
  isNew?: boolean;
}

export const mondayOf = (now: number): number => dayStart(now) - (weekday(now) - 1) * DAY_SECONDS;

/** From when to when a part of this week lasts. News are announced for one day. */
export function phaseTimes(phase: number, { now, offsets, moved = 0 }: Week): [start: number, end: number] {
  const monday = mondayOf(now);
  const at = (index: number) => monday + (offsets[index] || 0);
  const isWeekend = weekday(now) > 5;
  const start = moved > monday ? moved : at(2);
  const times: Record<number, [number, number] | undefined> = {
    [Phase.SIEGE]: [at(0), at(1)],
    [Phase.WAR]: [start, start + at(3) - at(2)],
    [Phase.WORSHIP]: isWeekend ? [at(4), at(5)] : [monday, at(6)],
    [Phase.SIEGE_NEWS]: [at(6), at(6) + DAY_SECONDS],
    [Phase.WAR_NEWS]: [at(7), at(7) + DAY_SECONDS],
    [Phase.SUPPORT]: [at(1), at(2)],
  };
  return times[phase] ?? [monday, monday];
}

/** Whether a part of the week is on. News end as soon as they are seen, or have come true. */
export function isOn(phase: number, week: Week): boolean {
  const { now, offsets, isNew = false } = week;
  const [start, end] = phaseTimes(phase, week);
  const monday = mondayOf(now);
  const until =
    phase === Phase.SIEGE_NEWS
      ? monday + (offsets[1] || 0)
      : phase === Phase.WAR_NEWS
        ? monday + (offsets[3] || 0)
        : end;
  const isNews = phase === Phase.SIEGE_NEWS || phase === Phase.WAR_NEWS;
  return start < now && now < until && (!isNews || isNew);
}
