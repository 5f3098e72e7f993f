/*
 * Drives the scrolling physics with made-up times in milliseconds, so no clock or stage is needed.
 * Positions are pixels scrolled, and a negative drag raises them. The table's cases run a whole
 * gesture through `fling` and check where the content halts.
 */
import { expect, test } from 'vitest';
import { ScrollAxis } from './ScrollAxis.ts';

test('a finger that catches the content behind an end moves it on from there', () => {
  const axis = new ScrollAxis();
  axis.press(-60, 0);
  // Being 60 behind the end equals a pull of 192, which `drag` turns back into 60; taken as the
  // pull itself, 60 would make the content jump to about -25.
  expect(axis.drag(0, 10)).toBeCloseTo(-60);
  expect(axis.drag(10_000, 20)).toBeGreaterThan(-170);
});

test('a slow device, with few moves of the finger, glides as well', () => {
  const axis = new ScrollAxis();
  axis.max = 2000;
  axis.press(500, 0);
  axis.drag(-150, 150);
  // The point at 0 ms is dropped but the one at 150 stays, leaving 150 pixels in 150 ms: a speed
  // of 1.
  axis.drag(-300, 300);
  axis.release(310);
  expect(axis.step(800, 2000)).toBeGreaterThan(1000);
});

/** Drags by `pixels` in `ms`, rests for `pause`, lets go, and answers where it comes to a halt. */
function fling(
  axis: ScrollAxis,
  from: number,
  pixels: number,
  ms: number,
  pause: number,
  frame: number,
): number {
  axis.press(from, 0);
  let position = from;
  for (let time = 10; time <= ms; time += 10) position = axis.drag((pixels * time) / ms, time);
  axis.release(ms + pause);
  // Content without speed may still lie behind an end. The exact comparison can end because `step`
  // returns the end itself once within half a pixel.
  for (let frames = 0; axis.moving || position !== axis.clamp(position); frames++) {
    if (frames > 3000) throw new Error('It never comes to rest');
    position = axis.step(position, frame);
  }
  return position;
}

test.each([
  { name: 'glides on after a quick push', from: 500, pixels: -100, ms: 100, pause: 0, between: [850, 950] },
  {
    name: 'stays where a resting finger left it',
    from: 500,
    pixels: -100,
    ms: 100,
    pause: 300,
    between: [600, 600],
  },
  { name: 'comes back from above the start', from: 0, pixels: 200, ms: 400, pause: 200, between: [0, 0] },
  {
    name: 'flung past the end, rests at the end',
    from: 1900,
    pixels: -300,
    ms: 100,
    pause: 0,
    between: [2000, 2000],
  },
])('$name, at any frame rate', ({ from, pixels, ms, pause, between: [least, most] }) => {
  for (const frame of [8, 16.7, 33.3]) {
    const axis = new ScrollAxis();
    axis.max = 2000;
    const rest = fling(axis, from, pixels, ms, pause, frame);
    expect(rest).toBeGreaterThanOrEqual(least);
    expect(rest).toBeLessThanOrEqual(most);
  }
});
