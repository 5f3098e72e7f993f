/*
 * Draws a gauze and a round seal for a portrait, each in a dim state and in a bright one. The name
 * alone decides: the bright colours belong to names that end in 2.
 */
import { box, clear, disc, downwards, outwards } from './canvas.ts';
import { icon } from './icons.ts';
import type { FrameDrawer } from './interfaceParts.ts';

// What hangs over the portraits of ancestors who sleep.

/** Gauze in front of a scroll; the second one lets the light through. */
const gauze: FrameDrawer = (pen, { w, h, name }) => {
  const wakes = name.endsWith('2');
  box(pen, 0, 0, w, h, 6);
  pen.fillStyle = wakes
    ? outwards(pen, w / 2, h * 0.45, h * 0.7, clear('#fff0b0', 0.1), clear('#c98a2e', 0.5))
    : downwards(pen, 0, h, clear('#1a1630', 0.62), clear('#0d0a1a', 0.8));
  pen.fill();
  // Its folds
  for (let x = 0; x < w; x += w / 9) {
    // Folds begin a ninth of the width apart: about 29 at a width of 264, each about 10 wide.
    pen.fillStyle = clear(wakes ? '#fff6d0' : '#8f86c4', wakes ? 0.16 : 0.08);
    pen.fillRect(x, 0, w / 26, h);
  }
};

const seal: FrameDrawer = (pen, { w, h, name }) => {
  const wakes = name.endsWith('2');
  const half = Math.min(w, h) / 2;
  disc(
    pen,
    w / 2,
    h / 2,
    half - 4,
    wakes
      ? outwards(pen, w / 2, h * 0.4, half, '#fff3c0', '#f0b23c', '#b5661c')
      : outwards(pen, w / 2, h * 0.4, half, '#4a4468', '#211c38'),
  );
  // Follows the path that the disc left, so no other path may come between them.
  pen.strokeStyle = wakes ? '#fff6d8' : '#8f86b4';
  pen.lineWidth = 4;
  pen.stroke();
  icon(pen, wakes ? 'sunrise' : 'night-sleep', w / 2, h / 2, half * 1.2, wakes ? '#5c2410' : '#cfc8ea');
};

/**
 * The gauze stands before the seal because the seal's pattern matches `knight_act_bg` as well.
 */
export const HALL_FRAMES: readonly (readonly [RegExp, number, number, FrameDrawer])[] = [
  [/^knight_act_bg/, 264, 300, gauze],
  [/^knight_act/, 96, 96, seal],
];
