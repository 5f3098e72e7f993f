/*
 * Checks the pure time rules of `windowState` and `refill`, and the share of life shown for a
 * boss. The moments are plain numbers passed in, so no clock has to be set.
 */
import { expect, it } from 'vitest';
import { lifeShare } from '../lifeShare.ts';
import { refill } from './refill.ts';
import { WEEK_SECONDS, windowState } from './windowState.ts';

const HOUR = 3600;
const at = (hour: number, minute = 0, second = 0) => hour * HOUR + minute * 60 + second;
const window = (from: number, to: number) => ({ st: at(from), ct: at(to - from) });

it('counts to the next hour that opens, or to the end of the one that is open', () => {
  const noon = window(12, 13);
  const evening = window(19, 20);
  // The later window is given first, as the order of the list must not matter.
  const state = (now: number) => windowState(now, [evening, noon]);
  expect(state(at(11, 59, 59))).toEqual({ state: 'before', left: 1, window: noon });
  expect(state(at(12, 30))).toEqual({ state: 'open', left: HOUR / 2, window: noon });
  // The end is exclusive: at 13:00 sharp the noon window is closed and the evening one is next.
  expect(state(at(13))).toEqual({ state: 'before', left: at(6), window: evening });
  // After the last window it counts to the first one of the next day: 12 - 20 + 24 = 16 hours.
  expect(state(at(20))).toEqual({ state: 'over', left: at(16), window: noon });
});

it('tells when a fallen boss returns: at the full hour, or the next day', () => {
  const fallen = (now: number) => windowState(now, [window(11, 20)], { isDown: true, returns: HOUR });
  // 35:20 into the hour are 2120 seconds, and 3600 - 2120 = 1480 remain until the full hour.
  expect(fallen(at(14, 35, 20))).toMatchObject({ state: 'down', left: 1480 });
  // Outside the window the full hours don't count; the wait is for 11:00 of the next day.
  expect(fallen(at(20, 10)).left).toBe(at(14, 50));
  expect(fallen(at(3)).left).toBe(at(8));
});

it('counts weeks from any second on', () => {
  // Hours are counted from this second, wherever in a day it falls.
  const since = 1_700_000_000;
  const state = (hours: number) =>
    windowState(since + hours * HOUR, [window(20, 22)], { since, period: WEEK_SECONDS });
  expect(state(21)).toMatchObject({ state: 'open', left: HOUR });
  expect(state(23)).toMatchObject({ state: 'over', left: WEEK_SECONDS - 3 * HOUR });
  expect(state(7 * 24 + 21).state).toBe('open');
  // One hour before the beginning reads as hour 167 of the week before, so the window at hour 20
  // is 21 hours away.
  expect(state(-1).left).toBe(21 * HOUR);
});

it.each([
  ['has all of them', { count: 5, since: 10 }, { count: 5, since: 1000, left: 0 }],
  ['waits for one', { count: 3, since: 980 }, { count: 3, since: 980, left: 80 }],
  ['has been away for long', { count: 1, since: 750 }, { count: 3, since: 950, left: 50 }],
  ['has been away for longer', { count: 1, since: 10 }, { count: 5, since: 1000, left: 0 }],
  ['has never lacked one before', { count: 4, since: 0 }, { count: 4, since: 1000, left: 100 }],
  ['holds more than come back', { count: 7, since: 10 }, { count: 7, since: 1000, left: 0 }],
])('gives tries back to whoever %s', (_who, held, now) => {
  // From 750 to 1000 two periods of 100 are full: a count of 1 becomes 3, the next wait began at
  // 950, and 50 seconds are left.
  expect(refill({ ...held, most: 5, period: 100 }, 1000)).toEqual(now);
});

it('shows no living boss without life', () => {
  // The least bit of life still shows 1, and a maximum of 0 shows 0 instead of dividing by it.
  expect([lifeShare(1, 1e6), lifeShare(0, 1e6), lifeShare(5, 0), lifeShare(996, 1000)]).toEqual([
    1, 0, 0, 100,
  ]);
});
