/*
 * Runs Line, Rounds and Allowance on a made-up clock and checks in what order, and how often,
 * their work is done. Jobs push `now` forward themselves to cost time, while `pass` fires the
 * faked timers and immediates that start the rounds. The tests share that clock, which runs on
 * from one to the next.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Allowance, Line, Rounds } from './Line.ts';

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
  // Jobs move `now` too, so costly work uses up part of the span and fewer timer steps follow.
  for (const end = now + ms; now < end; now += 10) vi.advanceTimersByTime(10);
}

it('lets others have their turn between costly work, and most of the time', () => {
  const rounds = new Rounds();
  const [greedy, modest] = [new Allowance(), new Allowance()].map((one) => new Line(rounds, one));
  const done: string[] = [];
  const work = (name: string, ms: number) => () => {
    now += ms;
    done.push(name);
  };
  for (let i = 0; i < 100; i++) greedy.add(work('greedy', 100));
  modest.add(work('modest', 1));
  pass(1);
  // The first job outlasts the 10 ms of a round, so the second line leads the next round.
  expect(done.slice(0, 2)).toEqual(['greedy', 'modest']);
  // Each 100 ms job moves `even` on by 500, so 13 run before `wait()` turns positive, then about
  // one every 500 ms.
  pass(10_000);
  // A second at once, and a fifth of what followed.
  expect(done.length).toBeGreaterThan(20);
  expect(done.length).toBeLessThan(40);
  pass(60_000);
  expect(done).toHaveLength(101);
});

it('goes on with a long log-in before the next one, and lets others have their turn in between', () => {
  const rounds = new Rounds();
  const done: string[] = [];
  const enter = (name: string, pieces: number) => () => {
    now += 10;
    done.push(name);
    return --pieces > 0;
  };
  const [first, second, player] = Array.from({ length: 3 }, () => new Line(rounds, new Allowance()));
  first.addLogin(enter('first', 3));
  second.addLogin(enter('second', 2));
  first.add(() => done.push('what the first asks for'));
  for (let beat = 0; beat < 2; beat++) player.add(() => done.push('player'));
  pass(100);
  // A begun log-in returns to the head of `arriving`, so `second` waits until all three pieces are
  // done.
  expect(done).toEqual([
    'player',
    'first',
    'player',
    'first',
    'first',
    'what the first asks for',
    'second',
    'second',
  ]);
});

it('lets one player come again and again without others who wait for him, by however many sockets', () => {
  const rounds = new Rounds();
  const restless = new Allowance();
  const player = new Line(rounds, new Allowance());
  let logins = 0;
  let longest = 0;
  for (let socket = 0; socket < 50; socket++)
    new Line(rounds, restless).addLogin(() => {
      // Charged as 200 ms, not 30: each moves `even` on by 1000, so six run at once, then about
      // one a second.
      now += 30;
      logins++;
    });
  for (let beat = 0; beat < 100; beat++) {
    const asked = now;
    player.add(() => {
      longest = Math.max(longest, now - asked);
    });
    pass(100);
  }
  expect(longest).toBeLessThan(50);
  expect(logins).toBeGreaterThan(5);
  expect(logins).toBeLessThan(20);
});
