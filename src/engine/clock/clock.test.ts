/*
 * Checks the order, the counts and the failure handling of the clock and its timer. Most tests
 * make their own clock, which on Node stands at 0 until `advance`; the last uses the shared one,
 * since `Timer` knows no other.
 */
import { afterEach, expect, test } from 'vitest';
import { engineLog } from '../events/index.ts';
import { Clock, clock, Timer, TimerEvents } from './index.ts';

afterEach(() => engineLog.set((...values) => console.warn(...values)));

test('frames and timers run in the order of their time', () => {
  const time = new Clock();
  const seen: string[] = [];
  time.frameRate = 10;
  time.onFrame((dt) => seen.push(`frame ${time.now()} +${dt}`));
  time.setTimeout(() => seen.push(`late ${time.now()}`), 150);
  const tick = time.setInterval(() => seen.push(`tick ${time.now()}`), 90);
  // Due at 200 together with a frame, and a timer wins the tie, so the interval is gone before
  // that frame. Its ticks fall at 90 and 180; the next would be at 270, past the end.
  time.setTimeout(() => time.clearInterval(tick), 200);
  time.advance(250);
  expect(seen).toEqual(['tick 90', 'frame 100 +100', 'late 150', 'tick 180', 'frame 200 +100']);
  expect(time.now()).toBe(250);
});

test('a second has as many frames as the frame rate says', () => {
  const time = new Clock();
  let frames = 0;
  time.onFrame(() => frames++);
  time.advance(1000);
  expect(frames).toBe(60);
  // Frames count anew from 1000, so 30 more fit up to 2000.
  time.frameRate = 30;
  time.advance(1000);
  expect(frames).toBe(90);
});

test('the date moves with the clock and can be set', () => {
  const time = new Clock();
  time.setDate(5000);
  time.advance(700);
  expect(time.date()).toBe(5700);
});

test('errors stop neither frames nor timers', () => {
  const time = new Clock();
  const warnings: unknown[] = [];
  engineLog.set((text) => warnings.push(text));
  let calls = 0;
  time.onFrame(() => {
    throw new Error('broken');
  });
  time.onFrame(() => calls++);
  time.setInterval(() => {
    throw new Error('broken');
  }, 10);
  time.advance(20);
  expect(calls).toBe(1);
  // Two from the interval, at 10 and 20, and one from the frame at about 16.7.
  expect(warnings).toHaveLength(3);
});

test('a clock that runs by itself takes waiting timers along', async () => {
  const time = new Clock();
  const done = new Promise<void>((resolve) => time.setTimeout(resolve, 20));
  time.manual = false;
  const frame = new Promise<number>((resolve) => time.onFrame(resolve));
  await Promise.all([done, frame]);
  expect(time.now()).toBeGreaterThanOrEqual(19);
  // Back by hand, or the frame listener would keep asking the host for frames.
  time.manual = true;
});

test('what is due behind a hidden page happens once', () => {
  const time = new Clock();
  const seen: string[] = [];
  time.manual = false;
  time.setTimeout(() => seen.push('second'), 10);
  time.setTimeout(() => seen.push('first'), 5);
  time.setTimeout(() => seen.push('later'), 60_000);
  time.onFrame(() => seen.push('frame'));
  // The browser has no time for any of it.
  for (const start = performance.now(); performance.now() - start < 20; );
  // Goes by due time, not by order of creation; the one due after a minute stays waiting.
  time.catchUp();
  expect(seen).toEqual(['first', 'second', 'frame']);
  time.manual = true;
});

test('a timer ticks as often as it was told', () => {
  const timer = new Timer(100, 3);
  const seen: string[] = [];
  timer.addEventListener(TimerEvents.TIMER, () => seen.push(`${timer.currentCount}`));
  timer.addEventListener(TimerEvents.TIMER_COMPLETE, () => seen.push('end'));
  timer.start();
  // Ticks at 100, 200 and 300; the other 700 ms pass in silence.
  clock.advance(1000);
  expect(seen).toEqual(['1', '2', '3', 'end']);
  expect(timer.running).toBe(false);
});
