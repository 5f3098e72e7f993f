/*
 * Checks the arithmetic of days and the pace of timers without waiting, by giving each WorldClock
 * a machine made of plain functions. Where time has to pass, `date` reads a variable that the test
 * sets, in milliseconds, while the calendar counts in seconds. Only the second test keeps the
 * timers it is handed, to ring them itself.
 */
import { expect, it } from 'vitest';
import { Calendar } from './Calendar.ts';
import { WorldClock } from './WorldClock.ts';

const DAY = 86_400;
const opened = Date.parse('2027-03-01T10:00:00+08:00') / 1000;
const midnight = Date.parse('2027-03-01T00:00:00+08:00') / 1000;

it('runs what lasts days by the age of a server, and any of it at once', () => {
  let now = opened;
  const clock = new WorldClock({ date: () => now * 1000, setTimeout: () => 0, clearTimeout: () => {} });
  const calendar = new Calendar(clock);
  calendar.add('weekly', { days: 2, every: 7, first: 3 });
  calendar.add('once', { days: 1 });
  /** The days of a server's life, from 1, on which something runs. */
  const days = (name: string) =>
    Array.from({ length: 14 }, (_, day) => day).flatMap((day) => {
      now = opened + day * DAY;
      return calendar.isOpen(name, opened) ? [day + 1] : [];
    });
  expect([days('weekly'), days('once')]).toEqual([[3, 4, 10, 11], [1]]);

  now = opened + 5 * DAY;
  // Day 6 lies after the run of days 3 and 4, so the next begins on day 10, nine days after the
  // first midnight.
  expect(calendar.run('weekly', opened)).toEqual({ start: midnight + 9 * DAY, end: midnight + 11 * DAY - 1 });
  calendar.openNow('weekly');
  // Opened by hand, it starts at once, but its two days count from today's midnight.
  expect(calendar.run('weekly', opened)).toEqual({ start: now, end: midnight + 7 * DAY - 1 });
});

it('keeps its pace, however late the timers of a machine are', () => {
  const LATE = 7;
  let now = 0;
  let wake = { run: () => {}, at: 0 };
  const clock = new WorldClock({
    date: () => now,
    setTimeout: (run, ms) => (wake = { run, at: now + ms }),
    clearTimeout: () => {},
  });
  const rung: number[] = [];
  clock.every(1000, () => rung.push(now));
  for (let turn = 0; turn < 500; turn++) {
    // Were each timer set from the late one before, the last would ring at 503,500 and not at
    // 500,007.
    now = wake.at + LATE;
    wake.run();
  }
  expect([rung.length, rung.at(-1)]).toEqual([500, 500_000 + LATE]);
  // After a sleep it goes on from there, and makes up for nothing.
  now += 60_500;
  wake.run();
  expect([rung.length, wake.at]).toEqual([501, now + 1000]);
});

it('refuses what opens on no day, which it would look for without end', () => {
  const calendar = new Calendar(
    new WorldClock({ date: () => 0, setTimeout: () => 0, clearTimeout: () => {} }),
  );
  expect(() => calendar.add('siege', { openTime: 0, endTime: 1, week: [0] })).toThrow('no day of the week');
});
