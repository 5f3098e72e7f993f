/*
 * Draws the paper of a herbal and the plates on it. The end of the name chooses the look: a 2
 * makes a sheet bloom, and the digits of a plate are its quality.
 */
import {
  apart,
  box,
  chance,
  clear,
  darker,
  disc,
  downwards,
  lighter,
  outwards,
  qualityColour,
} from './canvas.ts';
import { icon } from './icons.ts';
import type { FrameDrawer } from './interfaceParts.ts';

// The pages of a herbal.

/** A sheet on which a plant is pressed; the second one, on which it blooms again, is full of light. */
const sheet: FrameDrawer = (pen, { w, h, name }) => {
  const blooms = name.endsWith('2');
  box(pen, 2, 2, w - 4, h - 4, 12);
  pen.fillStyle = blooms
    ? outwards(pen, w / 2, h * 0.52, w * 0.62, '#fffdea', '#f4edb4', '#a9cf86')
    : downwards(pen, 0, h, '#fbf2d9', '#ecd9ac');
  pen.fill();
  apart(pen, () => {
    // Keeps spots and ruled lines within the rounded corners.
    pen.clip();
    const roll = chance(name);
    for (let i = 0; i < 26; i++) {
      const [x, y, size] = [w * roll(), h * roll(), 2 + 9 * roll()];
      disc(pen, x, y, size, clear(blooms ? '#fffbe0' : '#b48a4a', blooms ? 0.5 : 0.1));
    }
    pen.strokeStyle = clear('#8a6a38', 0.16);
    pen.lineWidth = 1;
    // The first line is at 34 and the others follow 26 apart, which gives 8 on a sheet 236 high.
    for (let y = 34; y < h; y += 26) {
      pen.beginPath();
      pen.moveTo(0, y);
      pen.lineTo(w, y);
      pen.stroke();
    }
  });
  // The ruled lines have replaced the path, so the box is laid again. Its edge is stroked outside
  // the clip and keeps its full width.
  box(pen, 2, 2, w - 4, h - 4, 12);
  pen.strokeStyle = blooms ? '#6f9a4c' : '#a9824a';
  pen.lineWidth = 3;
  pen.stroke();
};

/** Of the best plants, in the colour of their quality. */
const plate: FrameDrawer = (pen, { w, h, name }) => {
  // Both a missing number and 0 become quality 1.
  const colour = qualityColour(Number(/\d+$/.exec(name)?.[0]) || 1);
  box(pen, 1.5, 1.5, w - 3, h - 3, h / 2);
  pen.fillStyle = downwards(pen, 0, h, lighter(colour, 0.1), darker(colour, 0.45));
  pen.fill();
  pen.strokeStyle = lighter(colour, 0.5);
  pen.lineWidth = 2;
  pen.stroke();
  // One leaf at each end: at 22 and 198 on a plate of 220 by 40.
  for (const x of [h * 0.55, w - h * 0.55])
    icon(pen, 'three-leaves', x, h / 2, h * 0.6, clear('#ffffff', 0.75));
};

export const HERBAL_FRAMES: readonly (readonly [name: RegExp, w: number, h: number, draw: FrameDrawer])[] = [
  [/^handbook_item_bg/, 392, 236, sheet],
  [/^handbook_name_/, 220, 40, plate],
];
