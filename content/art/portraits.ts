/*
 * Paints portraits on hanging scrolls, one picture for each address. The last part of the address,
 * without its ending, is looked up as a child and then as an ancient, and what is found overrides
 * `NOBODY`. The layers follow from back to front: mount, trim, paper with sun, hills and figure,
 * then seal and rods.
 */
import { ancientOf } from './ancients.ts';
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
  type Pen,
  picture,
} from './canvas.ts';
import { childOf } from './children.ts';
import { drawPerson, type Person } from './human.ts';
import type { Folder } from './index.ts';
import { ACTIONS } from './poses.ts';

/** Twice the size at which they are shown. */
const [WIDTH, HEIGHT] = [264, 300];
/**
 * Leaves 22 pixels at both sides of the picture, 34 above and 44 below.
 */
const PAPER = { x: 22, y: 34, w: 220, h: 222 };
/**
 * Fills in what a found person lacks, and stands in whole when neither lookup knows the name.
 */
const NOBODY: Person = {
  woman: false,
  rank: 3,
  robe: '#8a93a0',
  trim: '#4a5260',
  inner: '#eceff2',
  hair: '#2a2f3a',
  skin: '#f3d6b8',
};

/** Hills that the brush has hardly touched. */
function hills(pen: Pen, ink: string, roll: () => number): void {
  for (const [y, strength] of [
    [132, 0.16],
    [168, 0.26],
  ]) {
    pen.beginPath();
    pen.moveTo(PAPER.x, PAPER.y + PAPER.h);
    // The width of 220 is a multiple of 22, so the last curve ends exactly on the right edge and
    // the hill closes without a step.
    for (let x = 0; x <= PAPER.w; x += 22)
      pen.quadraticCurveTo(PAPER.x + x - 11, y + roll() * 44 - 30, PAPER.x + x, y + roll() * 40);
    pen.lineTo(PAPER.x + PAPER.w, PAPER.y + PAPER.h);
    pen.closePath();
    pen.fillStyle = clear(ink, strength);
    pen.fill();
  }
}

function rod(pen: Pen, y: number): void {
  box(pen, 4, y, WIDTH - 8, 18, 9);
  pen.fillStyle = downwards(pen, y, y + 18, '#c98a54', '#8a5430', '#4e2c1a');
  pen.fill();
  for (const x of [12, WIDTH - 12])
    disc(pen, x, y + 9, 10, outwards(pen, x - 3, y + 5, 12, '#ffe9a8', '#b9822e'));
}

/** "portrait/elder_star.png": somebody on a scroll that hangs on the wall, mounted in the colours of the robe. */
export const portraits: Folder = {
  start: 'portrait/',
  batch: (name) => name,
  draw: (_, address) => ({
    [address]: picture(WIDTH, HEIGHT, (pen) => {
      const name = address.slice(address.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
      const who = { ...NOBODY, ...(childOf(name) ?? ancientOf(name)) };
      box(pen, 14, 14, WIDTH - 28, HEIGHT - 28, 3);
      pen.fillStyle = downwards(pen, 0, HEIGHT, lighter(who.robe, 0.12), darker(who.robe, 0.4));
      pen.fill();
      const { x, y, w, h } = PAPER;
      box(pen, x - 4, y - 4, w + 8, h + 8, 2);
      pen.fillStyle = who.trim;
      pen.fill();
      // The clip holds sun, hills and figure on the paper; `apart` ends it before the seal and the
      // rods.
      apart(pen, () => {
        box(pen, x, y, w, h, 1);
        pen.clip();
        pen.fillStyle = downwards(pen, y, y + h, '#fbf3dc', '#eedfba');
        pen.fillRect(x, y, w, h);
        disc(pen, x + w * 0.72, y + 52, 26, clear('#c8402f', 0.75));
        hills(pen, darker(who.robe, 0.3), chance(name));
        // The origin of a grown figure lies 96 pixels below the paper, at 352 in a picture 300
        // high, so the clip cuts off its lower part. The young stand higher, at 290.
        pen.translate(x + w * 0.47, y + h + (who.young ? 34 : 96));
        // A larger `size` gets a smaller scale: 1.5 gives 1.8 instead of 2.7.
        const scale = 2.7 / (who.size ?? 1);
        pen.scale(scale, scale);
        drawPerson(pen, 18, ACTIONS.stand.pose(0), who);
      });
      // The painter's seal
      box(pen, x + w - 30, y + h - 34, 20, 22, 3);
      pen.fillStyle = '#b3212c';
      pen.fill();
      // The rods come last to cover the upper and lower edge of the mount, at 14 and 286.
      rod(pen, 6);
      rod(pen, HEIGHT - 24);
    }),
  }),
};
