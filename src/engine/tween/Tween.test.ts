/*
 * Runs chains of tweens on the engine's clock, which the tests move by hand, and checks the values
 * and calls that result. Running chains sit in a static map that outlives a test, so each target
 * is registered with a helper and its chains are removed afterwards.
 */
import { afterEach, expect, test } from 'vitest';
import { clock, engineLog } from '../clock/index.ts';
import { Ease } from './Ease.ts';
import { Tween } from './Tween.ts';

const targets: object[] = [];
function target<T extends object>(value: T): T {
  targets.push(value);
  return value;
}
// splice empties the list as it hands the targets over, so the next test starts with none.
afterEach(() => targets.splice(0).forEach(Tween.removeTweens));

test('reaches its end exactly, even when the setter cuts to whole pixels', () => {
  const box = target({
    at: 0,
    get x() {
      return this.at;
    },
    set x(x: number) {
      this.at = Math.trunc(x);
    },
  });
  Tween.get(box).to({ x: 10 }, 1000);
  clock.advance(500);
  // Halfway is 5, but the last frame may come a little before 500 ms, and the setter then cuts the
  // value to 4.
  expect(box.x).toBeGreaterThanOrEqual(4);
  expect(box.x).toBeLessThanOrEqual(5);
  // The 20 ms beyond the end leave room for a frame after 1000 ms.
  clock.advance(520);
  expect(box.x).toBe(10);
  expect(Tween.has(box)).toBe(false);
});

test('steps follow each other at their times, whatever the frames are', () => {
  const box = target({ x: 0 });
  const calls: string[] = [];
  const call = (name: string) => calls.push(`${name} ${box.x}`);
  Tween.get(box)
    .to({ x: 5 }, 0)
    .call(call, null, ['a'])
    .wait(50)
    .to({ x: 9 }, 1)
    .call(call, null, ['b'])
    .set({ x: 1 })
    .call(call, null, ['c']);
  clock.advance(45);
  expect(calls).toEqual(['a 5']);
  // The wait ends at 50 ms and the movement at 51, so one frame runs both and all that follows.
  // The movement still gets its final update, which is why b sees 9.
  clock.advance(30);
  expect(calls).toEqual(['a 5', 'b 9', 'c 1']);
});

test('chains of one object run side by side, and removing them silences all, from inside as well', () => {
  const box = target({ x: 0, y: 0 });
  const calls: string[] = [];
  Tween.get(box, { onChange: () => calls.push('changed') }).to({ x: 100 }, 100);
  Tween.get(box)
    .wait(50)
    .call(() => Tween.removeTweens(box))
    .call(() => calls.push('after removal'));
  Tween.get(box)
    .wait(50)
    .call(() => calls.push('other chain'));
  clock.advance(40);
  const changes = calls.length;
  expect(changes).toBeGreaterThan(0);
  clock.advance(200);
  // The third chain is due at the same 50 ms, but the second was made earlier, runs first and
  // marks every chain of the box inactive. That also stops the movement near 50, hence the wide
  // limits below.
  expect(new Set(calls)).toEqual(new Set(['changed']));
  expect(box.x).toBeGreaterThan(30);
  expect(box.x).toBeLessThan(80);
});

test('loops go on until removed; one without any length runs once a frame', () => {
  const box = target({ rounds: 0, spins: 0 });
  Tween.get(box, { loop: true })
    .wait(100)
    .call(() => box.rounds++);
  // A round without length would repeat endlessly within a frame, so it ends the frame's work
  // after one pass.
  Tween.get(box, { loop: true }).call(() => box.spins++);
  clock.advance(1050);
  expect(box.rounds).toBe(10);
  expect(box.spins).toBeGreaterThan(50);
  expect(box.spins).toBeLessThan(70);
});

test('a disposed object is moved no more', () => {
  const box = target({ x: 0, disposed: false });
  Tween.get(box, { loop: true }).to({ x: 100 }, 1000);
  clock.advance(100);
  box.disposed = true;
  const { x } = box;
  // The flag is noticed in the next frame, before the chain is advanced, so x does not move again.
  clock.advance(100);
  expect(box.x).toBe(x);
  expect(Tween.has(box)).toBe(false);
});

test('a failing step is logged once and the chain goes on', () => {
  const warnings: unknown[] = [];
  engineLog.set((...values) => warnings.push(values));
  const box = target({ done: false });
  // The chain counts a finished step before running it, so the one that throws is not tried again,
  // and the wait starts on time.
  Tween.get(box)
    .call(() => {
      throw new Error('no');
    })
    .wait(20)
    .set({ done: true });
  clock.advance(60);
  expect(warnings).toHaveLength(1);
  expect(box.done).toBe(true);
});

test.each(Object.entries(Ease))('%s begins at 0 and ends at 1', (_name, ease) => {
  // Powers, sines and cosines leave rounding errors, so the ends are compared to nine decimal
  // places.
  expect(ease(0)).toBeCloseTo(0, 9);
  expect(ease(1)).toBeCloseTo(1, 9);
  // Both halves of an in-out ease meet in the middle.
  expect(Math.abs(ease(0.5001) - ease(0.4999))).toBeLessThan(0.01);
});
