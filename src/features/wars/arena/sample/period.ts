import { DAY_SECONDS, dayStart, weekday } from '#core/time/dayStart';
import { WEEK_SECONDS, windowState } from '#core/time/windowState';
import { Ladder, Status } from '../protocol.ts';
import { ROUNDS } from '../rules.ts';

// A period is a week: five days on the ladder, the finals on Saturday, and a day for those who have won.

const HOUR = 3600;
const FINALS_DAY = 6;
const LADDER_HOURS = { st: 9 * HOUR, ct: 14 * HOUR };
export const FINALS_TIME = 12 * HOUR;
const ROUND_TIME = 2 * HOUR;

export interface Phase {
  /** From 1 on, which is the week in which the server has opened. */
  period: number;
  status: number;
  tt: number;
  /** The second at which that changes. */
  time: number;
  /** Of the finals; 0 while there are none. */
  round: number;
  /** How much of the ladder has passed, from 0 to 1. */
  share: number;
  /** The fights of the round can be fought. */
  isOn: boolean;
}

const monday = (second: number) => dayStart(second) - (weekday(second) - 1) * DAY_SECONDS;

export function phaseAt(second: number, opened: number): Phase {
  const begins = monday(second);
  const period = Math.round((begins - monday(opened)) / WEEK_SECONDS) + 1;
  const finals = begins + (FINALS_DAY - 1) * DAY_SECONDS;
  const share = Math.min(1, (second - begins) / (finals - begins));
  const since = { period, share, round: 0, isOn: false };
  if (second < finals) {
    const { state, left } = windowState(second - dayStart(second), [LADDER_HOURS]);
    const tt = state === 'open' ? Ladder.OPEN : Ladder.WAITING;
    return { ...since, status: Status.LADDER, tt, time: Math.min(second + left, finals) };
  }
  const start = finals + FINALS_TIME;
  const round = Math.max(1, Math.floor((second - start) / ROUND_TIME) + 1);
  if (round > ROUNDS)
    return { ...since, status: Status.OVER, tt: Ladder.NONE, time: begins + WEEK_SECONDS, round: ROUNDS + 1 };
  const time = second < start ? start : start + round * ROUND_TIME;
  return { ...since, status: Status.FINALS, tt: Ladder.NONE, time, round, isOn: second >= start };
}

/** The second of the next week that lies a minute after the beginning of a phase. */
export function beginningOf(status: number, now: number): number {
  const next = monday(now) + WEEK_SECONDS;
  const finals = next + (FINALS_DAY - 1) * DAY_SECONDS + FINALS_TIME;
  const begins: Record<number, number> = {
    [Status.LADDER]: next + 2 * DAY_SECONDS + LADDER_HOURS.st,
    [Status.FINALS]: finals,
    [Status.OVER]: finals + ROUNDS * ROUND_TIME,
  };
  return (begins[status] ?? next) + 60;
}
