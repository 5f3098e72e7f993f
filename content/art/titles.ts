/*
 * Paints title plaques, either as a still picture at double density or as a strip of frames with a
 * light running over them. Both end in the same painter, which reads sign and quality out of one
 * bare name such as laurels_5, so each caller first strips what surrounds that name. All places
 * count in units of a 150 by 42 plaque.
 */
import {
  apart,
  box,
  clear,
  darker,
  disc,
  downwards,
  lighter,
  type Pen,
  picture,
  qualityColour,
} from './canvas.ts';
import { icon, iconFor } from './icons.ts';
import type { Folder } from './index.ts';

/** A plaque for a title, which is written over it. Its sign stands at the left end. */
const [WIDTH, HEIGHT] = [150, 42];
const DENSITY = 2;
const GOLD = ['#fff0c4', '#d9a441', '#8f6224'];

function plaque(pen: Pen, name: string): void {
  // The digits at the end choose the colour: laurels_5 gives 5, and a name without them gets 3.
  // The match is tied to the end, so a name that still had its .png would get 3 as well.
  const colour = qualityColour(Number(/_(\d+)$/.exec(name)?.[1] ?? 3));
  const middle = HEIGHT / 2;
  // Both ends of the ribbon look out from behind.
  for (const [x, turn] of [
    [14, -1],
    [WIDTH - 14, 1],
  ]) {
    pen.beginPath();
    pen.moveTo(x, middle - 9);
    pen.lineTo(x + turn * 13, middle - 9);
    pen.lineTo(x + turn * 7, middle + 2);
    pen.lineTo(x + turn * 13, middle + 13);
    pen.lineTo(x, middle + 13);
    pen.closePath();
    pen.fillStyle = darker(colour, 0.45);
    pen.fill();
  }
  box(pen, 10, middle - 14, WIDTH - 20, 28, 9);
  pen.fillStyle = downwards(pen, middle - 14, middle + 14, darker(colour, 0.12), darker(colour, 0.58));
  pen.fill();
  pen.lineWidth = 2;
  pen.strokeStyle = downwards(pen, middle - 14, middle + 14, ...GOLD);
  pen.stroke();
  box(pen, 13, middle - 11, WIDTH - 26, 9, 6);
  pen.fillStyle = clear('#ffffff', 0.14);
  pen.fill();
  disc(pen, 22, middle, 19, downwards(pen, middle - 19, middle + 19, ...GOLD));
  // Radius 16.5 on top of 19 leaves a gold ring 2.5 wide.
  disc(
    pen,
    22,
    middle,
    16.5,
    downwards(pen, middle - 16, middle + 16, lighter(colour, 0.05), darker(colour, 0.6)),
  );
  icon(pen, iconFor(name.replace(/_\d+$/, '')), 22, middle, 23, '#fff3cf');
}

const plainName = (name: string) => name.slice(name.lastIndexOf('/') + 1).replace(/\.\w+$/, '');

/** "icons/title/laurels_5.png": sign and quality. */
export const titles: Folder = {
  start: 'icons/title/',
  batch: (name) => name,
  draw: (_, name) => ({
    [name]: picture(WIDTH * DENSITY, HEIGHT * DENSITY, (pen) => {
      pen.scale(DENSITY, DENSITY);
      plaque(pen, plainName(name));
    }),
  }),
};

/** The same with a light that runs over it, for "title_laurels_5"; nothing for other animations. */
export function titleStrip(plain: string, frames: number): ReturnType<typeof picture> | undefined {
  // Without a match the empty list leaves name undefined, which ends the call on the next line.
  const [, name] = /^title_(.+_\d+)$/.exec(plain) ?? [];
  if (!name) return undefined;
  return picture(WIDTH * frames, HEIGHT, (pen) => {
    for (let frame = 0; frame < frames; frame++) {
      apart(pen, () => {
        pen.beginPath();
        pen.rect(frame * WIDTH, 0, WIDTH, HEIGHT);
        pen.clip();
        pen.translate(frame * WIDTH, 0);
        plaque(pen, name);
        // The middle of the light starts at 36 and stops short of 146: with ten frames it goes 36,
        // 47 and so on to 135.
        const x = 36 + ((WIDTH - 40) * frame) / frames;
        // The plaque has laid other paths since its body, so that outline is laid again to keep
        // the light inside it.
        box(pen, 10, HEIGHT / 2 - 14, WIDTH - 20, 28, 9);
        pen.clip();
        const light = pen.createLinearGradient(x - 20, 0, x + 20, 10);
        light.addColorStop(0, '#ffffff00');
        light.addColorStop(0.5, '#ffffff90');
        light.addColorStop(1, '#ffffff00');
        pen.fillStyle = light;
        pen.fillRect(0, 0, WIDTH, HEIGHT);
      });
    }
  });
}
