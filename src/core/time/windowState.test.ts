import { expect, it } from 'vitest';
import { lifeShare } from '../lifeShare.ts';
import { windowState } from './windowState.ts';

const HOUR = 3600;
const at = (hour: number, minute = 0, second = 0) => hour * HOUR + minute * 60 + second;
const window = (from: number, to: number) => ({ st: at(from), ct: at(to - from) });

it('counts to the next hour that opens, or to the end of the one that is open', () => {
  const noon = window(12, 13);
  const evening = window(19, 20);
  const state = (now: number) => windowState(now, [evening, noon]);
  expect(state(at(11, 59, 59))).toEqual({ state: 'before', left: 1, window: noon });
  expect(state(at(12, 30))).toEqual({ state: 'open', left: HOUR / 2, window: noon });
  expect(state(at(13))).toEqual({ state: 'before', left: at(6), window: evening });
  expect(state(at(20))).toEqual({ state: 'over', left: at(16), window: noon });
});

it('tells when a fallen boss returns: at the full hour, or the next day', () => {
  const fallen = (now: number) => windowState(now, [window(11, 20)], { isDown: true, returns: HOUR });
  expect(fallen(at(14, 35, 20))).toMatchObject({ state: 'down', left: 1480 });
  expect(fallen(at(20, 10)).left).toBe(at(14, 50));
  expect(fallen(at(3)).left).toBe(at(8));
});

it('shows no living boss without life', () => {
  expect([lifeShare(1, 1e6), lifeShare(0, 1e6), lifeShare(5, 0), lifeShare(996, 1000)]).toEqual([
    1, 0, 0, 100,
  ]);
});
