import { DAY_SECONDS } from '#core/time/dayStart';
import type { Member } from '../state/protocol.ts';

const HOUR = 3600;
const WEEK = 7 * DAY_SECONDS;

/** How long somebody has been away: in minutes, then hours, then days, as lists of members tell it. */
function awayFor({ lastOt }: Member, now: number): readonly [step: number, count: number] {
  const passed = now - lastOt;
  if (passed < HOUR) return [1, Math.floor(passed / 60)];
  if (passed < DAY_SECONDS) return [2, Math.floor(passed / HOUR)];
  return [3, passed < WEEK ? Math.floor(passed / DAY_SECONDS) : 7];
}

/** Whoever is there first, then who left last; among equals by office and power. */
export function memberOrder(now: number): (a: Member, b: Member) => number {
  const rank = (one: Member) => (one.isOnline ? [0, 0, 0] : [1, ...awayFor(one, now)]);
  return (a, b) => {
    const [first, second] = [rank(a), rank(b)];
    const place = first.findIndex((value, index) => value !== second[index]);
    return place < 0 ? b.jobType - a.jobType || b.cap - a.cap : first[place] - second[place];
  };
}
