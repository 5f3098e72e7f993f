import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Line } from './Line.ts';

let now = 0;

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(performance, 'now').mockImplementation(() => now);
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

function pass(ms: number): void {
  for (const end = now + ms; now < end; now += 10) vi.advanceTimersByTime(10);
}

it('lets others have their turn between costly work, and most of the time', () => {
  const [greedy, modest] = [new Line(() => {}), new Line(() => {})];
  const done: string[] = [];
  const work = (name: string, ms: number) => () => {
    now += ms;
    done.push(name);
  };
  for (let i = 0; i < 100; i++) greedy.add(work('greedy', 100));
  modest.add(work('modest', 1));
  pass(1);
  expect(done.slice(0, 2)).toEqual(['greedy', 'modest']);
  pass(10_000);
  // A second at once, and a fifth of what followed.
  expect(done.length).toBeGreaterThan(20);
  expect(done.length).toBeLessThan(40);
  pass(60_000);
  expect(done).toHaveLength(101);
});
